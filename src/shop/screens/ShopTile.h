#pragma once

#include "ui/toolkit/Toolkit.h"

/// A tile of the shop: a card with at most one button along its foot.
class ShopTile : public BaseItem
{
public:
    static constexpr float WIDTH = 280.0f, HEIGHT = 360.0f, MARGIN = 16.0f;
    static constexpr float BUTTON_WIDTH = WIDTH - 2.0f * MARGIN, BUTTON_HEIGHT = 80.0f;

    /// Before it builds anything: it learns from its grid how it is touched.
    void StandIn(const ComponentBaseItemList& grid);
    /// A bubble over the tile.
    void Explain(const Words& headline, const Words& description) const;

    void Dispose() override { Hide(); }
    void Hide() override;
    void Show() override;

protected:
    struct Label
    {
        Link<TiledBar> bar;
        Link<TextRenderer> text;
        Link<SpriteRenderer> icon;
    };

    /// The card's picture, by its name below "GFX/HUD/".
    static SpriteRenderer& BackgroundAt(SceneObject* parent, const std::string& name);
    /// Makes that the tile's button: a bar with words, and perhaps a small picture behind them.
    Label Dress(DefaultButton& bare, const Sheets& bar, const Words& words, const std::string& icon = {},
                float iconScale = 1.0f);

    Link<DefaultButton> button;
    float touchScale = 1.0f;
};

/// A spray of diamonds from that place.
void DiamondBurstAt(SceneObject* parent, Vector2 place, int diamonds);
