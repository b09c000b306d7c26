#include "game/Features/Demolishing/Systems/DemolitionSystem.h"

#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Constructions/Utils/DescribeConstruction.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"

namespace vantor::demolishing {

using backend::MessageErrorCodes;
using constructions::GetConstructionId;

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
  const int constructionId = GetConstructionId(*EntityManager, entityId);
  const auto street = IsStreet(entityId) ? constructions::DescribeConstruction(*EntityManager, entityId) : nullptr;
  Do(
      {.Name = "demolish construction " + std::to_string(constructionId),
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_DEMOLISH,
       .Refusals = {{"1", backend::Deed::DoneElsewhere},
                    {"2", backend::Deed::DoneElsewhere},
                    {"3", backend::Deed::NotAffordable},
                    {"4", backend::Deed::NotAffordable},
                    {"6", backend::Deed::DoneElsewhere}},  // another area has taken the last free place
       .Answered = [=] { demolition->WaitingForBackendAnswer = false; },
       .Undo =
           [=, this] {
             if (!street) return;
             EventManager->QueueEvent(constructions::ConstructionAction::AddConstruction, street);
             EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::UpdateStreets);
           },
       .IsPaid = !street,
       .Payment = data},
      [=, this](const auto& onDone, const auto& onError) {
        // A street that another device has removed stays away.
        const auto onRefused = [=](const Ptr<backend::ErrorResponseData>& error) {
          if (!street || !error->HasCode(backend::constructions::GoneAlready)) return onError(error);
          onDone();
          backend::Deed::ShowReason(backend::Deed::DoneElsewhere);
        };
        Backend->Constructions->Demolish(constructionId, data->UseEmeralds, onDone, onRefused);
      },
      &DemolitionSystem::OnDemolishAccepted, entityId);
  if (street) Complete(entityId, *demolition);  // the player may go on drawing streets
}

void DemolitionSystem::OnDemolishAccepted(int entityId) {
  const auto demolition = Find(entityId);
  if (!demolition || IsStreet(entityId)) return;
  if (demolition->DemolitionTime > 0) {
    demolition->RemainingDemolitionTime = demolition->DemolitionTime;
    EventManager->QueueEvent(DemolishEvent::DemolishingStarted, entityId);
  } else {
    Complete(entityId, *demolition);
  }
}

void DemolitionSystem::OnFinishDemolish(const Ptr<DemolishData>& data) {
  const int entityId = data->EntityId;
  const auto demolition = Find(entityId);
  if (!demolition) return Logger(this).LogWarning("No demolishable found with id '{0}'.", entityId);
  if (!demolition->IsDemolishing()) return Logger(this).LogWarning("Demolishable with id '{0}' is already removed.", entityId);
  demolition->WaitingForBackendAnswer = true;
  const int constructionId = GetConstructionId(*EntityManager, entityId);
  Do(
      {.Name = "finish construction " + std::to_string(constructionId),
       .ErrorCode = MessageErrorCodes::FINISH_DEMOLISH_FAILED,
       .Refusals = {{backend::constructions::GoneAlready, ""}, {"3", backend::Deed::NotAffordable}},
       .Answered = [=] { demolition->WaitingForBackendAnswer = false; },
       .IsPaid = true},
      [=, this](const auto& onDone, const auto& onError) { Backend->Constructions->FinishBuild(constructionId, onDone, onError); },
      &DemolitionSystem::OnFinishedEarly, entityId);
}

// The countdown may have been faster than the answer.
void DemolitionSystem::OnFinishedEarly(int entityId) {
  if (const auto demolition = Find(entityId); demolition && demolition->IsDemolishing()) Complete(entityId, *demolition);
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
