#include "ui/toolkit/TiledBar.h"

#include <algorithm>

/// The ends keep the width that they had at first, whatever the height becomes.
void TiledBar::PlaceTiles()
{
    const float end = std::min(tileSize.x * firstSize.y / tileSize.y, width / 2.0f);
    PlaceTile(0, { 0.0f, 0.0f, end, height });
    PlaceTile(1, { end, 0.0f, width - 2.0f * end, height });
    PlaceTile(2, { width - end, 0.0f, end, height });
}
