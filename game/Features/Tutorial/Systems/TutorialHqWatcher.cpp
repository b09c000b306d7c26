#include "game/Features/Tutorial/Systems/TutorialHqWatcher.h"

#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"

namespace vantor::tutorial {

void TutorialHqWatcher::Init() {
  Listen(constructions::ConstructionEvent::ConstructionAdded, &TutorialHqWatcher::OnConstructionAdded);
  Listen(building::BuildEvent::ConstructionRealyFinished, &TutorialHqWatcher::OnConstructionFinish);
  Listen(constructions::RoutingEvents::ConstructionIsAddedToExit, &TutorialHqWatcher::OnConstructionIsAddedToExit);
  Listen(upgrading::UpgradeEvent::UpgradeStarted, &TutorialHqWatcher::OnUpgradeStarted);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &TutorialHqWatcher::OnConstructionUpgraded);
  Listen(constructions::ConstructionEvent::ResponseAllConnectedToExit, &TutorialHqWatcher::OnResponseAllConnectedToStreet);
  Listen(operations::RealTimeOperationEvent::EventCountChanged, &TutorialHqWatcher::OnEventCountChanged);
}

void TutorialHqWatcher::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  const auto typeId = GetTypeId(data->EntityId);
  if (typeId.empty() || data->IsTemporary) return;
  Depots->TypeIds.insert(typeId);
  const auto build = EntityManager->GetComponent<building::BuildComponent>(data->EntityId);
  if (build && build->FinishedTimestamp <= ServerTime::UnixMilliTimestamp()) Depots->Finished.insert(typeId);
}

void TutorialHqWatcher::OnConstructionFinish(int entityId) {
  const auto typeId = GetTypeId(entityId);
  Depots->Finished.insert(typeId);
  if (typeId == BuiltDepots::Ambulance) EventManager->QueueEvent(TutorialEvent::RRWBuilt);
  if (typeId == BuiltDepots::TowCar) EventManager->QueueEvent(TutorialEvent::AWBuilt);
}

void TutorialHqWatcher::OnConstructionIsAddedToExit(int entityId) {
  static constexpr std::pair<const char*, EventWith<>> events[] = {{"B_HQ", TutorialEvent::HQConnectedToStreet},
                                                                   {BuiltDepots::FireRescue, TutorialEvent::RWDepotIsConnectedToStreet},
                                                                   {BuiltDepots::Doctor, TutorialEvent::NADepotIsConnectedToStreet},
                                                                   {BuiltDepots::Ambulance, TutorialEvent::RRWDepotIsConnectedToStreet},
                                                                   {BuiltDepots::TowCar, TutorialEvent::AWDepotIsConnectedToStreet}};
  const auto connected = GetTypeId(entityId);
  for (const auto& [typeId, event] : events)
    if (typeId == connected) EventManager->QueueEvent(event);
}

void TutorialHqWatcher::OnUpgradeStarted(int entityId) {
  if (core::TypeIdComparator::IsHQ(GetTypeId(entityId))) EventManager->QueueEvent(TutorialEvent::HQUpgradeStarted);
}

void TutorialHqWatcher::OnConstructionUpgraded(int entityId) {
  if (core::TypeIdComparator::IsHQ(GetTypeId(entityId))) EventManager->QueueEvent(TutorialEvent::HQConstructionUpgraded);
}

void TutorialHqWatcher::OnResponseAllConnectedToStreet(bool areConnected) {
  if (areConnected) EventManager->QueueEvent(TutorialEvent::AllBuildingsConnectedToStreet);
}

void TutorialHqWatcher::OnEventCountChanged(int count) { TutorialState::RealTimeEventCount = count; }

std::string TutorialHqWatcher::GetTypeId(int entityId) const {
  return EntityManager->EntityIsAlive(entityId) ? constructions::GetTypeId(*EntityManager, entityId) : "";
}

}  // namespace vantor::tutorial
