#pragma once

#include "support/LoadedGame.h"

#include <functional>
#include <string>

/// Looks whether all texts of a screen are known, inside the picture and the frame around them, and clear of each
/// other:
///
///     TEST(Options, Fits)
///     {
///         InEverySize([](ScreenCheck& check) {
///             Game().CreateConfigMenu();
///             check.Look("options", Game().menuConfig);
///         });
///     }
///
/// With PICTURES=folder in the environment it also writes a picture of each size, in English or in the
/// PICTURE_LANGUAGES ("de ru zh-simp").
class ScreenCheck
{
public:
    LoadedGame game;

    void Look(const std::string& name, SceneObject* screen);
    /// For one of hundreds: at once, and without a picture.
    void Glance(const std::string& name, const SceneObject& screen) const;

private:
    friend void InEverySize(const std::function<void(ScreenCheck&)>& visit, const std::string& town);
    ScreenCheck(const StartOptions& options, int language);

    std::string pictureFolder; // empty: none
};

/// Plays that in every size and language that players have, in a new game or a prepared town. With FEW_SCREENS=1
/// in the environment, for a quick look, each language is played in one size only.
void InEverySize(const std::function<void(ScreenCheck&)>& visit, const std::string& town = {});
