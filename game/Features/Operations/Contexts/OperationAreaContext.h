#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Operations/Contexts/RealTimeOperationContext.h"

namespace vantor::hints {
class Outside2DViewHintsContext;
}

namespace vantor::operations {

// An area of the map with its events. It passes their selections on to the map.
class OperationAreaContext : public ui::PlacedContext {
 public:
  OperationAreaContext();
  ~OperationAreaContext() override;

  Property<std::string> AreaName;
  Property<bool> IsActive;  // highlights a new area
  Collection<Ptr<RealTimeOperationContext>> Events;
  Ptr<RealTimeMissionContext> Mission;  // null if there is none
  Property<Ptr<hints::Outside2DViewHintsContext>> outsideViewHints;

  Event<const Ptr<RealTimeMissionContext>&> MissionSelected;
  Event<const Ptr<RealTimeOperationContext>&> OperationSelected, OperationDeleteWindowOpen;

  std::string GetPlaceName() const override { return AreaName; }
  void Load();  // after Init: builds the items from the entity
  void AddOperation(int operationEntity, int index);
  void RemoveOperation(int eventEntity);
  Ptr<RealTimeOperationContext> FindOperation(int eventEntity) const;  // null if there is none
  void DeInit() override;
  FIELDS_IN_SOURCE(OperationAreaContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnAnimationDisabled() { IsActive = false; }
  void OnMissionSelected(const Ptr<RealTimeMissionContext>& mission) { MissionSelected(mission); }
  void OnOperationSelected(const Ptr<RealTimeOperationContext>& operation) { OperationSelected(operation); }
  void OnOperationDeleteWindowOpen(const Ptr<RealTimeOperationContext>& operation) { OperationDeleteWindowOpen(operation); }
};

}  // namespace vantor::operations
