/*
 * Keeps a list of touch areas sorted by depth and turns mouse, finger and pinch input into calls
 * on the elements under the gesture, lowest depth first, until one of them returns true. Each step
 * first updates the places and the visibility of the areas, because the hit tests that follow rely
 * on both. A gesture is aimed at the point where it began, start, however far the finger wanders;
 * last and stillValidForClick decide whether it can still be a click. Several checks then drop
 * presses and clicks on things that appeared too recently to be meant.
 */
#include "ui/toolkit/InputControlManager.h"

#include "core/GameManager.h"
#include "engine/Engine.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float BORDER = 12.0f;
constexpr float WHEEL_PER_NOTCH = 4.0f, MOST_WHEEL = 0.4f; // nine notches bring the town as near as it comes
constexpr float WHEEL_SPEED = 1.0f, PINCH_SPEED = 10.0f;
constexpr float ZOOM_PER_PIXEL = 0.1f;
constexpr float MOBILE_TOUCH_SCALE = 1.4f;
// Seconds. Something must have been visible for the first before a quick touch on it counts; the
// second is the longest gap between taps of one row.
constexpr double TIME_TO_SEE = 0.15, DOUBLE_CLICK = 0.3;

float Length(Vector2 v)
{
    return std::hypot(v.x, v.y);
}
}

// Elements take themselves off the list, so no entry outlives its element. At shutdown the
// managers may be gone first, hence both tests.
InputControlElement::~InputControlElement()
{
    if (GameManager::instance)
        if (InputControlManager* manager = GameManager::instance->inputControlManager)
            manager->Unregister(this);
}

void InputControlManager::InitControls()
{
    // Has to run before elements register: Add works the border out once, from defaultBorder, and
    // doesn't correct it later.
    const float scale = GameManager::GetDefaultScale();
    defaultBorder = BORDER * scale;
    maxDistTouchScaled = MAX_DIST_TOUCH * scale;
    maxDistMouseScaled = MAX_DIST_MOUSE * scale;
}

void InputControlManager::SetVossiksMobileTouchScale()
{
    maxDistTouchScaled = MAX_DIST_TOUCH * GameManager::GetDefaultScale() * MOBILE_TOUCH_SCALE;
}

// ---- Who can be touched

void InputControlManager::Register(InputControlElement* element, float x, float y, float width, float height, float z,
                                   float borderScale)
{
    InputListener listener;
    listener.element = element;
    listener.x = x;
    listener.y = y;
    listener.z = z;
    listener.width = width;
    listener.height = height;
    Add(listener, borderScale);
}

void InputControlManager::Register(InputControlElement* element, SceneObject* followed, float width, float height,
                                   float z, bool isCenter, float borderScale)
{
    // x and y are left out here; FollowObjects fills them in at the manager's next step.
    InputListener listener;
    listener.element = element;
    listener.z = z;
    listener.width = width;
    listener.height = height;
    listener.followed = followed;
    listener.isCenter = isCenter;
    Add(listener, borderScale);
}

void InputControlManager::Add(InputListener listener, float borderScale)
{
    // A second registration changes nothing, neither place nor size nor depth. Whoever wants
    // another area has to unregister first.
    if (Find(listener.element))
        return;
    listener.component = dynamic_cast<const Component*>(listener.element);
    listener.covers = !listener.element->LetsTapsThrough();
    // Names this registration rather than the element: one that leaves and comes back gets a new
    // number, by which Walk and IsBehindClosedScreen tell the two apart.
    listener.number = ++lastNumber;
    listener.border = defaultBorder * borderScale;
    // Walk and Foremost depend on this order. lower_bound puts a newcomer before others of the
    // same depth, so the latest is asked first.
    inputListener.insert(std::ranges::lower_bound(inputListener, listener.z, {}, &InputListener::z), listener);
}

InputControlManager::InputListener* InputControlManager::Find(const InputControlElement* element)
{
    // The result points into the vector, so it holds only until the next Register or Unregister.
    const auto found = std::ranges::find(inputListener, element, &InputListener::element);
    return found == inputListener.end() ? nullptr : &*found;
}

bool InputControlManager::IsRegistered(const InputControlElement* element) const
{
    return std::ranges::find(inputListener, element, &InputListener::element) != inputListener.end();
}

void InputControlManager::Unregister(InputControlElement* element)
{
    std::erase_if(inputListener, [&](const InputListener& listener) { return listener.element == element; });
}

