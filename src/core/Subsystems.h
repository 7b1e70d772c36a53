#pragma once

class GameManager;

// Each subsystem registers its templates, screens and reactions to events in a file Register.cpp of its own.

void RegisterCore(GameManager& game);
/// Reactions to events that belong to no single screen or manager.
void RegisterCentralEvents(GameManager& game);
void RegisterUi(GameManager& game);
void RegisterHeroes(GameManager& game);
void RegisterEmployees(GameManager& game);
void RegisterItems(GameManager& game);
void RegisterCity(GameManager& game);
void RegisterQuests(GameManager& game);
void RegisterStatue(GameManager& game);
void RegisterShop(GameManager& game);
void RegisterTutorial(GameManager& game);
void RegisterServices(GameManager& game);
