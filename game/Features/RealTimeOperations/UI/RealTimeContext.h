#pragma once
#include "game/Features/Cutscene/Contexts/CutsceneContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"
#include "game/Features/Operations/Contexts/OperationObjectiveContexts.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Input/BlockContext.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::operations {
enum class MissionOutcome;
}

namespace vantor::realtimeoperations {

// The screen of a running operation. The models that it is given belong to the root.
class RealTimeContext : public GameContext {
 public:
  explicit RealTimeContext(Ptr<ui::WindowUIContext> ui = New<ui::WindowUIContext>(),
                           Ptr<hints::HintContext> hint = New<hints::HintContext>(),
                           Ptr<input::BlockContext> block = New<input::BlockContext>(),
                           Ptr<supervisors::SupervisorsContext> supervisors = New<supervisors::SupervisorsContext>(),
                           Ptr<hintarrow::HintArrowContext> hintArrow = New<hintarrow::HintArrowContext>(),
                           Ptr<player::PlayerStatusContext> player = New<player::PlayerStatusContext>())
      : UI(std::move(ui)),
        Hint(std::move(hint)),
        Block(std::move(block)),
        Supervisors(std::move(supervisors)),
        HintArrow(std::move(hintArrow)),
        Player(std::move(player)) {
    SubContexts = {Region,   UI,    ObjectiveContext, AlertingContext, RescueTeamContext, IngameRingMenuContext, OutsideViewHints,
                   Cutscene, Player};
  }

  Ptr<ui::WindowUIContext> UI;
  Ptr<hints::HintContext> Hint;
  Ptr<input::BlockContext> Block;
  Ptr<supervisors::SupervisorsContext> Supervisors;
  Ptr<hintarrow::HintArrowContext> HintArrow;
  Ptr<player::PlayerStatusContext> Player;

  Ptr<player::RegionStatusContext> Region = New<player::RegionStatusContext>();
  Ptr<operations::OperationObjectivesPanelContext> ObjectiveContext = New<operations::OperationObjectivesPanelContext>();
  Ptr<OperationAlertingContext> AlertingContext = New<OperationAlertingContext>();
  Ptr<rescueteamoverview::RescueTeamOverviewContext> RescueTeamContext = New<rescueteamoverview::RescueTeamOverviewContext>();
  Ptr<ui::RingMenuContext> IngameRingMenuContext = New<ui::RingMenuContext>();
  Ptr<hints::OutsideViewHintsContext> OutsideViewHints = New<hints::OutsideViewHintsContext>();
  Ptr<cutscene::CutsceneContext> Cutscene = New<cutscene::CutsceneContext>();

  Property<bool> Running;
  Property<float> OperationTime;  // seconds
  Property<std::string> MapName, ServerId, EventTypeSprite;
  Property<bool> SeasonalEvent, ShowScreenCapture;
  Property<std::string> ScreenCaptureSprite;

  Ptr<OperationBase> Operation;  // null between operations
  bool IsInRealTimeMap = false;
  std::vector<std::string> BlockedSpecialUnits;

  void SceneIsLoaded();
  void HideUnusedEventTarget();
  void InitPath();
  void InitCamera();
  void InitObjectivesPanel();
  void UpdateObjectivesPanel();
  void OnUpdateLoadingProgress(float progress);
  void ShowSupervisorWithTextID(const std::string& textId, bool bigSupervisor);
  void SendOperationFinished(float usedTime, operations::MissionOutcome outcome, std::vector<std::string> successfulTargetStates,
                             std::vector<std::string> failedTargetStates, std::map<player::Counter, int> counters, int expBonus);
  void AbortOperation();
  void CallSpecialForce(const std::string& unitType);
  void SimpleScreenTouch();
  void SelectUnit(const Ptr<VantorGameObject>& unit);
  void TabInScene(const Ptr<VantorGameObject>& object);
  void ClearSelection();
  void OpenRingMenu(const Ptr<AvailableCommandList>& commands);
  void SetRingMenuPosition(const Ptr<SceneObject>& anchor);
  void SetRingMenuEntityName(const Ptr<VantorGameObject>& unit);
  void StopSpecialUnitHighlight();
  void SpecialForcesWasNotUsed();
  void SpecialForcesWasUsed(const std::string& forceName);
  FIELDS(RealTimeContext, BASE(GameContext), UI, Hint, Block, Supervisors, HintArrow, Player, Region, ObjectiveContext, AlertingContext,
         RescueTeamContext, IngameRingMenuContext, OutsideViewHints, Cutscene, Running, OperationTime, MapName, ServerId, EventTypeSprite,
         SeasonalEvent, ShowScreenCapture, ScreenCaptureSprite)
};

}  // namespace vantor::realtimeoperations
