#pragma once
#include "engine/Core/Core.h"

namespace vantor::rescueteamoverview {
class RescueTeamWindowContext;
}

namespace vantor::realtimeoperations {

class CommandManager;
class CoverIconsManager;
class FireParticleManager;
class OperationBase;
class ProgressbarManager;
class RealTimeContext;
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
  Ptr<ProgressbarManager> RealTimeProgressbarManager;
  Ptr<CoverIconsManager> RealTimeCoverIconsManager;

  Ref<RealTimeContext> RealTimeGameContext;  // set by the operation; null outside of one
  Ref<rescueteamoverview::RescueTeamWindowContext> RescueTeamContext;
  bool StopRealTimeScene = true;  // no operation runs
  Ref<VantorMobileObject> SelectedObject;
  std::string UnitToCallOnSelect;  // the helicopter that the next tap on a target calls in
  std::vector<Ref<VantorGameObject>> SpecialForceTargets;

  void OnInitOperation();
  void OnFinishOperation();
  void Update(float timeElapsed);
  void StopEventTime();  // pauses the running operation until the newest window closes

  Ptr<OperationBase> GetOperation() const;  // null if there is none
  // Notifies the running operation, if there is one.
  static void Report(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target);

  bool IsRealTimeOperationRunning() const;
  bool IsInRealTimeOperation() const;
  bool IsInRealTimeOperationMap() const;
  bool IsRealTimeEventTimerNotRunning() const;  // false without an operation
};

}  // namespace vantor::realtimeoperations