void InputControlManager::SetSize(InputControlElement* element, float width, float height)
{
    if (InputListener* listener = Find(element))
    {
        listener->width = width;
        listener->height = height;
    }
}

void InputControlManager::SetOffsetY(InputControlElement* element, float offsetY)
{
    // Takes effect through FollowObjects, so only for areas that follow an object.
    if (InputListener* listener = Find(element))
        listener->offsetY = offsetY;
}

// ---- What they are told

/// What isn't shown can't be touched, not even a button that was made while its screen was hidden.
bool InputControlManager::InputListener::IsShown() const
{
    return !(component && component->HasLeft()) && (!followed || followed->IsActiveInScene());
}

bool InputControlManager::InputListener::IsHit(Vector2 point) const
{
    // The border widens the area on all four sides: x 100, width 50 and border 12 take touches
    // from 88 to 162.
    return IsShown() && x - border <= point.x && point.x <= x + width + border && y - border <= point.y &&
           point.y <= y + height + border;
}

/// Whoever is asked may register and unregister others: those who went aren't asked, those who came wait for the next
/// gesture.
template <class Operation>
bool InputControlManager::Walk(Vector2 point, Operation operation)
{
    // Copied first, as an operation may change inputListener and so invalidate iterators into it.
    // Before its turn each entry is looked up again and must have the same number and still be
    // hit.
    std::vector<std::pair<InputControlElement*, int>> hit;
    for (const InputListener& listener : inputListener)
        if (listener.IsHit(point))
            hit.emplace_back(listener.element, listener.number);
    return std::ranges::any_of(hit, [&](const auto& entry) {
        const InputListener* listener = Find(entry.first);
        return listener && listener->number == entry.second && listener->IsHit(point) && operation(*entry.first);
    });
}

void InputControlManager::OnStep(float seconds)
{
    const GameManager& game = Game();
    if (game.isLoading && !game.IsLoadingPromptOpen())
        return;
    // In this order: the readers below test hits against the places set here and judge haste by
    // the times noted here. With more than two fingers down nothing is read.
    FollowObjects();
    NoteWhatIsShown();
    const size_t fingers = Engine::Get().input.Touches().size();
    if (fingers == 0)
        ReadPointer(seconds);
    else if (fingers == 1)
        ReadFinger(seconds);
    else if (fingers == 2)
        ReadPinch(seconds);
    // Moves on last, so that everything within a step sees the same time. It stands still while
    // loading keeps this method from getting this far.
    time += seconds;
}

void InputControlManager::FollowObjects()
{
    for (InputListener& listener : inputListener)
        if (listener.followed)
        {
            const Vector3 place = listener.followed->WorldPosition();
            listener.x = place.x - (listener.isCenter ? listener.width / 2.0f : 0.0f);
            listener.y = place.y + listener.offsetY - (listener.isCenter ? listener.height / 2.0f : 0.0f);
        }
}

void InputControlManager::NoteWhatIsShown()
{
    for (InputListener& listener : inputListener)
        if (!listener.IsShown())
            listener.shownSince = NEVER;
        else if (listener.shownSince == NEVER)
        {
            // Set only on the change from hidden to shown; hiding resets it, and the wait starts
            // over. In the first step -0.15 makes a touch at 0 count as 0.15 seconds seen, which
            // is just enough.
            listener.shownSince = time > 0.0 ? time : -TIME_TO_SEE; // nobody has to wait after the loading
            // Climbs to the root: screen ends up as the topmost ancestor, question as the nearest
            // object that asks something.
            for (SceneObject* object = listener.component ? listener.component->sceneObject : nullptr; object;
                 object = object->Parent())
            {
                listener.screen = object;
                if (!listener.question)
                    listener.question = object->Get<AsksPlayer>();
            }
        }
}

void InputControlManager::BeginGesture(Vector2 point)
{
    stillValidForClick = true;
    ++gesture;
    // Compares finger with finger, so it must come before start and detour are replaced. If the
    // last touch at 100 was led to 400, detour is 300, and a new one at 103 gives 103 + 300 - 400
    // = 3: the row goes on.
    if (time - releasedAt >= DOUBLE_CLICK || Length(point + detour - start) >= maxDistTouchScaled)
        rowSince = time;
    touchedAt = time;
    pressTaker = 0;
    start = last = point;
    detour = {};
    FollowSign();
}

