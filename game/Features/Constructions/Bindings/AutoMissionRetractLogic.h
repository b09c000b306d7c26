#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::constructions {

class DepotVehicleSpawnPoint;

// The end of the HQ's streets. Its children are the waypoints along which vehicles leave the view.
class LastLanePart : public Behaviour {
 public:
  FIELDS(LastLanePart, BASE(Behaviour))
};

// A purely decorative vehicle that leaves its depot for an automatic mission.
class AutoMissionRetractLogic : public Behaviour {
 public:
  // Sends vehicles from a depot's occupied parking places along a lane, one per second. If there are too few, all leave from the first.
  static void Send(const SceneObject& depot, const std::string& unitTypeId, int count, const std::vector<glm::vec3>& lane);
  static void RemoveAll();

  void OnUpdate() override;
  FIELDS(AutoMissionRetractLogic, BASE(Behaviour))

 private:
  Routine SpawnUnit(Ref<DepotVehicleSpawnPoint> spawnPoint, float timeTillSpawn, bool isFollowed);
  void DriveTowards(glm::vec3 target);

  std::vector<glm::vec3> path;
  bool isDriving = false;
  float secondsAtEnd = 0;
  float moveSpeed = 5.05f;
};

}  // namespace vantor::constructions
