#pragma once

class GameManager;

/// The game's side of a purchase for real money: what may be bought when, and what it brings once it is paid.
void RegisterPurchases(GameManager& game);
