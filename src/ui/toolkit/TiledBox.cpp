/*
 * Cuts the box into three rows of three and places each piece by its lower left corner, which is
 * why top drops by a row's height before that row is placed.
 */
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

/// Row by row from the top; the corners keep their size.
void TiledBox::PlaceTiles()
{
    // In a box 40 wide, corners of 32 shrink to 20 and the middle gets 0.
    const float cornerWidth = std::min(tileSize.x, width / 2.0f), cornerHeight = std::min(tileSize.y, height / 2.0f);
    const float widths[] = { cornerWidth, width - 2.0f * cornerWidth, cornerWidth };
    const float heights[] = { cornerHeight, height - 2.0f * cornerHeight, cornerHeight };
    float top = height;
    for (size_t row = 0; row < 3; ++row)
    {
        top -= heights[row];
        float left = 0.0f;
        for (size_t column = 0; column < 3; ++column)
        {
            PlaceTile(3 * row + column, { left, top, widths[column], heights[row] });
            left += widths[column];
        }
    }
}
