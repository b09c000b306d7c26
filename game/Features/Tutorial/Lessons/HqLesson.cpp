/*
 * Provides what lessons in the HQ share: locking the controls, keeping track of one arrow, and an
 * optional visit to the operation map. A lesson registers the visit with AddMapVisit, and the
 * handlers then lead from the map button to an operation and its start button. Closing the map
 * before an operation starts leads back to the map button.
 */
#include "game/Features/Tutorial/Lessons/HqLesson.h"

#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::tutorial {

using operations::RealTimeOperationAction;

void HqLesson::SetEventListeners() {
  TutorialStep::SetEventListeners();
  Listen(shop::ShopUIEvent::ShopWindowOpened, &HqLesson::OnShopWindowOpened);
  Listen(shop::ShopUIEvent::ShopWindowClosed, &HqLesson::OnShopWindowClosed);
  // The map handlers dereference mapVisit without a check, so they are registered only if it
  // exists. AddMapVisit therefore has to be called before this.
  if (!mapVisit) return;
  Listen(RealTimeOperationAction::SelectOperation, &HqLesson::OnSelectOperation);
  Listen(RealTimeOperationAction::DeselectOperation, &HqLesson::PointAtOperations);
  Listen(TutorialEvent::MapIsClosed, &HqLesson::OnMapIsClosed);
}

// The events are counted here rather than when the sub-step starts, because those just requested are reported later in that frame.
void HqLesson::Update() {
  TutorialStep::Update();
  if (mapVisit && mapVisit->IsFree && IsInStep(mapVisit->Open) && TutorialState::RealTimeEventCount < 1)
    Queue(TutorialSystemEvent::ForceFinishTutorial);
}

// Both ends are included. The order is that of GetProgressById, not of the enum.
bool HqLesson::IsInRange(TutorialStepEvent first, TutorialStepEvent last) const {
  return IsRunning() && GetProgress() >= GetProgressById(first) && GetProgress() <= GetProgressById(last);
}

// --- Locks and arrows

void HqLesson::LockHq(std::initializer_list<EventWith<bool>> usableButtons) {
  Queue(Hud::SetHQUIInteractable, false);
  // The exceptions follow the general lock, which would otherwise switch them off again.
  for (const auto button : usableButtons) Queue(button, true);
  MakeDepotsNotSelectable();
}

void HqLesson::LockHqExceptShop() {
  LockHq({Hud::SetShopButtonInteractable, Hud::SetShopCreditsButtonInteractable, Hud::SetShopEmeraldsButtonInteractable,
          Hud::SetShopREPsButtonInteractable});
}

void HqLesson::MakeDepotsNotSelectable() {
  for (const std::string typeId : Buildings) Queue(constructions::ConstructionAction::SetNotSelectable, typeId);
}

// An empty event only hides the previous arrow. Passing the arrow already shown hides it and shows
// it again.
void HqLesson::PointAt(EventWith<bool> arrow) {
  if (const auto previous = std::exchange(shownArrow, arrow)) Fire(previous, false);
  if (arrow) Fire(arrow, true);
}

// The shop has its own captions.
void HqLesson::OnShopWindowOpened() { HideHint(); }
void HqLesson::OnShopWindowClosed() { Queue(supervisors::SupervisorsEvent::ShowHintSmall); }

// --- The operation map

void HqLesson::ReplaceEvent(const std::string& eventId) {
  // The removal goes first, or it could take away the event just requested.
  Queue(RealTimeOperationAction::RemoveTutorialEvent, eventId);
  Queue(Hud::RequestTutorialEvent, eventId);
}

void HqLesson::RemoveEvents(std::initializer_list<const char*> eventIds) {
  for (const std::string eventId : eventIds) Queue(RealTimeOperationAction::RemoveTutorialEvent, eventId);
}

void HqLesson::AddMapVisit(const MapVisit& visit) {
  mapVisit = visit;
  AddSubStep(visit.Open, TutorialEvent::MapIsOpen, &HqLesson::PointAtMapButton);
  AddSubStep(visit.Choose, RealTimeOperationAction::StartRealTimeOperation, &HqLesson::PointAtOperations);
}

void HqLesson::PointAtMapButton() {
  SaveProgress();
  if (mapVisit->IsFree)
    LockHqExceptShop();
  else
    LockHq();
  Queue(Hud::SetMapButtonInteractable, true);
  ShowHint(mapVisit->OpenHint);
  PointAt(HintArrowEvents::ShowOPHintArrow);
}

void HqLesson::PointAtOperations() {
  // Deselecting an operation also leads here, possibly outside this sub-step.
  if (!IsInStep(mapVisit->Choose)) return;
  ShowHint(mapVisit->ChooseHint);
  PointAt({});
  // PointAt does not track this arrow, so OnSelectOperation switches it off separately.
  Queue(Hud::ArrowEvent, true);
}

void HqLesson::OnSelectOperation() {
  HideHint();
  Queue(Hud::ArrowEvent, false);
  PointAt(HintArrowEvents::ShowStartOperationArrow);
}

void HqLesson::OnMapIsClosed() {
  if (IsInStep(mapVisit->Choose)) GoToStep(mapVisit->Open);
}

}  // namespace vantor::tutorial
