#include "game/Features/SupplyCrate/Systems/SupplyCrateSystem.h"

#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::supplycrate {

using backend::MessageErrorCodes;

void SupplyCrateSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SupplyCrateEvent::Init, &SupplyCrateSystem::OnInit);
  Listen(SupplyCrateEvent::Collect, &SupplyCrateSystem::OnCollect);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &SupplyCrateSystem::OnVisitingPlayer);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &SupplyCrateSystem::OnLeavingPlayer);
  Listen(visiting::VisitedPlayerEvent::SupplyCrateSystem, &SupplyCrateSystem::OnSendSupplyCrateData);
}

// Loading does not wait for the answer.
void SupplyCrateSystem::OnInit() {
  Backend->SupplyCrate->GetData(Then(&SupplyCrateSystem::OnGetDataSuccess), Backend->DefaultError(MessageErrorCodes::BACKEND_CRATES_GET));
  EventManager->QueueEvent(SupplyCrateEvent::Initialized);
}

void SupplyCrateSystem::OnGetDataSuccess(const Ptr<backend::supplycrate::SupplyCrateResponseData>& answer) {
  for (const bool own : {true, false}) {
    auto& crate = *((own ? ownCrate : otherCrate) = New<SupplyCrateData>());
    crate.OwnCrate = own;
    crate.Available = own ? answer->OwnAvailable : answer->OtherAvailable;
    crate.Type = own ? answer->OwnType : answer->OtherType;
    crate.Amount = own ? answer->OwnAmount : answer->OtherAmount;
    crate.Locked = own ? answer->OwnLocked : answer->OtherLocked;
    crate.CostEm = own ? answer->OwnCostEm : answer->OtherCostEm;
    crate.Respawn = own ? answer->OwnRespawn : answer->OtherRespawn;
  }
  SendSupplyCrateData();
}

void SupplyCrateSystem::SendSupplyCrateData() {
  if (GetShownCrate()) EventManager->QueueEvent(SupplyCrateEvent::SupplyCrateData, GetShownCrate());
}

void SupplyCrateSystem::OnCollect() {
  const auto& crate = GetShownCrate();
  if (!crate || !std::exchange(crate->Available, false)) return;
  Backend->SupplyCrate->OpenCrate(isVisiting, Then(&SupplyCrateSystem::OnCollectSuccess, crate->Respawn),
                                  Backend->DefaultError(MessageErrorCodes::BACKEND_CRATES_UNLOCK));
}

void SupplyCrateSystem::OnCollectSuccess(int respawnSeconds) {
  EventManager->FireDelayed(static_cast<float>(std::max(respawnSeconds, 1)), SupplyCrateEvent::Init);
  if (isVisiting) return;
  const auto update = New<currency::UpdateBalanceData>();
  update->Reason = currency::UpdateReason::SupplyCrateReward;
  EventManager->QueueEvent(player::PlayerAction::UpdateCreditsAndExperience, update);
}

// The last station of a visit's loading.
void SupplyCrateSystem::OnSendSupplyCrateData() {
  SendSupplyCrateData();
  EventManager->QueueEvent(visiting::VisitPlayerAction::LoadingProgressUpdate);
  EventManager->FireDelayed(.1f, visiting::VisitedPlayerEvent::Complete);
}

}  // namespace vantor::supplycrate
