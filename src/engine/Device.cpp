/*
 * Writes the log, reads and replaces files whole, keeps settings as key and value in a text file,
 * and holds a folder so that a second process can't take it. The log's stream, path and listener
 * belong to the whole process and stand behind one mutex. Preferences and Files both go through
 * ReadWhole and WriteWhole, which tell the log of failures and hand them on as an empty optional
 * or false. Settings are read once, in the constructor, and changed in memory; they reach the disk
 * in Flush.
 */
#include "engine/Device.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <charconv>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <ctime>
#include <filesystem>
#include <mutex>
#include <stdexcept>

namespace
{
constexpr long MAX_LOG_BYTES = 1'000'000;

// Guards the three variables below.
std::mutex logMutex;
std::function<void(std::string_view)> logListener;
FILE* logStream = nullptr;
std::string logPath;

std::string Reason()
{
    return std::strerror(errno);
}

void OpenLogStream()
{
    logStream = std::fopen(logPath.c_str(), "ae");
}

/// The full file becomes the old one, so there are never more than two.
void StartNewLogWhenFull()
{
    // After a write in append mode the position is the end of the file, so this is its whole size,
    // including what earlier runs left in it.
    if (std::ftell(logStream) < MAX_LOG_BYTES)
        return;
    std::fclose(logStream);
    std::rename(logPath.c_str(), (logPath + ".old").c_str());
    OpenLogStream();
}

// Empty when the file is missing or a read fails; half a content is never returned. A missing file
// is normal and gets no line in the log.
std::optional<std::string> ReadWhole(const std::string& path)
{
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0)
    {
        if (errno != ENOENT)
            Log(path + " can't be read: " + Reason());
        return std::nullopt;
    }
    std::string content;
    char buffer[65536];
    ssize_t count;
    // A read broken off by a signal gives -1 with EINTR and is tried again; 0 is the end of the
    // file.
    while ((count = read(file, buffer, sizeof buffer)) > 0 || (count < 0 && errno == EINTR))
        if (count > 0)
            content.append(buffer, static_cast<size_t>(count));
    if (count < 0)
        Log(path + " can't be read: " + Reason());
    close(file);
    return count < 0 ? std::nullopt : std::optional(std::move(content));
}

bool WriteAndFlush(const std::string& path, std::string_view content)
{
    const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (file < 0)
        return false;
    bool good = true;
    while (good && !content.empty())
    {
        // write may take less than it was given, so the rest is offered again until nothing is
        // left.
        const ssize_t count = write(file, content.data(), content.size());
        if (count > 0)
            content.remove_prefix(static_cast<size_t>(count));
        else
            good = count < 0 && errno == EINTR;
    }
    good = good && fsync(file) == 0;
    // close may overwrite errno, but the caller's log line should name the first error.
    const int error = errno;
    const bool closed = close(file) == 0;
    if (!good)
        errno = error;
    return good && closed;
}

// A rename changes the folder, so the folder has to be flushed as well for the new name to outlast
// a power cut. Failure here isn't reported.
void FlushFolderOf(const std::string& path)
{
    const std::string folder = std::filesystem::path(path).parent_path().string();
    const int file = open(folder.empty() ? "." : folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (file < 0)
        return;
    fsync(file);
    close(file);
}

/// Somebody may have deleted it since the start. Where the one above it is missing too, its disk has gone.
void KeepFolderOf(const std::string& path)
{
    std::error_code ignored;
    std::filesystem::create_directory(std::filesystem::path(path).parent_path(), ignored);
}

// The content goes to a neighbour with ".new" behind its name, and rename then swaps it in as one
// act, which works because both lie in the same folder. A crash before that leaves the old file
// untouched.
bool WriteWhole(const std::string& path, std::string_view content)
{
    const std::string beside = path + ".new";
    KeepFolderOf(path);
    if (!WriteAndFlush(beside, content) || std::rename(beside.c_str(), path.c_str()) != 0)
    {
        // Logged before unlink, which could change errno.
        Log(path + " can't be written: " + Reason());
        unlink(beside.c_str());
        return false;
    }
    FlushFolderOf(path);
    return true;
}

/// Keys and values may hold anything; in the file each pair is one line with one bare "=".
std::string Escape(std::string_view text)
{
    std::string escaped;
    for (const char c : text)
    {
        // The key "a=b" with the value "c" becomes the line a\=b=c, where the second "=" is the
        // bare one.
        if (c == '\\' || c == '=')
            escaped += { '\\', c };
        else if (c == '\n')
            escaped += "\\n";
        else
            escaped += c;
    }
    return escaped;
}

/// Splits a line into key and value; false when it is damaged.
bool ReadPair(std::string_view line, std::string& key, std::string& value)
{
    // Points at the string being filled: the key up to the first bare "=", then the value. A line
    // with no bare "=", with two of them or with an empty key counts as damaged.
    std::string* part = &key;
    for (size_t i = 0; i < line.size(); ++i)
    {
        if (line[i] == '=' && part == &value)
            return false;
        if (line[i] == '=')
        {
            part = &value;
            continue;
        }
        if (line[i] != '\\')
        {
            *part += line[i];
            continue;
        }
        // Steps onto the character behind the backslash; a line that ends there is damaged.
        if (++i == line.size() || !std::strchr("n\\=", line[i]))
            return false;
        *part += line[i] == 'n' ? '\n' : line[i];
    }
    return part == &value && !key.empty();
}
}