/// Who taps a sign means what it shows. If that is covered, by the bottom bar for instance, the tap means nothing.
void InputControlManager::FollowSign()
{
    const Vector2 finger = start;
    const InputListener* touched = Foremost();
    for (const InputListener& sign : inputListener)
    {
        const std::optional<Vector2> meant = touched && sign.IsHit(finger) ? sign.element->PointsAt() : std::nullopt;
        if (!meant)
            continue;
        // Moved on trial, because Foremost looks at start. The detour is kept only if the foremost
        // thing there belongs to the sign's screen, and what was touched is on that screen too or
        // lies deeper than the target.
        start = *meant;
        const InputListener* shown = Foremost();
        const bool isShown = shown && shown->screen == sign.screen;
        if (isShown && (touched->screen == sign.screen || touched->z > shown->z))
        {
            last = start;
            // Added to later finger positions, so the distance from start still measures how far
            // the finger itself has moved.
            detour = start - finger;
            return;
        }
        start = finger;
        // Back at the finger, the click is void only when the target is covered and the finger
        // touched the sign's own screen. Something of another screen lying over the sign still
        // gets its tap.
        stillValidForClick = isShown || touched->screen != sign.screen;
    }
}

void InputControlManager::EndGesture(float tolerance)
{
    if (IsWithin(tolerance) && stillValidForClick)
        Click();
    // After Click, not before: DefaultButton clears its long press here, and its OnClick still has
    // to see it.
    Walk(start, [&](InputControlElement& e) { return e.OnMoveStop(start.x, start.y); });
    stillValidForClick = false;
    releasedAt = time;
}

bool InputControlManager::IsWithin(float tolerance) const
{
    // The straight distance from the start, not the length of the path.
    return Length(start - last) < tolerance;
}

const InputControlManager::InputListener* InputControlManager::Foremost() const
{
    // Elements that let taps through are skipped, so a bubble in front doesn't hide the screen
    // that the tap is judged by.
    const auto hit = [&](const InputListener& listener) { return listener.covers && listener.IsHit(start); };
    const auto found = std::ranges::find_if(inputListener, hit);
    return found == inputListener.end() ? nullptr : &*found;
}

/// Since when something of that screen has been under the finger. A row that was tapped may build itself anew, and
/// still takes the next tap.
double InputControlManager::ShownSince(const SceneObject* screen) const
{
    double since = NEVER;
    // The earliest time counts: if a row was rebuilt at 5.0 on a panel that also lies under the
    // finger and was shown at 2.0, the answer is 2.0.
    for (const InputListener& listener : inputListener)
        if (listener.screen == screen && listener.IsHit(start))
            since = std::min(since, listener.shownSince);
    return since;
}

/// Whether the finger came down before anybody could mean what lies there.
bool InputControlManager::IsHasty() const
{
    const InputListener* foremost = Foremost();
    if (!foremost)
        return false;
    const SceneObject* screen = foremost->screen;
    const double shownSince = ShownSince(screen), seenFor = touchedAt - shownSince;
    const AsksPlayer* question = foremost->question;
    // A question wants its reading time before the touch, and a row of taps begun after it
    // appeared. Someone tapping fast since 9.8 can't answer a question shown at 10.0 without a
    // pause.
    if (question && (seenFor < question->secondsToRead || rowSince < shownSince))
        return true;
    // The second of two quick clicks is dropped if the first went to another screen, as when that
    // click opened or closed something.
    const bool isSecondClick = lastClick.time >= rowSince && touchedAt - lastClick.time < DOUBLE_CLICK;
    if (isSecondClick && screen != lastClick.screen)
        return true;
    const bool rests = time - touchedAt >= DOUBLE_CLICK; // then it is meant, unless all this has opened under it
    // Shown at 5.0 and touched at 5.1, a thing has been seen for 0.1 and is refused, but accepted
    // once the finger has rested for 0.3. Touched at 4.9, the value is -0.1 and holding doesn't
    // help.
    return seenFor < (rests ? 0.0 : TIME_TO_SEE);
}

/// When a screen has closed under the finger, press and click aren't meant for what lay behind it.
bool InputControlManager::IsBehindClosedScreen(const InputListener& listener) const
{
    // True for elements deeper than the one that took the press, once that registration is gone.
    // Those at its depth or in front may still be pressed.
    return pressTaker != 0 && listener.z > pressDepth &&
           std::ranges::find(inputListener, pressTaker, &InputListener::number) == inputListener.end();
}

