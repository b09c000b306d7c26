#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Spreads the placeholders of a fire over the roofs and walls of the models beside its object, so that any model can burn without
// flames placed by hand.
class FlameLayout : public Behaviour {
 public:
  std::string Effect;   // a template in Particle/Fire
  std::string Smoke;    // another such template; one column of it rises from the roof
  float Spacing = 3;    // metres between two flames; more on a model that would otherwise need too many
  float Size = 1;       // the flames' size at this spacing
  bool OnWalls = true;  // only for a model that is at least one storey high

  void AddPlaceholders();  // only the first call does anything
  FIELDS(FlameLayout, BASE(Behaviour), Effect, Smoke, Spacing, Size, OnWalls)

 private:
  void AddPlaceholder(const std::string& effect, glm::vec3 position, float scale, const char* tag);

  bool isLaidOut = false;
};

}  // namespace vantor::realtimeoperations
