#pragma once

#include "engine/Geometry.h"
#include "engine/Object.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

class Component;
class Scene;

/// A place in the scene: position, scale and rotation below a parent, and the components that give it looks and
/// behaviour. One world unit is one pixel of the logical screen, origin at the bottom left, y up, smaller z in front.
class SceneObject final : public Object
{
public:
    explicit SceneObject(Scene& scene, std::string name = {});
    ~SceneObject() override;

    const std::string& Name() const { return name; }
    void SetName(std::string newName) { name = std::move(newName); }

    /// Keeps the local position, scale and rotation. Without a parent the object stands at the root of the scene.
    void SetParent(SceneObject* newParent);
    SceneObject* Parent() const { return parent; }
    const std::vector<Ref<SceneObject>>& Children() const { return children; }

    void SetPosition(float x, float y, float z) { SetPosition(Vector3{ x, y, z }); }
    void SetPosition(Vector3 local);
    Vector3 Position() const { return position; }
    void SetScale(float x, float y, float z = 1.0f) { SetScale(Vector3{ x, y, z }); }
    void SetScale(float uniform) { SetScale(Vector3{ uniform, uniform, 1.0f }); }
    void SetScale(Vector3 local);
    Vector3 Scale() const { return scale; }
    /// Degrees, counter-clockwise in the plane.
    void SetRotation(float degrees);
    float Rotation() const { return rotation; }
    /// Degrees about its own vertical axis, drawn as a narrowing.
    void SetTurn(float degrees);
    float Turn() const { return turn; }

    /// World values are right at once after any change further up.
    Vector3 WorldPosition() const;
    Vector3 WorldScale() const;
    /// A point of this object's own space in world space.
    Vector3 ToWorld(Vector3 local) const;
    /// A point of the world in this object's own space.
    Vector3 ToLocal(Vector3 world) const;

    /// Scale, turn and rotation, in that order, as one step towards the parent: x' = a x + c y, y' = b x + d y.
    struct Axes
    {
        double a, b, c, d;
    };
    Axes LocalAxes() const;

    /// An inactive object neither steps nor draws, and neither do its children.
    void SetActive(bool value);
    bool IsActive() const { return active; }
    bool IsActiveInScene() const { return activeInScene; }

    template <class T, class... Arguments>
    T& Add(Arguments&&... arguments)
    {
        T* component = new T(std::forward<Arguments>(arguments)...);
        Attach(component);
        return *component;
    }

    /// The first component of that class, or null.
    template <class T>
    T* Get() const
    {
        for (const Ref<Component>& component : components)
            if (T* found = dynamic_cast<T*>(component.Get()))
                return found;
        return nullptr;
    }

    /// The first component of that class here or further down, or null.
    template <class T>
    T* GetInChildren() const
    {
        if (T* found = Get<T>())
            return found;
        for (const Ref<SceneObject>& child : children)
            if (HasLeft() || !child->HasLeft())
                if (T* found = child->template GetInChildren<T>())
                    return found;
        return nullptr;
    }

    const std::vector<Ref<Component>>& Components() const { return components; }

    /// Links to the object, its children and components are empty at once and nothing of it steps any more;
    /// it disappears at the end of the step. Safe from inside its own step or event, and more than once.
    void Destroy();

private:
    friend class Scene;
    void Attach(Component* component);
    void Join(SceneObject* newParent);
    void LeaveWithChildren();
    void PassOnActivity();

    Scene& scene;
    std::string name;
    SceneObject* parent = nullptr;
    std::vector<Ref<SceneObject>> children;
    std::vector<Ref<Component>> components;
    Vector3 position, scale{ 1.0f, 1.0f, 1.0f };
    float rotation = 0.0f, turn = 0.0f;
    bool active = true;
    bool activeInScene = true; // and so are all above it
    bool takenOut = false;
};

/// Base of every behaviour class and every renderer.
class Component : public Object
{
public:
    /// The object that this component belongs to; set before OnAttached.
    SceneObject* sceneObject = nullptr;

    /// Who steps before the others; the rest steps in order of creation.
    enum class StepStage
    {
        INPUT,
        EVENTS,
        GAME,
        OTHERS,
        NEVER
    };

    virtual StepStage GetStepStage() const { return StepStage::OTHERS; }
    virtual void OnAttached() {}
    /// Once per step while the object is active, from the step after its creation on. A class that doesn't override it
    /// isn't asked again.
    virtual void OnStep(float seconds);
    /// The object is being taken out of the scene, at the end of the step in which it was destroyed.
    virtual void OnDestroyed() {}
    /// Components created later have the higher number.
    int64_t Order() const { return order; }

private:
    friend class Scene;
    friend class SceneObject;
    bool wantsSteps = true;
    int64_t order = 0;
};

/// Ready-made objects by path. Each subsystem registers its own at boot.
class Prefabs
{
public:
    using Builder = std::function<void(SceneObject&)>;

    explicit Prefabs(Scene& scene) : scene(scene) {}

    void Register(const std::string& path, Builder builder);
    /// The object gets a component of each class, in that order.
    template <class... Components>
    void Register(const std::string& path)
    {
        Register(path, [](SceneObject& object) { (object.Add<Components>(), ...); });
    }

    /// A path that nobody registered gives an empty object, and one line in the log.
    SceneObject* Create(const std::string& path, SceneObject* parent = nullptr);

private:
    Scene& scene;
    std::map<std::string, Builder> builders;
};

/// All objects of a running game.
class Scene
{
public:
    Scene();
    ~Scene();
    Scene(const Scene&) = delete;
    Scene& operator=(const Scene&) = delete;

    SceneObject* Create(std::string name = {}, SceneObject* parent = nullptr);
    const std::vector<Ref<SceneObject>>& Roots() const;

    /// The first component of that class in the whole scene, or null.
    template <class T>
    T* Find() const
    {
        for (const Ref<SceneObject>& root : Roots())
            if (!root->HasLeft())
                if (T* found = root->GetInChildren<T>())
                    return found;
        return nullptr;
    }

    void Step(float seconds);
    /// Takes everything out of the scene, as at the end of the game; within a step, at the end of the step.
    void Clear();

    Prefabs prefabs{ *this };

private:
    friend class SceneObject;
    struct Lists;
    void TakeOutDestroyed();
    std::unique_ptr<Lists> lists;
};
