#pragma once

/// Makes the journey one of the benchmarks: from a new game to level 31, by taps.
void RegisterJourney();
