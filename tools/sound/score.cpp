#include "score.h"

#include <fluidsynth.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>
#include <random>
#include <sstream>
#include <stdexcept>
#include <tuple>

namespace
{

constexpr int kBlock = 64; // the synthesiser starts notes at multiples of this many frames

[[noreturn]] void Fail(const std::string& what)
{
    throw std::runtime_error(what);
}

struct Part
{
    std::string name;
    int channel = 0;
    int program = 0;
    int drumKey = -1; // a drum part plays this one key
    int pan = 0, volume = 90, reverb = 40;
    int low = 48;       // figures take their chord tones from here upwards
    int octave = 0;     // shift of written notes
    double hold = 0.95; // share of its written length that a note sounds
    double loose = 7;   // milliseconds by which notes miss the beat
    double strum = 0;   // milliseconds between the notes of a chord
    bool sings = false; // long notes swell and get vibrato
    bool snaps = false; // fingers, which the sound font hasn't got
};

struct Chord
{
    std::vector<int> tones; // pitch classes, root first
    int bass = 0;
};

struct Section
{
    std::string name;
    std::vector<std::vector<Chord>> bars;
    std::map<std::string, std::string> lines;
    double tempoFrom = 0, tempoTo = 0;
};

struct Note
{
    double beat, length; // in quarters from the start of the section
    int key;
    double accent = 0;
    bool grace = false;
    int order = 0; // place within a strummed chord
};

struct Mark
{
    double beat;
    double level;
    bool ramp; // moves evenly to the next mark
};

struct Line
{
    std::vector<Note> notes;
    std::vector<Mark> marks;
};

struct Played
{
    int channel, key;
    double from, to;
    int velocity;
};

struct Event
{
    double time;
    int kind; // 0 note off, 1 controller, 2 note on: in this order at equal times
    int channel, a, b;
};

double LevelOf(const std::string& word)
{
    static const std::map<std::string, double> levels = { { "ppp", 28 }, { "pp", 38 }, { "p", 50 },  { "mp", 62 },
                                                          { "mf", 74 },  { "f", 88 },  { "ff", 102 } };
    auto found = levels.find(word);
    return found == levels.end() ? -1 : found->second;
}

int LetterPitch(char letter)
{
    static const int pitches[] = { 9, 11, 0, 2, 4, 5, 7 }; // a to g
    char c = static_cast<char>(std::tolower(letter));
    if (c < 'a' || c > 'g')
        Fail(std::string("no note: ") + letter);
    return pitches[c - 'a'];
}

class Score
{
public:
    explicit Score(const std::string& text) { Read(text); }

    std::vector<Event> events;
    std::vector<Part> parts;
    double seconds = 0;
    double tail = 3;
    bool loop = false;

private:
    double beatsPerBar_ = 4;
    double unit_ = 0.5; // quarters of a note without a length
    double tempo_ = 90;
    double swing_ = 0.5;
    int alter_[7] = {}; // key signature for a to g
    unsigned seed_ = 1;
    std::map<std::string, std::vector<std::vector<std::string>>> figures_;
    std::map<std::string, Section> sections_;
    std::vector<std::string> order_;
    std::map<std::string, Mark> lastMark_;
    std::vector<Played> played_;

    void Read(const std::string& text)
    {
        std::istringstream in(text);
        std::string line;
        Section* section = nullptr;
        while (std::getline(in, line))
        {
            if (line.rfind('#', 0) == 0)
                continue;
            line = line.substr(0, line.find(" #"));
            std::istringstream words(line);
            std::string first;
            if (!(words >> first))
                continue;
            std::string rest;
            std::getline(words >> std::ws, rest);
            if (first == "section")
            {
                std::istringstream head(rest);
                std::string name, word;
                head >> name;
                Section made;
                while (head >> word)
                {
                    if (word == "like")
                    {
                        head >> word;
                        if (!sections_.count(word))
                            Fail("no section " + word);
                        made = sections_[word];
                    }
                    else if (word == "tempo")
                    {
                        head >> made.tempoFrom;
                        made.tempoTo = made.tempoFrom;
                    }
                    else if (word == "to")
                    {
                        head >> made.tempoTo;
                    }
                    else
                    {
                        Fail("section " + name + ": " + word);
                    }
                }
                made.name = name;
                section = &(sections_[name] = made);
            }
            else if (section && first == "chords")
            {
                ReadChords(*section, rest);
            }
            else if (first == "order")
            {
                std::istringstream names(rest);
                for (std::string name; names >> name;)
                    order_.push_back(name);
            }
            else if (section)
            {
                if (std::none_of(parts.begin(), parts.end(), [&](const Part& p) { return p.name == first; }))
                    Fail("section " + section->name + ": no part " + first);
                section->lines[first] = rest;
            }
            else
            {
                ReadHead(first, rest);
            }
        }
        Perform();
    }