void ListenToLog(std::function<void(std::string_view)> listener)
{
    const std::lock_guard lock(logMutex);
    logListener = std::move(listener);
}

void Log(std::string_view line)
{
    // Held to the end, so that lines of several threads don't mix. The listener runs under it too
    // and must not call Log or ListenToLog, because this mutex isn't recursive.
    const std::lock_guard lock(logMutex);
    if (logListener)
        logListener(line);
    std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
    if (!logStream)
        return;
    char time[32];
    const std::time_t now = std::time(nullptr);
    std::tm local;
    std::strftime(time, sizeof time, "%F %T", localtime_r(&now, &local));
    std::fprintf(logStream, "%s  %.*s\n", time, static_cast<int>(line.size()), line.data());
    std::fflush(logStream);
    StartNewLogWhenFull();
}

LogFile::LogFile(const std::string& folder)
{
    std::error_code ignored; // whoever writes a game there says so
    std::filesystem::create_directories(folder, ignored);
    const std::lock_guard lock(logMutex);
    logPath = folder + "/log.txt";
    OpenLogStream();
}

// Later lines still reach the listener and the terminal, since Log tests the stream for null.
LogFile::~LogFile()
{
    const std::lock_guard lock(logMutex);
    if (logStream)
        std::fclose(logStream);
    logStream = nullptr;
}

FolderLock::FolderLock(const std::string& folder) : file(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC))
{
    // Where nothing can be locked, one game is better than none.
    if (file < 0 || flock(file, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK)
        return;
    // The destructor doesn't run when a constructor throws, so the descriptor is closed here.
    close(file);
    throw std::runtime_error("Tarnwick is running already, with the games in " + folder + ". Is its window minimised?");
}

FolderLock::~FolderLock()
{
    if (file >= 0)
        close(file);
}

Preferences::Preferences(std::string path) : file(std::move(path))
{
    const std::string content = ReadWhole(file).value_or("");
    int damaged = 0;
    for (size_t start = 0; start < content.size();)
    {
        // The last line may lack its newline: find then gives npos, which min turns into the size.
        // When a key comes twice, the later line wins.
        const size_t end = std::min(content.find('\n', start), content.size());
        std::string key, value;
        if (ReadPair(std::string_view(content).substr(start, end - start), key, value))
            values[key] = value;
        else
            ++damaged;
        start = end + 1;
    }
    if (damaged > 0)
        Log(file + ": " + std::to_string(damaged) + " damaged lines skipped");
}

// Gives the fallback for a missing key, an empty text, a number beyond int and one with something
// behind it, as "12x".
int Preferences::GetInt(const std::string& key, int fallback) const
{
    const std::string text = GetString(key);
    const char* end = text.data() + text.size();
    int number = 0;
    const auto result = std::from_chars(text.data(), end, number);
    return result.ec == std::errc() && result.ptr == end ? number : fallback;
}

std::string Preferences::GetString(const std::string& key, const std::string& fallback) const
{
    const auto found = values.find(key);
    return found != values.end() ? found->second : fallback;
}

void Preferences::SetInt(const std::string& key, int value)
{
    values[key] = std::to_string(value);
}

void Preferences::SetString(const std::string& key, std::string value)
{
    values[key] = std::move(value);
}

void Preferences::Remove(const std::string& key)
{
    values.erase(key);
}

void Preferences::Flush()
{
    std::string content;
    for (const auto& [key, value] : values)
        content += Escape(key) + "=" + Escape(value) + "\n";
    WriteWhole(file, content);
}

namespace
{
// Refuses slash, backslash and the zero byte, at which C functions would end the name early. The
// length 3 is given because the literal holds that byte.
bool IsPlainName(std::string_view name)
{
    const bool plain =
        !name.empty() && name != "." && name != ".." && name.find_first_of(std::string_view("/\\\0", 3)) == name.npos;
    if (!plain)
        Log("Not the name of a file: \"" + std::string(name) + "\"");
    return plain;
}
}

Files::Files(std::string path) : folder(std::move(path))
{
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    if (error)
        Log("Nothing will be saved, because the folder " + folder + " can't be made: " + error.message());
}

bool Files::Exists(const std::string& name) const
{
    return IsPlainName(name) && access((folder + "/" + name).c_str(), F_OK) == 0;
}

std::optional<std::string> Files::Read(const std::string& name) const
{
    return IsPlainName(name) ? ReadWhole(folder + "/" + name) : std::nullopt;
}

bool Files::Write(const std::string& name, std::string_view content) const
{
    return IsPlainName(name) && WriteWhole(folder + "/" + name, content);
}

bool Files::Delete(const std::string& name) const
{
    return IsPlainName(name) && unlink((folder + "/" + name).c_str()) == 0;
}

void Files::KeepAside(const std::string& name) const
{
    if (!Exists(name))
        return;
    std::string aside = name + ".unreadable";
    // Earlier copies aren't overwritten: for "a" it tries a.unreadable, a.unreadable2,
    // a.unreadable3 until one is free.
    for (int number = 2; Exists(aside); ++number)
        aside = name + ".unreadable" + std::to_string(number);
    if (std::rename((folder + "/" + name).c_str(), (folder + "/" + aside).c_str()) == 0)
        Log(name + " can't be read and is kept as " + aside);
    else
        Log(name + " can't be renamed: " + Reason());
}
