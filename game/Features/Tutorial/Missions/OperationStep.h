#pragma once
#include <set>

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Missions/OperationHintController.h"

namespace vantor::tutorial {

// A main step that is played inside an operation. It limits the units and commands at hand, and says what to do next.
class OperationStep : public TutorialStep {
 public:
  void Update() override;
  virtual Guidance GetGuidance(const OperationHintController& guide) const = 0;
  bool IsFetchingEquipment() const { return isFetchingEquipment; }

 protected:
  using Screen = operations::RealTimeOperationEvent;
  using enum rto::SquadType;
  using enum rto::CommandType;

  void SetEventListeners() override;
  Ptr<TutorialHintController> CreateHintController() override;
  void OnEnded() override;

  // Only units of these kinds can be selected, including those that arrive or get out later.
  void AllowUnits(std::set<rto::SquadType> kinds) { allowedUnits = std::move(kinds); }
  std::function<void()> Allowing(std::set<rto::SquadType> kinds);  // the same, as the start of a sub-step
  // And reports that the player is asked to select one, which has an id of its own.
  std::function<void()> AskingFor(rto::SquadType kind, EventWith<> selection);
  void AllowAllUnits() { allowedUnits.reset(); }
  void BlockCommands(std::initializer_list<rto::CommandType> commands);  // and frees all others
  void SetAll(std::initializer_list<EventWith<bool>> switches, bool isOn);

  bool HaveArrived(std::initializer_list<rto::SquadType> vehicles) const;
  bool HaveCrewsLeft(std::initializer_list<rto::SquadType> vehicles) const;
  // Ends the sub-step by its event, even if the condition was met before the sub-step began.
  void EndWhen(TutorialStepEvent id, bool condition, EventWith<> endEvent);

 private:
  void ApplyUnitLocks();
  void OnUnitReachedHome(const Ptr<rto::VantorGameObject>& vehicle);
  void OnUnitExitCar(const Ptr<rto::VantorGameObject>& vehicle);
  void OnCmdEquipmentChanged() { isFetchingEquipment = true; }
  void OnEquipmentChanged() { isFetchingEquipment = false; }

  std::optional<std::set<rto::SquadType>> allowedUnits;
  std::vector<Ref<rto::VantorGameObject>> lockedUnits;
  std::set<rto::SquadType> arrived, leftByCrew;
  bool isFetchingEquipment = false;
};

}  // namespace vantor::tutorial