    void ReadHead(const std::string& first, const std::string& rest)
    {
        std::istringstream in(rest);
        if (first == "tempo")
            in >> tempo_;
        else if (first == "swing")
            in >> swing_;
        else if (first == "seed")
            in >> seed_;
        else if (first == "tail")
            in >> tail;
        else if (first == "loop")
            loop = true;
        else if (first == "meter")
        {
            double over = 4, under = 4;
            char slash;
            in >> over >> slash >> under;
            beatsPerBar_ = over * 4 / under;
        }
        else if (first == "unit")
        {
            double over = 1, under = 8;
            char slash;
            in >> over >> slash >> under;
            unit_ = over * 4 / under;
        }
        else if (first == "key")
        {
            ReadKey(rest);
        }
        else if (first == "part")
        {
            ReadPart(rest);
        }
        else if (first == "figure")
        {
            std::string name, word;
            in >> name;
            auto& bars = figures_[name];
            bars.emplace_back();
            while (in >> word)
            {
                if (word == "|")
                    bars.emplace_back();
                else
                    bars.back().push_back(word);
            }
        }
        else
        {
            Fail("unknown word: " + first);
        }
    }

    void ReadKey(const std::string& name)
    {
        static const std::map<std::string, int> fifths = { { "C", 0 },   { "G", 1 },   { "D", 2 },   { "A", 3 },
                                                           { "E", 4 },   { "F", -1 },  { "Bb", -2 }, { "Eb", -3 },
                                                           { "Ab", -4 }, { "Am", 0 },  { "Em", 1 },  { "Bm", 2 },
                                                           { "Dm", -1 }, { "Gm", -2 }, { "Cm", -3 }, { "Fm", -4 },
                                                           { "F#m", 3 } };
        auto found = fifths.find(name.substr(0, name.find_last_not_of(' ') + 1));
        if (found == fifths.end())
            Fail("unknown key " + name);
        const std::string sharps = "fcgdaeb";
        for (int i = 0; i < found->second; ++i)
            alter_[sharps[i] - 'a'] = 1;
        for (int i = 0; i < -found->second; ++i)
            alter_[sharps[6 - i] - 'a'] = -1;
    }

    void ReadPart(const std::string& rest)
    {
        std::istringstream in(rest);
        Part part;
        in >> part.name;
        part.channel = static_cast<int>(parts.size());
        for (std::string word; in >> word;)
        {
            if (word == "program")
                in >> part.program;
            else if (word == "drum")
                in >> part.drumKey;
            else if (word == "pan")
                in >> part.pan;
            else if (word == "volume")
                in >> part.volume;
            else if (word == "reverb")
                in >> part.reverb;
            else if (word == "low")
                in >> part.low;
            else if (word == "octave")
                in >> part.octave;
            else if (word == "hold")
                in >> part.hold;
            else if (word == "loose")
                in >> part.loose;
            else if (word == "strum")
                in >> part.strum;
            else if (word == "sings")
                part.sings = true;
            else if (word == "snap")
                part.snaps = true, part.drumKey = 37;
            else
                Fail("part " + part.name + ": " + word);
        }
        parts.push_back(part);
    }

