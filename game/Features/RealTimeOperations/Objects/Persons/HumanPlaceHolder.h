#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::realtimeoperations {

// Stands beside a `Human` that has no body yet, so that a map only pays for the persons that its operation needs.
class HumanPlaceHolder : public Behaviour {
 public:
  std::string Name;    // for messages
  std::string prefab;  // the template that supplies the model, the colliders and the agent

  bool IsInitialized() const { return isInit; }
  void Instantiate();  // only the first successful call does anything

 private:
  bool isInit = false;

  FIELDS(HumanPlaceHolder, BASE(Behaviour), Name, prefab)
};

}  // namespace vantor::realtimeoperations
