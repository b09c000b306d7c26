#pragma once
#include "engine/Core/Enum.h"

namespace vantor::shell {

ENUM(QualityLevel, None, Low, Medium, High)
ENUM(DisplayResolution, Quarter, Half, Full, Double)
ENUM(ParticleEmitter, No, Few, Medium, All)
ENUM(AmbientPersons, No, All)
ENUM(TaggedObjects, No, Low, Medium, High)

// What a quality level shows.
struct QualitySetting {
  shell::DisplayResolution DisplayResolution;  // of the scene, compared with the window's
  shell::ParticleEmitter ParticleEmitter;      // how much of fire, smoke and water is drawn
  shell::AmbientPersons AmbientPersons;        // passers-by in operations
  shell::TaggedObjects TaggedObjects;          // which of the objects with a QualityTagComponent stay
  bool BorderFog;                              // around operation maps
  bool Shadows;
  bool SmoothEdges;
};

}  // namespace vantor::shell
