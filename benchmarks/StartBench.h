#pragma once

/// Starts the game offscreen, one step a picture as in a window, and prints three times in milliseconds: from the given
/// moment to the first picture, the slowest picture while loading, and from that moment to the end of loading.
int PlayTheStart(const char* programStart);
