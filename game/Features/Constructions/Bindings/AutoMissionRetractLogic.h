#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::constructions {

// Where the HQ's streets end: its children are the places through which vehicles leave the picture.
class LastLanePart : public Behaviour {
 public:
  FIELDS(LastLanePart, BASE(Behaviour))
};

// A vehicle that leaves its depot for an automatic mission: it is only there to be seen.
class AutoMissionRetractLogic : public Behaviour {
 public:
  std::vector<glm::vec3> Path;
  float TimeTillSpawn = 0;  // seconds, in which it is not shown

  // Sends vehicles along a path through the scene, one a second.
  static void Send(const std::string& unitTypeId, int count, const std::vector<glm::vec3>& path);
  void OnUpdate() override;
  FIELDS(AutoMissionRetractLogic, BASE(Behaviour))

 private:
  void DriveTowards(glm::vec3 target);

  float moveSpeed = 5;
};

}  // namespace vantor::constructions
