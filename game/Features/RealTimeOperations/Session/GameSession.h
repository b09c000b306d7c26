#pragma once
#include "engine/Core/Core.h"
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"

namespace vantor::rescueteamoverview {
class RescueTeamWindowContext;
}

namespace vantor::realtimeoperations {

class CommandManager;
class CoverIconsManager;
class FireParticleManager;
class OperationBase;
class PendingOrder;
class ProgressbarManager;
class SceneSounds;
class TargetGlow;
class VantorEnviroment;
class VantorGameObject;
class VantorMobileObject;
class VantorPrototypeManager;
enum class OperationHook;

// The services and the state that all objects, actions and commands of operations share. It lives until the game restarts.
class GameSession : public Object {
 public:
  static GameSession& Instance();  // created at its first use

  GameSession();
  ~GameSession() override;

  Ptr<VantorPrototypeManager> PrototypeManager;
  Ptr<realtimeoperations::FireParticleManager> FireParticleManager;
  Ptr<VantorEnviroment> Environment;
  Ptr<CommandManager> GameCommandManager;
  Ptr<realtimeoperations::PendingOrder> PendingOrder;
  Ptr<realtimeoperations::TargetGlow> TargetGlow;
  Ptr<realtimeoperations::SceneSounds> SceneSounds;
  Ptr<ProgressbarManager> RealTimeProgressbarManager;
  Ptr<CoverIconsManager> RealTimeCoverIconsManager;

  Ref<rescueteamoverview::RescueTeamWindowContext> RescueTeamContext;
  Ptr<OperationBase> Operation;  // null between operations; kept by the RunningOperationSystem
  int NumberOfOtherSpawns = 0;   // called units that are still to come
  Ref<VantorMobileObject> SelectedObject;
  std::vector<Ref<VantorGameObject>> SpecialForceTargets;

  void OnInitOperation();
  void OnFinishOperation();  // destroys the operation
  void Update(float timeElapsed);
  void Deselect();  // the selected unit takes no more orders

  // Notifies the running operation, if there is one.
  static void Report(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target);

  // Queries of the operation's phase.
  static bool IsRealTimeOperationRunning() { return CurrentOperation::IsRunning(); }
  static bool IsRealTimeEventTimerNotRunning() { return CurrentOperation::IsDecided(); }  // false without an operation
  static bool IsInRealTimeOperation() { return CurrentOperation::IsWithin(OperationPhase::Opening, OperationPhase::Reported); }
  static bool IsInRealTimeOperationMap();  // from the loading of its scene until that of the HQ
  static bool StopRealTimeScene() { return !CurrentOperation::IsWithin(OperationPhase::Prepared, OperationPhase::Reported); }
};

}  // namespace vantor::realtimeoperations
