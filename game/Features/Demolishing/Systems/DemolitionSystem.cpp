#include "game/Features/Demolishing/Systems/DemolitionSystem.h"

#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/ServerTime.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Utils/ConstructionEntity.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"

namespace vantor::demolishing {

using backend::MessageErrorCodes;
using constructions::GetConstructionId;
using currency::CurrencyAction;

void DemolitionSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(DemolishAction::Demolish, &DemolitionSystem::OnDemolish);
  Listen(DemolishAction::FinishDemolish, &DemolitionSystem::OnFinishDemolish);
}

// Uses the server's clock, because the game's steps stop while the program is suspended.
void DemolitionSystem::OnRegularSystemUpdate(float) {
  auto running = EntityManager->EntitiesWithComponent<DemolitionComponent>();
  std::erase_if(running, [this](int entityId) { return !EntityManager->GetComponent<DemolitionComponent>(entityId)->IsDemolishing(); });
  if (running.empty()) {
    updatedAt = 0;
    return;
  }
  const auto now = ServerTime::UnixMilliTimestamp();
  const auto before = std::exchange(updatedAt, now);
  const float seconds = before ? static_cast<float>(now - before) / 1000 : 0;
  for (const int entityId : running) {
    auto& demolition = *EntityManager->GetComponent<DemolitionComponent>(entityId);
    demolition.RemainingDemolitionTime -= seconds;
    if (!demolition.IsDemolishing()) Complete(entityId, demolition);
  }
}

void DemolitionSystem::OnDemolish(const Ptr<DemolishData>& data) {
  const int entityId = data->EntityId;
  const auto demolition = Find(entityId);
  if (!demolition) return Logger(this).LogWarning("No demolishable found with id {0}", entityId);
  if (demolition->IsDemolishing()) return Logger(this).LogWarning("Demolishable with id {0} already being demolished.", entityId);
  demolition->WaitingForBackendAnswer = true;
  AskUntilServed(MessageErrorCodes::BACKEND_HQ_DEMOLISH, [=, this, constructionId = GetConstructionId(*EntityManager, entityId),
                                                          useEmeralds = data->UseEmeralds](const backend::OnError& onError) {
    Backend->Constructions->Demolish(constructionId, useEmeralds, Then(&DemolitionSystem::OnDemolishAccepted, entityId), onError);
  });
  if (IsStreet(entityId)) Complete(entityId, *demolition);  // the player may go on drawing streets
}

void DemolitionSystem::OnDemolishAccepted(int entityId) {
  const auto demolition = Find(entityId);
  if (!demolition || IsStreet(entityId)) return;
  demolition->WaitingForBackendAnswer = false;
  if (demolition->DemolitionTime > 0) {
    demolition->RemainingDemolitionTime = demolition->DemolitionTime;
    EventManager->QueueEvent(DemolishEvent::DemolishingStarted, entityId);
  } else {
    Complete(entityId, *demolition);
  }
  EventManager->QueueEvent(CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
}

void DemolitionSystem::OnFinishDemolish(const Ptr<DemolishData>& data) {
  const int entityId = data->EntityId;
  const auto demolition = Find(entityId);
  if (!demolition) return Logger(this).LogWarning("No demolishable found with id '{0}'.", entityId);
  if (!demolition->IsDemolishing()) return Logger(this).LogWarning("Demolishable with id '{0}' is already removed.", entityId);
  const auto onFinished = [=, this](const auto&) {
    EventManager->QueueEvent(CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
    // The countdown may have ended before the answer came.
    if (const auto finished = Find(entityId); finished && finished->IsDemolishing()) Complete(entityId, *finished);
  };
  AskUntilServed(MessageErrorCodes::FINISH_DEMOLISH_FAILED, [=, this](const backend::OnError& onError) {
    if (const auto running = Find(entityId); running && running->IsDemolishing())
      Backend->Constructions->FinishBuild(GetConstructionId(*EntityManager, entityId), Then(onFinished), onError);
  });
}

void DemolitionSystem::Complete(int entityId, DemolitionComponent& demolition) {
  demolition.RemainingDemolitionTime = 0;
  auto data = New<DemolishData>();
  data->EntityId = entityId;
  EventManager->QueueEvent(DemolishEvent::Demolished, data);
}

Ptr<DemolitionComponent> DemolitionSystem::Find(int entityId) const {
  return EntityManager->EntityIsAlive(entityId) ? EntityManager->GetComponent<DemolitionComponent>(entityId) : nullptr;
}

bool DemolitionSystem::IsStreet(int entityId) const {
  return core::TypeIdComparator::IsStreet(constructions::GetTypeId(*EntityManager, entityId));
}

}  // namespace vantor::demolishing
