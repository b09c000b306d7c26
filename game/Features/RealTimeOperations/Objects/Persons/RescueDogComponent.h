#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class Human;

// What makes a person a rescue dog: it has a handler, who gives it a treat for each search.
class RescueDogComponent : public Behaviour {
 public:
  enum class Treat { None, Earned, OnItsWay };

  Ref<Human> DogOwner;
  Treat Tasty = Treat::None;

  void TakeTreatBack() {  // until the dog is called again
    if (Tasty == Treat::OnItsWay) Tasty = Treat::Earned;
  }

  void OnStart() override;
  FIELDS(RescueDogComponent, BASE(Behaviour), DogOwner)
};

}  // namespace vantor::realtimeoperations
