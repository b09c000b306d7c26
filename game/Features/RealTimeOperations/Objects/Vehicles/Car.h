#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableMobileObject.h"

namespace vantor::realtimeoperations {

struct CarType;
class MonitorAnimationBehaviour;
class ProgressbarUI;
class WayNode;

// Every vehicle of an operation except the special-force helicopters: civil cars, wrecks, and the player's vehicles and boats.
class Car : public BurnableMobileObject {
 public:
  using Spots = std::vector<Ref<SceneObject>>;
  static constexpr float TowValueDefault = 100;

  Car();
  ~Car() override;

  VantorCarFunction CarFunction = VantorCarFunction::ECF_CIVILCAR_PARKED;
  realtimeoperations::SquadType SquadType = SquadType::SQUAD_NONE;  // also the name of its prototype
  std::string SplineTag = "VehiclePath";                            // the tag of the network that it drives on
  Ref<MonitorAnimationBehaviour> WaterCannon;
  bool EnableUpdate = true;
  bool ReturnToHomePosition = true;           // whether it comes back after leaving the map
  Ptr<Waypoint> BlockedPosition;              // the stop that it has reserved
  int voiceGender = -1, voiceVariation = -1;  // of its crew, chosen when it first speaks

  Spots Doors, EquipmentDoors;
  Spots ExitVehiclePositionsRight, ExitVehiclePositionsLeft;  // where its crew waits
  Spots RescuedPassengerPositions;                            // where persons who are cut free are laid down

  using VantorBaseObject::GetPrototype;
  Ptr<CarType> GetPrototype() const;  // null, with an error, if its prototype is of another kind
  void InitiatePrototype();
  SquadGroup GetSquadGroup() const;
  void SetSpeed(float value) override;

  void ActivateBlueLight();
  void DeactivateBlueLight();
  bool IsBlueLightActive() const { return blueLightActive; }
  void playSirenAudio();
  void playOpenDoorAudio();
  void playCloseDoorAudio();
  void ResetWaterCannon();

  bool HasRearEntrance() const { return SquadType == SquadType::SQUAD_RTW || SquadType == SquadType::SQUAD_RW; }  // for its crew
  bool isFullForCriminals() const;
  static bool noDrowningHumans();
  static bool noFreeTerrorists();

  Ptr<ProgressbarUI> ActionBar, StatusBar;
  void UpdateBars();
  void RemoveBars() override;

  // Wrecks.
  bool IsTowable = true;
  float LiftValue = 200, TowValue = TowValueDefault;  // the work that lifting and towing take
  WaypointList BlockedNodes;                          // freed when the wreck is removed
  Ref<SceneObject> WreckedDoorClosed, WreckedDoorOpened;

  WaypointList GetTowCarNodes() const;  // where a tow truck stops for it
  void AddTowCarNode(Ptr<Waypoint> stop) { towWaypoints.push_back(std::move(stop)); }
  void OnObjectiveCarWreckWasInit();
  bool IsAccessibleWreck() const { return CarFunction == VantorCarFunction::ECF_WRECK && !IsSunken && IsAccessible(); }
  void SetWreckedCarDoorState(bool open);
  void OnWreckRemoved();
  static void UnblockNodes(const WaypointList& nodes);

  void OnWake() override;

 protected:
  void EntityUpdate() override;

 private:
  Routine UpdateLight(Ref<SceneObject> light, float offset);
  void CheckNetwork() const;
  void UpdateHeatBar(const CarType& prototype);
  void UpdateActionBar();
  void UpdateLoadedIcons();
  int GetLoadedThreshold() const;

  Spots blueLights;  // objects that are switched on for each flash
  bool blueLightActive = false;
  std::vector<Ptr<RoutineTask>> flashes;
  std::vector<Ref<WayNode>> towCarNodes;
  WaypointList towWaypoints;

  FIELDS_IN_SOURCE(Car)
};

}  // namespace vantor::realtimeoperations
