#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"

#include "engine/Graphics/Camera.h"
#include "engine/Widgets/Widgets.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/UI/FreeView.h"
#include "game/UI/GameWindowContext.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::hints {

using hintarrow::HintArrowEvents;
using operations::RealTimeOperationEvent;

namespace {

// The rectangle around the screen's centre that counts as in view.
struct Border {
  glm::vec2 Fraction;  // of the screen
  glm::vec2 Offset;    // added to the object's point
  bool SnapsAngle;     // to multiples of 90 degrees
};
constexpr Border unitBorder{{.9f, .85f}, {0, 0}, false}, iconBorder{{.9f, .85f}, {0, 0}, true},
    tutorialBorder{{.85f, .8f}, {0, -100}, true};

constexpr float indicatorSize = 50;

// Where buttons may be, the indicators stay in a row this far from the edges.
constexpr float topBarHeight = 100;
float GetBottomBarHeight() { return TutorialState::IsInFirstMission() ? 0 : 145; }  // where nobody can be called yet

// What a window covers or the whole screen is blocked for is not out of view, nor is what lies under the indicators themselves.
Ptr<Widget> FindButton(glm::vec2 point) {
  const auto control = ui::FindHudControl(point);
  if (!control || control->GetArea().Size() == Widgets::GetScreenSize()) return nullptr;
  const auto path = control->GetObject().GetPath();
  return path.starts_with("HUD_") && path.find("/EdgeIndicator") == std::string::npos ? control : nullptr;
}

Ptr<Widget> FindButtonOver(glm::vec2 indicator) {
  for (const float corner : {0.f, -indicatorSize / 2, indicatorSize / 2})
    if (auto button = FindButton(indicator + corner)) return button;
  return nullptr;
}

// Moves an indicator towards the middle until the HUD leaves it free.
glm::vec2 KeepFromControls(glm::vec2 point) {
  constexpr float radius = indicatorSize / 2, leastStep = 10;
  const float middle = Widgets::GetScreenSize().y / 2, direction = point.y < middle ? 1 : -1;
  for (auto place = point; (middle - place.y) * direction > 0;) {
    const auto control = FindButtonOver(place);
    if (!control) return place;
    const float edge = direction > 0 ? control->GetArea().Max.y : control->GetArea().Min.y;
    place.y += std::max((edge - place.y) * direction + radius, leastStep) * direction;
  }
  return point;  // the whole view is covered
}

// Where units stand close together, their indicators line up along the edge, so that each can be seen and touched.
glm::vec2 KeepApart(glm::vec2 point, const std::vector<glm::vec2>& others) {
  const auto isApart = [&](glm::vec2 place) {
    const auto area = Rect::Around(place, glm::vec2(2 * indicatorSize - 1));
    return std::ranges::none_of(others, [&](glm::vec2 other) { return area.Contains(other); });
  };
  if (isApart(point)) return point;

  const auto screen = Widgets::GetScreenSize();
  const int along = std::abs(point.x - screen.x / 2) < screen.x / 2 * unitBorder.Fraction.x - 1 ? 0 : 1;
  std::vector<glm::vec2> places;
  for (const auto& other : others)
    for (const float side : {-indicatorSize, indicatorSize}) places.emplace_back(point)[along] = other[along] + side;
  std::ranges::sort(places, {}, [&](glm::vec2 place) { return glm::distance(place, point); });

  const Rect room{{indicatorSize / 2, topBarHeight}, screen - glm::vec2(indicatorSize / 2, GetBottomBarHeight())};
  const auto isFree = [&](glm::vec2 place) { return room.Grown(1).Contains(place) && isApart(place) && !FindButtonOver(place); };
  const auto free = std::ranges::find_if(places, isFree);
  return free == places.end() ? point : *free;
}

// Shows the indicator where the line from the centre to its object crosses the border, or hides it.
void Place(OutsideViewTutorialArrow& indicator, const Projection& projection, const Border& border, std::vector<glm::vec2>& others) {
  const auto centre = Widgets::GetScreenSize() / 2.f;
  const auto clip = projection.Matrix() * glm::vec4(indicator.ContentGameObject->GetPosition(), 1);
  // Dividing by the absolute depth keeps the direction right for what is behind the camera.
  auto way = glm::vec2(clip.x, -clip.y) / std::max(std::abs(clip.w), 1e-3f) * centre + border.Offset;
  const auto reach = glm::abs(way) / (centre * border.Fraction);
  const float excess = std::max(reach.x, reach.y);
  indicator.Active = excess > 1 || (excess > 0 && (clip.w < 0 || FindButton(centre + way)));
  if (!indicator.Active) return;
  way /= excess;
  way.y = std::min(std::max(way.y, topBarHeight - centre.y), centre.y - GetBottomBarHeight());
  const float angle = glm::degrees(std::atan2(way.x, way.y));
  indicator.HintPosition = glm::vec3(others.emplace_back(KeepApart(KeepFromControls(centre + way), others)), 0);
  indicator.Angle = border.SnapsAngle ? std::round(angle / 90) * 90 : angle;
}

template <class Item, class Predicate>
void RemoveIf(Collection<Item>& items, Predicate isToGo) {
  for (int i = items.GetCount(); i-- > 0;)
    if (isToGo(items[i]->ContentGameObject.Get())) items.RemoveAt(i);
}

}  // namespace

