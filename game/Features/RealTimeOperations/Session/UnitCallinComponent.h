#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Core/EventManager.h"

namespace vantor::realtimeoperations {

class Car;
class OperationBase;

// Spawns units that were called together one after the other, then removes itself.
class UnitCallinComponent : public Behaviour {
 public:
  static constexpr float TIME_BETWEEN_CALLIN = 1.3f;

  void Init(const Ptr<core::EventManager>& events, const Ptr<OperationBase>& runningOperation);
  void AddUnitToList(std::string unitName) { orderedList.push_back(std::move(unitName)); }
  void ClearList();  // spawns all waiting units at once

  void OnUpdate() override;
  FIELDS(UnitCallinComponent, BASE(Behaviour))

 private:
  bool IsLastUnitInTheWay() const;

  std::vector<std::string> orderedList;
  float waitForNextUnit = 0;
  Ref<Car> lastCar;
  glm::vec3 lastEntry{0};
  Ref<OperationBase> operation;
  Ptr<core::EventManager> eventManager;
};

}  // namespace vantor::realtimeoperations
