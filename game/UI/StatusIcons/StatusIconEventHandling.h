#pragma once
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::ui {

// Sits on the display of status icons, so that their indicators at the screen's edge come and go with it.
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
