#pragma once

/// Starts the game offscreen (in a window with BENCH_WINDOW set), one step a picture, and prints milliseconds: from the
/// given moment to the first picture, the slowest picture while loading, from that moment to the end of loading; then
/// what the main thread worked for the first picture, and at most for one while loading.
int PlayTheStart(const char* programStart);
