/*
 * Nothing is answered on the spot: each reply is queued as a closure, and OnStep runs at most one
 * per step, oldest first, so a caller is never called back from inside its own request. Init has
 * to come before the first login answer runs, since it supplies the callbacks. The same step then
 * decides whether the notice that the game is held is on screen.
 */
#include "services/DesktopCompliance.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "engine/Engine.h"
#include "services/AntiAddictionManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

void DesktopCompliance::Init(const Configuration&, Result result, Failure failure)
{
    onResult = std::move(result);
    onFailure = std::move(failure);
}

void DesktopCompliance::Announce(int code, const std::string& description)
{
    answers.push_back([=, this] { onResult(code, description); });
}

void DesktopCompliance::Fail(const std::string& text)
{
    answers.push_back([=, this] { onFailure(text); });
}

void DesktopCompliance::StartUp(const std::string& id)
{
    playerId = id;
    ++logins;
    // Without a loginCode nothing is queued, and the login stays unanswered.
    if (loginCode)
        Announce(*loginCode);
}

void DesktopCompliance::CheckSpendingLimit(int64_t, Result result, Failure failure)
{
    // A failure goes before a status; with neither, the check gets no answer.
    if (spendingCheckFails)
        answers.push_back([=] { failure(GetText("COMPLIANCE_NO_PURCHASE")); });
    else if (spendingStatus)
        answers.push_back([=, status = *spendingStatus] { result(status, GetText("COMPLIANCE_NO_PURCHASE")); });
}

void DesktopCompliance::OnStep(float)
{
    if (!answers.empty())
    {
        // Taken off the queue before it runs, so that an answer may queue others and no longer
        // counts as waiting itself.
        const std::function<void()> answer = std::move(answers.front());
        answers.pop_front();
        answer();
    }
    const AntiAddictionManager& manager = *Game().antiAddictionManager;
    // A blocked start is normal until the login is answered, so it shows only once the queue is
    // empty.
    ShowNotice(manager.blockGame || (manager.blockStart && Game().isLoading && logins > 0 && answers.empty()));
}

void DesktopCompliance::ShowNotice(bool shown)
{
    constexpr float WIDTH = 920.0f, HEIGHT = 240.0f, FRONT_Z = -35.0f;
    if (!shown && notice)
        notice->Destroy();
    if (!shown || notice)
        return;
    const Engine& engine = Engine::Get();
    notice = EmptyAt(sceneObject, { engine.ScreenWidth() / 2.0f, engine.ScreenHeight() / 2.0f, FRONT_Z });
    notice->SetScale(GameManager::GetDefaultScale());
    SceneObject* box =
        BoxAt(notice, { -WIDTH / 2.0f, -HEIGHT / 2.0f }, "HUD/employee_normal_box", WIDTH, HEIGHT).sceneObject;
    TextAt(box, { WIDTH / 2.0f, HEIGHT / 2.0f }, "COMPLIANCE_HOLDS_THE_GAME", 34,
           { .face = DARK_GREY, .outlined = false, .wrap = WIDTH - 80.0f });
}
