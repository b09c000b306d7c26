#include "game/Features/Operations/Contexts/OperationObjectivesPanelContext.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::operations {

void OperationObjectivesPanelContext::SetEventListeners() {
  Listen(RealTimeOperationEvent::ObjectivesLoaded, &OperationObjectivesPanelContext::OnObjectives);
  Listen(RealTimeOperationEvent::ObjectivesUpdated, &OperationObjectivesPanelContext::OnObjectives);
}

void OperationObjectivesPanelContext::SetEventDifficulty(int difficulty) {
  EventDifficulty = difficulty;
  EventStrength = OperationUtils::ToStrength(difficulty);
}

void OperationObjectivesPanelContext::SetEventStrength(int strength) {
  EventStrength = strength;
  EventDifficulty = OperationUtils::ToDifficulty(strength);
}

void OperationObjectivesPanelContext::OnClickObjectives() { EventManager->QueueEvent(tutorial::TutorialEvent::ObjectivesOpened); }

void OperationObjectivesPanelContext::OnObjectives(const Ptr<List<Ptr<realtimeoperations::Objective>>>& objectives) {
  ObjectiveItems.Clear();
  for (const auto& objective : *objectives) ObjectiveItems.Add(New<ObjectiveItemContext>(objective, ObjectiveItems.GetCount() + 1));
}

}  // namespace vantor::operations
