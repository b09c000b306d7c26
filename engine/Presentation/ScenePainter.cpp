/*
 * Renders the cameras of a frame one after another into the same canvas. Draw hands the light to
 * the three model materials, brings the shadow map up to date, then draws models and effects for
 * each camera. DrawModels sorts the visible models into opaque, burned and transparent groups,
 * each with its own material.
 */
#include "engine/Presentation/ScenePainter.h"

#include <algorithm>

namespace vantor::engine {

ScenePainter::ScenePainter(GraphicsDevice& device) : device(device) {
  for (Material* material : {&model, &sooty, &ghost}) material->SetTexture(shadows.Texture());
}

// Used for clear and fog colours alike, so distant models can fade into a background of the same
// colour.
static glm::vec4 Grade(const glm::mat4& grading, const glm::vec4& colour) {
  return {glm::clamp(glm::vec3(grading * glm::vec4(glm::vec3(colour), 1)), 0.f, 1.f), colour.a};
}

void ScenePainter::Draw(const Frame& frame, Canvas& canvas) {
  SetLight(frame.Light, frame.Grading);
  // The map is fitted to the first camera and shared by later ones. This comes before SetTarget
  // because it draws to a target of its own.
  if (frame.Light.Shadows && !frame.Cameras.empty()) shadows.Update(frame, frame.Cameras.front(), models);
  for (const CameraView& camera : frame.Cameras) {
    Projection projection(camera, canvas.Size());
    device.SetTarget(canvas.Target(), camera.Viewport);
    // A later camera with a fully transparent clear colour draws over the picture so far; the
    // first always clears.
    if (camera.ClearColour.a > 0 || &camera == &frame.Cameras.front())
      device.Clear(Grade(frame.Grading, camera.ClearColour));
    else
      device.ClearDepth();
    DrawModels(frame, camera, projection);
    effects.Draw(frame, camera, projection);
  }
  canvas.Finish();
  models.DropUnusedMeshes();
}

void ScenePainter::SetLight(const Lighting& light, const glm::mat4& grading) {
  bool hasFog = light.FogEnd > light.FogStart;
  for (Material* material : {&model, &sooty, &ghost}) {
    material->Set("sunDirection", glm::normalize(light.SunDirection));
    material->Set("sunColour", light.SunColour);
    material->Set("skyColour", light.SkyColour);
    material->Set("groundColour", light.GroundColour);
    material->Set("grading", grading);
    material->Set("fogColour", glm::vec3(Grade(grading, glm::vec4(light.FogColour, 1))));
    // The end of the fog and one over its length: 100 to 300 gives (300, 0.005). Without fog the
    // end moves out of reach.
    material->Set("fog", hasFog ? glm::vec2(light.FogEnd, 1 / (light.FogEnd - light.FogStart)) : glm::vec2(1e9f, 1));
  }
}

void ScenePainter::DrawModels(const Frame& frame, const CameraView& camera, const Projection& projection) {
  struct Seen {
    float Depth;
    const ModelInstance* Model;
  };
  // Opacity is checked before soot, so a burnt model that is partly transparent goes into clear.
  std::vector<Seen> solid, burned, clear;
  for (const ModelInstance& model : frame.Models) {
    if (!(model.Layers & camera.Layers) || model.Opacity <= 0 || !projection.Sees(model.Mesh->Bounds, model.Transform)) continue;
    (model.Opacity < 1 ? clear
     : model.Soot > 0  ? burned
                       : solid)
        .push_back({projection.NearestDepth(model.Mesh->Bounds, model.Transform), &model});
  }
  // Opaque models are drawn front to back to reduce overdraw; transparent ones follow, back to front.
  std::ranges::sort(solid, {}, [](const Seen& seen) { return std::pair(seen.Model->Ground, seen.Depth); });
  std::ranges::sort(clear, std::greater(), &Seen::Depth);

  const auto draw = [&](const std::vector<Seen>& group, Material& material) {
    constexpr float Far = 170;  // beyond this distance small parts cover only a few pixels
    if (group.empty()) return;
    for (const Seen& seen : group) models.Add(*seen.Model, seen.Depth > Far);
    material.Set("viewProjection", device.ForTarget(projection.Matrix()));
    shadows.Apply(material, frame.Light.Shadows);
    models.Draw(material);
  };
  draw(burned, sooty);
  draw(solid, model);
  // Ground effects come after the opaque models, whose depth can hide them, and before the
  // transparent ones, which blend over them.
  effects.DrawOnGround(frame, camera, projection);
  draw(clear, ghost);
}

}  // namespace vantor::engine
