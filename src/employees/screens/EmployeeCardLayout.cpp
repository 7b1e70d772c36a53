/*
 * Lays out the employee card in two passes, since the scale of its buttons depends on the height
 * of all rows. Build lists the rows from top to bottom, with their heights and whatever can be
 * made at once. Stack then places them, has FitToScreen set the card's scale and position, adds
 * the header and lets each row finish the parts that need the scale. The employee's quality, level
 * and hiring state decide which rows there are, and the option set before Create decides on the
 * main button.
 */
#include "buildings/BuildingCatalogue.h"
#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/CardLevel.h"
#include "employees/screens/CardSkillSlot.h"
#include "employees/screens/CardTraining.h"
#include "employees/screens/EmployeeCard.h"
#include "employees/screens/EmployeeLooks.h"
#include "employees/screens/EmployeeMarks.h"
#include "engine/Engine.h"
#include "shop/IAPManager.h"
#include "shop/Products.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>
#include <functional>

using namespace Card;

/// One row of the card. Its buttons need the card's scale, which depends on the height of all rows: they come later.
struct EmployeeCard::Row
{
    SceneObject* object;
    float height;
    // Stays empty for rows that are complete once their height is known, such as paragraphs.
    std::function<void(SceneObject*)> finish = nullptr;
};

namespace
{
constexpr float HEADER_HEIGHT = 132.0f;
constexpr float PORTRAIT_HEIGHT = 320.0f, ROOM_FOR_LEVEL_BAR = 72.0f;
constexpr float POWER_SIZE = 160.0f, ROYAL_HINT_SIZE = 88.0f;

// clang-format off
constexpr const char* HEADER_SHEETS[] = { // by quality
    "HUD/employee_normal_box2", "HUD/employee_rare_box2", "HUD/employee_legendary_box2", "HUD/employee_legendary_box2",
    "HUD/employee_castle_box2",
};
// clang-format on

bool IsLegendaryPlus(const EmployeeData& employee)
{
    return employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS;
}

/// Their last skill is a power that isn't trained.
bool IsLegendary(const EmployeeData& employee)
{
    return employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY || IsLegendaryPlus(employee);
}

std::string NameOf(BuildingType type)
{
    // A type without a row in the catalogue gives an empty name.
    const BuildingRow* row = FindBuildingRow(type);
    return row ? GetText(row->name) : "";
}

std::string QualificationOf(const EmployeeData& employee)
{
    // With exactly one qualification the trade is that building's name, otherwise the general word
    // for service. At work, a specialist shows just the trade and others add their workplace in
    // brackets. Without a workplace the brackets hold the state, where not being hired comes
    // before being away.
    const bool isSpecialist = employee.qualificationList.size() == 1;
    const std::string trade = isSpecialist ? NameOf(employee.qualificationList.front()) : GetText("SERVICE");
    if (employee.workSpace)
        return isSpecialist ? trade : trade + " (" + NameOf(employee.workSpace->bType) + ")";
    const char* state = !employee.employeeCollected ? "EMPLOYEE_NOT_EMPLOYED"
                        : employee.isAway           ? "EMPLOYEE_AWAY"
                                                    : "EMPLOYEE_AVAILABLE";
    return trade + " (" + GetText(state) + ")";
}

std::string DescriptionOf(const EmployeeData& employee)
{
    if (employee.qualityLevel == EmployeeData::QUALITY_RARE)
        return employee.GetDescription() + "\n\n" + GetText("EXPERT_EMPLOYEES_HAVE_3_SKILLS");
    // Holds only for royal employees with a single level, who get the note that they can't
    // improve.
    if (!HasLevels(employee))
        return employee.GetDescription() + "\n\n" + GetText("ROYAL_EMPLOYEES_MUST_BE_IN_CASTLE_NO_IMPROVE");
    return employee.GetDescription();
}

/// Fills a row beside a picture of that size, and gives the row's height.
float AddParagraph(SceneObject* row, const std::string& text, float pictureSize = 0.0f)
{
    // The text starts beside the picture, and its wrap width shrinks by the same amount to stay
    // inside the row.
    const float x = pictureSize > 0.0f ? pictureSize + SPACER : 0.0f;
    TextRenderer& paragraph =
        TextAt(row, {}, text, 28,
               { .pivot = TextPivot::TOP_LEFT, .face = DARK_GREY, .outlined = false, .wrap = ROW_WIDTH - x });
    const float height = std::max(TextHeight(paragraph), pictureSize);
    // The pivot is the top of the text and y grows upwards, so this centres it: text 100 high in a
    // row of 160 has its top at 130 and its foot at 30.
    paragraph.sceneObject->SetPosition(x, (height + TextHeight(paragraph)) / 2.0f, -0.1f);
    return height;
}

/// The picture of a legendary or royal power at the left of a row. Gives what holds its icon.
SceneObject* AddPowerPicture(SceneObject* row, float rowHeight, const EmployeeData& employee, const Skill& power)
{
    constexpr float BOX_SIZE = 112.0f, MIDDLE = POWER_SIZE / 2.0f;
    // Only the plain legendary quality is tinted by trade; legendary plus and royal employees
    // share the castle picture in its own colours.
    const bool isTinted = employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY;
    SpriteAt(row, { 0, rowHeight / 2.0f - MIDDLE },
             isTinted ? "GFX/HUD/icon_shop_legendary_112" : "GFX/HUD/icon_skill_castle_112", POWER_SIZE / BOX_SIZE)
        .color = isTinted ? TradeTint(employee) : WHITE;
    // The holder sits at the picture's middle, so UpdateLevel can scale the royal icon about its
    // centre while the picture behind it keeps its size.
    SceneObject* holder = EmptyAt(row, { MIDDLE, rowHeight / 2.0f });
    SkillIconAt(holder, {}, power.imageFileName, POWER_SIZE - SPACER);
    return holder;
}
}

