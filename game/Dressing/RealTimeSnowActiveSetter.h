#pragma once
#include "game/Shell/EventManagerOperator.h"

namespace vantor::dressing {

// Shows something only on the operation maps where snow lies, or only on the others.
class RealTimeSnowActiveSetter : public shell::EventManagerOperator {
 public:
  Ref<SceneObject> Target;
  std::vector<std::string> SnowMaps;
  bool Invert = false;

  FIELDS(RealTimeSnowActiveSetter, BASE(EventManagerOperator), Target, SnowMaps, Invert)

 protected:
  void Init() override;

 private:
  void OnInitCamera();
};

}  // namespace vantor::dressing
