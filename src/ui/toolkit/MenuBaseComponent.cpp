/*
 * Stacks rows in a framed box and fits the box's height to them. AddComponents fills the list from
 * the bottom up, UpdateHeight adds up the rows into a target, and Update slides the real height
 * towards it frame by frame, moving the rows and telling the menu. Whatever changes the rows must
 * therefore be followed by UpdateHeight and UpdateBasePositions. Rows that take touches register
 * their area with the input manager while shown, scaled like the box.
 */
#include "ui/toolkit/MenuBaseComponent.h"

#include "core/GameManager.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>

namespace
{
/// The texture that belongs to a frame, and how strongly it shows.
struct BoxTexture
{
    const char *sheet, *path;
    float opacity;
};

constexpr BoxTexture TEXTURES[] = {
    { MenuBaseComponent::MENU_STONE_BOX, "GFX/HUD/hud_texture_stone_512x256", 0.25f },
    { MenuBaseComponent::MENU_WOODEN_BOX, "GFX/HUD/hud_texture_wood1_512x256", 0.1f },
    { MenuBaseComponent::MENU_EMPLOYEE_BOX, "GFX/HUD/hud_texture_team_512x256", 0.2f },
};
// Indexed by the variation's number, whatever the frame is.
constexpr float OPACITY_OF_VARIATION[] = { 0.1f, 0.2f };

// Compares the text of the names, not their addresses. Null means that the frame has no texture.
const BoxTexture* TextureOf(const std::string& sheet)
{
    const auto found = std::ranges::find(TEXTURES, sheet, &BoxTexture::sheet);
    return found == std::end(TEXTURES) ? nullptr : found;
}

/// Rows may add and remove others while they are asked.
template <class Operation>
void ForEachRow(const std::vector<MenuBaseComponent::BaseComponentStruct>& list, Operation operation)
{
    // Walks over a copy, so a row that changes the list can't invalidate the loop. Rows added
    // meanwhile are not visited, and empty links are skipped.
    for (const MenuBaseComponent::BaseComponentStruct& row : std::vector(list))
        if (row.component)
            operation(*row.component);
}
}

// ---- Rows that take touches

void TouchableRow::SetTouchArea(float w, float h, float depth)
{
    // Show reads the box through menuComponentParent, so the row must already be in one; AddRow
    // sees to that before the row's Create runs.
    touchSize = { w, h };
    touchDepth = depth;
    Show();
}

void TouchableRow::Show()
{
    const MenuBaseComponent& box = *menuComponentParent;
    // A row that never set an area has width 0 and registers nothing. The size is in design pixels
    // and gets scaled; the depth is added as it is.
    if (touchSize.x > 0.0f)
        Game().inputControlManager->Register(this, sceneObject, touchSize.x * box.scale, touchSize.y * box.scale,
                                             box.TouchZ() + touchDepth);
}

void TouchableRow::Hide()
{
    // The area is kept, so that a later Show can register it again.
    Game().inputControlManager->Unregister(this);
}

// ---- The box

void MenuBaseComponent::CreateWithBox(BaseMenu* menu, const Sheets& sheets, float h, bool useBackground)
{
    height = targetHeight = h;
    scale = Game().GetDefaultScale();
    menuParent = menu;
    // The scale must be known here, as it turns the menu's width into design pixels: 1080 at a
    // scale of 1.5 is 720, less a margin of 24 on both sides 672. Rows read width and scale in
    // AddComponents, so both come before it.
    width = menu->width / scale - 2.0f * SPACER;
    contentBox = &BoxAt(sceneObject, { 0.0f, 0.0f, 0.0f }, sheets, width, h);
    if (useBackground)
        AddBackground(sheets);
    AddComponents();
    // The height passed in only serves until the rows exist; from here on their sum counts,
    // without a slide.
    ForceHeightCorrection();
    UpdateBasePositions();
}

