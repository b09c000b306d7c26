#pragma once
#include "engine/Input/Gesture.h"
#include "game/Input/Block.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::constructions {
class ConstructionContext;
}

namespace vantor::positioning {

// A long press lifts a construction, and a touch picks up the one that is being placed. Its object has the recognisers for both. While a
// finger rests on the map, a second one opens no window, but it can pinch.
class StartPositioningAction : public shell::EventManagerOperator {
 public:
  void OnLongPress(const Ptr<Gesture>& gesture);
  void OnSelect(const Ptr<Gesture>& gesture);
  void OnDrag() { OnRelease(); }
  void OnRelease() { buttons = nullptr; }  // before what the tap has asked for
  FIELDS(StartPositioningAction, BASE(EventManagerOperator), OnLongPress, OnSelect, OnDrag, OnRelease)

 protected:
  void Init() override;

 private:
  static bool CanBeLifted(const constructions::ConstructionContext& construction);

  void OnBlockAllGestures(bool areBlocked) { isBlocked = areBlocked; }

  bool isBlocked = false;
  Ptr<input::Block> buttons;  // while a finger rests on the map
};

}  // namespace vantor::positioning
