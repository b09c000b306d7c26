#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

class Human;
class ProgressbarUI;

// What is shown above a person, or above the vehicle that carries it: a bar for its work or its health, and icons for what it needs.
class HumanStatus {
 public:
  void Update(Human& person, float timeElapsed, bool isInView);
  void RemoveBar();

 private:
  void UpdateBar(Human& person);
  void RefreshIcons(Human& person) const;

  Ptr<ProgressbarUI> bar;
  bool wasInView = false;
  float timeSinceIcons = 0;
};

}  // namespace vantor::realtimeoperations
