#pragma once
#include "engine/Graphics/Picture.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

class CameraUtils {
 public:
  // Where the camera shows a point in the middle of the picture, at its own height and with its own view.
  // Where it is now, if it doesn't look towards that height.
  static glm::vec3 GetCameraPositionByLookAtPosition(const EasedMovementBehaviour& camera, glm::vec3 lookAtPosition);

  // How much of a plane at a distance it sees.
  static glm::vec2 GetCameraFrustum(const Camera& camera, float distance);

  // A picture of the scene without its widgets, at half size; to be called at the end of a frame. Empty where nothing is drawn.
  // Only the two newest ones are kept.
  static std::string CaptureScreen();
  static inline std::function<PixelPicture()> DrawnScene;  // set by the program that draws
  // Each pixel is the mean of four; an odd last row or column is left out.
  static PixelPicture Halve(const PixelPicture& picture);

  static void Turn(SceneObject& object, glm::vec3 ownAxis, float degrees);
};

}  // namespace vantor::camera
