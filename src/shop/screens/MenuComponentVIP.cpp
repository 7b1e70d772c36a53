/*
 * Builds the VIP box: the bar towards the next level, a grid of tier tiles, a paragraph, and a
 * header with level and points. Bar, tiles and header poll the player's data in OnStep, keep a
 * "visual" copy of what they last showed, and redraw when the two differ. Their buttons send
 * events to OnEventReceived, which changes the records; the next step then makes the change
 * visible. A new level is the exception: there the bar is rebuilt at once through OnLevelUp.
 */
#include "shop/screens/MenuComponentVIP.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "shop/screens/ShopTile.h"
#include "shop/VIPData.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

namespace
{
constexpr const char* POINTS_ICON = "GFX/HUD/icon_hud_vipy_80";
constexpr Color NEARLY_BLACK{ 0.1f, 0.1f, 0.1f, 1.0f }, LIGHT_YELLOW{ 1.0f, 1.0f, 0.5f, 1.0f };

const PlayerData& Player()
{
    return *Game().playerData;
}

std::string NameOf(const VIPData& tier)
{
    return GetText("VIP_REWARD") + " " + std::to_string(tier.vipLevel);
}

/// One tier. It follows its record by itself.
class ItemVIP : public ShopTile
{
public:
    Ref<VIPData> vipData;

    // StandIn has to run before this, because the step at the end may already build a button from
    // touchScale and touchZ. That step also gives the tile its face without waiting for the first
    // frame.
    void Create(VIPData* tier)
    {
        vipData = tier;
        background = &BackgroundAt(sceneObject, "background_vip_bluegold");
        SpriteAt(sceneObject, { MIDDLE, 0.55f * HEIGHT + tier->GetOffsetY() }, tier->GetGFX(), tier->GetScale());
        OnStep(0.0f);
    }

    void OnStep(float) override
    {
        const std::tuple state(vipData->unlocked, vipData->collectedToday, vipData->disabled);
        // The missing face needs its own test: a fresh visualState holds three times false, which
        // is also the state of a locked tier, so the comparison alone would leave that tile blank.
        if (std::exchange(visualState, state) != state || !face)
            BuildFace();
        if (cooldownText)
            UpdateCooldown();
    }

private:
    static constexpr float MIDDLE = WIDTH / 2.0f, PLATE_MIDDLE = BUTTON_WIDTH / 2.0f, FOOT_Y = BUTTON_HEIGHT / 2.0f,
                           FONT_SIZE = 34.0f;
    static constexpr TextStyle NOTE{ .face = LIGHT_GREY,
                                     .outline = NEARLY_BLACK,
                                     .room = BUTTON_WIDTH - 2.0f * MARGIN };

    /// Words would get lost among the card's ornaments.
    static SceneObject* PlateAt(SceneObject* parent, Place place)
    {
        return BarAt(parent, place, "HUD/default_HUD_alpha_bar_h88", BUTTON_WIDTH, BUTTON_HEIGHT).sceneObject;
    }

    // Replaces the whole face by one of five. The order of the tests matters: a tier with a switch
    // shows the switch even if it is also a daily one, and the collect button is left for daily
    // tiers that are unlocked and not yet collected. The background hangs on the tile and not on
    // the face, so it is merely tinted.
    void BuildFace()
    {
        if (face)
            face->Destroy();
        face = EmptyAt(sceneObject, {});
        background->color = vipData->unlocked ? WHITE : LIGHT_GREY;
        if (!vipData->unlocked)
            AddPromise();
        else if (vipData->hasDisableOption)
            AddSwitch();
        else if (!vipData->isDailyCollect)
            TextAt(PlateAt(face, { MARGIN, MARGIN }), { PLATE_MIDDLE, FOOT_Y }, "VIP_COLLECTED", FONT_SIZE, NOTE);
        else if (vipData->collectedToday)
            AddCooldown();
        else
            Dress(ButtonAt(face, {}).SetClickEvent(GAME_EVENT_COLLECT_VIP_DAILY, vipData), GREEN_BAR, "VIP_COLLECT");
    }

    void AddPromise()
    {
        // The reward belongs to the level that is left: tier 3 asks with 2. GetInfoText passes the
        // player's present level for the same reason.
        const int diamonds = PlayerData::GetVIPLevelDiamondReward(vipData->vipLevel - 1);
        const TextRenderer& reward = TextAt(face, { MIDDLE + 26.0f, HEIGHT - 60.0f },
                                            HUDManager::GetNumberText(diamonds) + " +", FONT_SIZE, { .room = 136.0f });
        // Comes after the text because it needs its width: with a reward 100 wide, the text sits
        // at x 166 and the diamond at 140 - 50 - 2 = 88.
        SpriteAt(face, { MIDDLE - TextWidth(reward) / 2.0f - 2.0f, HEIGHT - 60.0f }, "GFX/HUD/diamond", 0.4f);
        const TiledBar& badge = BarAt(face, { MARGIN, MARGIN }, "HUD/default_yellow_bar2", BUTTON_WIDTH, BUTTON_HEIGHT);
        TextAt(badge.sceneObject, { BUTTON_WIDTH / 2.0f, BUTTON_HEIGHT / 2.0f }, NameOf(*vipData), FONT_SIZE,
               { .room = BUTTON_WIDTH - 2.0f * MARGIN });
    }

