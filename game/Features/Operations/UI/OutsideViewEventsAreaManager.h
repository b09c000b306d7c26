#pragma once
#include "game/Camera/AdjustCameraBoundsBehaviour.h"

namespace vantor::operations {

class OutsideViewEventItem;

// Placed on an area of the map. While the area has events and none is in view, it shows an icon at the view's edge that points there, and
// takes the camera there when it is tapped.
class OutsideViewEventsAreaManager : public Behaviour {
 public:
  Ref<camera::AdjustCameraBoundsBehaviour> cameraPositioner;
  Ref<SceneObject> hintIcon;  // its button shows the area
  Ref<SceneObject> arrow;     // a widget that points up

  void Register(const Ref<OutsideViewEventItem>& item);
  void Unregister(const Ref<OutsideViewEventItem>& item);

  void OnWake() override;
  void OnEnable() override;
  void OnUpdate() override;
  FIELDS(OutsideViewEventsAreaManager, BASE(Behaviour), cameraPositioner, hintIcon, arrow)

 private:
  bool IsComplete() const { return cameraPositioner && hintIcon && arrow; }
  void PlaceHint();
  bool IsCovered(glm::vec2 place) const;
  void ShowArea();

  std::vector<Ref<OutsideViewEventItem>> activeEvents;
};

}  // namespace vantor::operations
