#pragma once

#include "engine/Geometry.h"
#include "engine/Object.h"

#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

class FieldVisitor;

template <class T>
concept SavedRecord = requires(T& record, FieldVisitor& visit)
{
    record.VisitFields(visit);
};

/// Walks the saved fields of a record, to write or to read them. A record lists them once:
///
///     void QuestTask::VisitFields(FieldVisitor& visit)
///     {
///         visit("taskType", taskType);
///         visit("targetAmount", targetAmount);
///     }
///
/// Fields are written in that order. Reading ignores what it doesn't know and keeps the value of what is missing or
/// of another kind.
class FieldVisitor
{
public:
    virtual ~FieldVisitor() = default;

    template <class T>
    void operator()(const char* name, T& value)
    {
        if (BeginField(name))
        {
            Visit(value);
            EndField();
        }
    }

    virtual bool IsReading() const = 0;

protected:
    virtual bool BeginField(const char* name) = 0;
    virtual void EndField() = 0;
    /// False while reading something that is no object.
    virtual bool BeginRecord() = 0;
    virtual void EndRecord() = 0;
    /// The number of elements: the given one while writing, the stored one while reading (-1: it is no list).
    virtual int BeginList(int count) = 0;
    virtual void BeginElement(int index) = 0;
    virtual void EndElement() = 0;
    virtual void EndList() = 0;

    virtual void Visit(bool& value) = 0;
    virtual void Visit(int32_t& value) = 0;
    virtual void Visit(int64_t& value) = 0;
    virtual void Visit(float& value) = 0;
    virtual void Visit(double& value) = 0;
    virtual void Visit(std::string& value) = 0;

private:
    struct Part
    {
        Part(const char* name, float& value) : first(name), second(value) {}
        const char* first;
        float& second;
    };

    template <class T>
    requires std::is_enum_v<T>
    void Visit(T& value)
    {
        int32_t number = static_cast<int32_t>(value);
        Visit(number);
        value = static_cast<T>(number);
    }

    template <class... Parts>
    void VisitParts(Parts&&... parts)
    {
        if (BeginRecord())
        {
            ((*this)(parts.first, parts.second), ...);
            EndRecord();
        }
    }

    void Visit(Vector2& v) { VisitParts(Part("x", v.x), Part("y", v.y)); }
    void Visit(Vector3& v) { VisitParts(Part("x", v.x), Part("y", v.y), Part("z", v.z)); }
    void Visit(Color& c) { VisitParts(Part("r", c.r), Part("g", c.g), Part("b", c.b), Part("a", c.a)); }

    template <SavedRecord T>
    void Visit(T& record)
    {
        if (BeginRecord())
        {
            record.VisitFields(*this);
            EndRecord();
        }
    }

    /// A missing record is written as one of default values; whoever loads it puts that right.
    template <class T>
    void Visit(Ref<T>& record)
    {
        Ref<T> whole = record ? record : Make<T>();
        Visit(*whole);
        if (IsReading())
            record = whole;
    }

    template <class T>
    void Visit(std::vector<T>& list)
    {
        const int count = BeginList(static_cast<int>(list.size()));
        if (count < 0)
            return;
        if (IsReading())
            list.assign(count, T());
        for (int i = 0; i < count; ++i)
        {
            BeginElement(i);
            if constexpr (std::is_same_v<T, bool>)
            {
                bool value = list[i];
                Visit(value);
                list[i] = value;
            }
            else
                Visit(list[i]);
            EndElement();
        }
        EndList();
    }

    /// A stored list of another length fills what it can.
    template <class T, size_t SIZE>
    void Visit(std::array<T, SIZE>& list)
    {
        const int count = BeginList(static_cast<int>(SIZE));
        if (count < 0)
            return;
        for (int i = 0; i < count && i < static_cast<int>(SIZE); ++i)
        {
            BeginElement(i);
            Visit(list[i]);
            EndElement();
        }
        EndList();
    }

    friend struct SavedFields;
};

/// Records to JSON and back.
struct SavedFields
{
    template <SavedRecord T>
    static std::string Write(T& record)
    {
        return WriteWith([&](FieldVisitor& visit) { visit.Visit(record); });
    }

    /// False when the text is no JSON object; the record then is as it was.
    template <SavedRecord T>
    static bool Read(std::string_view json, T& record)
    {
        return ReadWith(json, [&](FieldVisitor& visit) { visit.Visit(record); });
    }

private:
    class Step
    {
    public:
        virtual void operator()(FieldVisitor& visit) = 0;

    protected:
        ~Step() = default;
    };

    template <class F>
    struct StepOf final : Step
    {
        explicit StepOf(F& f) : f(f) {}
        void operator()(FieldVisitor& visit) override { f(visit); }
        F& f;
    };

    template <class F>
    static std::string WriteWith(F f)
    {
        StepOf<F> step(f);
        return WriteJson(step);
    }

    template <class F>
    static bool ReadWith(std::string_view json, F f)
    {
        StepOf<F> step(f);
        return ReadJson(json, step);
    }

    static std::string WriteJson(Step& step);
    static bool ReadJson(std::string_view json, Step& step);
};
