/*
 * Keeps a depth map seen from the sun and redraws it only when needed. Update places a square view
 * around the camera's focus, collects the casters and compares both with what the map shows, which
 * sun, casters and matrix record. Apply hands that matrix to a material, so Update must run first
 * for shadows to match the frame.
 */
#include "engine/Presentation/ShadowPicture.h"

#include <algorithm>

namespace vantor::engine {
namespace {

constexpr int Size = 2048;

// A square around the point that the camera looks at. It grows and moves in whole shadow-map pixels, so shadows do not shimmer and can
// often be reused while the camera moves.
CameraView ViewOfSun(glm::vec3 direction, const CameraView& camera) {
  const float reach = 1.15f + 1.86f * std::tan(glm::radians(camera.FieldOfView) / 2);  // the shadowed range per unit of distance
  constexpr float Farthest = 150;
  constexpr float StepsInPicture = 16;

  glm::vec3 ahead = camera.Rotation * glm::vec3(0, 0, 1);
  // The distance to the ground at height 0: from 30 up with ahead.y = -0.6 it is 50. Looking level
  // or upwards, or from below the ground, gives the farthest range.
  float distance = ahead.y < 0 ? std::min(-camera.Position.y / ahead.y, Farthest) : Farthest;
  if (distance <= 0) distance = Farthest;
  // Rounds up to a quarter power of two: 50 at a 60 degree view needs about 111, which becomes
  // 128. The step is then 8, or 128 map pixels.
  float size = std::exp2(std::ceil(std::log2(distance * reach) * 4) / 4);
  float step = size / StepsInPicture;

  glm::quat rotation = glm::quatLookAtLH(direction, glm::vec3(0, 1, 0));
  glm::vec3 focus = glm::conjugate(rotation) * (camera.Position + ahead * distance);
  // The view backs off by its size, so the focus lies midway between near and far.
  focus = glm::round(focus / step) * step - glm::vec3(0, 0, size);
  return {.Position = rotation * focus, .Rotation = rotation, .OrthographicHeight = size, .Near = 0, .Far = size * 2};
}

bool CastsSameShadow(const ModelInstance& a, const ModelInstance* b) {
  return a.Mesh == b->Mesh && a.Transform == b->Transform && a.Joints == b->Joints;
}

}  // namespace

ShadowPicture::ShadowPicture(GraphicsDevice& device) : device(device), canvas(glm::ivec2(Size), 0, Ogre::PF_DEPTH16) {}

void ShadowPicture::Update(const Frame& frame, const CameraView& camera, ModelPainter& models) {
  CameraView view = ViewOfSun(glm::normalize(frame.Light.SunDirection), camera);
  Projection projection(view, glm::vec2(Size));
  std::vector<const ModelInstance*> seen;
  for (const ModelInstance& model : frame.Models) {
    if (model.CastsShadow && !model.Ground && model.Opacity == 1 && (model.Layers & camera.Layers) &&
        projection.Sees(model.Mesh->Bounds, model.Transform)) {
      seen.push_back(&model);
    }
  }
  bool sameSun = view.Position == sun.Position && view.Rotation == sun.Rotation && view.OrthographicHeight == sun.OrthographicHeight;
  if (sameSun && std::ranges::equal(casters, seen, CastsSameShadow)) return;
  // If objects have merely moved, every other frame is enough.
  isDue = !sameSun || !isDue;
  // casters still holds what the map shows, so a skipped change is noticed again and drawn next
  // time.
  if (!isDue) return;

  sun = view;
  casters.clear();
  for (const ModelInstance* model : seen) {
    casters.push_back(*model);
    models.Add(*model, true);
  }
  device.SetTarget(canvas.Target());
  device.ClearDepth();
  matrix = device.ForTarget(projection.Matrix());
  material.Set("viewProjection", matrix);
  models.Draw(material);
  canvas.Finish();
}

void ShadowPicture::Apply(Material& material, bool hasShadows) const {
  // Puts every point at depth -3, in front of anything in the map, so nothing shades it.
  static const glm::mat4 nearestToSun(glm::vec4(0), glm::vec4(0), glm::vec4(0), glm::vec4(0, 0, -3, 1));
  material.Set("shadowProjection", hasShadows ? matrix : nearestToSun);
  material.Set("shadowTexel", sun.OrthographicHeight / Size);
}

}  // namespace vantor::engine