    /// The dot and its word are one button.
    void AddSwitch()
    {
        // Kept free for the dot on the left. The word moves to (248 + 52) / 2 = 150 and may take
        // 216 - 52 = 164; if it is 100 wide, the dot goes to 74 - 4 = 70.
        constexpr float DOT_ROOM = 52.0f;
        const bool isOff = vipData->disabled;
        // This button does not pass through Dress, so the link of the base class is set here;
        // without it the tile's Hide and Show would miss the button.
        button = &ButtonAt(face, { MARGIN, MARGIN }).SetClickEvent(GAME_EVENT_TOGGLE_VIP, vipData);
        SceneObject* content = PlateAt(button->sceneObject, {});
        const TextRenderer& word =
            TextAt(content, { (BUTTON_WIDTH + DOT_ROOM) / 2.0f, FOOT_Y }, "VIP_ACTIVE", FONT_SIZE,
                   { .face = LIGHT_GREY.WithAlpha(isOff ? 0.75f : 1.0f),
                     .outline = NEARLY_BLACK,
                     .room = NOTE.room - DOT_ROOM });
        SpriteAt(content, { (BUTTON_WIDTH - TextWidth(word)) / 2.0f - 4.0f, FOOT_Y },
                 isOff ? "GFX/HUD/white_dot_40" : "GFX/HUD/white_dot_filled_40");
        button->CreateDynamic(content, BUTTON_WIDTH, BUTTON_HEIGHT, touchScale, touchZ + 1.0f);
    }

    void AddCooldown()
    {
        SceneObject* plate = PlateAt(face, { MARGIN, MARGIN });
        TextAt(plate, { PLATE_MIDDLE, FOOT_Y + 18.0f }, "VIP_NEW_IN", 22.0f, NOTE);
        cooldownText = &TextAt(plate, { PLATE_MIDDLE, FOOT_Y - 15.0f }, {}, 28.0f, NOTE);
        // UpdateCooldown clamps at 0, so -1 matches no real count and the new, still empty text is
        // filled within the same step.
        visualCooldownSeconds = -1;
    }

    void UpdateCooldown()
    {
        // An end that has passed gives 0 instead of a negative count. The division rounds down, so
        // the last fraction of a second already reads 0.
        const int64_t seconds = std::max<int64_t>(Player().vipCycleEndTime - GameManager::Now(), 0) / TICKS_PER_SECOND;
        if (std::exchange(visualCooldownSeconds, seconds) != seconds)
            cooldownText->SetText(HUDManager::CountdownToLongString(static_cast<float>(seconds)));
    }

    Link<SpriteRenderer> background;
    Link<SceneObject> face;
    Link<TextRenderer> cooldownText;
    std::tuple<bool, bool, bool> visualState;
    int64_t visualCooldownSeconds = -1;
};

/// The level, and the points as they roll up.
class ComponentVIPHeader : public ComponentText
{
public:
    void Create(float width)
    {
        constexpr float FONT_SIZE = 42.0f, GAP = 12.0f;
        ComponentText::Create(Title(), FONT_SIZE, 0.68f * width);
        SpriteAt(sceneObject, { width - height / 2.0f, height / 2.0f }, POINTS_ICON, height / 80.0f);
        // The number is held at its right edge and its room ends just beyond the title's 0.68: for
        // width 1000 and height 60 the edge is at 928 and the room is 228, which reaches back to
        // 700.
        vipPointsText =
            &TextAt(sceneObject, { width - height - GAP, height / 2.0f }, HUDManager::GetNumberText(visualVIPPoints),
                    FONT_SIZE, { .pivot = TextPivot::RIGHT_MIDDLE, .room = 0.3f * width - height - GAP });
    }

