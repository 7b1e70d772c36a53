/*
 * Writes small language files into a folder of its own, starts a game on them and checks which
 * texts, signs and joining words come out. The texts are chosen at the start, so another language
 * takes a restart, while the signs follow currentLanguageID at once.
 */
#include "core/LocalizationManager.h"
#include "core/PrefabFactory.h"
#include "support/Driver.h"
#include "ui/toolkit/Words.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include <gtest/gtest.h>

namespace
{
void PutTexts(Engine& engine)
{
    engine.scene.Create()->Add<LocalizationManager>();
}

class Texts : public testing::Test
{
protected:
    Texts()
    {
        // mkdtemp writes a unique ending over the X letters, so the name has to be an array that
        // can be changed.
        char name[] = "/tmp/tarnwick-texts-XXXXXX";
        options.assetFolder = mkdtemp(name);
        std::filesystem::create_directories(options.assetFolder + "/languages");
        // Key A stands twice here and once more in b.xml for the same language; the first entry
        // wins, with its blank at the end.
        Write("a.xml", R"(<Language ID="1" LANG="English"><T key="A">one </T><T key="A">two</T>
                          <T key="LANGUAGE_EN">English</T></Language>)");
        Write("b.xml", R"(<Language ID="1"><T key="A">three</T><T key="B">$NUMBER1 of $NUMBER</T></Language>)");
        Write("c.xml", R"(<Language ID="3" LANG="Russian"><T key="A">раз</T></Language>)");
        // Breaks off in the middle, which must not keep the other files from being read.
        Write("d.xml", "<Language ID=");
    }
    ~Texts() override { std::filesystem::remove_all(options.assetFolder); }

    void Write(const std::string& name, const char* text) const
    {
        std::ofstream(options.assetFolder + "/languages/" + name) << text;
    }

    StartOptions options;
};
}

TEST_F(Texts, AreFoundByTheirKeyInOneLanguage)
{
    Driver game(options, PutTexts);
    LocalizationManager& texts = *LocalizationManager::instance;
    EXPECT_EQ(GetText("A"), "one ");
    EXPECT_EQ(GetText("a"), "Undefined");
    // $NUMBER is also the beginning of $NUMBER1; replaced first, it would turn $NUMBER1 into 31.
    EXPECT_EQ(GetText("B", { { "$NUMBER1", "2" }, { "$NUMBER", "3" } }), "2 of 3");
    EXPECT_EQ(texts.GetLanguageStringByID(1), "English");
    EXPECT_EQ(texts.GetConnector(), " & ");

    texts.SetLanguageID(LocalizationManager::RUSSIAN);
    EXPECT_EQ(GetText("A"), "one ") << "only from the next start on";
    game.Restart();
    EXPECT_EQ(GetText("A"), "раз");
    EXPECT_EQ(LocalizationManager::instance->GetConnector(), " и ");
    EXPECT_EQ(Sign(": ") + Sign(", ") + Sign(". ") + Sign(" "), ": , .  ");
    LocalizationManager::instance->currentLanguageID = LocalizationManager::CHINESE_TRADITIONAL;
    // The blank becomes an empty text here, so four signs give three characters.
    EXPECT_EQ(Sign(": ") + Sign(", ") + Sign(". ") + Sign(" "), "：，。");
    EXPECT_EQ(Sign(" ("), " (") << "no wide sign is known for it";
    EXPECT_EQ(MinutesLine(std::string("剩餘："), 65), "剩餘：1:05") << "a wide colon brings its own room";
    EXPECT_EQ(MinutesLine(std::string("還需"), 65), "還需 1:05");

    LocalizationManager::instance->SetLanguageID(77);
    game.Restart();
    EXPECT_EQ(GetText("A"), "one ") << "a language that nobody has counts as no choice";

    // With both English files gone, the Russian one is the last that can be read.
    std::filesystem::remove(options.assetFolder + "/languages/a.xml");
    std::filesystem::remove(options.assetFolder + "/languages/b.xml");
    game.Restart();
    EXPECT_EQ(GetText("A"), "раз") << "without English, any language is better than none";
}
