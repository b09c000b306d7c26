#include "game/Camera/SceneStill.h"

#include "engine/Graphics/Pictures.h"
#include "game/Camera/CameraUtils.h"

namespace vantor::camera {

static constexpr int stillHeight = 180;  // pixels, at most

static std::string NameOfStill(int number) { return "still/" + std::to_string(number); }

// Mixes each pixel with its two neighbours in one direction.
static PixelPicture Soften(const PixelPicture& picture, glm::ivec2 direction) {
  const auto offsetOf = [&](glm::ivec2 pixel) {
    pixel = glm::clamp(pixel, glm::ivec2(0), picture.Size - 1);
    return 4 * static_cast<size_t>(pixel.y * picture.Size.x + pixel.x);
  };
  PixelPicture soft = picture;
  for (glm::ivec2 pixel(0); pixel.y < picture.Size.y; ++pixel.y)
    for (pixel.x = 0; pixel.x < picture.Size.x; ++pixel.x) {
      const size_t before = offsetOf(pixel - direction), own = offsetOf(pixel), after = offsetOf(pixel + direction);
      for (int channel = 0; channel < 3; ++channel)
        soft.Bytes[own + channel] = (picture.Bytes[before + channel] + picture.Bytes[own + channel] + picture.Bytes[after + channel]) / 3;
      soft.Bytes[own + 3] = 255;
    }
  return soft;
}

void SceneStill::Capture() {
  if (!CameraUtils::DrawnScene) return;
  auto picture = CameraUtils::DrawnScene();
  if (picture.Bytes.empty()) return;
  while (picture.Size.y > stillHeight) picture = CameraUtils::Halve(picture);
  Pictures::Remove(NameOfStill(captures));
  Pictures::Add(NameOfStill(++captures), Soften(Soften(picture, {1, 0}), {0, 1}));
}

void SceneStill::Paint(DrawList& list) const {
  if (captures > 0) list.Add(ImageShape{.Area = GetArea(), .Picture = NameOfStill(captures), .Stretched = true});
}

}  // namespace vantor::camera