void MenuBaseComponent::AddBackground(const Sheets& sheets)
{
    std::vector<std::string> paths;
    for (const std::string& sheet : sheets.names)
        if (const BoxTexture* texture = TextureOf(sheet))
            paths.emplace_back(texture->path);
    // The first sheet decides: without a texture of its own the box gets no background at all.
    // With one, paths holds at least one entry, which ToggleAt needs.
    const BoxTexture* first = TextureOf(sheets.names.front());
    if (!first)
        return;
    contentBackgroundElement =
        &ToggleAt(contentBox->sceneObject, { backgroundSpacer, backgroundSpacer, -0.01f }, paths);
    contentBackgroundElement->SetOpacity(first->opacity);
}

// ---- Height

void MenuBaseComponent::Update(float seconds)
{
    if (height == targetHeight)
        return;
    // At 1500 a second, a frame of 0.02 s moves the edge by 30, so a difference of 300 takes 0.2
    // s.
    height = MoveTowards(height, targetHeight, RESIZE_SPEED * seconds);
    ApplyHeight();
    UpdateBasePositions();
}

void MenuBaseComponent::UpdateHeight()
{
    // Rows of 100 and 50 give 24 + 124 + 74 = 222; a box without rows still needs 24. Only the
    // target changes here.
    targetHeight = spacer;
    for (const BaseComponentStruct& row : componentList)
        if (row.component)
            targetHeight += row.component->GetHeight() + baseComponentSpacer;
}

void MenuBaseComponent::ForceHeightCorrection()
{
    UpdateHeight();
    height = targetHeight;
    ApplyHeight();
}

void MenuBaseComponent::ApplyHeight()
{
    contentBox->SetHeight(height);
    if (contentBackgroundElement)
        contentBackgroundElement->SetSize(width - 2.0f * backgroundSpacer, height - 2.0f * backgroundSpacer);
    // The menu hears of each step of a slide, not just of its end.
    if (menuParent)
        menuParent->UpdateHeight();
}

/// The rows keep their distance from the box's top while its lower edge slides.
void MenuBaseComponent::UpdateBasePositions()
{
    float y = spacer;
    for (BaseComponentStruct& row : componentList)
    {
        if (!row.component)
            continue;
        row.basePosition.y = y;
        y += row.component->GetHeight() + baseComponentSpacer;
        // While the box grows from 200 to 300, a row with base 224 starts at 124: 76 below the top
        // both then and at the end.
        row.currentPosition.y = row.basePosition.y + height - targetHeight;
        row.component->sceneObject->SetPosition(row.currentPosition);
    }
}

// ---- Rows

SceneObject* MenuBaseComponent::NewRowObject()
{
    return EmptyAt(sceneObject, { spacer, 0.0f });
}

void MenuBaseComponent::Append(BaseComponent& row)
{
    row.menuComponentParent = this;
    // Keeps the x and z that the row was made with; UpdateBasePositions later replaces only y.
    const Vector3 place = row.sceneObject->Position();
    componentList.push_back({ &row, place, place });
}

void MenuBaseComponent::RemoveAllComponents()
{
    // The list is emptied first, so code that runs from a row's Dispose finds no rows here. The
    // height is left to the caller.
    const auto rows = std::exchange(componentList, {});
    ForEachRow(rows, [](BaseComponent& row) {
        row.Dispose();
        row.sceneObject->Destroy();
    });
}

void MenuBaseComponent::RebuildComponents()
{
    RemoveAllComponents();
    AddComponents();
    UpdateHeight();
    UpdateBasePositions();
}

void MenuBaseComponent::PrepareRemoveMe()
{
    if (componentList.empty())
        return;
    // The last entry is the top row. It is taken out while the others are destroyed, then put back
    // as the only one.
    const BaseComponentStruct top = componentList.back();
    componentList.pop_back();
    RemoveAllComponents();
    componentList.push_back(top);
    UpdateHeight();
    UpdateBasePositions();
}

