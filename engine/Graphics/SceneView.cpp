#include "engine/Graphics/SceneView.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

void SceneView::Register() {
  Types::Register<Camera>();
  Types::Register<ColourGrading>();
  Types::Register<Model>();
  Types::Register<SceneLight>();
}

void ColourGrading::OnDraw(Frame& frame) const {
  constexpr glm::vec3 brightness(.3f, .6f, .1f), middle(.5f);
  glm::mat4 saturated(1);
  for (int from = 0; from < 3; ++from)
    for (int to = 0; to < 3; ++to) saturated[from][to] = (from == to ? Saturation : 0) + (1 - Saturation) * brightness[from];
  frame.Grading = glm::translate(glm::mat4(1), middle) * glm::scale(glm::mat4(1), glm::vec3(Contrast)) *
                  glm::translate(glm::mat4(1), -middle) * saturated * glm::scale(glm::mat4(1), Tint);
}

Frame SceneView::Collect() {
  Frame frame;
  World::Visit([&](const SceneObject& object) {
    if (!object.IsActive()) return false;
    for (const auto& behaviour : object.GetBehaviours())
      if (behaviour->IsEnabled()) Protect(*behaviour, [&] { behaviour->OnDraw(frame); });
    return true;
  });
  std::ranges::stable_sort(frame.Cameras, {}, &CameraView::Depth);
  for (const auto& camera : std::exchange(frame.Cameras, {})) {
    const bool hidesTheOthers = camera.ClearColour.a > 0 && camera.Viewport == glm::vec4(0, 0, 1, 1);
    if (hidesTheOthers) frame.Cameras.clear();
    frame.Cameras.push_back(camera);
  }
  return frame;
}

bool SceneView::IsSeen(const SceneObject& object) {
  const auto& view = Widgets::GetView();
  if (!view || !object.IsActive()) return false;
  bool hasModel = false, isSeen = false;
  object.Visit([&](const SceneObject& part) {
    if (isSeen || !part.IsActive()) return false;
    if (const auto model = part.Get<Model>(); model && model->IsEnabled() && model->GetMesh()) {
      hasModel = true;
      isSeen = view->Sees(model->GetMesh()->Bounds, part.GetMatrix());
    }
    return true;
  });
  return isSeen || (!hasModel && view->Sees(object.GetPosition(), 0));
}

}  // namespace vantor::engine
