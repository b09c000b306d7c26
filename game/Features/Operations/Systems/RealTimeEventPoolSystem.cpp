#include "game/Features/Operations/Systems/RealTimeEventPoolSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Utils/EventEntityFactory.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"

namespace vantor::operations {

void RealTimeEventPoolSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  Logger(this).LogInfo("[RealTimeEventPoolSystem.Init]");
  GameSystem::Init(configuration);
  Listen(RealTimeServerEvent::Initialized, &RealTimeEventPoolSystem::CreateEventEntities);
  Listen(RealTimeOperationAction::UpdateMedals, &RealTimeEventPoolSystem::OnUpdateMedals);
  Listen(RealTimeOperationAction::UpdateRTECounters, &RealTimeEventPoolSystem::OnUpdateRTECounters);
  Listen(shop::ShopUIEvent::OperationMapOpened, &RealTimeEventPoolSystem::UpdateExpectedCosts);
}

void RealTimeEventPoolSystem::OnUpdateMedals(const Ptr<UpdateMedalsData>& update) {
  const auto event = EventLookup::FindEventByServerId(update->OperationId, pool->RealTimeAreaData);
  if (event) event->GetData().AchievedMedal = std::max(event->GetData().AchievedMedal, update->Medal);
}

void RealTimeEventPoolSystem::OnUpdateRTECounters(const Ptr<UpdateRTECountersData>& update) {
  const auto event = EventLookup::FindEventByServerId(update->OperationId, pool->RealTimeAreaData);
  if (event) event->GetData().RepeatNumber = update->Count;
}

// Research changes what a unit costs.
void RealTimeEventPoolSystem::UpdateExpectedCosts() {
  for (const auto& event : pool->RealTimeEventData) {
    auto& operation = event->GetData();
    operation.ExpectedCosts = EventEntityFactory::GetExpectedUnitCosts(operation);
    EntityManager->GetComponent<ExpectedCostsComponent>(event->EntityId)->Credits = operation.ExpectedCosts;
  }
}

void RealTimeEventPoolSystem::CreateEventEntities(const Ptr<RealTimeServerEventData>& data) {
  Logger(this).LogInfo("[RealTimeEventPoolSystem.CreateEventEntities]");
  pool = New<RealTimeData>();
  for (const auto& serverArea : data->Areas) {
    const auto& area = pool->RealTimeAreaData.emplace_back(CreateArea(*serverArea, *data));
    pool->RealTimeEventData.insert(pool->RealTimeEventData.end(), area->Events.begin(), area->Events.end());
  }
  EventManager->QueueEvent(RealTimeEventPoolEvent::Initialized, pool);
}

Ptr<RealTimeAreaData> RealTimeEventPoolSystem::CreateArea(const ServerRealTimeOperationArea& serverArea,
                                                          const RealTimeServerEventData& data) {
  Logger(this).LogInfo("[RealTimeEventPoolSystem.CreateRealTimeAreaEntity]");
  auto area = New<RealTimeAreaData>();
  area->EntityId = EntityManager->CreateEntity();
  area->AreaName = serverArea.AreaName;
  area->ServerIdComponent = EntityManager->AddComponent<shop::ServerIdComponent>(area->EntityId);
  area->ServerIdComponent->ServerId = serverArea.ServerId;
  area->OperationAreaEventsComponent = EntityManager->AddComponent<OperationAreaEventsComponent>(area->EntityId);

  // Missions are not offered on the map: the area entity gets no OperationAreaMissionComponent.
  if (serverArea.Mission && !serverArea.Mission->TierRewards.empty()) {
    const int entityId = EventEntityFactory::CreateRealTimeMission(*EntityManager, *serverArea.Mission, data);
    area->Mission = CreateRealTimeEventData<RealTimeMissionData>(area, entityId);
    area->Mission->MissionHighscoreComponent = EntityManager->GetComponent<MissionHighscoreComponent>(entityId);
  }
  for (const auto& event : serverArea.Events) {
    event->AreaId = serverArea.ServerId;
    event->OperationAreaSlotIndex = -1;
    event->EntityId = EventEntityFactory::CreateRealTimeEventEntity(*EntityManager, *event, data);
    area->OperationAreaEventsComponent->AllEventEntities.push_back(event->EntityId);
    area->Events.push_back(CreateRealTimeEventData<RealTimeEventData>(area, event->EntityId));
  }
  return area;
}

template <class Record>
Ptr<Record> RealTimeEventPoolSystem::CreateRealTimeEventData(const Ptr<RealTimeAreaData>& area, int entityId) const {
  auto event = New<Record>();
  event->EntityId = entityId;
  event->AreaId = area->GetServerId();
  event->Area = area;
  event->ServerIdComponent = EntityManager->GetComponent<shop::ServerIdComponent>(entityId);
  event->OperationIdComponent = EntityManager->GetComponent<OperationIdComponent>(entityId);
  event->OperationDataComponent = EntityManager->GetComponent<OperationDataComponent>(entityId);
  return event;
}

}  // namespace vantor::operations
