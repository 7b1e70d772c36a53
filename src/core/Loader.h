#pragma once

class Engine;

/// Puts the game into the running engine: texts, event bus and game object, in that order. The game then loads itself
/// step by step while the engine runs.
void StartGame(Engine& engine);