    static Chord ReadChord(const std::string& name)
    {
        size_t at = 0;
        auto pitch = [&] {
            int p = LetterPitch(name.at(at++));
            while (at < name.size() && (name[at] == '#' || name[at] == 'b'))
                p += name[at++] == '#' ? 1 : -1;
            return (p + 12) % 12;
        };
        int root = pitch();
        std::string kind =
            name.substr(at, name.find('/') == std::string::npos ? std::string::npos : name.find('/') - at);
        static const std::map<std::string, std::vector<int>> kinds = {
            { "", { 0, 4, 7 } },        { "m", { 0, 3, 7 } },        { "7", { 0, 4, 7, 10 } },
            { "m7", { 0, 3, 7, 10 } },  { "maj7", { 0, 4, 7, 11 } }, { "sus4", { 0, 5, 7 } },
            { "sus2", { 0, 2, 7 } },    { "dim", { 0, 3, 6 } },      { "6", { 0, 4, 7, 9 } },
            { "m6", { 0, 3, 7, 9 } },   { "add9", { 0, 2, 4, 7 } },  { "5", { 0, 7 } },
            { "dim7", { 0, 3, 6, 9 } }, { "m7b5", { 0, 3, 6, 10 } }, { "7sus4", { 0, 5, 7, 10 } },
            { "aug", { 0, 4, 8 } }
        };
        auto found = kinds.find(kind);
        if (found == kinds.end())
            Fail("unknown chord " + name);
        Chord chord;
        for (int step : found->second)
            chord.tones.push_back((root + step) % 12);
        chord.bass = root;
        if (auto slash = name.find('/'); slash != std::string::npos)
        {
            at = slash + 1;
            chord.bass = pitch();
        }
        return chord;
    }

    void ReadChords(Section& section, const std::string& rest)
    {
        section.bars.clear();
        std::istringstream in(rest);
        section.bars.emplace_back();
        for (std::string word; in >> word;)
        {
            if (word == "|")
                section.bars.emplace_back();
            else if (word == ".")
                section.bars.back().push_back(section.bars.back().back());
            else if (word == "%")
                section.bars.back() = section.bars.at(section.bars.size() - 2);
            else
                section.bars.back().push_back(ReadChord(word));
        }
        for (const auto& bar : section.bars)
            if (bar.empty())
                Fail("section " + section.name + ": a bar without a chord");
    }

    // A written line: letters as in folk tune books, C is middle C, c the octave above.
    Line ReadNotes(const Section& section, const Part& part, const std::string& text) const
    {
        Line line;
        double beat = 0;
        int bar = 1;
        double triplet = 1;
        int tripletLeft = 0;
        bool tie = false;
        size_t at = 0;
        auto where = [&] {
            return "section " + section.name + ", " + part.name + ", bar " + std::to_string(bar) + ": ";
        };
        auto length = [&] {
            double over = 0;
            while (at < text.size() && std::isdigit(text[at]))
                over = over * 10 + (text[at++] - '0');
            if (over == 0)
                over = 1;
            while (at < text.size() && text[at] == '/')
            {
                ++at;
                double under = 0;
                while (at < text.size() && std::isdigit(text[at]))
                    under = under * 10 + (text[at++] - '0');
                over /= under == 0 ? 2 : under;
            }
            return over * unit_;
        };
        auto pitch = [&] {
            int shift = 100;
            while (text[at] == '^' || text[at] == '_' || text[at] == '=')
                shift = (shift == 100 ? 0 : shift) + (text[at] == '^' ? 1 : text[at] == '_' ? -1 : 0), ++at;
            char letter = text[at++];
            int key = 60 + LetterPitch(letter) + (std::islower(letter) ? 12 : 0);
            key += shift == 100 ? alter_[std::tolower(letter) - 'a'] : shift;
            for (; at < text.size() && (text[at] == '\'' || text[at] == ','); ++at)
                key += text[at] == '\'' ? 12 : -12;
            return part.drumKey >= 0 ? part.drumKey : key + 12 * part.octave;
        };
        while (at < text.size())
        {
            char c = text[at];
            if (std::isspace(c))
            {
                ++at;
            }
            else if (c == '|')
            {
                if (std::abs(beat - bar * beatsPerBar_) > 1e-6)
                    Fail(where() + std::to_string(beat / unit_) + " units at its end");
                ++bar;
                ++at;
            }
            else if (c == '!')
            {
                auto end = text.find('!', at + 1);
                if (end == std::string::npos)
                    Fail(where() + "mark without an end");
                AddMark(line, beat, text.substr(at + 1, end - at - 1), where());
                at = end + 1;
            }
            else if (c == '(')
            {
                if (text[at + 1] != '3')
                    Fail(where() + "only triplets");
                triplet = 2.0 / 3;
                tripletLeft = 3;
                at += 2;
            }
            else if (c == '{')
            {
                ++at;
                while (text[at] != '}')
                    line.notes.push_back({ beat, 0, pitch(), -8, true });
                ++at;
            }
            else
            {
                bool shortNote = false, accent = false;
                for (;; ++at)
                {
                    if (text[at] == '.')
                        shortNote = true;
                    else if (text[at] == '>')
                        accent = true;
                    else
                        break;
                }
                std::vector<int> keys;
                if (text[at] == '[')
                {
                    ++at;
                    while (text[at] != ']')
                        keys.push_back(pitch());
                    ++at;
                }
                else if (text[at] == 'z')
                {
                    ++at;
                }
                else
                {
                    keys.push_back(pitch());
                }
                double full = length();
                if (tripletLeft > 0)
                {
                    full *= triplet;
                    --tripletLeft;
                }
                int place = 0;
                for (int key : keys)
                {
                    if (tie)
                    {
                        auto held = std::find_if(line.notes.rbegin(), line.notes.rend(), [&](const Note& n) {
                            return n.key == key && std::abs(n.beat + n.length - beat) < 1e-6;
                        });
                        if (held == line.notes.rend())
                            Fail(where() + "a tie to another note");
                        held->length += full;
                        continue;
                    }
                    line.notes.push_back(
                        { beat, shortNote ? full * 0.5 : full, key, accent ? 12.0 : 0.0, false, place++ });
                }
                tie = at < text.size() && text[at] == '-';
                if (tie)
                    ++at;
                beat += full;
            }
        }
        if (std::abs(beat - section.bars.size() * beatsPerBar_) > 1e-6)
            Fail(where() + std::to_string(beat / beatsPerBar_) + " bars written, the chords have " +
                 std::to_string(section.bars.size()));
        return line;
    }

