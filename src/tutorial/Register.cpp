#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "tutorial/TabToContinue.h"
#include "tutorial/TutorialDialog.h"
#include "tutorial/TutorialPointerHand.h"

void RegisterTutorial(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<TutorialDialog>(PrefabFactory::TUTORIAL_DIALOG);
    prefabs.Register<TutorialPointerHand>(PrefabFactory::TUTORIAL_POINTER);
    prefabs.Register<TabToContinue>(PrefabFactory::TAB_TO_CONTINUE);
}