void EmployeeCard::Build()
{
    EmployeeData& employee = *employeeData;
    cardBox = &BoxAt(contentHolder, {}, "HUD/employee_normal_box", WIDTH, WIDTH);
    const auto newRow = [&] { return EmptyAt(cardBox->sceneObject, {}); };
    std::vector<Row> rows; // from top to bottom

    // A hired employee who isn't royal gets 320 + 72 = 392 for the level bar to fit in; the others
    // get 320.
    const float portrait =
        PORTRAIT_HEIGHT + (employee.employeeCollected && !employee.IsRoyal() ? ROOM_FOR_LEVEL_BAR : 0.0f);
    rows.push_back({ newRow(), portrait, [&](SceneObject* row) { AddPortrait(row, portrait); } });
    SceneObject* description = newRow();
    rows.push_back({ description, AddParagraph(description, DescriptionOf(employee)) });
    if (IsLegendary(employee))
    {
        SceneObject* row = newRow();
        rows.push_back({ row, AddParagraph(row, GetText("LEGENDARY") + Sign(": ") + employee.GetLegendaryDescription(),
                                           POWER_SIZE) });
        // Comes after the push, because the picture is centred on the height that the paragraph
        // gave the row.
        AddPowerPicture(row, rows.back().height, employee, *employee.skills.back());
    }
    if (employee.IsRoyal() && HasLevels(employee))
    {
        SceneObject* hint = newRow();
        // Each royal employee with levels needs a text of their own under this key.
        const std::string key = "ROYAL_EMPLOYEES_MUST_BE_IN_CASTLE_" + std::to_string(employee.uniqueID);
        rows.push_back({ hint, AddParagraph(hint, GetText(key), ROYAL_HINT_SIZE) });
        SkillIconAt(hint, { ROYAL_HINT_SIZE / 2.0f, rows.back().height / 2.0f }, "Employee/new_level", ROYAL_HINT_SIZE);
        // The component is added now to have a row to stack, but its Create waits for the finish
        // step, when touch.scale is known.
        royalLevel = &newRow()->Add<CardRoyalLevel>();
        rows.push_back({ royalLevel->sceneObject, CardRoyalLevel::HEIGHT,
                         [&](SceneObject*) { royalLevel->Create(&employee, touch); } });
    }
    if (employee.IsRoyal())
    {
        SceneObject* row = newRow();
        rows.push_back({ row, AddParagraph(row, employee.GetRoyalDescription(true), POWER_SIZE) });
        // Kept so that ShowNewLevel can replace the text when the level rises.
        royalSkillText = row->GetInChildren<TextRenderer>();
        royalSkillIcon = AddPowerPicture(row, rows.back().height, employee, *employee.skills.front());
    }
    else
    {
        training = &newRow()->Add<CardTraining>();
        rows.push_back(
            { training->sceneObject, CardTraining::HEIGHT, [&](SceneObject*) { training->Create(&employee, touch); } });
        rows.push_back({ newRow(), CardSkillSlot::HEIGHT, [&](SceneObject* row) { AddSkillSlots(row); } });
    }
    if (HasMainButton())
        rows.push_back({ newRow(), BUTTON_HEIGHT, [&](SceneObject* row) { AddMainButton(row); } });
    // The finish functions hold references to locals of Build. That works because Stack calls them
    // before it returns; they mustn't be kept for later.
    Stack(rows);
}

