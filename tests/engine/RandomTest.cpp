/*
 * Checks the bounds of the random numbers and that equal seeds give equal sequences.
 */
#include "engine/Random.h"

#include <gtest/gtest.h>

#include <climits>
#include <set>

TEST(Random, StaysBelowTheUpperBound)
{
    Random random(0);
    std::set<int> seen;
    for (int i = 0; i < 1000; ++i)
    {
        seen.insert(random.Range(-2, 3));
        // The upper bound is the very next float after 1, so a result rounded upwards would hit
        // it.
        const float value = random.Range(1.0f, 1.0000001f);
        EXPECT_EQ(1.0f, value);
        EXPECT_LT(random.Value(), 1.0f);
        // The distance between these bounds does not fit into an int.
        EXPECT_LT(random.Range(INT_MIN, INT_MAX), INT_MAX);
    }
    EXPECT_EQ((std::set<int>{ -2, -1, 0, 1, 2 }), seen);
    // An empty or reversed range gives its first bound.
    EXPECT_EQ(5, random.Range(5, 5));
    EXPECT_EQ(5, random.Range(5, 2));
    EXPECT_EQ(5.0f, random.Range(5.0f, 2.0f));
}

TEST(Random, TheSeedDecidesTheSequence)
{
    Random first(7), same(7), other(8);
    int differences = 0;
    for (int i = 0; i < 20; ++i)
    {
        const int value = first.Range(0, 1'000'000);
        EXPECT_EQ(value, same.Range(0, 1'000'000));
        differences += value != other.Range(0, 1'000'000);
    }
    EXPECT_GT(differences, 15);
}
