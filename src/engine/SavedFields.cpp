/*
 * Turns records into JSON text and back by walking their fields with one of two visitors. The
 * writer streams each value into a buffer as it is visited. The reader works on a parsed document
 * and keeps a stack of the values it stands in: fields and elements push one, their ends pop it,
 * and the top is the value being read. The text is parsed as a whole before the first field is
 * touched, so a syntax error leaves the record unchanged.
 */
#include "engine/SavedFields.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

namespace
{
/// Far above any real game; keeps a damaged file from eating all memory.
constexpr size_t LONGEST_TEXT = 64u << 20;
constexpr int LONGEST_LIST = 1'000'000;

class JsonWriter final : public FieldVisitor
{
public:
    std::string Text() const { return { buffer.GetString(), buffer.GetSize() }; }
    bool IsReading() const override { return false; }

protected:
    bool BeginField(const char* name) override { return writer.Key(name); }
    void EndField() override {}
    bool BeginRecord() override { return writer.StartObject(); }
    void EndRecord() override { writer.EndObject(); }

    int BeginList(int count) override
    {
        writer.StartArray();
        return count;
    }
    void BeginElement(int) override {}
    void EndElement() override {}
    void EndList() override { writer.EndArray(); }

    void Visit(bool& value) override { writer.Bool(value); }
    void Visit(int32_t& value) override { writer.Int(value); }
    void Visit(int64_t& value) override { writer.Int64(value); }
    void Visit(float& value) override { WriteReal(value); }
    void Visit(double& value) override { WriteReal(value); }
    void Visit(std::string& value) override
    {
        writer.String(value.data(), static_cast<rapidjson::SizeType>(value.size()));
    }

private:
    /// The shortest digits that read back as the same number. JSON knows neither infinity nor NaN.
    template <class T>
    void WriteReal(T value)
    {
        constexpr T LARGEST = std::numeric_limits<T>::max();
        // NaN becomes 0; an infinity becomes the largest finite number of its sign, about 3.4e38
        // for a float.
        value = std::isnan(value) ? T(0) : std::min(std::max(value, -LARGEST), LARGEST);
        char digits[32];
        const char* end = std::to_chars(digits, std::end(digits), value).ptr;
        // Reading goes through double, which rounds twice: 7.038531e-26f needs more digits for that.
        double back = 0.0;
        std::from_chars(digits, end, back);
        // The digits of the widened double lead back to exactly that double, and the cast then
        // gives the float again. For a double the first digits already do.
        if (static_cast<T>(back) != value)
            end = std::to_chars(digits, std::end(digits), static_cast<double>(value)).ptr;
        writer.RawValue(digits, end - digits, rapidjson::kNumberType);
    }

    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer{ buffer };
};

class JsonReader final : public FieldVisitor
{
public:
    explicit JsonReader(const rapidjson::Value& root) { places.push_back({ &root, {} }); }
    bool IsReading() const override { return true; }

protected:
    /// Fields mostly come in the order in which they were written, so the search goes on behind the last one found.
    bool BeginField(const char* name) override
    {
        // Good only until the push below, which may move the stack; next is therefore set before
        // it.
        Place& record = places.back();
        const std::string_view wanted = name;
        const auto begin = record.value->MemberBegin(), end = record.value->MemberEnd();
        auto matches = [&](const auto& member) {
            return std::string_view(member.name.GetString(), member.name.GetStringLength()) == wanted;
        };
        // With a, b, c stored and b just found, a request for a looks at c first and then starts
        // over at the front. When nothing matches, nothing is pushed and next stays, so EndField
        // must not follow.
        auto found = std::find_if(record.next, end, matches);
        if (found == end)
        {
            found = std::find_if(begin, record.next, matches);
            if (found == record.next)
                return false;
        }
        record.next = found + 1;
        places.push_back({ &found->value, {} });
        return true;
    }
    void EndField() override { places.pop_back(); }

    bool BeginRecord() override
    {
        Place& record = places.back();
        if (!record.value->IsObject())
            return false;
        record.next = record.value->MemberBegin();
        return true;
    }
    void EndRecord() override {}

    int BeginList(int) override
    {
        const rapidjson::Value& list = *places.back().value;
        // An empty list gives 0, which empties a vector; -1, also given for a list that is too
        // long, leaves it as it was.
        return list.IsArray() && list.Size() <= LONGEST_LIST ? static_cast<int>(list.Size()) : -1;
    }
    void BeginElement(int index) override { places.push_back({ &(*places.back().value)[index], {} }); }
    void EndElement() override { places.pop_back(); }
    void EndList() override {}

    void Visit(bool& value) override
    {
        if (Stored().IsBool())
            value = Stored().GetBool();
    }
    void Visit(int32_t& value) override { ReadWhole(value); }
    void Visit(int64_t& value) override { ReadWhole(value); }
    void Visit(float& value) override
    {
        // Casting a double beyond the range of float would be undefined, so 1e300 is held at the
        // largest float first.
        constexpr double LARGEST = std::numeric_limits<float>::max();
        if (Stored().IsNumber())
            value = static_cast<float>(std::min(std::max(Stored().GetDouble(), -LARGEST), LARGEST));
    }
    void Visit(double& value) override
    {
        if (Stored().IsNumber())
            value = Stored().GetDouble();
    }
    void Visit(std::string& value) override
    {
        if (Stored().IsString())
            value.assign(Stored().GetString(), Stored().GetStringLength());
    }

private:
    struct Place
    {
        // Points into the parsed document, which must outlive the reader.
        const rapidjson::Value* value;
        rapidjson::Value::ConstMemberIterator next;
    };

    const rapidjson::Value& Stored() const { return *places.back().value; }

    /// What is too large for the field becomes the largest it can hold; a fraction is cut off.
    template <class T>
    void ReadWhole(T& value)
    {
        constexpr T LOWEST = std::numeric_limits<T>::min(), LARGEST = std::numeric_limits<T>::max();
        // 3000000000 becomes 2147483647 in an int32_t; -2.7 takes the other branch and becomes -2.
        if (Stored().IsInt64())
            value = static_cast<T>(std::min<int64_t>(std::max<int64_t>(Stored().GetInt64(), LOWEST), LARGEST));
        else if (Stored().IsNumber())
        {
            const double number = Stored().GetDouble();
            // The largest int64_t rounds up to 2^63 as a double, which no longer fits, so equality
            // has to land here and not in the cast.
            if (number >= static_cast<double>(LARGEST))
                value = LARGEST;
            else if (number <= static_cast<double>(LOWEST))
                value = LOWEST;
            else
                value = static_cast<T>(number);
        }
    }

    std::vector<Place> places;
};
}

std::string SavedFields::WriteJson(Step& step)
{
    JsonWriter writer;
    step(writer);
    return writer.Text();
}

bool SavedFields::ReadJson(std::string_view json, Step& step)
{
    if (json.size() > LONGEST_TEXT)
        return false;
    // Not recursive, so that no depth of brackets can use up the stack.
    rapidjson::Document document;
    // Full precision makes the parser give the nearest double; its faster default may miss by a
    // few last bits, and saved numbers would drift.
    document.Parse<rapidjson::kParseFullPrecisionFlag | rapidjson::kParseIterativeFlag>(json.data(), json.size());
    if (document.HasParseError() || !document.IsObject())
        return false;
    JsonReader reader(document);
    step(reader);
    // Also true when fields were missing or of another kind: only the form of the text is judged.
    return true;
}