bool InputControlManager::Press(InputControlElement& element)
{
    const InputListener asked = *Find(&element); // it may go while it is asked
    // Returning true uses the press up; with false, Walk would offer it to the elements behind.
    if (IsHasty() || IsBehindClosedScreen(asked))
        return true;
    if (!element.OnPress(start.x, start.y))
        return false;
    pressTaker = asked.number;
    pressDepth = asked.z;
    return true;
}

void InputControlManager::Click()
{
    if (IsHasty())
        return;
    Walk(start, [&](InputControlElement& e) {
        const InputListener& asked = *Find(&e);
        // Noted before OnClick, which may unregister the element and leave the reference asked
        // dangling.
        lastClick = { time, asked.screen }; // in the end that of whoever takes it
        return IsBehindClosedScreen(asked) || e.OnClick(start.x, start.y);
    });
}

void InputControlManager::ReadPointer(float seconds)
{
    const Input& input = Engine::Get().input;
    // The wheel works where the pointer is now, with or without a pressed button.
    if (const float wheel = std::clamp(WHEEL_PER_NOTCH * input.Wheel(), -MOST_WHEEL, MOST_WHEEL); wheel != 0.0f)
        Walk(input.Pointer(), [&](InputControlElement& e) { return e.OnPinchZoom(wheel, seconds, WHEEL_SPEED); });

    if (input.PointerWentDown())
    {
        mousePressed = true;
        BeginGesture(input.Pointer());
    }
    // Computed after BeginGesture, which may just have changed detour.
    const Vector2 pointer = input.Pointer() + detour;
    if (input.PointerWentUp())
    {
        mousePressed = false;
        EndGesture(maxDistMouseScaled);
    }
    if (mousePressed)
    {
        const Vector2 moved = pointer - last;
        Walk(start, [&](InputControlElement& e) { return e.OnMove(moved.x, moved.y, seconds); });
        Walk(start, [&](InputControlElement& e) {
            // Once the pointer has strayed too far, the click stays void even if it comes back,
            // and the elements get OnPressCanceled in each further step.
            if (IsWithin(maxDistMouseScaled) && stillValidForClick)
                return Press(e);
            stillValidForClick = false;
            return e.OnPressCanceled(start.x, start.y);
        });
    }
    // Stays last: the movement above is measured from the previous step's position.
    last = pointer;
}

void InputControlManager::ReadFinger(float seconds)
{
    const Touch touch = Engine::Get().input.Touches().front();
    const bool held = touch.phase == TouchPhase::MOVED || touch.phase == TouchPhase::STATIONARY;
    const bool ended = touch.phase == TouchPhase::ENDED || touch.phase == TouchPhase::CANCELED;

    if (touch.phase == TouchPhase::MOVED)
    {
        // The click is given up only if some element accepts the cancelling.
        if (!IsWithin(maxDistTouchScaled) && stillValidForClick &&
            Walk(start, [&](InputControlElement& e) { return e.OnPressCanceled(start.x, start.y); }))
            stillValidForClick = false;
        Walk(start, [&](InputControlElement& e) { return e.OnMove(touch.movement.x, touch.movement.y, seconds); });
    }
    if (held && IsWithin(maxDistTouchScaled) && stillValidForClick)
        Walk(start, [&](InputControlElement& e) { return Press(e); });

    if (touch.phase == TouchPhase::BEGAN)
        BeginGesture(touch.position);
    // Before EndGesture, so that the place where the finger lifts counts, and after BeginGesture
    // because of detour.
    last = touch.position + detour;
    if (ended)
        EndGesture(maxDistTouchScaled);
}

void InputControlManager::ReadPinch(float seconds)
{
    const std::vector<Touch>& touches = Engine::Get().input.Touches();
    const Touch first = touches[0], second = touches[1];
    // The pinch stays aimed at where the first finger was when the later one came down.
    if (first.phase == TouchPhase::BEGAN || second.phase == TouchPhase::BEGAN)
        start = first.position;
    // Taking away each finger's movement gives the distance one step ago: from 200 to 230 pixels,
    // zoom is 30 * 0.1 = 3.
    const float before = Length((first.position - first.movement) - (second.position - second.movement));
    const float now = Length(first.position - second.position);
    const float zoom = (now - before) * ZOOM_PER_PIXEL;
    if (zoom != 0.0f)
        InvalidateTouchClick(); // or the finger that lifts last would still tap
    Walk(start, [&](InputControlElement& e) { return e.OnPinchZoom(zoom, seconds, PINCH_SPEED); });
}
