#pragma once
#include "engine/Physics/Physics.h"

namespace vantor::realtimeoperations {

class Human;

// What thugs and terrorists share: a trigger sphere around them, and the persons inside it.
class GangsterBehaviour : public Behaviour, public TriggerListener {
 public:
  void OnTriggerEnter(const Ptr<Collider>& other) override;
  void OnTriggerExit(const Ptr<Collider>& other) override;
  FIELDS(GangsterBehaviour, BASE(Behaviour))

 protected:
  void Watch(float radius);  // sets up the sphere
  virtual void OnPersonLeft(const Ptr<Human>& person) {}

  Ref<Human> self;
  std::vector<Ref<Human>> targets;  // a person is listed once for each of its colliders
};

}  // namespace vantor::realtimeoperations
