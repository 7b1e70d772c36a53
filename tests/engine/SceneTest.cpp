/*
 * Checks the object tree, its places in the world and the order in which a scene steps and
 * destroys its parts. Each Actor writes its name into one shared string when it steps, and its
 * name with a minus when it is destroyed, so a single comparison shows who was called and in which
 * order. The function given to an Actor changes the scene in the middle of a step, which is where
 * most rules about lifetime show.
 */
#include "engine/Scene.h"

#include <gtest/gtest.h>

#include <functional>

namespace
{
/// Runs what the test gives it and writes down who was called.
class Actor : public Component
{
public:
    Actor(std::string name, std::string& calls, std::function<void(Actor&)> act = {},
          StepStage stage = StepStage::OTHERS)
        : name(std::move(name)), calls(calls), act(std::move(act)), stage(stage)
    {
    }

    StepStage GetStepStage() const override { return stage; }
    void OnStep(float) override
    {
        // Written before the function runs, so whatever that function sets off comes later in the
        // string.
        calls += name + " ";
        if (act)
            act(*this);
    }
    void OnDestroyed() override { calls += "-" + name + " "; }

private:
    std::string name;
    std::string& calls;
    std::function<void(Actor&)> act;
    StepStage stage;
};

class SceneTest : public testing::Test
{
protected:
    // Declared before the scene and so destroyed after it: the actors in the scene hold a
    // reference to this string.
    std::string calls;
    Scene scene;

    std::string Step()
    {
        // The result covers this step alone; calls noted between two steps are dropped.
        calls.clear();
        scene.Step(0.1f);
        return calls;
    }

    SceneObject* Put(const std::string& name, std::function<void(Actor&)> act = {}, SceneObject* parent = nullptr)
    {
        SceneObject* object = scene.Create(name, parent);
        object->Add<Actor>(name, calls, std::move(act));
        return object;
    }
};

// Rotations go through sines and cosines, so places are compared with a small tolerance.
void ExpectAt(Vector3 expected, Vector3 actual)
{
    EXPECT_NEAR(expected.x, actual.x, 0.001f);
    EXPECT_NEAR(expected.y, actual.y, 0.001f);
    EXPECT_NEAR(expected.z, actual.z, 0.001f);
}
}

TEST_F(SceneTest, WorldPositionsFollowEveryChangeAbove)
{
    SceneObject* town = scene.Create("town");
    SceneObject* house = scene.Create("house", town);
    SceneObject* door = scene.Create("door", house);
    house->SetPosition(100, 50, -1);
    door->SetPosition(10, 5, -0.5f);
    ExpectAt({ 110, 55, -1.5f }, door->WorldPosition());

    town->SetScale(2, 2, 2);
    ExpectAt({ 220, 110, -3 }, door->WorldPosition());
    // Mirrored, the door stands at 100 - 10 = 90 within the town, and the town's scale makes that
    // 180.
    house->SetScale(-1, 1);
    ExpectAt({ 180, 110, -3 }, door->WorldPosition());
    EXPECT_EQ((Vector3{ -2, 2, 2 }), door->WorldScale());
    // The scale comes first, then the rotation: (-10, 5) becomes (-5, -10), which gives (95, 40)
    // in the town and (190, 80) in the world.
    house->SetRotation(90);
    ExpectAt({ 190, 80, -3 }, door->WorldPosition());
    // A turn of 60 degrees halves the door's offset of -10 to -5, as the cosine is 0.5: (50 - 5) x
    // 2 = 90. The other coordinates stay.
    house->SetTurn(60);
    ExpectAt({ 190, 90, -3 }, door->WorldPosition());

    door->SetPosition(house->ToLocal({ 7, 8, 9 }));
    ExpectAt({ 7, 8, 9 }, door->WorldPosition());
    door->SetParent(nullptr);
    EXPECT_EQ(door->Position(), door->WorldPosition());

    // A scale of zero cannot be undone, so ToLocal has to cope without dividing by it. The door
    // falls onto the house at (200, 100), while its depth of 9 can still be reached.
    house->SetScale(0);
    door->SetParent(house);
    door->SetPosition(house->ToLocal({ 7, 8, 9 }));
    ExpectAt({ 200, 100, 9 }, door->WorldPosition());
}

TEST_F(SceneTest, StepsGoByStageThenByCreation)
{
    // Created in an order that differs from the order of the stages; "late" and "later" share a
    // stage and keep their order of creation.
    scene.Create()->Add<Actor>("late", calls);
    scene.Create()->Add<Actor>("game", calls, nullptr, Component::StepStage::GAME);
    scene.Create()->Add<Actor>("later", calls);
    scene.Create()->Add<Actor>("events", calls, nullptr, Component::StepStage::EVENTS);
    scene.Create()->Add<Actor>("input", calls, nullptr, Component::StepStage::INPUT);
    EXPECT_EQ("input events game late later ", Step());
}

TEST_F(SceneTest, WhoHasNoStepIsAskedOnceOnly)
{
    struct Plain : Component
    {
        int asked = 0;
        void OnStep(float seconds) override
        {
            ++asked;
            // Reaching the OnStep of the base class marks a component as having no step, and the
            // scene stops asking it. An override that calls the base would therefore lose its
            // steps.
            Component::OnStep(seconds);
        }
    };
    const Plain& plain = scene.Create()->Add<Plain>();
    Step();
    Step();
    EXPECT_EQ(1, plain.asked);
}

