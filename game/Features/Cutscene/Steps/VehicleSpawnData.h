#pragma once
#include "game/Features/Cutscene/Steps/CutsceneElement.h"

namespace vantor::cutscene {

// Brings a unit into the operation: it drives in when its step starts, or stands parked from the beginning.
class VehicleSpawnData : public CutsceneElement {
 public:
  using Category = realtimeoperations::WayPointCategories;

  std::string unitType;
  Category spawnWaypoint = Category::MAP_ENTRY, parkingWaypoint = Category::HOME_POSITION, exitWaypoint = Category::MAP_EXIT;
  bool driveIntoMap = false;
  bool followWithCamera = false;  // until it arrives, which ends the step

  FIELDS(VehicleSpawnData, BASE(CutsceneElement), unitType, spawnWaypoint, parkingWaypoint, exitWaypoint, driveIntoMap, followWithCamera)

 private:
  void BeforeStart() override;
  void OnStepStarted() override;
  Routine ParkAtOnce();
  Routine FollowWithCamera();

  Ref<realtimeoperations::VantorMobileObject> unit;
};

}  // namespace vantor::cutscene
