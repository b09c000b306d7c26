#pragma once
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::ui {

// Attached to the status icons' display, so that their screen-edge indicators appear and disappear with it.
class StatusIconEventHandling : public Behaviour {
 public:
  void Follow(const Ptr<StatusIcons>& statusIcons) {
    icons = statusIcons;
    icons->SetDisplayActive(IsActive());
  }

  void OnEnable() override {
    if (icons) icons->SetDisplayActive(true);
  }
  void OnDisable() override {
    if (icons) icons->SetDisplayActive(false);
  }
  // A display that was attached to a vehicle or a house is not destroyed with its owner.
  void OnUpdate() override {
    if (!icons || !icons->HasOwner()) GetObject().Destroy();
  }
  FIELDS(StatusIconEventHandling, BASE(Behaviour))

 private:
  Ref<StatusIcons> icons;
};

}  // namespace vantor::ui
