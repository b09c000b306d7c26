#pragma once
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"

namespace vantor::realtimeoperations {

struct AircraftType;

// A special-force helicopter: appears near the camera, flies to its target, does its job, flies back and removes itself.
class Aircraft : public VantorMobileObject {
 public:
  Aircraft() { Type = ActorType::AT_AIRCRAFT; }

  realtimeoperations::SquadType SquadType = SquadType::SQUAD_NONE;  // also the name of its prototype
  bool ReturnToHomePosition = true;

  void InitiatePrototype();
  static Ptr<VantorGameObject> findValidTarget(const AircraftType& prototype);  // also removes it from the session's list
  void BeginCall() const;                                                       // its work begins
  void SpendCall() const;                                                       // its work is done
  void BringCallBack() const;                                                   // there was nothing to do

  void OnWake() override;
  void OnStart() override;
  FIELDS(Aircraft, BASE(VantorMobileObject), SquadType)

 private:
  void AppearBehindCamera(glm::vec3 target);
  void QueueExtinguishing(const Ptr<VantorGameObject>& target);
  void QueueRescue(const Ptr<Human>& person);

  glm::vec3 startPosition{0};
};

}  // namespace vantor::realtimeoperations
