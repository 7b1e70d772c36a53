// The game's sound effects, one small recipe each, in the order of the catalogue.
// How loud each is in the game stands in loudness.txt, so recipes only balance their own ingredients.

#include <map>
#include <stdexcept>

#include "synth.h"

namespace {

// All chimes ring in D major, the key of the town's theme.
constexpr double D4 = 293.66, A4 = 440, D5 = 587.33, E5 = 659.26, Fis5 = 739.99, A5 = 880, B5 = 987.77, D6 = 1174.66,
                 E6 = 1318.51, Fis6 = 1479.98, A6 = 1760, B6 = 1975.53, D7 = 2349.32, Fis7 = 2959.96;

// ---- Things that several recipes need

void Coin(Canvas& c, double t, double gain)
{
    // One draw scales all four partials, so coins differ in pitch while the ratios inside a coin
    // stay: the first partial lies between 2438 and 2968.
    const double size = c.random.Between(0.92, 1.12);
    Strike(c, t, gain,
           {{2650 * size, 0.22, 0.7}, {4180 * size, 0.28, 1}, {6230 * size, 0.18, 0.6}, {8700 * size, 0.1, 0.3}}, 0.0008);
}

// Gives each coin its own slot of (to - from) / count seconds and lets it fall in the first 70% of
// that slot, so the coins keep their order and never fall quite together. With 5 coins in 0.28 s a
// slot is 0.056 s wide, and the second coin falls between 0.056 and 0.095. A count of zero adds
// nothing.
void Coins(Canvas& c, double from, double to, int count, double gain)
{
    for (int i = 0; i < count; ++i)
        Coin(c, from + (to - from) * (i + c.random.Next() * 0.7) / count, gain * c.random.Between(0.5, 1));
}

void Wood(Canvas& c, double t, double gain, double pitch)
{
    // The partials are uneven multiples of the pitch, and the higher ones are weaker and shorter.
    // A pitch of 165 gives about 267, 447 and 710 above it.
    Strike(c, t, gain,
           {{pitch, 0.11, 1}, {pitch * 1.62, 0.08, 0.6}, {pitch * 2.71, 0.05, 0.4}, {pitch * 4.3, 0.025, 0.2}});
    // The centre of the noise follows the pitch, but its length doesn't: a deep slam and a small
    // latch get the same 30 ms.
    Air(c, t, 0.03, gain * 0.5, pitch * 3, 0.8, {{0, 0}, {0.002, 1}, {0.03, 0}});
}

void Hoof(Canvas& c, double t, double gain)
{
    const double size = c.random.Between(0.93, 1.08);
    Strike(c, t, gain, {{610 * size, 0.08, 1}, {1130 * size, 0.06, 0.55}, {1840 * size, 0.035, 0.3}}, 0.002);
    // This low thud stays at 105 whatever the size drawn above, so that steps vary in their clack
    // but share one ground.
    Strike(c, t, gain * 0.7, {{105, 0.09, 1}}, 0.004);
    Air(c, t, 0.05, gain * 0.5, 900, 0.7, {{0, 0}, {0.003, 1}, {0.05, 0}});
}

void Stone(Canvas& c, double t, double gain, double pitch)
{
    Strike(c, t, gain, {{pitch, 0.07, 1}, {pitch * 1.47, 0.05, 0.7}, {pitch * 2.3, 0.035, 0.5}, {pitch * 3.9, 0.02, 0.3}});
    // The noise is nearly as loud as the partials, 0.9 against 0.5 in Wood, and lasts longer than
    // there; that makes the sound gritty rather than hollow.
    Air(c, t, 0.045, gain * 0.9, pitch * 2.2, 0.7, {{0, 0}, {0.002, 1}, {0.045, 0}});
}

void Metal(Canvas& c, double t, double gain, double pitch)
{
    Strike(c, t, gain, {{pitch, 0.09, 1}, {pitch * 1.56, 0.07, 0.8}, {pitch * 2.44, 0.05, 0.6}, {pitch * 3.7, 0.03, 0.4}});
    // A click of only 12 ms. With more noise than this the partials above would lose their clear
    // pitch and come close to Stone.
    Air(c, t, 0.012, gain * 0.8, pitch * 1.5, 0.8, {{0, 0}, {0.001, 1}, {0.012, 0}});
}

/// A round bubble of a sound; rising pitch opens, falling pitch closes.
void Pop(Canvas& c, double t, double gain, double from, double to, double length)
{
    // The pitch arrives after 45% of the length and the loudness has its bend at 35%. The attack
    // is a fixed 6 ms, so the length must stay above about 17 ms for the points of the curve to
    // keep their order; the shortest pop here has 50 ms.
    Tone(c, t, length, gain, {{0, from}, {length * 0.45, to}}, {{0, 0}, {0.006, 1}, {length * 0.35, 0.55}, {length, 0}},
         {1, 0.12, 0.04});
    Air(c, t, 0.02, gain * 0.12, 1800, 0.8, {{0, 0}, {0.004, 1}, {0.02, 0}});
}

void Thump(Canvas& c, double t, double gain, double pitch, double length)
{
    // The pitch drops from 1.8 times its value within 40 ms, which gives the blow its punch: a
    // pitch of 112 starts near 202. A length of 40 ms or less would end before the drop does.
    Tone(c, t, length, gain, {{0, pitch * 1.8}, {0.04, pitch}}, {{0, 0}, {0.006, 1}, {length * 0.4, 0.4}, {length, 0}},
         {1, 0.4, 0.16, 0.06});  // small loudspeakers play only the overtones
}

void Sparkle(Canvas& c, double from, double to, int count, double gain)
{
    // Only D, F sharp, A and B over two octaves, so whatever notes are drawn fit together and fit
    // the D major chimes.
    const double notes[] = {D7, Fis7, A6 * 2, B6 * 2, D7 * 2, Fis7 * 2};
    for (int i = 0; i < count; ++i) {
        // The same slots as in Coins, but a note may use just 60% of its slot, which leaves a gap
        // before the next.
        const double t = from + (to - from) * (i + 0.6 * c.random.Next()) / count;
        // The index relies on Next() staying below 1: the cast then gives 0 to 5, the bounds of
        // the six notes.
        Strike(c, t, gain * c.random.Between(0.4, 1), {{notes[static_cast<int>(c.random.Next() * 6)], 0.35, 1}}, 0.002);
    }
}

/// Many small dry noises: leaves, paper, cloth.
void Rustle(Canvas& c, double from, double to, int count, double gain, double low, double high)
{
    for (int i = 0; i < count; ++i) {
        // Drawn once and kept, because the length and the loudness curve below must end at the
        // same time.
        const double length = c.random.Between(0.012, 0.05);
        // Half a sine over the row, so that the rustling swells and dies away. The added 0.5 keeps
        // the first and last noise from being silent: with 20 noises the first has 0.08 and the
        // eleventh nearly 1.
        const double bow = std::sin(3.1416 * (i + 0.5) / count);
        // A noise may fall anywhere in its slot, unlike a coin, so neighbours can overlap or leave
        // a hole, and no rhythm is heard.
        Air(c, from + (to - from) * (i + c.random.Next()) / count, length, gain * bow * c.random.Between(0.3, 1),
            c.random.Between(low, high), 1.2, {{0, 0}, {length * 0.3, 1}, {length, 0}});
    }
}

/// Wood on wood that sticks and slips.
void Creak(Canvas& c, double t, double length, double gain, double from, double to)
{
    // Each turn is one slip, and `from` and `to` are slips per second. The loop has no fixed
    // count: it ends when the steps added at its foot have used up the length. Both rates must be
    // above zero for steps that are finite and lead forward.
    for (double at = 0; at < length;) {
        const double share = at / length, bow = std::sin(3.1416 * share);
        // The partials climb only a little, 430 to 490 for the lowest. What one hears as the
        // rising creak is mostly the rate of the slips. The first slip has a bow of 0 and is
        // silent.
        Strike(c, t + at, gain * bow * c.random.Between(0.7, 1),
               {{430 + 60 * share, 0.03, 1}, {890 + 130 * share, 0.025, 0.8}, {1650 + 200 * share, 0.015, 0.4}});
        // The step is one over the present rate, give or take 15%. The door that goes from 55 to
        // 130 starts with steps of about 18 ms and ends with about 8 ms.
        at += c.random.Between(0.85, 1.15) / (from + (to - from) * share);
    }
}

/// Air blown through loose lips.
void Flutter(Canvas& c, double t, double length, double gain, double pitch, double rate, const Curve& loud)
{
    // The phase is summed up sample by sample because the rate changes on the way; a sine of rate
    // times time would jump ahead or lag behind.
    double phase = 0;
    // The breath gets a canvas of its own, so that the lips can shape it without touching what the
    // recipe has already put into `c`. It has the same number of samples, so one index serves
    // both.
    Canvas breath{std::vector<double>(c.samples.size()), c.random};
    Air(breath, t, length, 1, {{0, pitch}, {length, pitch * 0.7}}, 0.9, loud, Band::Low);
    // The function below counts on by itself in `i` and `phase`. It therefore needs to be called
    // once per sample, in order, from the sample at `t` on.
    size_t i = static_cast<size_t>(t * kSampleRate);
    c.Add(t, length, [&](double at) {
        // The flutter slows by 30% towards its end: 26 beats a second become about 18.
        phase += rate * (1 - 0.3 * at / length) / kSampleRate;
        // The sine is moved into 0 to 1 and then squared, which makes the lips stay nearly shut
        // for longer and open briefly.
        const double lips = std::pow(0.5 + 0.5 * std::sin(6.2832 * phase), 2);
        // A fifth of the breath passes even when the lips are shut, so the sound pulses between
        // 0.2 and 1 without breaking off.
        return gain * breath.samples[i++] * (0.2 + 0.8 * lips);
    });
}

void Clap(Canvas& c, double t, double gain)
{
    // Every clap draws its own pitch, so that many of them sound like a crowd and not like one
    // pair of hands.
    Air(c, t, 0.05, gain, c.random.Between(900, 1700), 1.4, {{0, 0}, {0.002, 1}, {0.015, 0.3}, {0.05, 0}});
}

// ---- Throats. Size 1 is a man's.

const Throat dwarf = {.size = 1.12, .open = 0.5, .rough = 0.22, .bright = 5200};
const Throat man = {.size = 1.0, .open = 0.6, .rough = 0.03, .bright = 6500, .vibrato = 0.006};
// Fields that aren't named here, such as the roughness, keep the defaults of Throat. Those that
// are named must stand in the order in which Throat declares them, or this doesn't compile.
const Throat woman = {.size = 0.86, .open = 0.68, .bright = 7500, .vibrato = 0.008};
const Throat elf = {.size = 0.82, .open = 0.8, .bright = 8000, .vibrato = 0.016, .vibratoRate = 5.2};
const Throat goblin = {.size = 0.68, .open = 0.42, .rough = 0.3, .bright = 8000};

/// Short open-mouthed laughs in a row: "ha ha ha", each a little lower.
void Laugh(Canvas& c, double t, const Throat& throat, char vowel, int count, double beat, double pitch, double fall)
{
    for (int i = 0; i < count; ++i) {
        // The pitch falls by a factor and the loudness by a fixed step. Four laughs from 178 with
        // a fall of 0.93 end at about 143, with a loudness of 0.52. An eighth laugh would get a
        // loudness below zero.
        const double p = pitch * std::pow(fall, i), loud = 1 - 0.16 * i;
        // The times are shares of the beat, and the loudness is zero at both ends, so one laugh
        // closes exactly where the next begins, at any tempo.
        Speak(c, t + beat * i, 1, throat,
              {{0, p * 0.96, 0, 0.9, vowel}, {beat * 0.22, p * 1.06, 0.5 * loud, 0.5, vowel},
               {beat * 0.42, p * 1.08, loud, 0.06, vowel}, {beat * 0.72, p * 0.95, 0.6 * loud, 0.1, vowel},
               {beat * 1.0, p * 0.88, 0, 0.6, vowel}});
    }
}

using Recipe = std::function<void(Canvas&)>;

// The keys are what MakeEffect cuts out of a path, and they also seed its randomness: a recipe
// under a new name gets other random draws. Times in the recipes are seconds from the start of the
// effect. The recipes share the throats above, so one that needs a change takes a copy.
const std::map<std::string, Recipe> recipes = {
    {"FA_Cute_Jump",
     [](Canvas& c) {
         // The pitch ducks from 330 to 290 before it leaps to 980, like knees that bend first.
         Tone(c, 0, 0.36, 1, {{0, 330}, {0.05, 290}, {0.2, 760}, {0.36, 980}},
              {{0, 0}, {0.012, 1}, {0.12, 0.7}, {0.36, 0}}, {1, 0.3, 0.16, 0.05});
         // This second voice enters at 0.05 s, just when the first has reached its lowest point
         // and turns upwards.
         Tone(c, 0.05, 0.3, 0.25, {{0, 600}, {0.3, 1900}}, {{0, 0}, {0.03, 1}, {0.3, 0}});
     }},
    {"bling4b_4",
     [](Canvas& c) {
         Bell(c, 0, 0.7, D6, 0.5);
         Bell(c, 0.06, 1, A6, 0.7);
         Sparkle(c, 0.1, 0.4, 5, 0.12);
     }},
    {"boost2_2",
     [](Canvas& c) {
         Air(c, 0, 0.75, 1.2, {{0, 400}, {0.6, 4200}}, 2.2, {{0, 0}, {0.45, 0.8}, {0.75, 0}});
         // Slides up one octave, from D to D, so it begins and ends in the key of the bells below.
         Tone(c, 0, 0.7, 0.28, {{0, D4}, {0.55, D5}}, {{0, 0}, {0.4, 1}, {0.7, 0}}, {1, 0.4, 0.25, 0.12, 0.06});
         const double rise[] = {D5, Fis5, A5, D6, Fis6, A6};
         // The bells climb the D major chord in steps of 0.07 s and grow from 0.2 to 0.5. The last
         // rings at 0.45 s, where the sparkle takes over.
         for (int i = 0; i < 6; ++i)
             Bell(c, 0.1 + 0.07 * i, 0.2 + 0.06 * i, rise[i], 0.5);
         Sparkle(c, 0.45, 0.9, 9, 0.2);
     }},
    {"boostLvlUp_2",
     [](Canvas& c) {
         // At 150 quarters a minute a sixteenth lasts 0.1 s. The lengths in each bar add up to 8
         // for every part, so horn, glockenspiel and harp meet on the second bar at 0.8 s; the
         // sparkle starts just before it.
         Play(c, 0, 1, R"(
             tempo 150
             meter 2/4
             unit 1/16
             key D
             tail 0.6
             part horn program 61 volume 70 hold 0.9
             part glock program 9 volume 90 pan 20 loose 2
             part harp program 46 volume 90 strum 18 loose 2
             order rise
             section rise
             chords D | D
             horn !mp!A2 d2 f2 a2- | a6 z2
             glock !mf!a2 d'2 f'2 a'2 | [d'a']8
             harp !mf!z8 | [DAdfa]8
         )");
         Sparkle(c, 0.75, 1.25, 7, 0.07);
     }},
    {"cat_1",
     [](Canvas& c) {
         // The mouth goes through m, i, e, a, o and u while the pitch rises to 860 and falls
         // again: a meow.
         Speak(c, 0, 1, {.size = 0.52, .open = 0.55, .bright = 9000, .vibrato = 0.012, .vibratoRate = 7},
               {{0, 560, 0, 0.1, 'm'}, {0.05, 640, 0.3, 0.05, 'i'}, {0.13, 800, 0.8, 0.04, 'e'},
                {0.25, 860, 1, 0.04, 'a'}, {0.36, 740, 0.7, 0.06, 'o'}, {0.46, 600, 0, 0.2, 'u'}});
         // The purr starts while the meow is still fading, so that there is no gap between the
         // two.
         Flutter(c, 0.3, 0.45, 0.8, 420, 26, {{0, 0}, {0.1, 1}, {0.45, 0}});
     }},
    {"chestrewardbig_v5",
     [](Canvas& c) {
         // A sixteenth lasts 0.125 s, and the rests let the parts enter one by one: harp at once,
         // strings at 0.125, choir at 0.25 and glockenspiel at 0.375. Each part fills 12
         // sixteenths, or 1.5 s, and the sparkle ends with them.
         Play(c, 0, 1, R"(
             tempo 120
             meter 3/4
             unit 1/16
             key D
             tail 0.9
             part harp program 46 volume 100 strum 32 loose 0
             part choir program 52 volume 70 reverb 70
             part glock program 9 volume 80 pan 20 loose 2
             part strings program 48 volume 62
             order shine
             section shine
             chords D
             harp !f![D,A,DFAdfad'f']12
             choir !mp!z2 [dfa]10
             strings !mp!z1 [D,A,DA]11
             glock !mf!z3 a1 b1 d'1 f'6
         )");
         Sparkle(c, 0.35, 1.5, 16, 0.06);
     }},
    {"chestrewardmedium_v5",
     [](Canvas& c) {
         // The first chord has only D and A. The F sharp comes with the second, which makes that
         // one sound like the answer.
         for (double note : {D5, A5, D6})
             Bell(c, 0, 0.4, note, 0.6);
         for (double note : {D5, Fis5, A5, Fis6})
             Bell(c, 0.16, 0.5, note, 1.1);
         Sparkle(c, 0.25, 0.8, 7, 0.1);
     }},
    {"chestrewardnormal_v6",
     [](Canvas& c) {
         Bell(c, 0, 0.7, A5, 0.5);
         Bell(c, 0.09, 0.9, D6, 0.8);
         // Adds the major third to the D6 bell at the same moment, quietly enough to colour it
         // rather than to be heard as a third note.
         Strike(c, 0.09, 0.25, {{Fis6, 0.5, 1}}, 0.004);
     }},
    {"doorclose_1",
     [](Canvas& c) {
         // The air swells until 0.09 s and is gone at 0.12, so the slam at 0.1 seems to cut it
         // off.
         Air(c, 0, 0.12, 0.25, {{0, 300}, {0.12, 700}}, 0.8, {{0, 0}, {0.09, 1}, {0.12, 0}});
         Wood(c, 0.1, 1, 165);
         Thump(c, 0.1, 1, 112, 0.2);
         // The latch falls 70 ms after the slam, late enough to be heard on its own.
         Wood(c, 0.17, 0.25, 520);
     }},
    {"dooropen_1",
     [](Canvas& c) {
         Wood(c, 0, 0.6, 480);
         Wood(c, 0.035, 0.4, 330);
         // Starts after the two knocks of the latch and speeds up as the door swings; the air
         // below covers the same time.
         Creak(c, 0.08, 0.38, 0.5, 55, 130);
         Air(c, 0.08, 0.4, 0.12, {{0, 700}, {0.4, 350}}, 0.8, {{0, 0}, {0.15, 1}, {0.4, 0}});
     }},
    {"dwarf1_1",
     [](Canvas& c) {
         for (int i = 0; i < 2; ++i) {
             // The second call is lower, 108 after 128, and its tail is 0.06 s longer. It starts
             // at 0.34 s, while the first still fades until 0.36.
             const double t = 0.34 * i, p = i == 0 ? 128 : 108;
             Speak(c, t, 1, dwarf,
                   {{0, p, 0, 0.9, 'o'}, {0.06, p, 0.45, 0.6, 'o'}, {0.11, p * 1.12, 1, 0.04, 'o'},
                    {0.24, p, 0.85, 0.04, 'o'}, {0.36 + 0.06 * i, p * 0.8, 0, 0.3, 'u'}});
         }
     }},
    {"dwarf1_3",
     [](Canvas& c) {
         Speak(c, 0, 1, dwarf,
               {{0, 95, 0, 0.2, 'm'}, {0.05, 112, 0.9, 0.05, 'm'}, {0.2, 122, 0.8, 0.04, 'A'}, {0.28, 100, 0, 0.4, 'A'}});
         // Starts exactly where the grunt above has faded out. The three laughs have pitches of
         // 142, 131 and 120.
         Laugh(c, 0.28, dwarf, 'A', 3, 0.17, 142, 0.92);
     }},
    {"dwarf2_1",
     [](Canvas& c) {
         // A copy, so that the rougher voice stays in this recipe and the other dwarfs keep their
         // 0.22.
         Throat growl = dwarf;
         growl.rough = 0.6;
         Speak(c, 0, 1, growl,
               {{0, 92, 0, 0.3, 'm'}, {0.07, 104, 0.8, 0.08, 'u'}, {0.25, 96, 1, 0.08, 'A'}, {0.5, 82, 0.8, 0.1, 'o'},
                {0.78, 64, 0, 0.3, 'm'}});
     }},
    {"elf1_1",
     [](Canvas& c) {
         Speak(c, 0, 1, elf,
               {{0, 380, 0, 0.7, 'a'}, {0.09, 415, 0.7, 0.15, 'a'}, {0.22, 466, 1, 0.08, 'a'}, {0.5, 440, 0.75, 0.1, 'a'},
                {0.8, 392, 0, 0.4, 'A'}});
     }},
    {"elf1_3",
     [](Canvas& c) {
         // Hummed with a closed mouth on two held notes, 392 and 523, which is a step of a fourth.
         // The change takes only 0.05 s, so it sounds like two notes and not like a slide.
         Speak(c, 0, 1, elf,
               {{0, 392, 0, 0.1, 'm'}, {0.05, 392, 0.9, 0.04, 'm'}, {0.2, 392, 0.8, 0.04, 'm'},
                {0.25, 523, 0.9, 0.04, 'm'}, {0.5, 523, 0.9, 0.04, 'm'}, {0.74, 494, 0, 0.1, 'm'}});
     }},
    {"elf2_1",
     [](Canvas& c) {
         Speak(c, 0, 1, elf,
               {{0, 440, 0, 0.8, 'E'}, {0.08, 466, 0.7, 0.3, 'E'}, {0.2, 430, 1, 0.2, 'a'}, {0.45, 330, 0.7, 0.45, 'A'},
                {0.8, 262, 0, 0.95, 'o'}});
     }},
    {"employee_new",
     [](Canvas& c) {
         // Every part fills 16 sixteenths, and in each the last note comes after nine of them, at
         // about 1.02 s, so that trumpet, horns, glockenspiel and drum land on it together.
         Play(c, 0, 1, R"(
             tempo 132
             meter 4/4
             unit 1/16
             key D
             tail 0.8
             part trumpet program 56 volume 66 hold 0.85
             part horn program 60 volume 80 hold 0.9
             part glock program 9 volume 72 pan 20
             part drum drum 38 volume 50
             order hello
             section hello
             chords D
             trumpet !mf!A2 d1 e1 f2 b2- b1 a7
             horn !mf![FA]4 [DF]2 [GB]3 [FA]7
             glock !mp!z4 f'2 b'2 z1 a'7
             drum !p!C1 C1 z2 C2 C2 z1 C7
         )");
         // The claps fall anywhere between 0.5 and 1.65 s, without the slots that Coins uses: they
         // bunch and thin out like real applause.
         for (int i = 0; i < 60; ++i)
             Clap(c, 0.5 + 1.15 * c.random.Next(), 0.35 * c.random.Between(0.3, 1));
     }},
    {"halloween_female",
     [](Canvas& c) {
         Throat witch = {.size = 0.78, .open = 0.5, .rough = 0.12, .bright = 7500};
         for (int i = 0; i < 5; ++i) {
             // Odd syllables jump up by 70 while the whole row sinks, which gives 520, 580, 500,
             // 560 and 480: a cackle. The step of 0.15 s is also the length of a syllable, so they
             // join without gaps.
             const double p = 520 - 10 * i + (i % 2 ? 70 : 0), t = 0.15 * i;
             Speak(c, t, 1 - 0.1 * i, witch,
                   {{0, p, 0, 0.7, 'E'}, {0.04, p * 1.1, 0.9, 0.1, 'i'}, {0.09, p, 0.8, 0.08, 'E'}, {0.15, p * 0.85, 0, 0.5, 'E'}});
         }
     }},
    {"halloween_male",
     [](Canvas& c) {
         Throat ghost = {.size = 1.05, .open = 0.8, .bright = 4000, .vibrato = 0.035, .vibratoRate = 6};
         Speak(c, 0, 0.8, ghost,
               {{0, 190, 0, 0.8, 'u'}, {0.06, 200, 0.8, 0.2, 'u'}, {0.16, 205, 0.8, 0.15, 'u'}, {0.24, 190, 0, 0.5, 'u'}});
         // The second call begins at 0.24 s, the moment the first is silent, and climbs much
         // higher, to 330.
         Speak(c, 0.24, 1, ghost,
               {{0, 230, 0, 0.8, 'u'}, {0.08, 262, 0.9, 0.2, 'u'}, {0.25, 330, 1, 0.15, 'u'}, {0.45, 262, 0.7, 0.2, 'u'},
                {0.68, 196, 0, 0.5, 'u'}});
     }},
    {"halloween_pickup",
     [](Canvas& c) {
         Strike(c, 0, 1, {{210, 0.14, 1}, {345, 0.1, 0.7}, {560, 0.07, 0.4}}, 0.002);
         Strike(c, 0.09, 0.7, {{245, 0.14, 1}, {400, 0.1, 0.7}, {640, 0.07, 0.4}}, 0.002);
         Bell(c, 0.1, 0.28, A5, 0.55);
         // The factor 1.189 is three semitones, so this is a C over the A: a minor third, outside
         // the D major of the other chimes, which makes the pickup eerie.
         Bell(c, 0.1, 0.14, A5 * 1.189, 0.45);
     }},
    {"human1_1",
     [](Canvas& c) {
         Speak(c, 0, 0.8, man,
               {{0, 132, 0, 0.3, 'a'}, {0.04, 140, 0.8, 0.05, 'a'}, {0.16, 136, 0.7, 0.05, 'a'}, {0.23, 130, 0, 0.5, 'a'}});
         // The first syllable has faded at 0.23 s; this one follows 10 ms later, higher and
         // longer.
         Speak(c, 0.24, 1, man,
               {{0, 160, 0, 0.9, 'a'}, {0.06, 168, 0.5, 0.6, 'a'}, {0.11, 182, 1, 0.05, 'a'}, {0.28, 168, 0.8, 0.05, 'a'},
                {0.48, 128, 0, 0.3, 'A'}});
     }},
    {"human1_3", [](Canvas& c) { Laugh(c, 0, man, 'a', 4, 0.18, 178, 0.93); }},
    {"human2_1",
     [](Canvas& c) {
         Speak(c, 0, 1, man,
               {{0, 120, 0, 0.8, 'm'}, {0.05, 128, 0.6, 0.5, 'm'}, {0.1, 138, 1.3, 0.06, 'm'}, {0.25, 118, 1.2, 0.06, 'm'},
                {0.36, 98, 0, 0.3, 'm'}});
         Air(c, 0.33, 0.26, 0.16, {{0, 2400}, {0.3, 1300}}, 0.7, {{0, 0}, {0.05, 1}, {0.3, 0}});
     }},
    {"human3_1",
     [](Canvas& c) {
         Speak(c, 0, 1, woman,
               {{0, 250, 0, 0.3, 'o'}, {0.05, 275, 0.8, 0.06, 'o'}, {0.18, 370, 1, 0.05, 'o'}, {0.36, 330, 0.7, 0.06, 'o'},
                {0.58, 247, 0, 0.3, 'u'}});
     }},
    {"human3_3", [](Canvas& c) { Laugh(c, 0, woman, 'a', 4, 0.165, 340, 0.94); }},
    {"human4_1",
     [](Canvas& c) {
         Speak(c, 0, 1, woman,
               {{0, 300, 0, 0.4, 'A'}, {0.06, 311, 0.9, 0.08, 'o'}, {0.25, 277, 1, 0.08, 'o'}, {0.55, 220, 0.6, 0.15, 'o'},
                {0.8, 185, 0, 0.5, 'u'}});
     }},
    {"impact_flesh2",
     [](Canvas& c) {
         Thump(c, 0, 0.5, 98, 0.26);
         Strike(c, 0, 1.6, {{190, 0.12, 1}, {310, 0.08, 0.6}}, 0.003);
         Air(c, 0.01, 0.28, 0.8, {{0, 1500}, {0.1, 500}, {0.28, 900}}, 3, {{0, 0}, {0.02, 1}, {0.12, 0.4}, {0.28, 0}});
         // Comes when the splat above has dropped to 0.4 of its loudness, so that the small bubble
         // isn't drowned.
         Pop(c, 0.13, 0.25, 260, 560, 0.12);
     }},
    {"kaching1_1", [](Canvas& c) { Coins(c, 0, 0.28, 5, 1); }},
    {"kaching2_1",
     [](Canvas& c) {
         Metal(c, 0, 0.5, 620);
         Wood(c, 0.02, 0.4, 240);
         // The two bells ring together a major third apart, after the drawer and before the coins.
         Bell(c, 0.09, 0.9, 2093, 0.75);
         Bell(c, 0.09, 0.4, 2637, 0.6);
         Coins(c, 0.18, 0.5, 6, 0.3);
     }},
    {"klick_1",
     [](Canvas& c) {
         Strike(c, 0, 1, {{920, 0.045, 1}, {1510, 0.035, 0.5}, {2700, 0.018, 0.2}}, 0.003);
     }},
    {"kobold2_1",
     [](Canvas& c) {
         for (int i = 0; i < 5; ++i) {
             // The pitches zigzag downwards: 300, 328, 276, 304 and 252. Syllables start every
             // 0.125 s, which is also their length.
             const double p = 300 + (i % 2 ? 40 : 0) - 12 * i;
             Speak(c, 0.125 * i, 1 - 0.1 * i, goblin,
                   {{0, p, 0, 0.8, 'e'}, {0.035, p * 1.1, 1, 0.15, 'i'}, {0.08, p, 0.9, 0.1, 'e'}, {0.125, p * 0.85, 0, 0.6, 'e'}});
         }
     }},
    {"kobold3_1",
     [](Canvas& c) {
         // One entry for each of the seven turns of the loop below; the two must change together.
         const char vowels[] = {'m', 'o', 'e', 'm', 'u', 'E', 'm'};
         std::vector<Mouth> mutter = {{0, 190, 0, 0.2, 'm'}};
         for (int i = 0; i < 7; ++i) {
             // The remainder shuffles the pitches, so that the mutter has no plain tune: 190, 317,
             // 264, 211, 158, 285 and 232. 190.0 must be written as a double, as a computed int
             // isn't allowed to become one inside braces.
             mutter.push_back({0.05 + 0.1 * i, 190.0 + 45 * ((i * 3) % 4) - 8 * i, 0.9, 0.1, vowels[i]});
             // Between two vowels the mouth closes and the voice drops to 0.35, which parts the
             // syllables. The points must be added in rising time, hence the pairs.
             mutter.push_back({0.1 + 0.1 * i, 190, 0.35, 0.2, 'm'});
         }
         mutter.push_back({0.8, 160, 0, 0.3, 'm'});
         Speak(c, 0, 1, goblin, mutter);
         for (double t : {0.1, 0.17, 0.35, 0.41, 0.47, 0.66})
             Metal(c, t, 0.04, c.random.Between(1900, 2600));
     }},
    {"kobold4_1",
     [](Canvas& c) {
         Throat angry = goblin;
         angry.rough = 0.55;
         // The loudness dips to 0.1 at 0.18 s and is back at 1 by 0.24, so one curve holds two
         // barks.
         Speak(c, 0, 1, angry,
               {{0, 210, 0, 0.3, 'E'}, {0.03, 270, 1, 0.1, 'a'}, {0.14, 250, 0.5, 0.3, 'e'}, {0.18, 200, 0.1, 0.8, 'i'},
                {0.24, 330, 1, 0.1, 'a'}, {0.38, 260, 0.9, 0.1, 'u'}, {0.52, 160, 0, 0.4, 'o'}});
         for (double t : {0.4, 0.46, 0.53, 0.64})
             Metal(c, t, 0.06, c.random.Between(1300, 2100));
     }},
    {"kobold_steps_loop",
     [](Canvas& c) {
         for (int i = 0; i < 14; ++i) {
             // Left and right foot differ in loudness, and the row fades as if walking off: the
             // first step has 1, the last about 0.31. The jitter of up to 12 ms is far below the
             // 0.1 s between steps, so they can't change places.
             const double t = 0.1 * i + c.random.Between(0, 0.012), gain = (i % 2 ? 0.75 : 1) * (1 - 0.045 * i);
             Strike(c, t, gain * 0.6, {{i % 2 ? 330.0 : 290.0, 0.05, 1}, {720, 0.03, 0.4}}, 0.003);
             Air(c, t, 0.045, gain, i % 2 ? 1500 : 1250, 0.8, {{0, 0}, {0.004, 1}, {0.015, 0.4}, {0.045, 0}});
         }
     }},
    {"level_up_diamonddrop",
     [](Canvas& c) {
         Wood(c, 0, 0.7, 210);
         // 26 coins in 1.07 s are one about every 41 ms, close enough to pour rather than to clink
         // singly.
         Coins(c, 0.08, 1.15, 26, 0.5);
         for (int i = 0; i < 9; ++i) {
             const double t = c.random.Between(0.1, 1.05);
             Wood(c, t, 0.16, c.random.Between(260, 420));
         }
         Sparkle(c, 0.15, 1.2, 12, 0.25);
     }},
    {"lock_1",
     [](Canvas& c) {
         for (double t : {0.0, 0.045, 0.085, 0.14})
             Metal(c, t, 0.22, c.random.Between(1700, 2900));
         Metal(c, 0.2, 1, 880);
         // Only 3 ms after the bolt, so wood and metal are heard as one blow.
         Wood(c, 0.203, 0.4, 300);
         Metal(c, 0.27, 0.12, 2300);
     }},
    {"plant_attack1",
     [](Canvas& c) {
         Pop(c, 0, 0.8, 420, 980, 0.06);
         // The hiss starts before the pop has ended, as if the pop had let it out.
         Air(c, 0.04, 0.24, 1.6, {{0, 3800}, {0.24, 1400}}, 1.6, {{0, 0}, {0.015, 1}, {0.08, 0.45}, {0.24, 0}});
         Speak(c, 0.05, 0.5, {.size = 0.8, .open = 0.7},
               {{0, 420, 0, 0.7, 'u'}, {0.04, 400, 0.8, 0.5, 'u'}, {0.2, 240, 0, 0.8, 'u'}});
     }},
    {"plant_end",
     [](Canvas& c) {
         Rustle(c, 0, 0.5, 22, 0.8, 1600, 3800);
         Speak(c, 0.03, 0.7, {.size = 0.9, .open = 0.85, .bright = 4500},
               {{0, 300, 0, 0.9, 'a'}, {0.1, 290, 0.8, 0.6, 'a'}, {0.3, 220, 0.6, 0.7, 'o'}, {0.58, 140, 0, 0.95, 'u'}});
     }},
    {"plant_start",
     [](Canvas& c) {
         Thump(c, 0, 1, 88, 0.18);
         // Six crumbs of earth, 30 ms apart, right after the thump. The leaves set in at 0.12 s,
         // while the last crumbs still fall.
         for (int i = 0; i < 6; ++i)
             Stone(c, 0.015 + 0.03 * i, 0.25 * c.random.Between(0.5, 1), c.random.Between(260, 520));
         Rustle(c, 0.12, 0.55, 20, 0.7, 1800, 4600);
         Tone(c, 0.14, 0.4, 0.35, {{0, 190}, {0.35, 620}}, {{0, 0}, {0.1, 1}, {0.4, 0}}, {1, 0.4, 0.2, 0.1});
     }},
    {"plopp1_2", [](Canvas& c) { Pop(c, 0, 1, 260, 620, 0.15); }},
    {"plopp2_2", [](Canvas& c) { Pop(c, 0, 1, 430, 1020, 0.13); }},
    {"plopp_down_1", [](Canvas& c) { Pop(c, 0, 1, 780, 330, 0.17); }},
    {"questdonev2",
     [](Canvas& c) {
         // The unit is an eighth here, about 0.24 s. The chords change after 2 and after 5
         // eighths, D, G and D again, and horns, trombones and timpani follow that pattern. The
         // cymbal waits for the return to D, and ties carry that chord into the second bar.
         Play(c, 0, 1, R"(
             tempo 126
             meter 4/4
             unit 1/8
             key D
             tail 0.9
             part trumpet program 56 volume 74 hold 0.9
             part horn program 60 volume 86
             part trombone program 57 volume 62 hold 0.92
             part glock program 9 volume 60 pan 25
             part timpani program 47 volume 100 octave -1
             part cymbal drum 49 volume 42 pan -20
             order win
             section win
             chords D G | D
             trumpet !f!d1 e/2f/2 b3 a3- | a4 z4
             horn !mf![FA]2 [GB]3 [FA]3- | [FA]4 z4
             trombone !mf![D,A,]2 [G,D]3 [D,A,]3- | [D,A,]4 z4
             glock !mp!z2 b'3 a'3 | d''4 z4
             timpani !mf!D1 z1 >G,2 z1 >D3 | D4 z4
             cymbal !p!z5 C3- | C4 z4
         )");
     }},
    {"questnew",
     [](Canvas& c) {
         Rustle(c, 0, 0.42, 30, 0.13, 1500, 4200);
         Air(c, 0.02, 0.4, 0.09, {{0, 900}, {0.4, 2600}}, 1, {{0, 0}, {0.25, 1}, {0.4, 0}});
         // The horns start at 0.36 s, while the paper still rustles until 0.42. Both parts use
         // program 60 but stay apart, so that the lower line can be softer: 78 against 96.
         Play(c, 0.36, 0.8, R"(
             tempo 120
             meter 2/4
             unit 1/16
             key D
             tail 0.6
             part horn program 60 volume 96 reverb 60 hold 0.88
             part low program 60 volume 78 reverb 60 hold 0.88
             order call
             section call
             chords D
             horn !mf!A1 d1 >a6
             low !mp!F1 A1 d6
         )");
     }},
    {"raschel1_1",
     [](Canvas& c) {
         Rustle(c, 0, 0.4, 34, 1, 1100, 4200);
         Air(c, 0, 0.42, 0.3, {{0, 800}, {0.2, 1500}, {0.42, 700}}, 0.8, {{0, 0}, {0.12, 1}, {0.25, 0.4}, {0.42, 0}});
     }},
    {"splash1",
     [](Canvas& c) {
         Thump(c, 0, 0.5, 120, 0.12);
         Air(c, 0, 0.28, 1.2, {{0, 2600}, {0.07, 900}, {0.28, 1500}}, 1.8, {{0, 0}, {0.012, 1}, {0.08, 0.35}, {0.28, 0}});
         // Two drops after the splash, the second shorter, softer and higher than the first.
         Pop(c, 0.06, 0.3, 500, 900, 0.06);
         Pop(c, 0.12, 0.2, 700, 1300, 0.05);
     }},
    {"stonerain_1",
     [](Canvas& c) {
         for (int i = 0; i < 46; ++i) {
             const double share = i / 46.0;
             // The power below 1 makes the rain thicken: the first stones are about 60 ms apart,
             // the last about 29. Loudness swells from 0.35 to 0.85 and back, and the pitch sinks
             // by up to 30%, as if bigger stones came last. All have started by 1.55 s, before the
             // final blow at 1.62.
             Stone(c, 1.55 * std::pow(share, 0.85) + c.random.Between(0, 0.03),
                   (0.35 + 0.5 * std::sin(3.1416 * share)) * c.random.Between(0.4, 1), c.random.Between(240, 760) * (1 - 0.3 * share));
         }
         Air(c, 0, 1.7, 0.35, 320, 0.8, {{0, 0}, {0.5, 1}, {1.3, 0.8}, {1.7, 0}}, Band::Low);
         Thump(c, 1.62, 0.7, 84, 0.36);
         Stone(c, 1.62, 0.9, 190);
     }},
    {"unicorn1_3",
     [](Canvas& c) {
         Speak(c, 0, 1, {.size = 0.62, .open = 0.5, .rough = 0.14, .bright = 7500, .vibrato = 0.07, .vibratoRate = 12},
               {{0, 520, 0, 0.3, 'i'}, {0.07, 760, 0.8, 0.08, 'i'}, {0.2, 900, 1, 0.06, 'e'}, {0.42, 780, 0.9, 0.08, 'E'},
                {0.62, 520, 0.6, 0.15, 'a'}, {0.82, 330, 0, 0.4, 'A'}});
         for (int i = 0; i < 4; ++i)  // gallop: three beats and a moment in the air
             for (int beat = 0; beat < 3; ++beat)
                 Hoof(c, 0.62 + 0.3 * i + 0.075 * beat, 0.36 * std::pow(0.66, i) * (beat == 2 ? 1 : 0.75));
     }},
    {"unicorn2_1",
     [](Canvas& c) {
         // The snort; the hoofs below start before it has quite ended.
         Flutter(c, 0, 0.42, 2.2, 1500, 30, {{0, 0}, {0.05, 1}, {0.2, 0.6}, {0.42, 0}});
         Speak(c, 0.04, 0.4, {.size = 0.8, .open = 0.6, .rough = 0.2},
               {{0, 240, 0, 0.4, 'm'}, {0.08, 300, 0.9, 0.2, 'm'}, {0.32, 210, 0, 0.3, 'm'}});
         // The steps are even, 0.135 s apart, and grow louder from 0.28 towards 0.43, with each
         // second one weaker: a trot that comes nearer.
         for (int i = 0; i < 6; ++i)
             Hoof(c, 0.36 + 0.135 * i, (0.28 + 0.03 * i) * (i % 2 ? 0.8 : 1));
     }},
    {"unicorn3_1",
     [](Canvas& c) {
         Flutter(c, 0, 0.5, 1.6, 1700, 27, {{0, 0}, {0.06, 1}, {0.25, 0.6}, {0.5, 0}});
         Speak(c, 0.1, 0.7, {.size = 0.72, .open = 0.6, .rough = 0.1, .vibrato = 0.03, .vibratoRate = 11},
               {{0, 260, 0, 0.3, 'm'}, {0.12, 290, 0.7, 0.1, 'm'}, {0.35, 330, 0.8, 0.1, 'u'}, {0.6, 470, 0, 0.2, 'u'}});
     }},
    {"unicorn4_1",
     [](Canvas& c) {
         Flutter(c, 0, 0.76, 1.5, 900, 21, {{0, 0}, {0.12, 1}, {0.35, 0.7}, {0.76, 0}});
         Air(c, 0, 0.7, 0.25, {{0, 900}, {0.7, 450}}, 0.8, {{0, 0}, {0.2, 1}, {0.7, 0}});
     }},
    {"unlock_1",
     [](Canvas& c) {
         for (double t : {0.0, 0.05, 0.095})
             Metal(c, t, 0.22, 1900 + 300 * t * 10);
         // The main bolt, lower and much louder than the three pins before it.
         Metal(c, 0.17, 0.9, 1150);
         // The ring follows the bolt by 5 ms. Its two partials stand 3 to 2, a pure fifth, which
         // sounds friendlier than the uneven partials of Metal.
         Strike(c, 0.175, 0.35, {{2380, 0.3, 1}, {3570, 0.2, 0.5}}, 0.002);
         Metal(c, 0.25, 0.3, 1500);
     }},
    {"wuump1_1",
     [](Canvas& c) {
         // Starts 10 ms into the rush of air, which is loudest at 35 ms, so the two melt into one
         // soft blow.
         Thump(c, 0.01, 1, 128, 0.2);
         Air(c, 0, 0.24, 0.7, {{0, 900}, {0.24, 300}}, 0.8, {{0, 0}, {0.035, 1}, {0.24, 0}}, Band::Low);
     }},
    {"wuusch1_1",
     [](Canvas& c) {
         Air(c, 0, 0.36, 1, {{0, 700}, {0.18, 2100}, {0.36, 1100}}, 1.5, {{0, 0}, {0.15, 1}, {0.36, 0}});
     }},
    {"wuusch2_1",
     [](Canvas& c) {
         Air(c, 0, 0.3, 1, {{0, 900}, {0.12, 4200}, {0.3, 1500}}, 2.6, {{0, 0}, {0.11, 1}, {0.17, 0.35}, {0.3, 0}});
         Strike(c, 0.1, 0.02, {{3300, 0.2, 1}, {4900, 0.15, 0.7}}, 0.01);
     }},
};

/// The same small room around every effect, so that they belong to one place.
void AddRoom(std::vector<double>& samples)
{
    // The reflections are taken from this copy. Reading from `samples` would let each wall echo
    // the echoes of the walls before it.
    const std::vector<double> dry = samples;
    // Delay in seconds and strength. The delays are no multiples of each other and the signs
    // alternate, which keeps the walls from adding up to a ringing tone.
    const std::pair<double, double> walls[] = {{0.0113, 0.16}, {0.0191, -0.12}, {0.0277, 0.1}, {0.0389, -0.075}, {0.0523, 0.05}};
    for (const auto& [delay, strength] : walls) {
        const size_t back = static_cast<size_t>(delay * kSampleRate);
        double dull = 0;
        // Starting at `back` keeps the index from going below zero. An effect shorter than the
        // delay gets no echo from that wall, and echoes that would fall behind the end are
        // dropped.
        for (size_t i = back; i < dry.size(); ++i) {
            // A simple low-pass: the value goes 35% of the way to the input with each sample, so a
            // steady 1 gives 0.35, 0.58, 0.73. It starts anew for each wall.
            dull += (dry[i - back] - dull) * 0.35;
            samples[i] += strength * dull;
        }
    }
}

}  // namespace

