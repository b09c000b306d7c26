#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::constructions {

// The education center's place on the HQ map.
class EducationCenterConstructionContext : public GameContext {
 public:
  Property<glm::vec3> Position, IconPosition;
  Property<bool> ShowIcon;  // a video can be watched
  FIELDS(EducationCenterConstructionContext, BASE(GameContext), Position, IconPosition, ShowIcon)
};

}  // namespace vantor::constructions