    static void AddMark(Line& line, double beat, const std::string& word, const std::string& where)
    {
        // "p" sets a level, "<" or ">" moves on to the next mark
        if (word == "<" || word == ">")
        {
            line.marks.push_back({ beat, -1, true });
            return;
        }
        double level = LevelOf(word);
        if (level < 0)
            Fail(where + "unknown mark " + word);
        line.marks.push_back({ beat, level, false });
    }

    const Chord& ChordAt(const Section& section, double beat) const
    {
        size_t bar = std::min(section.bars.size() - 1, static_cast<size_t>(beat / beatsPerBar_ + 1e-9));
        const auto& chords = section.bars[bar];
        double share = (beat - bar * beatsPerBar_) / beatsPerBar_;
        return chords[std::min(chords.size() - 1, static_cast<size_t>(share * chords.size() + 1e-6))];
    }

    static int FigureKey(const Part& part, const Chord& chord, char c)
    {
        auto from = [](int pitchClass, int low) { return low + ((pitchClass - low) % 12 + 12) % 12; };
        if (c == 'b')
            return from(chord.bass, part.low);
        if (c == 'o')
            return from(chord.bass, part.low) + 12;
        if (c == 'v')
            return from(chord.tones[chord.tones.size() > 2 ? 2 : 1], part.low);
        if (c < '1' || c > '9')
            Fail("part " + part.name + ": unknown figure sign " + c);
        int key = part.low - 1;
        for (int n = c - '0'; n > 0; --n)
        {
            do
                ++key;
            while (std::find(chord.tones.begin(), chord.tones.end(), key % 12) == chord.tones.end());
        }
        return key;
    }

    // "= arp arp fill p" or "= arp p<mf": figures by the bar, over the chords
    Line ReadFigures(const Section& section, const Part& part, const std::string& text) const
    {
        Line line;
        std::vector<const std::vector<std::string>*> bars;
        std::istringstream in(text);
        const double end = section.bars.size() * beatsPerBar_;
        for (std::string word; in >> word;)
        {
            if (auto found = figures_.find(word); found != figures_.end())
            {
                for (const auto& bar : found->second)
                    bars.push_back(&bar);
                continue;
            }
            auto ramp = word.find_first_of("<>");
            double from = LevelOf(word.substr(0, ramp));
            if (from < 0)
                Fail("section " + section.name + ", " + part.name + ": " + word);
            line.marks.push_back({ 0, from, ramp != std::string::npos });
            if (ramp != std::string::npos)
                line.marks.push_back({ end, LevelOf(word.substr(ramp + 1)), false });
        }
        if (bars.empty())
            Fail("section " + section.name + ", " + part.name + ": no figure");
        for (size_t bar = 0; bar < section.bars.size(); ++bar)
        {
            const auto& signs = *bars[bar % bars.size()];
            const double step = beatsPerBar_ / signs.size();
            size_t last = line.notes.size();
            for (size_t i = 0; i < signs.size(); ++i)
            {
                double beat = bar * beatsPerBar_ + i * step;
                if (signs[i] == "-")
                {
                    for (size_t n = last; n < line.notes.size(); ++n)
                        line.notes[n].length += step;
                    continue;
                }
                if (signs[i] == ".")
                {
                    last = line.notes.size();
                    continue;
                }
                last = line.notes.size();
                int place = 0;
                for (char c : signs[i])
                {
                    if (part.drumKey >= 0)
                        line.notes.push_back({ beat, step, part.drumKey, c == 'X' ? 14.0 : c == 'o' ? -9.0 : 0.0 });
                    else
                        line.notes.push_back(
                            { beat, step, FigureKey(part, ChordAt(section, beat), c), 0, false, place++ });
                }
            }
        }
        return line;
    }

