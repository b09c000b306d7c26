#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class Human;

// What thugs and terrorists share: they watch the persons around them.
class GangsterBehaviour : public Behaviour {
 public:
  void OnStart() override;
  FIELDS(GangsterBehaviour, BASE(Behaviour))

 protected:
  std::vector<Ptr<Human>> GetPersonsInRange(float radius) const;  // excluding other gangsters

  Ref<Human> self;
};

}  // namespace vantor::realtimeoperations
