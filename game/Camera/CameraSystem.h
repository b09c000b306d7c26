#pragma once
#include "game/Shell/EventManagerOperator.h"

namespace vantor::camera {

// The HQ's camera. The HQ is loaded once it stands.
class CameraSystem : public shell::EventManagerOperator {
 public:
  FIELDS(CameraSystem, BASE(EventManagerOperator))

 protected:
  void Init() override;
};

}  // namespace vantor::camera
