#pragma once
#include "engine/Core/Enum.h"

namespace vantor::shell {

ENUM(QualityLevel, None, Low, Medium, High)
ENUM(AmbientPersons, No, All)
ENUM(TaggedObjects, No, Low, Medium, High)

// What a quality level shows.
struct QualitySetting {
  shell::AmbientPersons AmbientPersons;  // passers-by in operations
  shell::TaggedObjects TaggedObjects;    // which of the objects with a QualityTagComponent stay
  bool BorderFog;                        // around operation maps
  bool Shadows;
  bool SmoothEdges;
};

}  // namespace vantor::shell
