#pragma once

#include "core/EventType.h"
#include "engine/Sprite.h"

#include <vector>

class DefaultButton;

/// The tip that a draw stands for: they open up in an order of their own. One isn't for the Chinese edition.
int LoadingHintNumber(int draw, bool chineseEdition);

/// The first thing the player sees: title picture, logo, a bar whose fill sets the pace of the loading, and a tip for
/// who comes back. At the end it hands over to the game behind a short black fade.
class LoadingScreen : public Component
{
public:
    void Init();
    void OnStep(float seconds) override;
    void OnDestroyed() override;

    /// Asks whether saves shall go to the cloud; the loading waits for the answer.
    void CreateLoginButtons();
    void ShowPrivacyWarning() {}
    void RemovePrivacyWarning() {}
    void StartFadeOver();
    void Dispose() { sceneObject->Destroy(); }

private:
    SpriteRenderer& AddSprite(const char* path, float x, float y, float z, float scale = 1.0f);
    /// A plain area, from its lower left corner.
    SpriteRenderer& AddFill(Color color, float x, float y, float z, float width, float height);
    DefaultButton& AddButton(const char* text, float y, float width, EventType event);
    void AddLogo(float room, float pictureScale);
    void AddAgeMark();
    void AddBar();
    void PaceLoading(float seconds);
    void AddHint();
    void ShowLoginButtons(float seconds);
    void FadeOver(float seconds);

    float scale = 1.0f, scaledWidth = 0.0f, scaledHeight = 0.0f;
    Link<SceneObject> contentHolder, splash, bar, hint, login, loginIcon;
    Link<SpriteRenderer> barFill, hintBand, ageMark, fade;
    std::vector<Link<SceneObject>> loginButtons;
    float currentPerc = 0.0f;
    bool loadingHintCreated = false;
    float loginButtonStatus = 0.0f, hintHeight = 0.0f;
    float fadeOverState = 0.0f;
};