    void OnStep(float) override
    {
        const PlayerData& player = Player();
        // Title reads visualVIPLevel, which the exchange has already brought up to date.
        if (std::exchange(visualVIPLevel, player.vipLevel) != player.vipLevel)
            SetText(Title());
        if (visualVIPPoints >= player.vipPoints)
            return;
        // The step shrinks with the distance and is capped by level: at level 2, 310 missing
        // points give 11, and 6200 give 74 instead of 201. The lower limit of 1 keeps the count
        // moving at level 0.
        const int64_t fastest = std::max<int64_t>(int64_t(37) * player.vipLevel, 1);
        Grow(visualVIPPoints, std::min<int64_t>((player.vipPoints - visualVIPPoints) / 31 + 1, fastest));
        vipPointsText->SetText(HUDManager::GetNumberText(visualVIPPoints));
    }

private:
    std::string Title() const
    {
        const std::string level = " (" + GetText("LEVEL") + " " + std::to_string(visualVIPLevel) + ")";
        return GetText("VIP_REWARDS") + (visualVIPLevel > 0 ? level : "");
    }

    Link<TextRenderer> vipPointsText;
    // Starting from the player's present values means that just the points gained from now on are
    // rolled up.
    int visualVIPPoints = Player().vipPoints, visualVIPLevel = Player().vipLevel;
};

/// The bar towards the next level, which becomes a button when it is full, over a word on what that level brings.
class ComponentVIPInfo : public BaseComponent
{
public:
    void Create()
    {
        width = menuComponentParent->RowWidth();
        Build(Player().vipPoints);
    }

    /// The bar starts again at the foot of the new level.
    void OnLevelUp(int diamonds)
    {
        // Expects the player to be on the new level already. The count restarts one below the new
        // base; ShowPoints clamps that to an empty bar, and OnStep rolls it up to the points
        // carried over. The burst follows Build because the new text may have moved barY.
        content->Destroy();
        Build(PlayerData::GetVIPLevelTarget(Player().vipLevel - 1) - 1);
        DiamondBurstAt(sceneObject, { width / 2.0f, barY + BAR_HEIGHT / 2.0f }, diamonds);
        Game().soundManager->PlayUnlockVIPLevel();
    }

    void OnStep(float) override
    {
        // Points beyond the target wait until the level is collected, so the roll stops at
        // visualVIPpointsMax.
        const int missing = std::min(Player().vipPoints, visualVIPpointsMax) - visualVIPpoints;
        if (missing <= 0)
            return;
        // 940 missing points give a step of 21, 10000 give the limit of 91. The step is never
        // larger than what is missing, so the target is met exactly.
        visualVIPpoints += std::min(missing / 47 + 1, 91);
        ShowPoints();
    }

    float GetHeight() override { return barY + BAR_HEIGHT; }
    void Dispose() override { Hide(); }
    void Hide() override { vipButton->Hide(); }
    void Show() override { vipButton->Show(); }

private:
    static constexpr float BAR_HEIGHT = 104.0f, GAP = 8.0f;

    static std::string GetInfoText()
    {
        const int level = Player().vipLevel, bonus = PlayerData::VIP_DIAMOND_BONUS;
        // As long as there is a further tier, its number is announced, afterwards the diamonds:
        // with six records, level 5 announces tier 6 and level 6 the diamonds.
        const Words reward =
            level < std::ssize(Player().vipData)
                ? Words("VIP_COLLECT_REWARD", { { "$NUMBER", level + 1 } })
                : Words("VIP_COLLECT_DIAMONDS", { { "$NUMBER", PlayerData::GetVIPLevelDiamondReward(level) } });
        const Words percent("VIP_NEXT_DIAMOND_BONUS", { { "$NR1", bonus * level }, { "$NR2", bonus * (level + 1) } });
        return GetText("VIP_NEXT_LEVEL") + reward.text + "\n" + percent.text;
    }

    void Build(int points)
    {
        const int level = Player().vipLevel;
        visualVIPpoints = points;
        // The bar runs from the previous level's target to that of the present one. At level 0
        // this asks for the target of -1, which GetVIPLevelTarget has to answer.
        visualVIPpointsBase = PlayerData::GetVIPLevelTarget(level - 1);
        visualVIPpointsMax = PlayerData::GetVIPLevelTarget(level);
        content = EmptyAt(sceneObject, {});

        // Made at the origin first, since the height of the wrapped text is needed to place it.
        // The same height sets barY, and through it GetHeight.
        TextRenderer& info =
            TextAt(content, {}, GetInfoText(), 30.0f, { .face = LIGHT_YELLOW, .outline = SOFT_OUTLINE, .wrap = width });
        info.sceneObject->SetPosition(width / 2.0f, TextHeight(info) / 2.0f, -0.1f);
        barY = TextHeight(info) + GAP;

        vipBar = BarAt(content, { 0.0f, barY }, "HUD/default_white_outline_bar", width, BAR_HEIGHT).sceneObject;
        vipBarInner = &BarAt(vipBar, { GAP, GAP }, "HUD/default_yellow_bar2", width, BAR_HEIGHT - 2.0f * GAP);
        vipBarText = &TextAt(vipBar, { width / 2.0f + 32.0f, BAR_HEIGHT / 2.0f, -0.2f }, {}, 32.0f,
                             { .face = BLACK, .outline = WHITE });
        vipBarIcon = SpriteAt(vipBar, {}, POINTS_ICON, 0.75f).sceneObject;

        // Lies on the same spot as vipBar; ShowPoints activates one of the two.
        vipButton = &ButtonAt(content, { 0.0f, barY }).SetClickEvent(GAME_EVENT_COLLECT_VIP_REWARD);
        SceneObject* green = BarAt(vipButton->sceneObject, {}, GREEN_BAR, width, BAR_HEIGHT).sceneObject;
        TextAt(green, { width / 2.0f, BAR_HEIGHT / 2.0f }, { "VIP_NEXT_LEVEL_BUTTON", { { "$NUMBER", level + 1 } } },
               40.0f, { .room = width - 48.0f });
        vipButton->CreateDynamic(green, width, BAR_HEIGHT, menuComponentParent->scale,
                                 menuComponentParent->TouchZ() + 1.0f);
        ShowPoints();
    }

