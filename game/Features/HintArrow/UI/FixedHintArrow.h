#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::hintarrow {

// Shows its sign while a flag of the game's HintArrowContext is set. It sits inside the control that it points at, so it follows that
// control through layouts and lists, and needs nothing of the window's own context.
class FixedHintArrow : public Behaviour {
 public:
  std::string Flag;
  Ref<SceneObject> Sign;
  int ChildIndex = -1;  // within a list, shows only in the item at this index

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(FixedHintArrow, BASE(Behaviour), Flag, Sign, ChildIndex)

 private:
  bool IsInChosenItem() const;

  const Member* flag = nullptr;
};

}  // namespace vantor::hintarrow