void EmployeeCard::Stack(const std::vector<Row>& rows)
{
    constexpr float FOOT = 8.0f; // the frame is thicker there
    float y = SPACER + FOOT;
    // Goes from the last row to the first, as y grows upwards: above a last row 100 high, the next
    // one starts 100 + SPACER higher.
    for (auto row = rows.rbegin(); row != rows.rend(); ++row)
    {
        row->object->SetPosition(SPACER, y, -0.1f);
        y += row->height + SPACER;
    }
    // The header begins at the card's height less 132, which is y - 4, so it reaches 4 into the
    // space above the top row.
    FitToScreen(y + HEADER_HEIGHT - 4.0f);
    // Header and finish functions read the box's height or touch.scale, so they have to follow
    // FitToScreen.
    AddHeader();
    for (const Row& row : rows)
        if (row.finish)
            row.finish(row.object);
}

/// In the middle of the screen; a tall card moves down and shrinks, so that the HUD doesn't cover it.
void EmployeeCard::FitToScreen(float cardHeight)
{
    const Engine& engine = Engine::Get();
    const HUDManager& hud = *Game().hudManager;
    const float screen = static_cast<float>(engine.ScreenHeight()), squatness = GameManager::GetSquatness();
    const float margin = SPACER / 2.0f * GameManager::GetDefaultScale();
    // The highest point the card may reach: below the HUD, whose height depends on its display
    // mode, less the margin.
    const float top =
        screen - margin -
        (hud.targetDisplayMode == HUDManager::MODE_FULL ? hud.GetHudHeight() : hud.GetMinimizedHudHeight());

    // The smaller of two limits wins. Squatness counts squared, so 0.1 takes off only 0.02 but 0.3
    // takes off 0.18. The other limit is the room between HUD and lower margin: 900 for a card
    // 1000 high allows 0.9.
    touch.scale = std::min(GameManager::GetDefaultScale() - 2.0f * squatness * squatness, (top - margin) / cardHeight);
    // With a screen of 1000, a top of 900 and a scaled card of 860, the middle would be 500, but
    // 900 - 430 = 470 is lower and wins. The card then ends exactly at the top limit.
    contentHolder->SetPosition(engine.ScreenWidth() / 2.0f,
                               std::min(screen / 2.0f, top - cardHeight * touch.scale / 2.0f), 0.0f);
    cardBox->SetHeight(cardHeight);
    // The box is placed by its corner, so half its size is taken off to centre it on
    // contentHolder.
    cardBox->sceneObject->SetPosition(-WIDTH / 2.0f, -cardHeight / 2.0f, 0.0f);
}

