#pragma once

#include <cstddef>
#include <type_traits>
#include <utility>

class Object;

/// What all links to one object share; it outlives the object for as long as a link looks at it.
struct LinkCell
{
    Object* target;
    int count;
};

/// Base of everything that is owned together, travels in events or is pointed at: records, scene objects, components.
class Object
{
public:
    Object() = default;
    Object(const Object&) {}
    Object& operator=(const Object&) { return *this; }
    virtual ~Object();

    /// The object has left the game or the scene: every link to it is empty from now on, also links made later.
    void Leave();
    bool HasLeft() const { return left; }

private:
    friend struct ObjectCounter;
    int references = 0;
    bool left = false;
    LinkCell* cell = nullptr;
};

/// The counting behind Ref and Link, kept out of the templates so that they work with forward declarations.
struct ObjectCounter
{
    static void Hold(Object* object);
    static void Release(Object* object);
    static LinkCell* Link(Object* object);
    static void Hold(LinkCell* cell);
    static void Release(LinkCell* cell);
};

/// Owns an object together with all other Refs to it.
template <class T>
class Ref
{
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : typed(target), object(target) { ObjectCounter::Hold(object); }
    Ref(const Ref& other) : typed(other.typed), object(other.object) { ObjectCounter::Hold(object); }
    Ref(Ref&& other) noexcept : typed(std::exchange(other.typed, nullptr)), object(std::exchange(other.object, nullptr))
    {
    }
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.Get())) {}
    ~Ref() { ObjectCounter::Release(object); }

    Ref& operator=(Ref other) noexcept
    {
        std::swap(typed, other.typed);
        std::swap(object, other.object);
        return *this;
    }

    T* Get() const { return typed; }
    T* operator->() const { return typed; }
    T& operator*() const { return *typed; }
    operator T*() const { return typed; }

private:
    T* typed = nullptr;
    Object* object = nullptr;
};

/// Points at an object without keeping it; empty as soon as the object has left.
template <class T>
class Link
{
public:
    Link() = default;
    Link(std::nullptr_t) {}
    Link(T* target) : typed(target), cell(ObjectCounter::Link(target)) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Link(const Ref<U>& target) : Link(static_cast<T*>(target.Get())) {}
    Link(const Link& other) : typed(other.typed), cell(other.cell) { ObjectCounter::Hold(cell); }
    Link(Link&& other) noexcept : typed(std::exchange(other.typed, nullptr)), cell(std::exchange(other.cell, nullptr))
    {
    }
    ~Link() { ObjectCounter::Release(cell); }

    Link& operator=(Link other) noexcept
    {
        std::swap(typed, other.typed);
        std::swap(cell, other.cell);
        return *this;
    }

    T* Get() const { return cell && cell->target ? typed : nullptr; }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }
    operator T*() const { return Get(); }

private:
    T* typed = nullptr;
    LinkCell* cell = nullptr;
};

template <class T, class... Arguments>
Ref<T> Make(Arguments&&... arguments)
{
    return Ref<T>(new T(std::forward<Arguments>(arguments)...));
}

/// A number (or a link to a scene object) that travels as an event's payload. Each box is an object of its own.
template <class T>
class Boxed : public Object
{
public:
    explicit Boxed(T value) : value(std::move(value)) {}
    const T value;
};

template <class T>
Ref<Object> Box(T value)
{
    return Ref<Object>(new Boxed<T>(std::move(value)));
}

/// The boxed value, or the fallback when the payload is something else.
template <class T>
T Unbox(const Object* payload, T fallback = T())
{
    const auto* box = dynamic_cast<const Boxed<T>*>(payload);
    return box ? box->value : fallback;
}
