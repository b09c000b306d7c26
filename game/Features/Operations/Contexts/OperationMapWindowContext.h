#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::player {
class RegionStatusContext;
}

namespace vantor::operations {

class RealTimeOperationsContext;

// The full-screen window that shows the operation map.
class OperationMapWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "OperationMap";

  OperationMapWindowContext();
  OperationMapWindowContext(Ptr<RealTimeOperationsContext> map, Ptr<player::RegionStatusContext> region);
  ~OperationMapWindowContext() override;

  Ptr<RealTimeOperationsContext> RealTimeOperations;
  Ptr<player::RegionStatusContext> Region;
  Property<bool> RewardInformationVisible, StatisticsVisible, DebugOperationsVisible;
  Property<bool> HqButtonInteractable, IsDebug;
  Property<bool> IsBehindBriefing, IsBehindBackdrop;  // the loading screen is translucent, so the map hides what would show through

  void OnClose();
  void OnRewardInformation() { RewardInformationVisible = !RewardInformationVisible; }
  void OnStatistics() { StatisticsVisible = !StatisticsVisible; }
  void OnRequestEvent();
  void OnDebugOperationsToggle();
  void CloseOperationDeleteWindow();
  void OnDismissSelection();
  void OnCheckActiveBackToHQButton();
  void Update(float seconds) override;
  FIELDS_IN_SOURCE(OperationMapWindowContext)
};

}  // namespace vantor::operations