TEST_F(SceneTest, InactiveObjectsAndTheirChildrenRest)
{
    SceneObject* parent = Put("parent");
    Put("child", {}, parent);
    parent->SetActive(false);
    EXPECT_EQ("", Step());
    parent->SetActive(true);
    EXPECT_EQ("parent child ", Step());

    // Switches the parent off in the first step, and "last", which comes later and hangs below it,
    // must already rest in that same step. In the second step the parent and "child" are passed
    // over before the switch turns them on again, so only "last" still gets its turn.
    Put("switch", [&](Actor&) { parent->SetActive(!parent->IsActive()); });
    SceneObject* last = Put("last");
    last->SetParent(parent);
    EXPECT_EQ("parent child switch ", Step());
    EXPECT_EQ("switch last ", Step());
}

TEST_F(SceneTest, ObjectsComeGoAndMoveDuringAStep)
{
    SceneObject* victim = nullptr;
    SceneObject* shelter = nullptr;
    bool done = false;
    Put("actor", [&](Actor& actor) {
        if (std::exchange(done, true))
            return;
        victim->Destroy();
        // A second call has no effect: the victim is reported once.
        victim->Destroy();
        // Created within a step, so its own first step is the next one.
        Put("new");
        Put("orphan", {}, victim);
        shelter->SetParent(victim); // too late: it goes as well
        actor.sceneObject->Destroy();
        // Destroying takes an object apart only after the step, so an actor can go on using its
        // own parts until then.
        EXPECT_NE(nullptr, actor.sceneObject->Get<Actor>());
    });
    victim = Put("victim");
    Link<SceneObject> child = Put("child", {}, victim);
    shelter = Put("shelter");
    Link<Component> part = victim->Components()[0].Get();
    const Ref<SceneObject> kept = victim;
    // Steps after the actor but before anything is taken apart: links are already empty, even one
    // made anew from the old pointer.
    Put("witness", [&](Actor&) {
        EXPECT_FALSE(child);
        EXPECT_FALSE(part);
        EXPECT_FALSE(Link<SceneObject>(victim));
    });

    // The victim goes first with all that hangs below it, then the actor, in the order in which
    // they were destroyed.
    EXPECT_EQ("actor witness -victim -child -orphan -shelter -actor ", Step());
    EXPECT_EQ("witness new ", Step());
    EXPECT_EQ(2u, scene.Roots().size());
    // The Ref keeps the object itself alive, so its name can still be read.
    EXPECT_EQ("victim", kept->Name());
}

TEST_F(SceneTest, APartMayOutliveItsObject)
{
    SceneObject* object = Put("object");
    const Ref<Component> part = object->Components()[0];
    const Ref<SceneObject> child = scene.Create("child", object);
    object->Destroy();
    Step();
    // A Ref keeps a part or a child alive beyond its owner, so the pointers back to that owner
    // have to be emptied or they would dangle.
    EXPECT_EQ(nullptr, part->sceneObject);
    EXPECT_EQ(nullptr, child->Parent());
}

TEST_F(SceneTest, AnObjectNeverHangsBelowItself)
{
    SceneObject* above = scene.Create();
    SceneObject* below = scene.Create("below", above);
    // Would close a circle in the tree, so the call is refused and the tree stays as it was.
    above->SetParent(below);
    EXPECT_EQ(nullptr, above->Parent());
    EXPECT_EQ(1u, scene.Roots().size());
}

TEST_F(SceneTest, ComponentsAreFoundByClass)
{
    SceneObject* root = scene.Create();
    SceneObject* first = Put("first", {}, root);
    SceneObject* second = Put("second", {}, root);
    // Get looks at the object itself and not at its children.
    EXPECT_EQ(nullptr, root->Get<Actor>());
    EXPECT_EQ(first->Get<Actor>(), scene.Find<Actor>());
    // Find passes over the destroyed object at once, before any step, although its parts can still
    // be reached through the object.
    first->Destroy();
    EXPECT_EQ(second->Get<Actor>(), scene.Find<Actor>());
    EXPECT_LT(first->Get<Actor>()->Order(), second->Get<Actor>()->Order());
}

TEST_F(SceneTest, ClearTakesEverythingOut)
{
    struct Phoenix : Component
    {
        Scene* home = nullptr;
        // Creates an object while the scene is being cleared; Clear has to take that one out as
        // well.
        void OnDestroyed() override { home->Create("ashes"); }
    };
    Put("a");
    scene.Create()->Add<Phoenix>().home = &scene;
    scene.Clear();
    EXPECT_TRUE(scene.Roots().empty());
    // Outside a step, Clear destroys at once without waiting for the next Step.
    EXPECT_EQ("-a ", calls);

    // Within a step, what comes after the clearing stays.
    Put("loader", [&](Actor&) {
        // Takes out the loader itself and "old", but not what is put in after it.
        scene.Clear();
        Put("loaded");
    });
    Put("old");
    Step();
    EXPECT_EQ("loaded ", Step());
}

TEST_F(SceneTest, PrefabsAttachWhatWasRegistered)
{
    struct TiledBar : Component
    {
    };
    scene.prefabs.Register<TiledBar>("Prefabs/TiledBar");
    SceneObject* bar = scene.prefabs.Create("Prefabs/TiledBar");
    EXPECT_NE(nullptr, bar->Get<TiledBar>());
    // The object is named after the last part of the path.
    EXPECT_EQ("TiledBar", bar->Name());

    SceneObject* unknown = scene.prefabs.Create("Prefabs/Unknown", bar);
    // An unknown path still gives an object below the wanted parent, only without components, and
    // not null.
    EXPECT_TRUE(unknown->Components().empty());
    EXPECT_EQ(bar, unknown->Parent());
}
