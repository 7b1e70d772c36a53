#pragma once

#include <string>

class Engine;
struct StartOptions;

/// Puts the game into the running engine: texts, event bus and game object, in that order. The game then loads itself
/// step by step while the engine runs.
void StartGame(Engine& engine);
/// What is wrong with the options whose names only the game knows; empty when nothing is.
std::string MistakeIn(const StartOptions& options);
