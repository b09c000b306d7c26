/*
 * Connects one pooled bar with its owner and works out what the painted widget shows. SetOwner
 * clears what was remembered of the former owner, and SetAmount compares each amount with the one
 * before to choose the arrows. SetProgressType belongs before SetAmount, since a change of type
 * makes the next amount count as the first.
 */
#include "game/Features/RealTimeOperations/Bars/ProgressbarUI.h"

#include "engine/Scene/World.h"
#include "game/Features/RealTimeOperations/Bars/ProgressBarBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

void ProgressbarUI::Init(const Ptr<SceneObject>& parent) {
  display = World::Instantiate("operations/Progressbar", parent)->Get<ProgressBarBehaviour>();
  SetVisible(false);
}

Ptr<VantorGameObject> ProgressbarUI::GetOwner() const { return owner; }

void ProgressbarUI::SetOwner(const Ptr<VantorGameObject>& newOwner, int newRow) {
  owner = newOwner;
  row = newRow;
  // Without this the first amount of a new owner would be compared with that of the former one.
  hasAmount = NoArrowWithNoChange = false;
  if (!owner || !display) return;
  display->Target = &owner->GetObject();
  // Kept relative to the owner's position and measured once, when the bar is assigned.
  placeOverOwner = ui::StatusIcons::GetPlaceOver(owner->GetObject()) - owner->GetPosition();
  display->Row = row;
}

void ProgressbarUI::SetProgressType(ProgressType newType) {
  if (std::exchange(type, newType) != newType) hasAmount = false;
}

bool ProgressbarUI::IsVisible() const { return display && display->GetObject().IsSwitchedOn(); }

void ProgressbarUI::SetVisible(bool visible) {
  if (display) display->GetObject().SetActive(visible);
}

void ProgressbarUI::SetAmount(float newAmount) {
  using enum ProgressbarDirection;
  const float before = std::exchange(amount, std::clamp(newAmount, 0.f, 1.f));
  // The first amount has no arrows. A step from 0.5 to 0.6 points them right, and another 0.6
  // keeps them, unless NoArrowWithNoChange is set. An unchanged 0 or 1 removes them.
  if (!std::exchange(hasAmount, true))
    direction = NONE;
  else if (amount != before)
    direction = amount > before ? RIGHT : LEFT;
  else if (amount == 0 || amount == 1 || NoArrowWithNoChange)
    direction = NONE;

  if (!display) return;
  // Lift and aside are read anew each time, so the bar moves along with the status icons.
  display->Offset = placeOverOwner + glm::vec3(0, owner ? owner->StatusIcon->GetLift() : 0, 0);
  display->Aside = owner ? owner->StatusIcon->GetAside() : glm::vec2(0);
  display->Value = amount;
  display->Direction = direction;
  display->Fill = GetFillStyle();
}

const char* ProgressbarUI::GetFillStyle() const {
  switch (type) {
    case ProgressType::PB_VitalEnergy:
      // Gold until the energy is full, then green.
      return amount < 1 ? "bar.gold" : "bar.green";
    case ProgressType::PB_Temperature:
      return "bar.fire";
    case ProgressType::PB_Action:
      return "bar.blue";
    default:
      return "bar.orange";
  }
}

}  // namespace vantor::realtimeoperations
