#pragma once
#include "engine/Scene/Routine.h"
#include "game/Features/Hud/HudContext.h"

namespace vantor::cutscene {
class CutsceneContext;
}
namespace vantor::hints {
class OutsideViewHintsContext;
}
namespace vantor::operations {
class OperationObjectivesPanelContext;
struct OperationShowResultData;
struct RealTimeEventStartedData;
}  // namespace vantor::operations
namespace vantor::player {
class RegionStatusContext;
}
namespace vantor::rescueteamoverview {
class RescueTeamOverviewContext;
}
namespace vantor::shell {
class Window;
}

namespace vantor::realtimeoperations {

class OperationAlertingContext;
class OperationResultPresenter;
class UnitMenu;

// The screen of operations, one for the whole run: it opens the HUD, and shows the running operation.
class RealTimeContext : public hud::HudContext {
 public:
  static constexpr const char* HUDOperationId = "HUD_Operation";

  RealTimeContext();  // creates its own shared contexts, so that scene files can be checked against it
  explicit RealTimeContext(const HudContext* root);
  ~RealTimeContext() override;

  Ptr<player::RegionStatusContext> Region;
  Ptr<operations::OperationObjectivesPanelContext> ObjectiveContext;
  Ptr<OperationAlertingContext> AlertingContext;
  Ptr<rescueteamoverview::RescueTeamOverviewContext> RescueTeamContext;
  Ptr<UnitMenu> IngameRingMenuContext;
  Ptr<hints::OutsideViewHintsContext> OutsideViewHints;
  Ptr<cutscene::CutsceneContext> Cutscene;

  Property<float> OperationTime;  // seconds
  Property<std::string> OperationTimeText;
  Property<std::string> EventTypeSprite;
  Property<bool> ShowScreenCapture, IsDebug;
  Property<std::string> ScreenCaptureSprite;

  void Update(float seconds) override;
  void OnReturnToBase();  // asks the player whether to give up
  void OnCheatAvailableUnits();

  int GetLeagueBonusReward(const std::string& rewardType) const;  // "coins" or "exp"
  static std::string FormatTime(float time);                      // "01:02:05"

  FIELDS_IN_SOURCE(RealTimeContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnEnableUpdate() { UpdateDisabled = false; }
  void OnDisableUpdate() { UpdateDisabled = true; }
  void OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data);
  void OnLoadPhaseOne();
  void OnLoadRealTimeUI();
  void WindowOpened();
  void SetOperationTime(float time);
  void OnResetOperationTime() { SetOperationTime(0); }

  void HideUI();
  void ShowUI();

  void OnScreenCapture();
  Routine CaptureScreen();
  void OnOperationShowResult(const Ptr<operations::OperationShowResultData>& data);
  void OnConfirmedResult();

  Ptr<OperationResultPresenter> result;
  Ptr<operations::RealTimeEventStartedData> start;
  std::vector<Ref<shell::Window>> ingameUIWindows;  // they own this context
};

}  // namespace vantor::realtimeoperations