    Line ReadLine(const Section& section, const Part& part, const std::string& text) const
    {
        if (text[0] == '=')
            return ReadFigures(section, part, text.substr(1));
        if (text[0] == '&')
        { // plays along with another part
            std::istringstream in(text.substr(1));
            std::string other, level;
            in >> other >> level;
            auto found = section.lines.find(other);
            if (found == section.lines.end())
                Fail("section " + section.name + ": no line of " + other);
            Line line = ReadNotes(section, part, found->second);
            if (!level.empty())
                line.marks = { { 0, LevelOf(level), false } };
            return line;
        }
        return ReadNotes(section, part, text);
    }

    double TimeOf(const Section& section, double beat) const
    {
        double whole = std::floor(beat + 1e-9), part = beat - whole; // swing moves the second half of a beat
        if (swing_ != 0.5 && part > 0)
            part = part < 0.5 ? part * 2 * swing_ : swing_ + (part - 0.5) * 2 * (1 - swing_);
        beat = whole + part;
        double from = section.tempoFrom > 0 ? section.tempoFrom : tempo_;
        double to = section.tempoTo > 0 ? section.tempoTo : from;
        if (from == to)
            return beat * 60 / from;
        double slope = (to - from) / (section.bars.size() * beatsPerBar_);
        return 60 / slope * std::log((from + slope * beat) / from);
    }

    void Perform()
    {
        double start = 0;
        int pass = 0;
        for (const auto& name : order_)
        {
            auto found = sections_.find(name);
            if (found == sections_.end())
                Fail("no section " + name);
            const Section& section = found->second;
            for (const Part& part : parts)
            {
                auto text = section.lines.find(part.name);
                if (text == section.lines.end() || text->second == "off")
                    continue;
                std::mt19937 random(seed_ * 7919 + pass * 131 + part.channel);
                Play(part, section, ReadLine(section, part, text->second), start, random);
            }
            start += TimeOf(section, section.bars.size() * beatsPerBar_);
            ++pass;
        }
        seconds = start;
        EndBeforeTheNext();
        std::stable_sort(events.begin(), events.end(), [](const Event& a, const Event& b) {
            return a.time != b.time ? a.time < b.time : a.kind < b.kind;
        });
    }

    // A string that still rings is struck again: its old end must not silence the new note.
    void EndBeforeTheNext()
    {
        std::stable_sort(played_.begin(), played_.end(), [](const Played& a, const Played& b) {
            return std::tie(a.channel, a.key, a.from) < std::tie(b.channel, b.key, b.from);
        });
        size_t first = 0; // of the same string
        for (size_t i = 0; i < played_.size(); ++i)
        {
            Played& note = played_[i];
            if (note.channel != played_[first].channel || note.key != played_[first].key)
                first = i;
            const bool last =
                i + 1 == played_.size() || played_[i + 1].channel != note.channel || played_[i + 1].key != note.key;
            if (!last)
                note.to = std::min(note.to, played_[i + 1].from - 0.004);
            else if (loop)
                note.to = std::min(note.to, played_[first].from + seconds - 0.004);
            events.push_back({ note.from, 2, note.channel, note.key, note.velocity });
            events.push_back({ std::max(note.to, note.from + 0.003), 0, note.channel, note.key, 0 });
        }
    }

