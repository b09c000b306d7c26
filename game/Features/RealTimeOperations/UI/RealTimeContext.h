#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Shell/HudContext.h"

namespace vantor::backend::realtimeoperations {
struct ServerOperationResult;
}
namespace vantor::cutscene {
class CutsceneContext;
}
namespace vantor::hints {
class OutsideViewHintsContext;
}
namespace vantor::operations {
class OperationObjectivesPanelContext;
enum class MissionOutcome;
struct OperationData;
struct OperationShowResultData;
struct RealTimeEventStartedData;
}  // namespace vantor::operations
namespace vantor::player {
class RegionStatusContext;
enum class Counter;
}  // namespace vantor::player
namespace vantor::rescueteamoverview {
class RescueTeamOverviewContext;
}
namespace vantor::shell {
class Window;
}
namespace vantor::ui {
class RingMenuContext;
}

namespace vantor::realtimeoperations {

class OperationAlertingContext;
class OperationBase;
class OperationResultPresenter;
class UnitCallIn;
class VantorGameObject;
struct AvailableCommandList;

// The screen of operations, one for the whole run: it loads and updates the running operation, and turns what happens in
// its scene into game events for the HUD, the tutorial and the hints.
class RealTimeContext : public shell::HudContext {
 public:
  static constexpr const char* HUDOperationId = "HUD_Operation";

  static inline Ptr<OperationBase> (*CreateTutorialMission)() = nullptr;  // set by the tutorial

  RealTimeContext();  // creates its own shared contexts, so that scene files can be checked against it
  explicit RealTimeContext(const HudContext* root);
  ~RealTimeContext() override;

  Ptr<player::RegionStatusContext> Region;
  Ptr<operations::OperationObjectivesPanelContext> ObjectiveContext;
  Ptr<OperationAlertingContext> AlertingContext;
  Ptr<rescueteamoverview::RescueTeamOverviewContext> RescueTeamContext;
  Ptr<ui::RingMenuContext> IngameRingMenuContext;
  Ptr<hints::OutsideViewHintsContext> OutsideViewHints;
  Ptr<cutscene::CutsceneContext> Cutscene;

  Property<bool> Running;
  Property<float> OperationTime;  // seconds
  Property<std::string> OperationTimeText;
  Property<std::string> MapName, ServerId, EventTypeSprite;
  Property<bool> SeasonalEvent, ShowScreenCapture, IsDebug;
  Property<std::string> ScreenCaptureSprite;

  Ptr<OperationBase> Operation;  // null between operations
  bool IsInRealTimeMap = false;
  std::vector<std::string> BlockedSpecialUnits;

  void Update(float seconds) override;
  void DeInit() override;

  // Loading and progress, reported by the operation.
  void SceneIsLoaded();
  void HideUnusedEventTarget();
  void InitPath();
  void InitCamera();
  void InitObjectivesPanel();
  void UpdateObjectivesPanel();
  void OnUpdateLoadingProgress(float progress);
  void ShowSupervisorWithTextID(const std::string& textId, bool bigSupervisor);

  // Ending. The returned record is sent to the server half a second later, when Running becomes false.
  Ptr<backend::realtimeoperations::ServerOperationResult> SendOperationFinished(float usedTime, operations::MissionOutcome outcome,
                                                                                std::vector<std::string> successfulTargetStates,
                                                                                std::vector<std::string> failedTargetStates,
                                                                                std::map<player::Counter, int> counters, int expBonus);
  void AbortOperation();  // for an unplayable event: shows an error, cancels it and returns to the HQ; safe to call while loading
  void OnReturnToBase();  // asks the player whether to give up
  void ReturnToHQ(operations::MissionOutcome outcome);
  int GetLeagueBonusReward(const std::string& rewardType) const;  // "coins" or "exp"

  // Calling units in.
  void CallSpecialForce(const std::string& unitType);
  void OnUnitCalledBack(const std::string& unitType);
  int GetNumberOfOtherSpawns() const;  // units of a fast alarm that are still to come
  void AddOtherSpawns(int count);      // a negative count removes some
  void OnCheatAvailableUnits();

