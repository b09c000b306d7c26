/*
 * Puts a supply crate on the map and leads it through opening and collecting. OnSupplyCrateData
 * stores the crate and asks for a free place, and only the answer in OnFreeSpawnPositionFound
 * makes it available. A tap opens the window of a locked crate at once, while an unlocked one goes
 * through Open first, as it does after the Unlocked event. Open and Vanish are routines that wait
 * between steps, so the state may have changed when they go on.
 */
#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"

#include "engine/Storage/Device.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateWindowContext.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Input/Block.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowManager.h"

namespace vantor::supplycrate {

static constexpr float openingSeconds = .6f, presentingSeconds = 1.25f, collectingSeconds = 2;

void SupplyCrateContext::SetEventListeners() {
  Listen(SupplyCrateEvent::SupplyCrateData, &SupplyCrateContext::OnSupplyCrateData);
  Listen(SupplyCrateEvent::FreeSpawnPositionFound, &SupplyCrateContext::OnFreeSpawnPositionFound);
  Listen(selection::SelectionAction::ChangeSelection, &SupplyCrateContext::OnChangeSelection);
  Listen(SupplyCrateEvent::Unlocked, &SupplyCrateContext::OnUnlocked);
  Listen(SupplyCrateEvent::Collect, &SupplyCrateContext::OnCollect);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &SupplyCrateContext::OnResetBaseLoot);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &SupplyCrateContext::OnResetBaseLoot);
  // The tutorial may have held the crate back when its data came, so the search is made again.
  Listen(operations::RealTimeOperationAction::RefreshEventsAfterTutorial, &SupplyCrateContext::FindPlace);
}

// --- On the map

void SupplyCrateContext::OnSupplyCrateData(const Ptr<SupplyCrateData>& data) {
  Logger(this).LogDebug("[SupplyCrateContext.OnSupplyCrateData] received SupplyCrateData: {0}", *data);
  crate = data;
  // Hides the previous crate until a place for the new one is found, and clears Collected, which a
  // running Vanish checks.
  Available = Unlocked = Collected = Owncrate = false;
  FindPlace();
}

void SupplyCrateContext::FindPlace() {
  if (crate && crate->Available && TutorialState::Allows(Gate::Offers))
    EventManager->FireImmediately(SupplyCrateEvent::FindFreeSpawnPosition);
}

void SupplyCrateContext::OnFreeSpawnPositionFound(Vector2I position) {
  if (!crate) return;
  Logger(this).LogDebug("[SupplyCrateContext.OnFreeSpawnPositionFound] {0}", Value(position));
  Position = position;
  Owncrate = crate->OwnCrate;
  ModelName = GetModelName();
  // OnCollect clears isBaseNotLooted, so a later search does not bring the crate back while that
  // flag is off.
  Available = crate->Available && isBaseNotLooted;
}

bool SupplyCrateContext::IsXmasCrate() const {
  const int version = player::PlayerStatusSystem::versionToNumber(Device::Current().ApplicationVersion);
  return crate->OwnCrate && version == static_cast<int>(shell::AccountVersion::XMAS_2018);
}

std::string SupplyCrateContext::GetModelName() const {
  // Outside the Xmas version, the player's own crate without a lock gives "supply_crate
  // lock=none"; a locked one that is not the player's gives "supply_crate_visited".
  const std::string look = IsXmasCrate() ? "supply_crate_xmas" : crate->OwnCrate ? "supply_crate" : "supply_crate_visited";
  return crate->Locked ? look : look + " lock=none";
}

// --- Opening and collecting

void SupplyCrateContext::OnChangeSelection(const Ptr<selection::ChangeSelectionData>& data) {
  // Collected stops another tap during the two seconds in which the crate is still shown.
  if (!Available || Collected || !data->Transform || data->Transform->Name != "SupplyCrate") return;
  if (crate->Locked) return OpenSupplyCrateWindow();
  EventManager->QueueEvent(SupplyCrateEvent::Opened);
  OnUnlocked();
}

void SupplyCrateContext::OnUnlocked() {
  Logger(this).LogDebug("[SupplyCrateContext.OnUnlocked]");
  // The routine holds the context by Ptr, as it goes on after this call has returned.
  shell::WindowManager::Instance->StartRoutine(Open(this));
}

Routine SupplyCrateContext::Open(Ptr<SupplyCrateContext> self) {
  self->Unlocked = true;
  auto block = input::Block::Begin(self->EventManager, input::BlockEvent::BlockWholeField);
  co_await Seconds(openingSeconds);
  // The name depends on Locked, and the window receives both the crate and the name, so the order
  // matters.
  self->crate->Locked = false;
  self->ModelName = self->GetModelName();
  self->OpenSupplyCrateWindow();
  block = nullptr;  // from now on the window covers the map
  self->EventManager->FireDelayed(presentingSeconds, SupplyCrateEvent::Present);
}

void SupplyCrateContext::OpenSupplyCrateWindow() { SupplyCrateWindowContext::Open(*crate, IsXmasCrate(), ModelName); }

void SupplyCrateContext::OnCollect() {
  Logger(this).LogDebug("[SupplyCrateContext.OnCollect]");
  Collected = true;
  isBaseNotLooted = false;
  shell::WindowManager::Instance->StartRoutine(Vanish(this));
}

Routine SupplyCrateContext::Vanish(Ptr<SupplyCrateContext> self) {
  co_await Seconds(collectingSeconds);
  if (self->Collected) self->Available = false;  // unless another crate has taken its place
}

}  // namespace vantor::supplycrate