    void Play(const Part& part, const Section& section, Line line, double start, std::mt19937& random)
    {
        // even spread by hand: the library's distributions differ between systems
        auto spread = [&] { return (random() % 2001 + random() % 2001) / 2000.0 - 1; };
        Mark current = lastMark_.count(part.name) ? lastMark_[part.name] : Mark{ 0, 70, false };
        current.beat = 0;
        current.ramp = false;
        std::vector<Mark> marks = { current };
        for (Mark mark : line.marks)
        {
            if (mark.level < 0)
                mark.level = marks.back().level;
            marks.push_back(mark);
        }
        auto levelAt = [&](double beat) {
            size_t i = marks.size() - 1;
            while (i > 0 && marks[i].beat > beat + 1e-9)
                --i;
            if (!marks[i].ramp || i + 1 == marks.size())
                return marks[i].level;
            double share = (beat - marks[i].beat) / std::max(1e-9, marks[i + 1].beat - marks[i].beat);
            return marks[i].level + (marks[i + 1].level - marks[i].level) * share;
        };
        lastMark_[part.name] = marks.back();

        int graces = 0;
        for (size_t i = 0; i < line.notes.size(); ++i)
        {
            const Note& note = line.notes[i];
            double time = start + TimeOf(section, note.beat);
            double length = start + TimeOf(section, note.beat + note.length) - time;
            if (note.grace)
            {
                time += 0.07 * graces++;
                length = 0.08;
            }
            else
            {
                time += 0.07 * graces;
                length = std::max(0.05, (length - 0.07 * graces) * part.hold);
                graces = 0;
            }
            double inBar = std::fmod(note.beat + 1e-9, beatsPerBar_);
            double metre = inBar < 1e-6 ? 5 : std::fmod(inBar, 1.0) < 1e-6 ? 0 : -4;
            int velocity =
                static_cast<int>(std::clamp(levelAt(note.beat) + note.accent + metre + 4 * spread(), 12.0, 124.0));
            time = std::max(0.0, time + part.loose / 1000 * spread() + part.strum / 1000 * note.order);
            played_.push_back({ part.channel, note.key, time, time + length, velocity });
            if (part.sings)
                Sing(part, time, length);
        }
    }

    // The breath of a long note: it opens, blooms and lets go, with vibrato once it stands.
    void Sing(const Part& part, double time, double length)
    {
        const bool isLong = length > 0.5;
        events.push_back({ time, 1, part.channel, 1, 0 });
        events.push_back({ time, 1, part.channel, 11, isLong ? 100 : 112 });
        if (!isLong)
            return;
        for (double t = 0.06; t < length; t += 0.06)
        {
            double share = t / length;
            double bloom = share < 0.4 ? share / 0.4 : 1 - 0.7 * (share - 0.4) / 0.6;
            events.push_back({ time + t, 1, part.channel, 11, static_cast<int>(100 + 22 * bloom) });
            if (t > 0.3)
                events.push_back({ time + t, 1, part.channel, 1, static_cast<int>(std::min(38.0, (t - 0.3) * 90)) });
        }
    }
};

/// Two fingers: a short dry knock in the hollow of the hand, and what the street gives back of it.
void AddSnap(Stereo& out, long frame, double gain, int pan, std::mt19937& random)
{
    const double right = 0.5 + pan / 128.0;
    double band = 0, low = 0;
    std::vector<double> snap(kSampleRate / 12);
    for (size_t i = 0; i < snap.size(); ++i)
    {
        const double t = static_cast<double>(i) / kSampleRate;
        const double hit = (1 - std::exp(-t / 0.0012)) * std::exp(-t / 0.009);
        const double high = (random() % 2001 / 1000.0 - 1) * hit - low - 0.45 * band;
        band += 0.27 * high; // rings at about 1900 hertz
        low += 0.27 * band;
        snap[i] = band;
    }
    const std::pair<double, double> echoes[] = {
        { 0, 1 }, { 0.017, 0.22 }, { 0.031, 0.16 }, { 0.047, 0.1 }, { 0.071, 0.06 }
    };
    for (const auto& [delay, strength] : echoes)
        for (size_t i = 0; i < snap.size(); ++i)
        {
            const size_t at = frame + static_cast<size_t>(delay * kSampleRate) + i;
            if (at >= out.left.size())
                break;
            out.left[at] += static_cast<float>(gain * strength * (1 - right) * snap[i]);
            out.right[at] += static_cast<float>(gain * strength * right * snap[i]);
        }
}

struct Player
{
    fluid_settings_t* settings = new_fluid_settings();
    fluid_synth_t* synth = nullptr;
    ~Player()
    {
        if (synth)
            delete_fluid_synth(synth);
        delete_fluid_settings(settings);
    }
};

} // namespace

