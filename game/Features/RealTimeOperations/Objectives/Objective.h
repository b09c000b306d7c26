#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Features/RealTimeOperations/Commands/CommandType.h"
#include "game/Features/RealTimeOperations/Data/OperationTypes.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"

namespace vantor::help {
class HelpObjectiveContext;
}

namespace vantor::realtimeoperations {

using backend::realtimeoperations::OperationLooseCondition;
using backend::realtimeoperations::TargetStates;
using backend::realtimeoperations::TargetTypes;
using ObjectiveTarget = backend::realtimeoperations::ServerRealTimeOperationObjective::Target;

// One goal of an operation: binds the scene objects that the server's targets name and counts how many are resolved.
class Objective : public Object {
 public:
  Objective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);
  ~Objective() override;

  ObjectivesKind GetDefinition() const { return kind; }
  const std::vector<Ptr<ObjectiveTarget>>& GetTargets() const { return definitions; }
  void AddDefinition(Ptr<ObjectiveTarget> definition) { definitions.push_back(std::move(definition)); }

  // The commands that act on its targets, the most important first.
  virtual std::vector<CommandType> GetCommands() const { return {}; }
  virtual std::vector<SquadType> GetUnitsFor(CommandType command) const;  // the units that can carry it out
  void InitHelpContext(help::HelpObjectiveContext& page) const;           // appends the topics of its class

  // Finds, shows and prepares the targets below the map's root. One that is missing or unusable does not count.
  void Setup(const SceneObject& mapRoot);

  int GetCurrentState() const { return currentState; }    // resolved targets
  int GetCurrentTarget() const { return currentTarget; }  // all targets, resolved or not
  bool IsFullfilled() const { return currentState >= currentTarget; }
  // For the lists that the player reads, in which no count falls: who drops out is done with as well.
  virtual int CountSettled() const { return currentState + dropped; }
  int CountAll() const { return currentTarget + dropped; }
  bool IsOpen(const Ptr<VantorBaseObject>& target) const;

  void IncreaseCurrentTarget(const Ptr<VantorBaseObject>& target);  // a new target appeared
  void IncreaseCurrentState(const Ptr<VantorBaseObject>& target);   // it was resolved
  void DecreaseCurrentTarget(const Ptr<VantorBaseObject>& target);  // it dropped out unresolved
  void DoObjectiveChanged();

  Event<> ObjectiveChanged;
  std::vector<Ref<VantorBaseObject>> CurrentTargetObjects;  // still open; destroyed ones are null
  bool ObjectiveIsAchieved = false, ObjectiveIsAchievedwithTimeBonus = false, ObjectiveFailed = false;
  OperationLooseCondition LooseCondition = OperationLooseCondition::NONE;  // why it failed
  int ObjectiveID = 0;                                                     // set for mission objectives

 protected:
  // Prepares one object as a target; returns whether it counts as open.
  virtual bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) = 0;

  template <class Hub>
  void OpenOn(Hub event) {
    BehaviourEventHubs::AddListener(event, {this, &Objective::OnAppeared});
  }
  template <class Hub>
  void FulfilOn(Hub event) {
    BehaviourEventHubs::AddListener(event, {this, &Objective::OnResolved});
  }
  template <class Hub>
  void DropOn(Hub event) {
    BehaviourEventHubs::AddListener(event, {this, &Objective::OnDropped});
  }
  void Fail(OperationLooseCondition reason);
  static bool Reject(const VantorBaseObject& object, std::string_view reason);  // logs it and returns false
  static bool IsVehicle(const ObjectiveTarget& target) { return target.Type == TargetTypes::Car || target.Type == TargetTypes::CarWreck; }

  bool sharesHub = false;  // the events are also about objects that are not its targets, but perhaps those of another objective

 private:
  bool SetupTarget(const SceneObject& mapRoot, const ObjectiveTarget& target);
  void OnAppeared(const Ptr<VantorBaseObject>& target);
  void OnResolved(const Ptr<VantorBaseObject>& target);
  void OnDropped(const Ptr<VantorBaseObject>& target);
  void UpdateAchieved();

  std::vector<Ptr<ObjectiveTarget>> definitions;
  ObjectivesKind kind;
  int currentState = 0, currentTarget = 0, dropped = 0;
  int oldStateSinceLastChange = 0;
};

}  // namespace vantor::realtimeoperations
