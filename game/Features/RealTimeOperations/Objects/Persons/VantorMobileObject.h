#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::engine {
class Animator;
}

namespace vantor::realtimeoperations {

struct Waypoint;

// An object that moves and can carry persons: the base of persons, vehicles, aircraft and containers. It doesn't limit who boards.
class VantorMobileObject : public VantorGameObject {
 public:
  using Persons = std::vector<Ref<Human>>;

  VantorMobileObject();
  ~VantorMobileObject() override;

  bool BlockCommands = false;  // it refuses the player's commands
  bool AwaitsOrder() const;

  float GetSpeed() const { return speed; }
  virtual void SetSpeed(float value) { speed = value; }
  float GetMaxSpeed() const;
  Ptr<Waypoint> GetHomePosition() const;
  void SetHomePosition(const Ptr<Waypoint>& waypoint);  // frees the previous one

  // --- Passengers

  Persons PassengerList;  // everybody aboard, in boarding order; a scene lists those who are inside from the start
  Persons PersonalList, PatientList, CriminalList;
  Persons InitialPassengerList;                              // the crew that has left it and is called back for a retreat
  std::vector<std::string> StartPersonal;                    // the templates of its crew: "persons/F_PERS_FWM"
  std::vector<Ref<SceneObject>> PassengerDecorationObjects;  // one is shown for each passenger
  bool autoPositionPassenger = true;                         // unloading places the person

  int GetPassengerCount() const { return static_cast<int>(PassengerList.size()); }
  bool IsPassengerPatient(const Ptr<Human>& passenger) const;
  bool IsPassengerPersonal(const Ptr<Human>& passenger) const;
  void SetEnableLoadPassenger(bool enable) { enableLoadPassenger = enable; }
  void LoadPassenger(const Ptr<Human>& target);  // also loads anyone it carries

  // These return the person who got off, or null. Without a passenger they take the first.
  Ptr<Human> UnloadPassengerNoPos(Ptr<Human> passenger);
  Ptr<Human> UnloadPassenger(const SceneObject& beside, float deltaRight);
  Ptr<Human> UnloadPassenger(const Ptr<Human>& passenger, const SceneObject& beside, float deltaRight);

  // --- Animation. Without an animator, setting does nothing and reading gives false or 0.

  Ptr<Animator> GetAnimator() const;
  void SetAnimatorTrigger(std::string_view name);
  void SetAnimatorBool(std::string_view name, bool value);
  void SetAnimatorFloat(std::string_view name, float value);
  void SetAnimatorInteger(std::string_view name, int value) { SetAnimatorFloat(name, static_cast<float>(value)); }
  bool GetAnimatorBool(std::string_view name) const;
  int GetAnimatorInteger(std::string_view name) const;
  bool CheckAnimationName(std::string_view animationName) const;
  void SetAnimatorBoolWithDelay(std::string parameter, bool value, float delay);
  Routine UpdateAnimatorWithDelay(std::string parameter, bool value, float delay);

  bool IsBaseObject() const override { return false; }
  bool SetPrototype(const std::string& name) override;
  void OnWake() override;
  void OnStart() override;

 protected:
  void SetUnitPrototype(SquadType type);  // the prototype of the same name
  void FindAnimator();

 private:
  void LoadStartPersonal();
  void UpdatePassengerDecoration();

  float speed = 0;
  Ref<Waypoint> homePosition;
  Ref<Animator> animator;
  bool enableLoadPassenger = true;

  FIELDS_IN_SOURCE(VantorMobileObject)
};

}  // namespace vantor::realtimeoperations