std::vector<std::string> PartsOf(const std::string& text)
{
    std::vector<std::string> names;
    for (const Part& part : Score(text).parts)
        names.push_back(part.name);
    return names;
}

Stereo RenderScore(const std::string& text, const std::string& soundFont, const std::string& solo)
{
    Score score(text);
    fluid_set_log_function(FLUID_INFO, nullptr, nullptr);
    fluid_set_log_function(FLUID_WARN, nullptr, nullptr);
    Player player;
    fluid_settings_setnum(player.settings, "synth.sample-rate", kSampleRate);
    fluid_settings_setint(player.settings, "synth.midi-channels", 32);
    fluid_settings_setint(player.settings, "synth.polyphony", 512);
    fluid_settings_setint(player.settings, "synth.chorus.active", 0); // it drifts, so a loop would not close
    fluid_settings_setint(player.settings, "synth.dynamic-sample-loading", 1);
    fluid_settings_setnum(player.settings, "synth.gain", 0.4);
    fluid_settings_setnum(player.settings, "synth.reverb.room-size", 0.62);
    fluid_settings_setnum(player.settings, "synth.reverb.damp", 0.35);
    fluid_settings_setnum(player.settings, "synth.reverb.width", 0.9);
    fluid_settings_setnum(player.settings, "synth.reverb.level", 0.65);
    player.synth = new_fluid_synth(player.settings);
    int font = fluid_synth_sfload(player.synth, soundFont.c_str(), 0);
    if (font == FLUID_FAILED)
        Fail("cannot load " + soundFont);
    for (const Part& part : score.parts)
    {
        bool drum = part.drumKey >= 0;
        if (fluid_synth_program_select(player.synth, part.channel, font, drum ? 128 : 0, part.program) == FLUID_FAILED)
            Fail("part " + part.name + ": no such instrument");
        fluid_synth_cc(player.synth, part.channel, 10, std::clamp(64 + part.pan, 0, 127));
        fluid_synth_cc(player.synth, part.channel, 7,
                       !part.snaps && (solo.empty() || solo == part.name) ? part.volume : 0);
        fluid_synth_cc(player.synth, part.channel, 91, part.reverb);
        fluid_synth_cc(player.synth, part.channel, 11, 112);
    }

    // A loop is played twice and the second pass kept: it begins with the end still ringing.
    const long pass = std::lround(score.seconds * kSampleRate / kBlock) * kBlock;
    const long total = score.loop ? 2 * pass : pass + std::lround(score.tail * kSampleRate / kBlock) * kBlock;
    std::vector<std::pair<long, Event>> timeline;
    for (int round = 0; round < (score.loop ? 2 : 1); ++round)
        for (const Event& event : score.events)
            timeline.push_back({ round * pass + std::lround(event.time * kSampleRate / kBlock) * kBlock, event });
    std::stable_sort(timeline.begin(), timeline.end(), [](const auto& a, const auto& b) {
        return a.first != b.first ? a.first < b.first : a.second.kind < b.second.kind;
    });

    Stereo out;
    out.left.resize(total);
    out.right.resize(total);
    long done = 0;
    auto renderTo = [&](long frame) {
        frame = std::min(frame, total);
        if (frame <= done)
            return;
        fluid_synth_write_float(player.synth, static_cast<int>(frame - done), out.left.data(), static_cast<int>(done),
                                1, out.right.data(), static_cast<int>(done), 1);
        done = frame;
    };
    for (const auto& [frame, event] : timeline)
    {
        renderTo(frame);
        if (event.kind == 0)
            fluid_synth_noteoff(player.synth, event.channel, event.a);
        if (event.kind == 1)
            fluid_synth_cc(player.synth, event.channel, event.a, event.b);
        if (event.kind == 2)
            fluid_synth_noteon(player.synth, event.channel, event.a, event.b);
    }
    renderTo(total);
    for (const Part& part : score.parts)
    {
        if (!part.snaps || !(solo.empty() || solo == part.name))
            continue;
        std::mt19937 random(part.channel + 1);
        for (const auto& [frame, event] : timeline)
            if (event.kind == 2 && event.channel == part.channel)
                AddSnap(out, frame, 0.4 * std::pow(event.b * part.volume / (127.0 * 127.0), 2), part.pan, random);
    }
    if (score.loop)
    {
        out.left.erase(out.left.begin(), out.left.begin() + pass);
        out.right.erase(out.right.begin(), out.right.begin() + pass);
    }
    return out;
}
