/*
 * Reports failure or emptiness for each save operation, and touches no files.
 */
#include "core/SaveGame.h"

bool SaveGame::Save(int, bool)
{
    return false;
}

bool SaveGame::Load(int)
{
    return false;
}

bool SaveGame::Exists(int) const
{
    return false;
}

void SaveGame::Delete(int) const {}

std::string SaveGame::Crypt(std::string_view, CryptMode)
{
    return {};
}

// Here the empty braces mean an optional without a value, not one that holds an empty string;
// Crypt's braces give an empty string.
std::optional<std::string> SaveGame::Decrypt(std::string_view, CryptMode)
{
    return {};
}

std::string SaveGame::Compress(std::string_view)
{
    return {};
}

std::optional<std::string> SaveGame::Decompress(std::string_view)
{
    return {};
}

std::string SaveGame::FileName(int)
{
    return {};
}

bool SaveGame::TakeOver(LoadedGame&)
{
    return false;
}
