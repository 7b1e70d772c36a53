#pragma once

// What waiting time costs. Both are free once the wait is over.

/// For chests, worker requests and villains: one diamond for each started ten minutes.
int GetDiamondsToOpen(int seconds);
/// For quests, mystery box and super trader: one more at whole multiples.
int GetDiamondsToSkip(int seconds);
