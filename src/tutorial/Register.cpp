/*
 * Registers the tutorial's screen classes with the scene of the engine, each under its id from
 * PrefabFactory.
 */
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "tutorial/screens/HintPrefab.h"
#include "tutorial/screens/TabToContinue.h"
#include "tutorial/screens/TutorialDialog.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "ui/screens/IntroScreen.h"

void RegisterTutorial(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<TutorialDialog>(PrefabFactory::TUTORIAL_DIALOG);
    prefabs.Register<TutorialPointerHand>(PrefabFactory::TUTORIAL_POINTER);
    // HintManager::ShowHint creates its box by this id and asks it for a HintPrefab, so the two
    // belong together.
    prefabs.Register<HintPrefab>(PrefabFactory::HINT_PREFAB);
    prefabs.Register<IntroScreen>(PrefabFactory::INTRO_SCREEN);
    prefabs.Register<TabToContinue>(PrefabFactory::TAB_TO_CONTINUE);
}
