#pragma once
#include "game/Camera/AdjustCameraBoundsBehaviour.h"

namespace vantor::operations {

class OutsideViewEventItem;

// Placed on an area of the map. While the area has events and none is in view, it shows an icon at the view's edge that points there.
class OutsideViewEventsAreaManager : public Behaviour {
 public:
  Ref<camera::AdjustCameraBoundsBehaviour> cameraPositioner;
  Ref<SceneObject> hintIcon;
  Ref<SceneObject> arrow;  // a widget that points up

  void Register(const Ref<OutsideViewEventItem>& item);
  void Unregister(const Ref<OutsideViewEventItem>& item);

  void OnWake() override;
  void OnEnable() override;
  void OnUpdate() override;
  FIELDS(OutsideViewEventsAreaManager, BASE(Behaviour), cameraPositioner, hintIcon, arrow)

 private:
  bool IsComplete() const { return cameraPositioner && hintIcon && arrow; }
  void PlaceHint();

  std::vector<Ref<OutsideViewEventItem>> activeEvents;
};

}  // namespace vantor::operations
