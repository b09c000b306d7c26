/*
 * Keeps one blurred, reduced copy of the last drawn frame among the pictures, under a numbered
 * name that Paint uses once a capture has succeeded.
 */
#include "game/Camera/SceneStill.h"

#include "engine/Graphics/Pictures.h"
#include "game/Camera/CameraUtils.h"
#include "game/Toolbox/TextureBlur.h"

namespace vantor::camera {

static constexpr int stillHeight = 180;  // pixels, at most

static std::string NameOfStill(int number) { return "still/" + std::to_string(number); }

void SceneStill::Capture() {
  // Without a frame both returns leave the counter alone, so the earlier still remains on show.
  if (!CameraUtils::DrawnScene) return;
  auto picture = CameraUtils::DrawnScene();
  if (picture.Bytes.empty()) return;
  while (picture.Size.y > stillHeight) picture = CameraUtils::Halve(picture);
  Pictures::Remove(NameOfStill(captures));
  Pictures::Add(NameOfStill(++captures), toolbox::FastBlur(picture, 2, 1));
}

void SceneStill::Paint(DrawList& list) const {
  if (captures > 0) list.Add(ImageShape{.Area = GetArea(), .Picture = NameOfStill(captures), .Stretched = true});
}

}  // namespace vantor::camera