void EmployeeCard::AddHeader()
{
    constexpr float MIDDLE = WIDTH / 2.0f, TEXT_ROOM = WIDTH - 2.0f * 96.0f, LINE_Y = HEADER_HEIGHT - 94.0f;
    const EmployeeData& employee = *employeeData;
    const bool isBotanist = employee.availableForDarkSeeds != SeasonType::NONE;
    const bool isCommon = employee.qualityLevel == EmployeeData::QUALITY_COMMON;
    const bool isLight = employee.IsRoyal();
    // Full black or white while at work, a softer grey otherwise; the royal header is light and
    // needs the dark pair.
    const Color lineColor = employee.workSpace ? (isLight ? BLACK : WHITE) : Grey(isLight ? 0.15f : 0.92f);

    // The botanist's sheet replaces only the common one. The others are looked up by quality, so
    // each quality level needs its entry in HEADER_SHEETS.
    SceneObject* header =
        BoxAt(cardBox->sceneObject, { 0, cardBox->GetHeight() - HEADER_HEIGHT },
              isCommon && isBotanist ? "HUD/employee_botanics_box2" : HEADER_SHEETS[employee.qualityLevel], WIDTH,
              HEADER_HEIGHT)
            .sceneObject;
    // A botanist who is also legendary plus gets the leaves, not the stars.
    if (IsLegendaryPlus(employee) || isBotanist)
        SpriteAt(header, { MIDDLE, HEADER_HEIGHT / 2.0f, -0.05f },
                 isBotanist ? "GFX/HUD/botanics_header_leaves_400" : "GFX/HUD/santa_header_stars_400", 2.0f)
            .color.a = 0.4f; // the name runs across it
    TextAt(header, { MIDDLE, HEADER_HEIGHT - 46.0f }, employee.GetName(), 40,
           { .face = isLight ? DARK_GREY : WHITE, .outline = SOFT_OUTLINE, .outlined = !isLight, .room = TEXT_ROOM });
    // For hired employees the line moves 20 to the left to make room for the lamp, whose place
    // follows from the measured width of the text.
    TextRenderer& line =
        TextAt(header, { MIDDLE - (employee.employeeCollected ? 20.0f : 0.0f), LINE_Y }, QualificationOf(employee), 28,
               { .face = lineColor, .outline = SOFT_OUTLINE, .outlined = !isLight, .room = TEXT_ROOM });
    if (employee.employeeCollected)
        WorkIndicatorAt(header, { MIDDLE + TextWidth(line) / 2.0f + 8.0f, LINE_Y }, employee)
            .sceneObject->SetScale(0.8f);
    // Slightly smaller in z than the card's own touch area, so that the button lies in front of
    // it.
    IconButtonAt(header, { WIDTH - 84.0f, HEADER_HEIGHT - 84.0f }, "GFX/Menu/button_close_64", 64, 64, touch.scale,
                 touch.z - 0.02f)
        .SetClickEvent(GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN);
}

void EmployeeCard::AddPortrait(SceneObject* row, float height)
{
    EmployeeData& employee = *employeeData;
    SpriteRenderer& background = SpriteAt(row, { ROW_WIDTH / 2.0f, 0, 0 },
                                          employee.IsRoyal() ? "GFX/Employee/portrait_employee_gradient_castle"
                                                             : "GFX/Employee/portrait_employee_gradient_02");
    // The background is stretched to fill the row in both directions, whereas the portrait below
    // keeps its proportions and its height of 320, even in a row of 392.
    background.sceneObject->SetScale(ROW_WIDTH / background.NativeWidth(), height / background.NativeHeight());
    background.color = employee.IsRoyal() ? WHITE : TradeTint(employee);

    SpriteRenderer& portrait = SpriteAt(row, { ROW_WIDTH / 2.0f, 0 }, "GFX/" + employee.imageFileNameLarge);
    // Without a sprite there is no native height to divide by.
    if (portrait.GetSprite())
        portrait.sceneObject->SetScale(PORTRAIT_HEIGHT / portrait.NativeHeight());
    // For everyone else level stays empty, and with it Update, ResetTraining and the opening pulse
    // leave the level alone.
    if (!employee.employeeCollected || !HasLevels(employee))
        return;
    level = &row->Add<CardLevel>();
    level->Create(&employee, portrait.sceneObject, height, touch);
}

void EmployeeCard::AddSkillSlots(SceneObject* row)
{
    constexpr float PITCH = CardSkillSlot::BUTTON_WIDTH + SPACER;
    // The last skill of a legendary employee is left out, as Build shows it in a row of its own.
    const int count = static_cast<int>(employeeData->skills.size()) - (IsLegendary(*employeeData) ? 1 : 0);
    // The slots take one WIDTH plus a PITCH for each further slot; half of what remains goes to
    // the left. With three slots that is WIDTH + 2 * PITCH.
    const float left = (ROW_WIDTH - CardSkillSlot::WIDTH - PITCH * (count - 1)) / 2.0f;
    for (int i = 0; i < count; ++i)
    {
        // The place in skillSlots equals the index of the skill. UpgradeEmployeeSkill relies on
        // this when it looks up the slot to animate.
        skillSlots.emplace_back(&EmptyAt(row, { left + PITCH * i, 0 })->Add<CardSkillSlot>());
        skillSlots.back()->Create(employeeData, i, touch);
    }
}

