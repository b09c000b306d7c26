#include "game/Features/SupplyCrate/Systems/SupplyCrateSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitStages.h"

namespace vantor::supplycrate {

using backend::MessageErrorCodes;

void SupplyCrateSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  RegularUpdateRate = 1;
  Listen(SupplyCrateEvent::Init, &SupplyCrateSystem::OnInit);
  Listen(SupplyCrateEvent::Collect, &SupplyCrateSystem::OnCollect);
  Listen(visiting::VisitedPlayerEvent::SupplyCrateSystem, &SupplyCrateSystem::OnSendSupplyCrateData);
}

// Loading does not wait for the answer.
void SupplyCrateSystem::OnInit() {
  Logger(this).LogDebug("[SupplyCrateSystem.OnInit]");
  AskForCrates();
  EventManager->QueueEvent(SupplyCrateEvent::Initialized);
}

// A crate that stands on the map stays where it is.
void SupplyCrateSystem::OnRegularSystemUpdate(float) {
  const bool isCrateThere = GetShownCrate() && GetShownCrate()->Available;
  if (!isCrateThere && nextRequestTimestamp && ServerTime::UnixTimestamp() >= *nextRequestTimestamp) AskForCrates();
}

void SupplyCrateSystem::AskForCrates() {
  // The server doesn't say when a crate comes that was collected before the game was started.
  constexpr int secondsBetweenRequests = 300;
  nextRequestTimestamp = ServerTime::UnixTimestamp() + secondsBetweenRequests;
  Backend->SupplyCrate->GetData(Then(&SupplyCrateSystem::OnGetDataSuccess), {});
}

static Ptr<SupplyCrateData> ReadCrate(const backend::supplycrate::SupplyCrateResponseData& answer, bool own) {
  const auto crate = New<SupplyCrateData>();
  crate->OwnCrate = own;
  crate->Available = own ? answer.OwnAvailable : answer.OtherAvailable;
  crate->Type = own ? answer.OwnType : answer.OtherType;
  crate->Amount = own ? answer.OwnAmount : answer.OtherAmount;
  crate->Locked = own ? answer.OwnLocked : answer.OtherLocked;
  crate->CostEm = own ? answer.OwnCostEm : answer.OtherCostEm;
  crate->Respawn = own ? answer.OwnRespawn : answer.OtherRespawn;
  crate->Identifier = own ? answer.OwnIdentifier : answer.OtherIdentifier;
  crate->Reset = own ? answer.OwnReset : answer.OtherReset;
  crate->Hits = own ? answer.OwnHits : answer.OtherHits;
  crate->CratesSeen = answer.CratesSeen;
  crate->CratesUnlocked = answer.CratesUnlocked;
  return crate;
}

void SupplyCrateSystem::OnGetDataSuccess(const Ptr<backend::supplycrate::SupplyCrateResponseData>& answer) {
  Logger(this).LogDebug("[SupplyCrateSystem.OnGetDataSuccess]");
  ownCrate = ReadCrate(*answer, true);
  otherCrate = ReadCrate(*answer, false);
  SendSupplyCrateData();
}

const Ptr<SupplyCrateData>& SupplyCrateSystem::GetShownCrate() const { return visiting::Visit::IsOn ? otherCrate : ownCrate; }

void SupplyCrateSystem::SendSupplyCrateData() {
  Logger(this).LogDebug("[SupplyCrateSystem.SendSupplyCrateData]");
  if (GetShownCrate()) EventManager->QueueEvent(SupplyCrateEvent::SupplyCrateData, GetShownCrate());
}

void SupplyCrateSystem::OnCollect() {
  Logger(this).LogDebug("[SupplyCrateSystem.OnCollect]");
  const auto crate = GetShownCrate();
  if (!crate || !std::exchange(crate->Available, false)) return;
  Do(
      {.Name = visiting::Visit::IsOn ? "open the host's crate" : "open the crate",
       .ErrorCode = MessageErrorCodes::BACKEND_CRATES_UNLOCK,
       .Refusals = {{"1", backend::Deed::DoneElsewhere}, {"3", backend::Deed::NotAffordable}},
       .Undo = Then([=, this] {
         crate->Available = true;
         AskForCrates();
       })},
      [this](const auto& onDone, const auto& onError) { Backend->SupplyCrate->OpenCrate(visiting::Visit::IsOn, onDone, onError); },
      &SupplyCrateSystem::OnCollectSuccess, crate->Respawn);
}

void SupplyCrateSystem::OnCollectSuccess(int respawnSeconds) {
  Logger(this).LogDebug("[SupplyCrateSystem.OnCollectSuccess] The next crate comes in {0} s", respawnSeconds);
  nextRequestTimestamp = ServerTime::UnixTimestamp() + respawnSeconds;
  if (visiting::Visit::IsOn) return;
  EventManager->QueueEvent(player::PlayerAction::UpdateCreditsAndExperience,
                           New<currency::UpdateBalanceData>(currency::UpdateReason::SupplyCrateReward));
}

void SupplyCrateSystem::OnSendSupplyCrateData() {
  Logger(this).LogDebug("[SupplyCrateSystem.OnSendSupplyCrateData]");
  SendSupplyCrateData();
  visiting::PassOn<visiting::VisitedPlayerEvent::SupplyCrateSystem>(*EventManager);
}

}  // namespace vantor::supplycrate
