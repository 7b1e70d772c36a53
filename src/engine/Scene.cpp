/*
 * Keeps a tree of objects with their components, steps it, and takes out what was destroyed.
 * Parents hold references to their children and the scene to the roots, while the way up is a
 * plain pointer. Destroying only marks a branch as having left and queues its top; at the end of a
 * step, or in a Clear outside of one, TakeOutDestroyed tells the components, tidies the lists and
 * lets go of the objects, in that order. World positions are worked out along the parents on
 * request, so a move needs no refresh.
 */
#include "engine/Scene.h"

#include "engine/Device.h"

#include <algorithm>
#include <array>
#include <cassert>
#include <cmath>
#include <numbers>
#include <set>

namespace
{
// The value of StepStage::NEVER, so components of that stage find no list and aren't stepped.
constexpr int STAGES = 4;

double Radians(float degrees)
{
    return degrees * (std::numbers::pi / 180.0);
}

struct Point
{
    double x, y, z;

    Point(Vector3 v) : x(v.x), y(v.y), z(v.z) {}
    operator Vector3() const { return { static_cast<float>(x), static_cast<float>(y), static_cast<float>(z) }; }
};
}

struct Scene::Lists
{
    std::vector<Ref<SceneObject>> roots;
    /// Who steps, by stage and in order of creation.
    std::array<std::vector<Ref<Component>>, STAGES> steppers;
    /// Waits for the end of the step; what hangs below these goes with them.
    std::vector<Ref<SceneObject>> destroyed;
    int64_t lastOrder = 0;
    /// Somebody is walking over the lists: nothing may be taken out now.
    bool busy = false;
    /// Somebody in the lists wants no more steps.
    bool hasIdlers = false;

    std::vector<Ref<SceneObject>>& Siblings(SceneObject* parent) { return parent ? parent->children : roots; }
};

// ---- SceneObject

SceneObject::SceneObject(Scene& scene, std::string name) : scene(scene), name(std::move(name)) {}

SceneObject::~SceneObject()
{
    // Somebody's Ref may keep a part for longer than the whole.
    for (const Ref<SceneObject>& child : children)
        child->parent = nullptr;
    for (const Ref<Component>& component : components)
    {
        component->Leave();
        component->sceneObject = nullptr;
    }
}

void SceneObject::SetParent(SceneObject* newParent)
{
    if (HasLeft())
        return;
    // Starts with the new parent itself, so hanging an object on itself is caught too. A ring
    // would make the walks up the parents endless.
    for (const SceneObject* above = newParent; above; above = above->parent)
        if (above == this)
        {
            Log("Scene: \"" + name + "\" can't hang below itself");
            return;
        }

    // The list may hold the last reference; without this one the object could die between leaving
    // one list and joining the next.
    const Ref<SceneObject> keep(this);
    std::vector<Ref<SceneObject>>& siblings = scene.lists->Siblings(parent);
    // From the end, because most objects move right after their creation.
    const auto place = std::find(siblings.rbegin(), siblings.rend(), this);
    if (place != siblings.rend())
        siblings.erase(std::next(place).base());
    Join(newParent);
}

void SceneObject::Join(SceneObject* newParent)
{
    parent = newParent;
    scene.lists->Siblings(parent).emplace_back(this);
    PassOnActivity();
    // Whatever joins a branch that has left goes with it, and is queued by itself because the
    // branch may already have been taken out.
    if (parent && parent->HasLeft())
        Destroy();
}

void SceneObject::SetPosition(Vector3 local)
{
    position = local;
}

void SceneObject::SetScale(Vector3 local)
{
    scale = local;
}

void SceneObject::SetRotation(float degrees)
{
    rotation = degrees;
}

void SceneObject::SetTurn(float degrees)
{
    turn = degrees;
}

