#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "tutorial/screens/TabToContinue.h"
#include "tutorial/screens/TutorialDialog.h"
#include "tutorial/screens/TutorialPointerHand.h"

void RegisterTutorial(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<TutorialDialog>(PrefabFactory::TUTORIAL_DIALOG);
    prefabs.Register<TutorialPointerHand>(PrefabFactory::TUTORIAL_POINTER);
    prefabs.Register<TabToContinue>(PrefabFactory::TAB_TO_CONTINUE);
}