    void ShowPoints()
    {
        // Tests the rolled count and not the player's points, so the button waits until the bar
        // has visibly filled.
        const bool isFull = visualVIPpoints >= visualVIPpointsMax;
        vipBar->SetActive(!isFull);
        vipButton->sceneObject->SetActive(isFull);
        // A base of 100, a target of 300 and 150 points make 0.25. The divisor is at least 1, so
        // equal targets cause no division by zero.
        const float share = static_cast<float>(visualVIPpoints - visualVIPpointsBase) /
                            static_cast<float>(std::max(visualVIPpointsMax - visualVIPpointsBase, 1));
        vipBarInner->SetWidth(std::clamp(share, 0.0f, 1.0f) * (width - 2.0f * GAP));
        vipBarText->SetText(HUDManager::GetNumberText(visualVIPpoints) + " / " +
                            HUDManager::GetNumberText(visualVIPpointsMax));
        // Has to follow SetText, because the width of the numbers decides where the icon stands.
        vipBarIcon->SetPosition((width - TextWidth(*vipBarText)) / 2.0f - GAP, BAR_HEIGHT / 2.0f, -0.2f);
    }

    Link<SceneObject> content, vipBar, vipBarIcon;
    Link<TiledBar> vipBarInner;
    Link<TextRenderer> vipBarText;
    Link<DefaultButton> vipButton;
    float width = 0.0f, barY = 0.0f;
    int visualVIPpoints = 0, visualVIPpointsBase = 0, visualVIPpointsMax = 0;
};
}

void MenuComponentVIP::AddComponents()
{
    AddRow<ComponentVIPInfo>().Create();
    ComponentBaseItemList& grid = AddGrid(ShopTile::WIDTH, ShopTile::HEIGHT, 0, "");
    grid.Fill<ItemVIP>(Player().vipData, [&](ItemVIP& tile, VIPData* tier) {
        tile.StandIn(grid);
        tile.Create(tier);
    });
    AddParagraph("VIP_INFO_DESC", 30.0f);
    AddRow<ComponentVIPHeader>().Create(RowWidth());
}

void MenuComponentVIP::OnObjectClicked(SceneObject* tile)
{
    const ItemVIP& tapped = *tile->Get<ItemVIP>();
    // The employee tier opens that employee's card instead of a bubble; if the employee is not
    // found, nothing opens.
    if (tapped.vipData->vipReward != VIPReward::VIP_EMPLOYEE)
        tapped.Explain(NameOf(*tapped.vipData), tapped.vipData->GetDescription());
    else if (EmployeeData* unicorn = Game().employeeManager->FindEmployeeById(EmployeeManager::GOLDEN_UNICORN))
        Game().CreateEmployeeCard(unicorn);
}

void MenuComponentVIP::OnEventReceived(const GameEvent& event)
{
    VIPData* tier = event.Payload<VIPData>();
    if (event.eventType == GAME_EVENT_TOGGLE_VIP && tier)
        tier->Toggle();
    else if (event.eventType == GAME_EVENT_COLLECT_VIP_DAILY && tier && tier->Collect())
        PlaySFX(SFX::KACHING_2);
    else if (const int diamonds = event.eventType == GAME_EVENT_COLLECT_VIP_REWARD ? CollectVIPLevel() : 0)
    {
        // Reached only when CollectVIPLevel returned diamonds; a result of 0 leaves the bar alone.
        // The new text may be taller or shorter, so the height is updated before the rows are
        // placed again.
        sceneObject->GetInChildren<ComponentVIPInfo>()->OnLevelUp(diamonds);
        UpdateHeight();
        UpdateBasePositions();
    }
}
