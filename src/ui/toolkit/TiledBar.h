#pragma once

#include "ui/toolkit/TiledSheet.h"

/// A bar of any width: two ends and a middle that is stretched.
class TiledBar : public TiledSheet
{
public:
    TiledBar() : TiledSheet(3) {}

private:
    void PlaceTiles() override;
};
