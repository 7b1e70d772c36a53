#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>

/// The log goes to the terminal and to a file of bounded size in the data folder.
void Log(std::string_view line);
/// Somebody who gets every line too, as a test does; empty for nobody.
void ListenToLog(std::function<void(std::string_view)> listener);

/// While it lives, the log is also written to "log.txt" in that folder.
class LogFile
{
public:
    explicit LogFile(const std::string& folder);
    ~LogFile();
    LogFile(const LogFile&) = delete;
    LogFile& operator=(const LogFile&) = delete;
};

/// Only one game runs on a data folder: for a second one this throws. The lock goes with the process, however that
/// ends.
class FolderLock
{
public:
    explicit FolderLock(const std::string& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

private:
    int file;
};

/// Small settings that outlive a game: written only by Flush.
class Preferences
{
public:
    explicit Preferences(std::string file);

    int GetInt(const std::string& key, int fallback = 0) const;
    std::string GetString(const std::string& key, const std::string& fallback = {}) const;
    void SetInt(const std::string& key, int value);
    void SetString(const std::string& key, std::string value);
    void Remove(const std::string& key);
    void Flush();

private:
    std::string file;
    std::map<std::string, std::string> values;
};

/// Files of the data folder, by name. Names with a path in them are refused.
class Files
{
public:
    explicit Files(std::string folder);

    const std::string& Folder() const { return folder; }
    bool Exists(const std::string& name) const;
    std::optional<std::string> Read(const std::string& name) const;
    /// Whole or not at all: beside the target, flushed, renamed. False, with a line in the log, when it failed.
    bool Write(const std::string& name, std::string_view content) const;
    bool Delete(const std::string& name) const;
    /// Keeps a file that can't be read: its name + ".unreadable", with a number behind it if that name is taken.
    void KeepAside(const std::string& name) const;

private:
    std::string folder;
};

/// Language and region of the desktop, such as "zh_TW"; "en" when it names none.
std::string SystemLanguage();
/// Opens the desktop's browser; only http and https addresses. A run without a window only logs the address.
bool OpenURL(const std::string& address);
