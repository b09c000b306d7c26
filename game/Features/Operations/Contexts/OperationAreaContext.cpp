#include "game/Features/Operations/Contexts/OperationAreaContext.h"

#include "game/Core/CollectionUtils.h"
#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"

namespace vantor::operations {

FIELDS_OF(OperationAreaContext, BASE(ui::PlacedContext), AreaName, IsActive, Events, Mission, outsideViewHints)

OperationAreaContext::OperationAreaContext() = default;
OperationAreaContext::~OperationAreaContext() = default;

void OperationAreaContext::SetEventListeners() { Listen(OperationAreaAnimationEvent::Disable, &OperationAreaContext::OnAnimationDisabled); }

void OperationAreaContext::Load() {
  if (const auto mission = GetComponent<OperationAreaMissionComponent>()) {
    Mission = New<RealTimeMissionContext>();
    Mission->MissionSelected.Add(this, &OperationAreaContext::OnMissionSelected);
    Mission->Init(EventManager, EntityManager, mission->MissionEntity);
    Mission->Load();
  }
  if (const auto events = GetComponent<OperationAreaEventsComponent>())
    for (const auto& [entityId, slot] : events->AvailableEventEntities) AddOperation(entityId, slot);
}

void OperationAreaContext::AddOperation(int operationEntity, int index) {
  auto item = New<RealTimeOperationContext>();
  item->OperationSelected.Add(this, &OperationAreaContext::OnOperationSelected);
  item->OperationDeleteWindowOpen.Add(this, &OperationAreaContext::OnOperationDeleteWindowOpen);
  item->Init(EventManager, EntityManager, operationEntity);
  item->Load();
  item->ContextGameObject->Index = index;
  Events.Add(item);
}

void OperationAreaContext::RemoveOperation(int eventEntity) {
  const auto item = FindOperation(eventEntity);
  if (!item) return;
  item->OperationSelected.RemoveAll(this);
  item->OperationDeleteWindowOpen.RemoveAll(this);
  item->DeInit();
  Events.Remove(item);
}

Ptr<RealTimeOperationContext> OperationAreaContext::FindOperation(int eventEntity) const {
  const auto found = std::ranges::find_if(Events, [&](const auto& item) { return item->EntityId == eventEntity; });
  return found == Events.end() ? nullptr : *found;
}

void OperationAreaContext::DeInit() {
  PlacedContext::DeInit();
  core::ClearAndDeInit(Events);
  if (const auto mission = std::exchange(Mission, nullptr)) mission->DeInit();
}

}  // namespace vantor::operations