// Picks the recipe by the last part of the path, lets it draw on an empty canvas and adds the room
// last, when the sound is complete. The same name starts from the same seed at each call, so
// nothing carries over from one effect to another. Throws if there is no recipe.
std::vector<double> MakeEffect(const std::string& path, double seconds, const std::string& soundFont)
{
    // Without a slash, rfind gives npos, and adding 1 wraps it to 0, so the whole path is the
    // name. An ending such as a file type would stay in the name and find no recipe.
    const std::string name = path.substr(path.rfind('/') + 1);
    const auto recipe = recipes.find(name);
    if (recipe == recipes.end())
        throw std::runtime_error("no recipe for " + path);
    uint32_t seed = 1;
    // Multiplying by 31 makes the order of the letters count, and overflow simply wraps. The cast
    // gives the same seed whether char is signed or not. "ab" gives 128 and then 4066.
    for (char letter : name)
        seed = seed * 31 + static_cast<unsigned char>(letter);
    // A fifth longer than asked for, so that tails have room: 0.5 s gives samples for 0.6 s.
    Canvas canvas{std::vector<double>(static_cast<size_t>(seconds * 1.2 * kSampleRate)), Random(seed), soundFont};
    recipe->second(canvas);
    AddRoom(canvas.samples);
    return canvas.samples;
}
