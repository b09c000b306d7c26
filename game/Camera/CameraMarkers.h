#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::camera {

// A point that an operation's or a cutscene's camera looks at.
class CameraStartPositionBehaviour : public Behaviour {
 public:
  std::string Name;
  FIELDS(CameraStartPositionBehaviour, BASE(Behaviour), Name)
};

ENUM(BorderFogSide, S = 0, W = 1, N = 2, E = 3);

// A strip of fog along one edge of an operation's area.
class BorderFogBehaviour : public Behaviour {
 public:
  BorderFogSide Side = BorderFogSide::S;
  FIELDS(BorderFogBehaviour, BASE(Behaviour), Side)
};

}  // namespace vantor::camera