  // Input in the scene.
  void SimpleScreenTouch();
  void SelectUnit(const Ptr<VantorGameObject>& unit);
  void TabInScene(const Ptr<VantorGameObject>& object);
  void ClearSelection();
  void OpenRingMenu(const Ptr<AvailableCommandList>& commands);
  void SetRingMenuPosition(const Ptr<SceneObject>& anchor);
  void SetRingMenuEntityName(const Ptr<VantorGameObject>& unit);
  void CloseRingMenu();
  void HideActionMenu();
  void StopSpecialUnitHighlight();
  void SpecialForcesWasNotUsed();
  void SpecialForcesWasUsed(const std::string& forceName);
  void OnOutsideViewHint(const Ptr<SceneObject>& target);

  // What the tutorial waits for.
  void OnExtinguishObj();
  void OnHeal();
  void OnHealPersonFinished();
  void OnActionEnterCarExecuted(const Ptr<VantorGameObject>& owner, const Ptr<VantorGameObject>& target);
  void OnCmdTowCar(const Ptr<VantorGameObject>& caller, const Ptr<VantorGameObject>& target);  // a target was chosen
  void OnLoadPerson();
  void OnSendPatient();
  void OnCameraScroll(float delta);
  void OnCameraZoom(float delta);
  void OnCameraZoomMax();
  void OnCameraZoomMin();
  void OnAllObjectivesAchieved();
  void OnAllObjectivesExceptTowCarAchieved();
  void UnitReachedHomePosition(const Ptr<VantorGameObject>& unit);
  void OnCmdPreExtinguish();
  void OnCmdExtinguish();
  void OnCmdTowCar();  // the command was picked in the ring menu
  void OnCmdPreHeal();
  void OnCmdPreLoad();
  void OnCmdDogTrack();
  void OnToCloseToFire();

  static std::string FormatTime(float time);  // "01:02:05"

  FIELDS_IN_SOURCE(RealTimeContext)

 protected:
  void SetEventListeners() override;

 private:
  void ListenToLoading();
  void OnRealTimeSceneLoading() { IsInRealTimeMap = true; }
  void OnGameSceneLoading() { IsInRealTimeMap = false; }
  void OnEnableUpdate();
  void OnDisableUpdate();
  void OnStartRealTimeOperation() { Running = true; }
  void OnStartRefused() { Running = false; }
  void OnOperationShowResult(const Ptr<operations::OperationShowResultData>& data);
  void OnScreenCapture();
  Routine CaptureScreen();
  void OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data);
  void OnFinishRealTimeOperation();
  void OnUseFixEventGroup(int eventGroup) { fixEventGroup = eventGroup; }
  void SetOperationTime(float time);
  void OnResetOperationTime();
  void OnResetExpBonus();
  void OnSetFastAlarmExtraCostPayed(int cost);

  void OnLoadPhaseZero();
  void OnLoadPhaseOne();
  void OnLoadPhaseTwo();
  void OnLoadPhaseThree();
  void OnLoadPhaseFour();
  void OnLoadRTETriggerScript();
  void OnStartInitializedTriggerScript(int entityId);
  void OnLoadPhaseFive();
  void OnLoadRealTimeUI();
  Ptr<OperationBase> CreateOperation();
  void ShowOperationData();
  void ShowAbortDialog();
  void WindowOpened();
  void CleanupOperation();

  void HideUI();
  void ShowUI();
  void OnCutsceneStarted();
  void OnCutsceneFinished();

  Ptr<UnitCallIn> callIn;
  Ptr<OperationResultPresenter> result;
  Ptr<operations::RealTimeEventStartedData> start;
  Ptr<operations::OperationData> operationData;
  std::vector<Ref<shell::Window>> ingameUIWindows;  // they own this context
  std::optional<int> fixEventGroup;                 // a developer's choice, for the next operation only
  int awaitedTriggerScripts = 0;
  bool isLoading = false, isAborted = false;
};

}  // namespace vantor::realtimeoperations
