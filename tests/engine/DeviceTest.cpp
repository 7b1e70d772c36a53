/*
 * Checks what the game does with the player's machine: saved files, preferences, the log, the
 * language and opening addresses. The tests of the first three work in a temporary folder that is
 * made for each test and removed afterwards. They go through the public calls, then look at the
 * folder or put damage into it to see what is refused or skipped.
 */
#include "engine/Device.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace
{
class Device : public testing::Test
{
protected:
    Device()
    {
        char name[] = "/tmp/tarnwick-device-XXXXXX";
        folder = mkdtemp(name);
    }
    ~Device() override { std::filesystem::remove_all(folder); }

    std::string folder;
};
}

TEST_F(Device, FilesAreWrittenWholeOrNotAtAll)
{
    // The folder doesn't exist yet, so writing has to create it.
    const Files files(folder + "/deeper");
    // The length keeps the zero byte inside the content.
    const std::string content("town\0\n", 6);
    EXPECT_TRUE(files.Write("save", content));
    EXPECT_EQ(files.Read("save"), content);

    // Where the new content would go first stands a folder: the write fails and the old content stays.
    std::filesystem::create_directory(files.Folder() + "/save.new");
    EXPECT_FALSE(files.Write("save", "other"));
    EXPECT_EQ(files.Read("save"), content);
    std::filesystem::remove(files.Folder() + "/save.new");

    // Setting a second file aside must not overwrite the first, so it gets a number.
    files.KeepAside("save");
    files.Write("save", "second");
    files.KeepAside("save");
    EXPECT_FALSE(files.Exists("save"));
    EXPECT_EQ(files.Read("save.unreadable"), content);
    EXPECT_EQ(files.Read("save.unreadable2"), "second");
    EXPECT_TRUE(files.Delete("save.unreadable"));
    EXPECT_FALSE(files.Read("save.unreadable"));
}

TEST_F(Device, NamesWithAPathAreRefused)
{
    const Files files(folder + "/data");
    // This file really exists, so reading "../outside" can fail only because of its name.
    std::ofstream(folder + "/outside") << "secret";
    for (const char* name : { "../outside", "/etc/hostname", "a/b", "..", ".", "" })
    {
        EXPECT_FALSE(files.Read(name)) << name;
        EXPECT_FALSE(files.Write(name, "x")) << name;
        EXPECT_FALSE(files.Delete(name)) << name;
    }
}

TEST_F(Device, PreferencesOutliveTheGameAndSkipDamagedLines)
{
    const std::string file = folder + "/preferences.txt";
    // Holds the characters that could break a line of the form key=value: an equals sign, a
    // backslash, a line break, spaces and quotes. It serves as both key and value.
    const std::string odd = "a=b\\n\nc = \"d\"";
    {
        Preferences preferences(file);
        preferences.SetInt("volume", -3);
        preferences.SetString(odd, odd);
        preferences.Flush();
        preferences.SetInt("volume", 7); // never flushed
    }
    // Damage as a broken write might leave it: no equals sign, one too many, no key, and a
    // backslash at the very end with nothing after it.
    std::ofstream(file, std::ios::app) << "damaged\nalso=dam=aged\n=x\nlast=1\\";
    const Preferences preferences(file);
    EXPECT_EQ(preferences.GetInt("volume"), -3);
    EXPECT_EQ(preferences.GetString(odd), odd);
    // A value that isn't a number gives the default.
    EXPECT_EQ(preferences.GetInt(odd, 5), 5);
    for (const char* damaged : { "damaged", "also", "", "last" })
        EXPECT_EQ(preferences.GetString(damaged, "nothing"), "nothing") << damaged;
}

TEST_F(Device, TheLogIsBounded)
{
    const std::string line(100'000, 'x');
    testing::internal::CaptureStderr();
    {
        const LogFile log(folder);
        // Writes 3.5 MB in all, but the files in the folder together must stay between 1 and 2.3
        // MB, so old lines are dropped.
        for (int i = 0; i < 35; ++i)
            Log(line);
    }
    // Logging must still work when no log file is open any more.
    Log("after the end");
    testing::internal::GetCapturedStderr();
    uintmax_t size = 0;
    for (const auto& file : std::filesystem::directory_iterator(folder))
        size += file.file_size();
    EXPECT_GT(size, 1'000'000u);
    EXPECT_LT(size, 2'300'000u);
}

TEST(Desktop, NamesItsLanguage)
{
    struct Case
    {
        const char *languages, *all, *messages, *lang, *expected;
    };
    // LANGUAGE goes first and gives its part before the colon, then LC_ALL, LC_MESSAGES and LANG.
    // The encoding after the dot is cut off, and C or POSIX means English.
    const Case cases[] = {
        { "", "", "", "", "en" },
        { "", "", "", "C.UTF-8", "en" },
        { "", "", "", "de_AT.UTF-8", "de_AT" },
        { "", "", "zh_TW", "de_AT.UTF-8", "zh_TW" },
        { "", "POSIX", "zh_TW", "", "en" },
        { "zh_CN:en", "fr_FR", "", "", "zh_CN" },
    };
    for (const Case& test : cases)
    {
        setenv("LANGUAGE", test.languages, 1);
        setenv("LC_ALL", test.all, 1);
        setenv("LC_MESSAGES", test.messages, 1);
        setenv("LANG", test.lang, 1);
        EXPECT_EQ(SystemLanguage(), test.expected);
    }
}

TEST(Desktop, OpensOnlyWebAddresses)
{
    // Refused are other schemes, what a command would take for an option, and web addresses with a
    // space or a line break.
    for (const char* address :
         { "", "file:///etc/passwd", "--help", "javascript:alert(1)", "https://a b", "http://a\n" })
        EXPECT_FALSE(OpenURL(address)) << address;
}