// Scale (2, 1) with rotation 90 gives about a = 0, b = 2, c = -1, d = 0, so (1, 0) lands on (0,
// 2). A turn of 60 halves the width first, and one of 180 mirrors it.
SceneObject::Axes SceneObject::LocalAxes() const
{
    const double width = turn == 0.0f ? scale.x : scale.x * std::cos(Radians(turn));
    if (rotation == 0.0f)
        return { width, 0.0, 0.0, scale.y };
    const double cosine = std::cos(Radians(rotation)), sine = std::sin(Radians(rotation));
    return { width * cosine, width * sine, -scale.y * sine, scale.y * cosine };
}

Vector3 SceneObject::ToWorld(Vector3 local) const
{
    Point point = local;
    for (const SceneObject* object = this; object; object = object->parent)
    {
        const Axes axes = object->LocalAxes();
        const double x = axes.a * point.x + axes.c * point.y;
        point.y = axes.b * point.x + axes.d * point.y + object->position.y;
        point.x = x + object->position.x;
        point.z = point.z * object->scale.z + object->position.z;
    }
    return point;
}

// Undoes the parents from the root down, then this object by the inverse of its axes. Without a
// parent or rotation, at position (10, 0) and scale 2, world (14, 6) leaves (4, 6) and area 4, so
// x = 2 * 4 / 4 = 2 and y = 2 * 6 / 4 = 3.
Vector3 SceneObject::ToLocal(Vector3 world) const
{
    Point point = parent ? parent->ToLocal(world) : world;
    const double x = point.x - position.x, y = point.y - position.y, z = point.z - position.z;
    const Axes axes = LocalAxes();
    const double area = axes.a * axes.d - axes.b * axes.c;
    // What is scaled to nothing has no place for the point: any will do, as long as it is a number.
    point.x = area != 0.0 ? (axes.d * x - axes.c * y) / area : 0.0;
    point.y = area != 0.0 ? (axes.a * y - axes.b * x) / area : 0.0;
    point.z = scale.z != 0.0f ? z / scale.z : 0.0;
    return point;
}

Vector3 SceneObject::WorldPosition() const
{
    return parent ? parent->ToWorld(position) : position;
}

Vector3 SceneObject::WorldScale() const
{
    Vector3 product = scale;
    for (const SceneObject* above = parent; above; above = above->parent)
        product = { product.x * above->scale.x, product.y * above->scale.y, product.z * above->scale.z };
    return product;
}

void SceneObject::SetActive(bool value)
{
    active = value;
    PassOnActivity();
}

void SceneObject::PassOnActivity()
{
    const bool now = active && (!parent || parent->activeInScene);
    // Besides their own switch the children depend on this flag alone, so an unchanged one ends
    // the walk. A child switched off by itself stays off when its parent comes back.
    if (now == std::exchange(activeInScene, now))
        return;
    for (const Ref<SceneObject>& child : children)
        child->PassOnActivity();
}

// Takes over the component. On an object that has left it leaves at once and gets no place among
// the steppers, but OnAttached still runs.
void SceneObject::Attach(Component* component)
{
    components.emplace_back(component);
    component->sceneObject = this;
    if (HasLeft())
        component->Leave();
    else
    {
        component->order = ++scene.lists->lastOrder;
        if (const int stage = static_cast<int>(component->GetStepStage()); stage < STAGES)
            scene.lists->steppers[stage].emplace_back(component);
    }
    component->OnAttached();
}

void SceneObject::Destroy()
{
    if (HasLeft())
        return;
    scene.lists->destroyed.emplace_back(this);
    LeaveWithChildren();
}

void SceneObject::LeaveWithChildren()
{
    Leave();
    for (const Ref<Component>& component : components)
        component->Leave();
    for (const Ref<SceneObject>& child : children)
        child->LeaveWithChildren();
}

// ---- Component

void Component::OnStep(float)
{
    // Reached when a class has no OnStep of its own; Step then has the component taken off its
    // list. An override that calls this ends its own steps too.
    wantsSteps = false;
}

// ---- Scene

Scene::Scene() : lists(std::make_unique<Lists>()) {}

Scene::~Scene()
{
    Clear();
}

SceneObject* Scene::Create(std::string name, SceneObject* parent)
{
    const Ref<SceneObject> object = Make<SceneObject>(*this, std::move(name));
    object->Join(parent);
    return object;
}