// ---- The main button

bool EmployeeCard::OffersImprovement() const
{
    // Asked again when the confirmation arrives, so it must depend on the present state only.
    return !buildingData && employeeData->employeeCollected && employeeData->IsSuperTrader() &&
           Game().playerData->stImprovementsAvailable > 0;
}

bool EmployeeCard::HasMainButton() const
{
    // Someone in the season shop gets no hire button for a price, but a free pick still counts.
    const bool isForHire = freePick || (buyPrice > 0 && !employeeData->IsInSeasonShop());
    return (buildingData || isForHire || OffersImprovement()) &&
           employeeData->uniqueID != EmployeeManager::GOLDEN_UNICORN;
}

void EmployeeCard::AddMainButton(SceneObject* row)
{
    // A price comes first. As HasMainButton let only four cases through, the last branch below can
    // only be the improvement offer.
    if (buyPrice > 0)
    {
        AddHireButton(row);
        return;
    }
    insertButton.Create(row, {}, ROW_WIDTH, BUTTON_HEIGHT, 38, touch.InFront(1));
    if (buildingData)
    {
        insertButton.Show("ASSIGN_EMPLOYEES");
        insertButton.button->SetClickEvent(GAME_EVENT_ASSIGN_EMPLOYEE_FROM_EMPLOYEE_CARD);
    }
    else if (freePick)
    {
        insertButton.Show("FREE_PICK_FOR_LEVEL");
        insertButton.button->SetClickEvent(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START, employeeData.Get());
    }
    else
    {
        UpdateImprovementButton();
        insertButton.button->SetClickEvent(GAME_EVENT_START_USE_SUPER_TRADER_IMPROVEMENT, employeeData.Get());
    }
}

/// Santa is sold in the store, too.
void EmployeeCard::AddHireButton(SceneObject* row)
{
    const bool isSanta = employeeData->uniqueID == EmployeeManager::SPECIAL_LEGENDARY_SANTA;
    // Two halves and the SPACER between them fill the row when there is a second button.
    const float width = isSanta ? (ROW_WIDTH - SPACER) / 2.0f : ROW_WIDTH;
    const std::string price = HUDManager::GetNumberText(buyPrice);
    insertButton.Create(row, {}, width, BUTTON_HEIGHT, 38, touch.InFront(1));
    insertButton.Show(isSanta ? price : GetText("HIRE_FOR") + " " + price, buyPrice, buyCurrency);
    insertButton.button->SetClickEvent(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START, employeeData.Get());
    if (!isSanta)
        return;
    CardButton store;
    store.Create(row, { width + SPACER, 0 }, width, BUTTON_HEIGHT, 38, touch.InFront(1));
    // Dereferenced at once, so this product has to be in the list.
    const Product& santa = *FindProduct(IAPManager::IAP_SANTA_SINGLE);
    if (Game().edition.USE_VOSSIK_AS_CURRENCY)
        store.Show(HUDManager::GetNumberText(santa.Vossiks()), santa.Vossiks(), Currency::VOSSIK);
    else
        store.Show(Game().iapManager->GetPriceString(santa.id));
    store.button->SetClickEvent(GAME_EVENT_START_BUY_SANTA_SINGLE);
}

void EmployeeCard::UpdateImprovementButton()
{
    const int left = Game().playerData->stImprovementsAvailable;
    // The cost is 0, and the currency only switches the button on or off. After the last
    // improvement it stays in place, disabled, with the number 0.
    insertButton.Show({ "SUPER_TRADER_IMPROVEMENT", { { "$NUMBER", left } } }, 0,
                      left > 0 ? Currency::CONDITIONAL_ALWAYS_ENABLED : Currency::CONDITIONAL_ALWAYS_DISABLED);
}
