#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"

#include "game/Features/SupplyCrate/Contexts/SupplyCrateWindowContext.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/Shell/WindowManager.h"

namespace vantor::supplycrate {

using shell::WindowManager;

static constexpr float openingSeconds = .6f, presentingSeconds = 1.25f, fadingSeconds = 1;

static void CloseCrateWindow() {
  WindowManager::Instance->CloseWindow(WindowManager::Instance->GetWindow(SupplyCrateWindowContext::WindowId));
}

void SupplyCrateContext::SetEventListeners() {
  Listen(SupplyCrateEvent::SupplyCrateData, &SupplyCrateContext::OnSupplyCrateData);
  Listen(SupplyCrateEvent::FreeSpawnPositionFound, &SupplyCrateContext::OnFreeSpawnPositionFound);
  Listen(selection::SelectionAction::ChangeSelection, &SupplyCrateContext::OnChangeSelection);
  Listen(SupplyCrateEvent::Unlocked, &SupplyCrateContext::OnUnlocked);
  Listen(SupplyCrateEvent::Collect, &SupplyCrateContext::OnCollect);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &SupplyCrateContext::OnResetBaseLoot);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &SupplyCrateContext::OnResetBaseLoot);
}

void SupplyCrateContext::OnSupplyCrateData(const Ptr<SupplyCrateData>& data) {
  crate = data;
  Available = Unlocked = Collected = Owncrate = false;
  if (crate->Available && !TutorialState::IsTutorialActive) EventManager->FireImmediately(SupplyCrateEvent::FindFreeSpawnPosition);
}

void SupplyCrateContext::OnFreeSpawnPositionFound(Vector2I position) {
  if (!crate) return;
  Position = position;
  Owncrate = crate->OwnCrate;
  Available = crate->Available && isBaseNotLooted;
}

void SupplyCrateContext::OnChangeSelection(const Ptr<selection::ChangeSelectionData>& data) {
  if (!Available || Collected || !data->Transform || data->Transform->Name != "SupplyCrate") return;
  if (crate->Locked) return OpenSupplyCrateWindow();
  EventManager->QueueEvent(SupplyCrateEvent::Opened);
  OnUnlocked();
}

void SupplyCrateContext::OnUnlocked() {
  CloseCrateWindow();
  Unlocked = true;
  WindowManager::Instance->StartRoutine(Open(this));
}

Routine SupplyCrateContext::Open(Ptr<SupplyCrateContext> self) {
  self->EventManager->FireImmediately(input::BlockEvent::BlockWholeField, true);
  co_await Seconds(openingSeconds);
  self->EventManager->FireImmediately(input::BlockEvent::BlockWholeField, false);
  self->crate->Locked = false;
  self->OpenSupplyCrateWindow();
  self->EventManager->FireDelayed(presentingSeconds, SupplyCrateEvent::Present);
}

void SupplyCrateContext::OpenSupplyCrateWindow() {
  const auto window = New<SupplyCrateWindowContext>();
  window->Locked = crate->Locked;
  window->Cost = crate->CostEm;
  window->Type = crate->Type;
  window->Amount = crate->Amount;
  WindowManager::Instance->OpenWindow(SupplyCrateWindowContext::WindowId, window);
}

void SupplyCrateContext::OnCollect() {
  Collected = true;
  isBaseNotLooted = false;
  WindowManager::Instance->StartRoutine(Vanish(this));
}

// First the window goes, then the crate.
Routine SupplyCrateContext::Vanish(Ptr<SupplyCrateContext> self) {
  co_await Seconds(fadingSeconds);
  CloseCrateWindow();
  co_await Seconds(fadingSeconds);
  if (self->Collected) self->Available = false;
}

}  // namespace vantor::supplycrate
