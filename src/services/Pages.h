#pragma once

#include <string>

/// Opens a page of the game in the browser. Its address is the preference "address_" + page; without one the player is
/// told so.
void OpenPage(const std::string& page);

/// The buttons of the options and the legal screen that lead to pages.
void RegisterPages();