void MenuBaseComponent::ShrinkAway()
{
    // The flag's old value is tested, so a second call neither restarts the countdown nor removes
    // rows again. In 0.3 s the edge can travel 450.
    if (std::exchange(removeMe, true))
        return;
    removeMeCountdown = 0.3f;
    PrepareRemoveMe();
}

void MenuBaseComponent::Dispose()
{
    // The rows stay in the list and their objects live on, unlike in RemoveAllComponents.
    ForEachRow(componentList, [](BaseComponent& row) { row.Dispose(); });
}

void MenuBaseComponent::Show()
{
    ForEachRow(componentList, [](BaseComponent& row) { row.Show(); });
}

void MenuBaseComponent::Hide()
{
    ForEachRow(componentList, [](BaseComponent& row) { row.Hide(); });
}

void MenuBaseComponent::SetVariation(int variation)
{
    contentBox->SetVariation(variation);
    if (!contentBackgroundElement)
        return;
    contentBackgroundElement->SetVariation(variation);
    // Numbers beyond the table leave the opacity as it was.
    if (variation >= 0 && variation < static_cast<int>(std::size(OPACITY_OF_VARIATION)))
        contentBackgroundElement->SetOpacity(OPACITY_OF_VARIATION[variation]);
}

void MenuBaseComponent::SetTransparencyMode(bool transparent)
{
    contentBox->SetOpacity(transparent ? 0.0f : 1.0f);
}

float MenuBaseComponent::HeadlineWidth() const
{
    // Leaves the menu's exit button its room at the right, so a headline is narrower than other
    // rows.
    return RowWidth() - (menuParent ? menuParent->exitButtonRoom : 0.0f);
}

ComponentTextPlusButton& MenuBaseComponent::AddHeadline(const Words& words, float fontSize)
{
    auto& row = AddRow<ComponentTextPlusButton>();
    row.Create(words, HeadlineWidth(), fontSize, spacer, scale);
    return row;
}

ComponentTextWithCurrency& MenuBaseComponent::AddHeadline(const Words& words, Currency currency, float fontSize)
{
    auto& row = AddRow<ComponentTextWithCurrency>();
    row.Create(words, HeadlineWidth(), fontSize);
    row.AddCurrencyView(currency);
    return row;
}

ComponentMultilineText& MenuBaseComponent::AddParagraph(const Words& words, float fontSize)
{
    auto& row = AddRow<ComponentMultilineText>();
    // Takes the full width along with the margin, where other rows get RowWidth with the margins
    // already taken off.
    row.Create(words, fontSize, width, spacer);
    return row;
}

ComponentMultilineText& MenuBaseComponent::AddParagraph(const Words& words, float fontSize, Color color)
{
    auto& row = AddRow<ComponentMultilineText>();
    row.Create(words, fontSize, width, spacer, color);
    return row;
}

ComponentFullButton& MenuBaseComponent::AddButtons(int count, float fontSize)
{
    auto& row = AddRow<ComponentFullButton>();
    row.Create(count, fontSize, RowWidth(), spacer, scale);
    return row;
}

ComponentFullGFX& MenuBaseComponent::AddPicture(const std::string& path, float share)
{
    auto& row = AddRow<ComponentFullGFX>();
    row.Create(path, RowWidth(), share);
    return row;
}

ComponentBaseItemList& MenuBaseComponent::AddGrid(float tileWidth, float tileHeight, int cells,
                                                  const std::string& slotSprite)
{
    auto& row = AddRow<ComponentBaseItemList>();
    row.Create(this, RowWidth(), tileWidth, tileHeight, spacer, cells, scale, { slotSprite });
    return row;
}

ComponentSpacer& MenuBaseComponent::AddSpace(float h)
{
    auto& row = AddRow<ComponentSpacer>();
    row.Create(h);
    return row;
}
