#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class Car;
class OperationBase;

// Lets the units that were called enter one after the other, then removes itself.
class UnitCallinComponent : public Behaviour {
 public:
  static constexpr float TIME_BETWEEN_CALLIN = 1.3f;

  static void Add(const std::string& unitName);  // to those who wait to enter the running operation
  static void ClearList();                       // spawns all waiting units at once

  void OnUpdate() override;
  FIELDS(UnitCallinComponent, BASE(Behaviour))

 private:
  bool IsLastUnitInTheWay() const;

  void Spawn(const std::string& unitName);

  std::deque<std::string> orderedList;
  float waitForNextUnit = 0;
  Ref<Car> lastCar;
  glm::vec3 lastEntry{0};
  Ref<OperationBase> operation;
};

}  // namespace vantor::realtimeoperations
