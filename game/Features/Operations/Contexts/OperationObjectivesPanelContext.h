#pragma once
#include "game/Features/Operations/Contexts/ObjectiveItemContext.h"
#include "game/Shell/GameContext.h"

namespace vantor::operations {

// The panel that lists the objectives of the running operation.
class OperationObjectivesPanelContext : public GameContext {
 public:
  Property<std::string> EventTitle;
  Property<int> EventDifficulty, EventStrength;  // two scales for one thing; use the setters
  Property<bool> ShowObjectives{true};
  Collection<Ptr<ObjectiveItemContext>> ObjectiveItems;

  void SetEventDifficulty(int difficulty);
  void SetEventStrength(int strength);
  void OnToggleObjectives() { ShowObjectives = !ShowObjectives; }
  void OnClickObjectives();
  FIELDS(OperationObjectivesPanelContext, BASE(GameContext), EventTitle, EventDifficulty, EventStrength, ShowObjectives, ObjectiveItems,
         OnToggleObjectives, OnClickObjectives)

 protected:
  void SetEventListeners() override;

 private:
  void OnObjectives(const Ptr<List<Ptr<realtimeoperations::Objective>>>& objectives);
};

}  // namespace vantor::operations
