#pragma once
#include "engine/Graphics/Picture.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

class CameraUtils {
 public:
  // The position from which the camera, at its current height and rotation, centres a point. Returns the current position if it does not
  // look towards the point's height.
  static glm::vec3 GetCameraPositionByLookAtPosition(const EasedMovementBehaviour& camera, glm::vec3 lookAtPosition);

  // The position from which the camera shows a place at this point of the screen.
  static glm::vec3 GetCameraPositionToShow(const EasedMovementBehaviour& camera, glm::vec3 place, glm::vec2 screenPoint);

  // The size of the visible area at a distance.
  static glm::vec2 GetCameraFrustum(const Camera& camera, float distance);

  // Captures the scene without widgets at half size, and returns the picture's name; call it at the end of a frame. Empty when headless.
  // Only the two newest captures are kept.
  static std::string CaptureScreen();
  static inline std::function<PixelPicture()> DrawnScene;  // set by the program that draws
  // Each pixel is the mean of four; an odd last row or column is left out.
  static PixelPicture Halve(const PixelPicture& picture);

  static void Turn(SceneObject& object, glm::vec3 ownAxis, float degrees);
};

}  // namespace vantor::camera
