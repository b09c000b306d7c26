/*
 * Casts view and screen rays onto horizontal planes to work out where a camera must stand, and
 * turns the drawn scene into named half-size pictures. The position helpers just return a point,
 * and the caller moves the camera. Captures take their pixels from the DrawnScene callback and go
 * into Pictures under a running number.
 */
#include "game/Camera/CameraUtils.h"

#include "engine/Graphics/Pictures.h"

namespace vantor::camera {

glm::vec3 CameraUtils::GetCameraPositionByLookAtPosition(const EasedMovementBehaviour& camera, glm::vec3 lookAtPosition) {
  const Ray view{camera.GetCurrentPosition(), camera.GetObject().GetForward()};
  // The plane lies at the target's height, so stepping back from the target by the same distance
  // keeps the camera's height. From height 10 with view direction (0, -0.6, 0.8), the distance to
  // a target at the origin is 16.7 and the result is (0, 10, -13.3).
  const auto distance = Plane::Through(lookAtPosition, {0, 1, 0}).Intersect(view);
  return distance ? lookAtPosition - view.Direction * *distance : view.Origin;
}

glm::vec3 CameraUtils::GetCameraPositionToShow(const EasedMovementBehaviour& camera, glm::vec3 place, glm::vec2 screenPoint) {
  const auto ray = camera.GetObject().Get<Camera>()->RayThrough(screenPoint);
  const auto distance = Plane::Through(place, {0, 1, 0}).Intersect(ray);
  // With the rotation unchanged, moving the camera by a vector moves the point under screenPoint
  // by the same vector. Both points lie on the plane, so the height stays.
  return camera.GetCurrentPosition() + (distance ? place - ray.At(*distance) : glm::vec3(0));
}

glm::vec2 CameraUtils::GetCameraFrustum(const Camera& camera, float distance) {
  const float height =
      camera.OrthographicHeight > 0 ? camera.OrthographicHeight : 2 * std::abs(distance) * std::tan(glm::radians(camera.FieldOfView) / 2);
  return {height * camera.GetAspect(), height};
}

PixelPicture CameraUtils::Halve(const PixelPicture& picture) {
  PixelPicture half{picture.Size / 2};
  half.Bytes.reserve(static_cast<size_t>(half.Size.x) * half.Size.y * 4);
  const size_t row = static_cast<size_t>(picture.Size.x) * 4;
  for (int y = 0; y < half.Size.y; ++y)
    for (int x = 0; x < half.Size.x; ++x)
      for (int channel = 0; channel < 4; ++channel) {
        // A pixel has four bytes, so first[4] is its right neighbour and first[row] the one below.
        // Adding 2 rounds to the nearest: 1, 1, 2, 2 give 8 / 4 = 2.
        const auto* first = &picture.Bytes[2 * y * row + 8 * x + channel];
        half.Bytes.push_back(static_cast<uint8_t>((first[0] + first[4] + first[row] + first[row + 4] + 2) / 4));
      }
  return half;
}

std::string CameraUtils::CaptureScreen() {
  if (!Camera::GetMain()) {
    Console::Warn("[CameraUtils.CaptureScreen] No main camera found");
    return "";
  }
  if (!DrawnScene) return "";
  static int count = 0;
  const auto name = "captured/" + std::to_string(++count);
  Pictures::Add(name, Halve(DrawnScene()));
  // The third capture removes "captured/1" and leaves 2 and 3.
  Pictures::Remove("captured/" + std::to_string(count - 2));
  return name;
}

void CameraUtils::Turn(SceneObject& object, glm::vec3 ownAxis, float degrees) {
  object.SetLocalRotation(object.GetLocalRotation() * glm::angleAxis(glm::radians(degrees), glm::normalize(ownAxis)));
}

}  // namespace vantor::camera
