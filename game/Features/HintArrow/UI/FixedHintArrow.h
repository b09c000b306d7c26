#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::hintarrow {

// Shows its sign while a flag of the game's HintArrowContext is set. It stands inside the control that it points at, so it follows
// that control through layouts and lists, and needs nothing of the window's own context.
class FixedHintArrow : public Behaviour {
 public:
  std::string Flag;
  Ref<SceneObject> Sign;
  int ChildIndex = -1;  // inside the items of a list: only in the item at this place

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(FixedHintArrow, BASE(Behaviour), Flag, Sign, ChildIndex)

 private:
  bool IsInChosenItem() const;

  const Member* flag = nullptr;
};

}  // namespace vantor::hintarrow
