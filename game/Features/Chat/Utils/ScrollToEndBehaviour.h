#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::chat {

// Keeps the newest line of the list on or above its object in view: scrolls to the end when the list appears or changes its length.
class ScrollToEndBehaviour : public Behaviour {
 public:
  void OnEnable() override { shownHeight = -1; }
  void OnUpdate() override;
  FIELDS(ScrollToEndBehaviour, BASE(Behaviour))

 private:
  float shownHeight = -1;
};

}  // namespace vantor::chat
