#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"

#include "engine/Graphics/Camera.h"
#include "engine/Widgets/Widgets.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/UI/GameWindowContext.h"
#include "game/UI/ScreenPlan.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::hints {

using hintarrow::HintArrowEvents;
using operations::RealTimeOperationEvent;

namespace {

// The rectangle around the screen's centre that counts as in view.
struct Border {
  glm::vec2 Fraction;    // of the screen
  bool SnapsAngle;       // to multiples of 90 degrees
  bool IsForHiddenOnly;  // what can be seen beyond it needs no indicator either
};
constexpr Border unitBorder{{.9f, .85f}, false, false}, iconBorder{{.9f, .85f}, true, false}, tutorialBorder{{.85f, .8f}, true, true};

// Shows the indicator where the line from the centre to its object crosses the border, or hides it. What lies under a control counts as out
// of view, and has it beside the control.
void Place(OutsideViewTutorialArrow& indicator, const Projection& projection, const Border& border, std::vector<Rect>& others) {
  constexpr glm::vec2 size(50);
  const auto& plan = ui::ScreenPlan::Get();
  const auto centre = Widgets::GetScreenSize() / 2.f;
  const auto place = indicator.ContentGameObject->GetPosition();
  const auto clip = projection.Matrix() * glm::vec4(place, 1);
  // Dividing by the absolute depth keeps the direction right for what is behind the camera.
  const auto object = glm::vec2(clip.x, -clip.y) / std::max(std::abs(clip.w), 1e-3f) * centre;
  auto way = object;
  const auto reach = glm::abs(way) / (centre * border.Fraction);
  const float excess = std::max(reach.x, reach.y);
  const bool isOutside = excess > 1 || (excess > 0 && clip.w < 0);
  indicator.Active = border.IsForHiddenOnly ? !plan.IsSeen(place) : isOutside || !plan.IsFree(Rect::Around(centre + way, {0, 0}));
  if (!indicator.Active) return;
  if (isOutside) way /= excess;
  auto obstacles = others;
  if (const auto shown = plan.Locate(place)) obstacles.push_back(*shown);
  others.push_back(plan.FindRoom(Rect::Around(centre + way, size), ui::ScreenRank::Icon, obstacles));
  indicator.HintPosition = glm::vec3(others.back().Centre(), 0);
  const auto aim = clip.w < 0 ? way : centre + object - others.back().Centre();
  const float angle = glm::degrees(std::atan2(aim.x, aim.y));
  const bool isOnScreen = clip.w > 0 && glm::all(glm::lessThan(glm::abs(object), centre));  // so close that a rounded angle points past it
  indicator.Angle = border.SnapsAngle && !isOnScreen ? std::round(angle / 90) * 90 : angle;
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
  std::vector<Rect> icons, arrows;  // their places
  if (seconds > 0) {                // else a window lies over the operation, but what is below it is not out of view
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