const std::vector<Ref<SceneObject>>& Scene::Roots() const
{
    return lists->roots;
}

void Scene::Step(float seconds)
{
    assert(!lists->busy && "a step within a step");
    lists->busy = true;

    // Whoever joins during the step waits for the next one.
    std::array<size_t, STAGES> counts;
    for (int stage = 0; stage < STAGES; ++stage)
        counts[stage] = lists->steppers[stage].size();

    // By index, since OnStep may add components and so move the vectors. Nothing is erased
    // meanwhile, so the counts stay good.
    for (int stage = 0; stage < STAGES; ++stage)
        for (size_t i = 0; i < counts[stage]; ++i)
        {
            Component* component = lists->steppers[stage][i];
            // HasLeft comes first, because an object that died has set sceneObject to null.
            // Inactive components keep their place in the list.
            if (component->HasLeft() || !component->sceneObject->IsActiveInScene())
                continue;
            component->OnStep(seconds);
            lists->hasIdlers = lists->hasIdlers || !component->wantsSteps;
        }

    lists->busy = false;
    if (std::exchange(lists->hasIdlers, false) || !lists->destroyed.empty())
        TakeOutDestroyed();
}

void Scene::Clear()
{
    do
    {
        for (size_t i = lists->roots.size(); i-- > 0;)
            lists->roots[i]->Destroy();
        if (lists->busy)
            return;
        TakeOutDestroyed();
    } while (!lists->roots.empty() || !lists->destroyed.empty()); // somebody's end may have created something new
}

void Scene::TakeOutDestroyed()
{
    const auto takeOut = [](const auto& self, SceneObject& object) -> void {
        // An object destroyed before its parent is in the queue and also below the parent; its
        // components must hear of the end only once.
        if (std::exchange(object.takenOut, true))
            return;
        for (size_t i = 0; i < object.components.size(); ++i)
            object.components[i]->OnDestroyed();
        for (size_t i = 0; i < object.children.size(); ++i)
            self(self, *object.children[i]);
    };

    lists->busy = true;
    // OnDestroyed may queue more, so the size is read afresh each time, and the copied reference
    // holds the object though the queue may move.
    for (size_t i = 0; i < lists->destroyed.size(); ++i)
        takeOut(takeOut, *Ref<SceneObject>(lists->destroyed[i]));

    std::set<SceneObject*> parents;
    for (const Ref<SceneObject>& object : lists->destroyed)
        parents.insert(object->parent);
    for (SceneObject* parent : parents)
        if (!parent || !parent->HasLeft()) // what left together stays together, for whoever still looks at it
            std::erase_if(lists->Siblings(parent), [](const Ref<SceneObject>& object) {
                if (object->HasLeft())
                    object->parent = nullptr;
                return object->HasLeft();
            });

    // Holds the components until the lists are done, as a destructor running inside erase_if could
    // touch the list being changed. Those that merely want no more steps stay with their object.
    std::vector<Ref<Component>> gone;
    for (std::vector<Ref<Component>>& steppers : lists->steppers)
        std::erase_if(steppers, [&](const Ref<Component>& component) {
            if (component->HasLeft())
                gone.push_back(component);
            return component->HasLeft() || !component->wantsSteps;
        });
    lists->busy = false;

    // Only now, with the lists in order, may the objects go: their ends can run anybody's code.
    const std::vector<Ref<SceneObject>> destroyed = std::exchange(lists->destroyed, {});
}

// ---- Prefabs

void Prefabs::Register(const std::string& path, Builder builder)
{
    builders[path] = std::move(builder);
}

SceneObject* Prefabs::Create(const std::string& path, SceneObject* parent)
{
    // The name is what follows the last slash: "ui/Button" gives "Button". Without a slash, rfind
    // gives npos, and npos + 1 wraps to 0, which keeps the whole path.
    SceneObject* object = scene.Create(path.substr(path.rfind('/') + 1), parent);
    if (const auto found = builders.find(path); found != builders.end())
        found->second(*object);
    else
        Log("Prefabs: nothing is registered as \"" + path + "\"");
    return object;
}
