#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::operations {
struct OperationData;
struct RealTimeEventStartedData;
}  // namespace vantor::operations

namespace vantor::realtimeoperations {

class OperationBase;

// Creates the operation that the server has started, takes it through the loading phases, updates it and ends it. Everybody else finds it
// in the GameSession.
class RunningOperationSystem : public core::GameSystem {
 public:
  static inline Ptr<OperationBase> (*CreateTutorialMission)() = nullptr;  // set by the tutorial

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(RunningOperationSystem, BASE(core::GameSystem))

 private:
  void OnStart();
  void OnStartRefused();
  void OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data);
  void OnUseFixEventGroup(int eventGroup) { fixEventGroup = eventGroup; }

  void OnRealTimeSceneLoading();
  void OnLoadPhaseZero();
  void OnLoadPhaseOne();
  void OnLoadPhaseTwo();
  void OnLoadPhaseThree();
  void OnLoadPhaseFour();
  void OnLoadRTETriggerScript();
  void OnStartInitializedTriggerScript(int entityId);
  void OnLoadPhaseFive();
  void OnHudOpened();
  void OnLoaded();
  Ptr<OperationBase> Create(const operations::OperationData& data) const;

  void OnUnitCalledIn(const std::string& unitType);
  void OnPresetUnitsCalledIn(const Ptr<List<std::string>>& unitTypes);
  void OnUnitCalledBack(const std::string& unitType);
  void OnCutsceneFinished();
  void OnResetOperationTime();
  void OnResetExpBonus();
  void OnSetFastAlarmExtraCostPayed(int cost);

  void ExplainIfUnplayable() const;
  void OnDecided();
  void OnConfirmedResult();

  Ptr<operations::RealTimeEventStartedData> start;
  std::optional<int> fixEventGroup;  // a developer's choice, for the next operation only
  int awaitedTriggerScripts = 0;
};

}  // namespace vantor::realtimeoperations
