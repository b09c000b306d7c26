#pragma once
#include "game/Shell/EventManagerOperator.h"

namespace vantor::dressing {

// Shows each of the grounds as long as no construction stands on the HQ's land under its model.
class FreeLandDressing : public shell::EventManagerOperator {
 public:
  Ref<SceneObject> Grounds;
  FIELDS(FreeLandDressing, BASE(EventManagerOperator), Grounds)

 protected:
  void Init() override;

 private:
  void Refresh();
};

}  // namespace vantor::dressing
