#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::camera {

// Shows the scene, blurred, as it was when a full-screen window suspended its camera. It stays empty in a game without a window.
class SceneStill : public Widget {
 public:
  static void Capture();  // of the frame that was drawn last; every SceneStill shows it from now on

  void Paint(DrawList& list) const override;
  FIELDS(SceneStill, BASE(Widget))

 private:
  static inline int captures = 0;  // survives a restart, because a picture's name must never be used twice
};

}  // namespace vantor::camera
