#pragma once

#include "ui/toolkit/TiledSheet.h"

/// A box of any size made of nine pieces, or of eight around an empty centre.
class TiledBox : public TiledSheet
{
public:
    TiledBox() : TiledSheet(9) {}

private:
    void PlaceTiles() override;
};