void OutsideViewTutorialArrow::OnItemClick() {
  const auto events = ui::GameWindowContext::GetEventManager();
  if (const auto target = ContentGameObject.Get().Lock()) events->QueueEvent(positioning::PositioningEvent::PositioningForced, target);
}

void OutsideViewHintsContext::SetEventListeners() {
  Listen(RealTimeOperationEvent::UnitSpawned, &OutsideViewHintsContext::AddHintIconForUnit);
  Listen(RealTimeOperationEvent::AddHintIcon, &OutsideViewHintsContext::AddHintIcon);
  Listen(RealTimeOperationEvent::RemoveHintIcon, &OutsideViewHintsContext::RemoveHintIcon);
  Listen(HintArrowEvents::ShowHintArrow, &OutsideViewHintsContext::AddTutorialOutsideArrow);
  Listen(HintArrowEvents::HideHintArrow, &OutsideViewHintsContext::DeleteAllTutorialHintArrows);
  Listen(HintArrowEvents::HideAllHintArrows, &OutsideViewHintsContext::DeleteAllTutorialHintArrows);
}

void OutsideViewHintsContext::Update(float seconds) {
  GameContext::Update(seconds);
  RemoveIf(HintList, [](const Ref<SceneObject>& object) { return !object; });
  RemoveIf(HintIconList, [](const Ref<SceneObject>& object) { return !object || !object->IsActive(); });
  RemoveIf(TutorialArrowList, [](const Ref<SceneObject>& object) { return !object; });
  const auto camera = Camera::GetMain();
  if (!camera) return;
  const auto projection = camera->GetProjection();
  std::vector<glm::vec2> icons, arrows;  // their places
  if (seconds > 0) {                     // else a window lies over the operation, but what is below it is not out of view
    for (const auto& unit : HintList) Place(*unit, projection, unitBorder, icons);
    for (const auto& icon : HintIconList) Place(*icon, projection, iconBorder, icons);
  }
  for (const auto& arrow : TutorialArrowList) {
    Place(*arrow, projection, tutorialBorder, arrows);
    EventManager->FireImmediately(HintArrowEvents::SetActiveHintArrow, !arrow->Active);
  }
}

void OutsideViewHintsContext::AddHintIconForUnit(const GameEvent& event) {
  const auto unit = event.CastEventDataAllowNull<Ptr<realtimeoperations::VantorMobileObject>>();
  if (!unit || unit->IsGone()) return;
  const auto& name = unit->GetObject().Name;
  const bool fliesByItself = TypeIdComparator::IsSpecialUnit(name) || name.starts_with("F_CAR_LF");
  if (fliesByItself) return;
  const auto item = New<OutsideViewHintItem>();
  item->ContentGameObject = Ref(&unit->GetObject());
  if (unit->Prototype) item->SpriteString = "Icon_" + unit->Prototype->Slug;
  HintList.Add(item);
}

void OutsideViewHintsContext::AddHintIcon(const Ptr<ui::StatusIconEventData>& icon) {
  const auto item = New<OutsideViewHintIconItem>();
  item->ContentGameObject = icon->GameObject;
  item->SpriteString = icon->IconName;
  item->BackgroundGlow = Ptr<Context>(icon->BackgroundGlow.Lock());
  HintIconList.Add(item);
}

// One object may show several icons.
void OutsideViewHintsContext::RemoveHintIcon(const Ptr<ui::StatusIconEventData>& icon) {
  const auto matches = [&](const auto& item) {
    return item->ContentGameObject.Get() == icon->GameObject && item->SpriteString.Get() == icon->IconName;
  };
  if (const auto found = std::ranges::find_if(HintIconList, matches); found != HintIconList.end())
    HintIconList.RemoveAt(static_cast<int>(found - HintIconList.begin()));
}

void OutsideViewHintsContext::AddTutorialOutsideArrow(const Ptr<hintarrow::HintArrowData>& arrow) {
  TutorialArrowList.Clear();
  // The HQ has no edge arrows, so there the arrow itself must stay visible.
  if (!arrow->Target || !shell::LoadingSystem::IsRTELoaded) return;
  const auto item = New<OutsideViewTutorialArrow>();
  item->ContentGameObject = arrow->Target;
  TutorialArrowList.Add(item);
}

}  // namespace vantor::hints
