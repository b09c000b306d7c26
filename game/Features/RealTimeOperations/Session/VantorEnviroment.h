#pragma once
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"

namespace vantor::realtimeoperations {

class Aircraft;
class Bomb;
class Car;
class House;
class HouseRescuePersonComponent;
class Human;
class MissingPersonComponent;
class OpenableContainerObject;
class SimpleObject;
class VantorBaseObject;
class VantorGameObject;
class VantorMobileObject;
class Vegetation;

// The registry of an operation's objects, with the queries that objectives and commands need.
class VantorEnviroment : public Object {
 public:
  using GameObjects = std::vector<Ptr<VantorGameObject>>;
  using MobileObjects = std::vector<Ptr<VantorMobileObject>>;

  static VantorEnviroment& Current();  // the session's

  // The enabled objects. Switching one on or off changes these lists: copy a list before a loop that does so.
  std::vector<Ref<VantorBaseObject>> BaseObjectList;
  std::vector<Ref<Human>> HumanList;
  std::vector<Ref<Car>> CarList;
  std::vector<Ref<Aircraft>> AircraftList;
  std::vector<Ref<House>> HouseList;
  std::vector<Ref<Vegetation>> VegetationList;
  std::vector<Ref<SimpleObject>> ObjectList, HydrantList;
  std::vector<Ref<OpenableContainerObject>> OpenableObjectList;

  // These keep an object that is switched off, and hold a null for one that is destroyed.
  std::vector<Ref<Human>> InactiveHumanList;  // inside a house or a vehicle
  std::vector<Ref<Human>> GaperList;
  std::vector<Ref<Car>> TowCarList;
  std::vector<Ref<VantorGameObject>> LiftableObjects;
  std::vector<Ref<SimpleObject>> DefectObjects;
  std::vector<Ref<Bomb>> BombList;
  std::vector<Ref<HouseRescuePersonComponent>> WindowPersonList;
  std::vector<Ref<MissingPersonComponent>> MissingPersonList;
  std::unordered_map<std::string, Ref<VantorBaseObject>> AllLoadedObjects;  // by their id in the map

  void AddActor(const Ptr<VantorBaseObject>& object);
  void RemoveActor(const Ptr<VantorBaseObject>& object);
  void AddHydrant(const Ptr<SimpleObject>& hydrant);
  void AddWreck(const Ptr<Car>& wreck);
  void AddLiftable(const Ptr<VantorGameObject>& load);
  void RegisterInactiveHuman(const Ptr<Human>& person, bool isInactive);
  void Clear();

  // --- The scene

  void UpdateInactiveHumans(float timeElapsed);
  static bool IsTargetOnScreen(const Ptr<VantorBaseObject>& target);
  static Ptr<VantorGameObject> GetObjectInEventGroup(const std::string& eventGroupName, const std::string& objectName);
  void CheckIfSquadObjectisCovered() const;

  // --- Counting persons

  int GetNumberOfDeadPersons(bool onlyNotChecked) const;
  int GetNumberOfDrowningPersons() const;
  int GetNumberOfInjuredPersons(bool onlySquad) const;
  int GetNumberOfGangsters(GangsterTyp type) const;
  int GetNumberOfFreeGangster(GangsterTyp type) const;

  // --- Counting objects

  int GetNumberOfDefectObjects() const;
  int GetNumberOfBombs() const;
  int GetNumberOfBurningObject() const;

  // --- Finding targets

  static bool IsPossibleTarget(const VantorGameObject& object);  // of an order: what is visible, and search areas
  GameObjects GetPossibleTargets() const;
  MobileObjects GetInjuredPersons() const;  // including the dead
  GameObjects GetBurningObjects() const;
  bool IsFireActive() const;
  static bool ExtinguisherAllowed(const Ptr<VantorGameObject>& target);
  // The caller's own hydrant if it reaches the target. Else the nearest free one that does, of those with a clear line if there are any.
  Ptr<SimpleObject> GetFreeHydrant(const Ptr<VantorMobileObject>& caller, const Ptr<VantorGameObject>& target) const;

  // --- Finding units and neighbours

  MobileObjects GetAllSquadOfTyp(ActorType actorType, SquadType type) const;
  MobileObjects GetAllSquads(ActorType actorType) const;
  MobileObjects GetAllSquads() const;
  Ptr<VantorMobileObject> GetClosestSquad(glm::vec3 position, ActorType actorType, SquadType type, bool alsoUnselectable) const;
  std::vector<Ptr<Human>> GetHumansInCircle(glm::vec3 centre, float radius) const;
  bool LiesSomebodyInCircle(glm::vec3 centre, float radius, const std::vector<Ref<VantorGameObject>>& exceptFor = {}) const;

 private:
  void AddToTypedLists(const Ptr<VantorBaseObject>& object);
  template <class Test>
  int CountAllPersons(Test test) const;

  int nextActorID = 1;
};

}  // namespace vantor::realtimeoperations
