#pragma once
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"
#include "game/Features/RealTimeOperations/Game/LastDeath.h"
#include "game/Features/RealTimeOperations/Game/LooseConditions.h"
#include "game/Features/RealTimeOperations/Game/OperationBonus.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"

namespace vantor::core {
class EventManager;
}
namespace vantor::trigger {
struct TriggerExpressionComponent;
}

namespace vantor::realtimeoperations {

class EventGroupSetup;
class MapAssembly;
class OperationHints;
class OperationTriggers;
class OperationWarnings;
class Spline;
class UnitPool;

// One running operation. The RunningOperationSystem drives it through the loading phases, updates it each frame and tears it down.
class OperationBase : public OperationHooks {
 public:
  OperationBase();
  ~OperationBase() override;

  // Loading, in this order.
  virtual void SetOperationData(Ptr<operations::OperationData> data);
  Routine Initialize(Ptr<core::EventManager> events);
  void InitPhaseTwoHideUnusedEventTargets();
  void InitPhaseThreeInitPath();
  void InitPhaseFourInitObjectives();
  void InitTriggerScript(const trigger::TriggerExpressionComponent& component);
  int GetTiggerScriptCount() const;
  void InitPhaseFiveInitCamera();
  virtual void OnHudOpened() {}
  virtual void Begin() { StartObjectives(); }  // it is loaded; a tutorial mission plays its cutscene first
  void StartObjectives();
  virtual void OnCutscneFinished() {}

  // Call if the event's data or scene is unusable: no result is decided, and the game returns to the HQ.
  void Abort(const std::string& reason);

  void Update(float timeElapsed);
  void StopOperationTimer();
  bool IsOperationTimerRunning() const { return !CurrentOperation::IsDecided(); }  // until it is won, lost or given up
  void ResetOperationTime() { OperationTime = 0; }

  virtual void Destroy();

  // Objectives.
  void AddNewObjective(Ptr<ObjectiveTarget> target, ObjectivesKind kind);
  bool ContainsObjective(ObjectivesKind kind) const;  // of the class that handles this kind
  std::vector<Ptr<Objective>> GetObjectives() const;  // in the order of their keys
  Ptr<Objective> GetObjective(int id) const;
  bool IsObjectiveAchieved(int id) const;
  int CountOpenTargets() const;  // of all objectives
  void SetObjectiveAchieved(int id);
  void SetObjectiveNeededValue(int id, int value, bool display);
  virtual void SetObjectiveValue(int id, int value) {}
  void ObjectiveChanged();  // decides the result
  virtual void SetOperationResult(OperationResult result) {}
  void InitObjectivesPanel() const;
  void UpdateObjectivesPanel() const;
  void ActivateNonActiveObject(const std::string& eventObjectName, const std::string& eventGroupName);

  // Units.
  void OnReport(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target) override;
  struct Places {
    WayPointCategories Entry, Parking, Exit;
  };
  Ptr<VantorMobileObject> SpawnUnit(const std::string& unitType, const std::optional<Places>& places = {});  // or null
  virtual void SetupInstantiatedUnit(const Ptr<VantorMobileObject>& instance);
  const Spline& GetNetwork(const VantorMobileObject& unit) const;  // its ways; an empty one if the map has none

  virtual void OnTimer(float timeElapsed) {}  // a mission timer ran out

  Ptr<core::EventManager> GetEventManager() const;

  Ptr<operations::OperationData> OperationData;
  Ptr<realtimeoperations::UnitPool> UnitPool;
  bool UseFixEventGroup = false;  // instead of a random one; set before Initialize
  int FixEventGroupID = -1;
  bool UseEventSpecificBorderFog = false;

  std::map<int, Ptr<Objective>> Objectives;
  OperationResult pOperationResult = OperationResult::MR_NONE;
  int OperationTicks = 0;
  float OperationTime = 0;  // seconds
  OperationBonus Bonus;
  realtimeoperations::LooseConditions LooseConditions;
  realtimeoperations::LastDeath LastDeath;
  int FastAlarmExtraCostPayed = 0;
  int RefundedCosts = 0;                   // of units that came although the server refused their call
  std::map<std::string, int> CalledUnits;  // by unit type, without those that a scene brought

 protected:
  virtual void OnPostInit() {}
  virtual void OnInitObjectives() {}
  virtual void UpdateOperation(float timeElapsed);
  virtual void ShowOperationResultUI() {}
  virtual void DestroyGameObjectOutsideFromPlayground();

 private:
  using ServerObjective = backend::realtimeoperations::ServerRealTimeOperationObjective;

  void Attempt(const std::function<void()>& step);  // unless the operation is aborted; an exception aborts it
  bool ChooseEventGroup();
  const std::string& GetEventGroupName(const ServerObjective& objective) const;
  Routine LoadMap();
  void ShowLoadingProgress(float progress) const;
  void InitPath();
  void InitObjectives();
  void InitObjective(const ServerObjective& objective);
  void InitTarget(const Ptr<ObjectiveTarget>& target, TargetStates state);
  void SetupObjectives();
  void UnsetObjectives();
  void InitCamera();
  void CheckObjectives();
  void OnEventsTriggered(const std::string& triggerId);
  void ShowTriggerSuperVisorAndIcons(const std::string& triggerId);
  void Lose(OperationLooseCondition reason);
  void UpdateUnitPool(float timeElapsed);

  Ref<core::EventManager> eventManager;
  Ptr<MapAssembly> map;
  Ptr<EventGroupSetup> eventGroups;
  Ptr<OperationTriggers> triggers;
  Ptr<OperationHints> hints;
  Ptr<OperationWarnings> warnings;
  std::map<std::string, Ptr<Spline>> splines;  // by path tag
  Ref<SceneObject> unitsContainer;
  int randomValue = 0;  // index into each server objective's event groups
  int objectiveID = 0;  // the next key
  float timeSinceUnitsCounted = 0;
};

}  // namespace vantor::realtimeoperations
