#pragma once
#include "game/Features/RealTimeOperations/Actions/ActionStack.h"
#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"

namespace vantor::ui {
class StatusIcons;
}

namespace vantor::realtimeoperations {

class ComponentUse;
class Human;
class MissingPersonComponent;

// An object that acts or is acted on: it has a queue of actions, takes water, and can be selected or highlighted as a target.
class VantorGameObject : public VantorBaseObject {
 public:
  static constexpr float MinimumActionRange = 1;
  static constexpr float MinSpeedForRunning = 1.9f;

  VantorGameObject();
  ~VantorGameObject() override;

  bool IsOperationRelevant = false;  // counts for the objectives
  bool IsSelectable = false;
  bool BecameVisible = false;          // the camera sees it
  bool IgnoredBySquad = false;         // a unit has reserved it
  bool BlockedBySpecialForce = false;  // a helicopter has claimed it
  Ptr<ui::StatusIcons> StatusIcon;     // never null; shown only on an operation's map
  std::vector<Ref<VantorGameObject>> TriggerList;
  std::vector<Ref<Human>> TargetingGapers;
  Ref<MissingPersonComponent> MissingSpot;
  Ptr<realtimeoperations::ComponentUse> ComponentUse;

  // Cranes and tow trucks.
  bool IsLiftable = false, InLiftingProcess = false, WasLifted = false, IsSunken = false;
  Ref<SceneObject> StoragePosition;   // where a crane sets it down
  Ref<SceneObject> VehicleAlignment;  // how a vehicle that works at it lines up

  bool HasRingMenu() const { return IsSelectable && IsSquad(); }
  bool IsBlockedByGaper() const { return !TargetingGapers.empty(); }
  bool IsAccessible() const { return !IsBurning() && !IsBlockedByGaper(); }  // to units that work at it
  std::string GetHelpIcon() const;
  bool CreateComponentUse();                     // false if it has one already
  glm::vec3 GetTop() const;                      // the middle of its box's top, or its position without a box
  float GetDistanceFrom(glm::vec3 point) const;  // to its box, or to its position without a box
  bool IsInSightFrom(glm::vec3 ground) const;    // of somebody who stands there: no building or tree is in between

  // Fire and water. Water adds up until the end of its next tick.
  virtual bool IsBurning() const { return false; }
  virtual bool IsBurnable() const { return false; }
  virtual void SetBurnable(bool burnable) {}
  virtual bool IsCoolable() const { return false; }
  virtual void ReceiveEnergy(VantorEnergyType type, float value);
  float GetWaterEnergy() const;
  void ClearEnergyList() { energyList.fill(0); }

  virtual void RemoveBars() {}
  virtual void UpdateHeldEquipment(bool forceLoad) {}

  // Creates an action in its queue: unit->Queue<ActionWait>()->Init(2).
  template <class T>
  Ptr<T> Queue(ActionInsertMode mode = ActionInsertMode::AIM_APPEND) {
    return New<T>(this, mode);
  }
  ActionStack& GetActionStack() { return actionStack; }
  const ActionStack& GetActionStack() const { return actionStack; }
  Ptr<Action> GetCurrentAction() const { return actionStack.GetCurrent(); }
  bool HasAnyActions() const { return !actionStack.IsEmpty(); }
  // These three match the exact class, not its subclasses.
  template <class T>
  Ptr<T> FindAction() const {
    return actionStack.FindAction<T>();
  }
  template <class T>
  bool HasAction() const {
    return actionStack.HasAction<T>();
  }
  template <class T>
  bool IsCurrentAction() const {
    return HasAnyActions() && typeid(*GetCurrentAction()) == typeid(T);
  }
  void ProcessActions(float timeElapsed);
  void ClearActions();  // cancels the running action and deletes all

  void OnWake() override;
  void OnDisable() override;

 protected:
  void EntityUpdate() override;

 private:
  bool IsSeen() const;
  void OnRingMenuAsked();

  ActionStack actionStack;
  std::array<float, static_cast<size_t>(VantorEnergyType::VantorIT_NUM_ENERGYTYPES)> energyList{};
  bool inClearActions = false;

  FIELDS(VantorGameObject, BASE(VantorBaseObject), IsOperationRelevant, IsSelectable, IsLiftable, IsSunken, StoragePosition,
         VehicleAlignment)
};

}  // namespace vantor::realtimeoperations
