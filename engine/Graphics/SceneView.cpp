#include "engine/Graphics/SceneView.h"

#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Scene/World.h"

namespace vantor::engine {

void SceneView::Register() {
  Types::Register<Camera>();
  Types::Register<Model>();
  Types::Register<SceneLight>();
}

Frame SceneView::Collect() {
  Frame frame;
  std::vector<Ptr<Camera>> cameras;
  for (const auto& behaviour : World::FindAll<Behaviour>()) {
    if (!behaviour->IsEnabled()) continue;
    if (auto* visible = dynamic_cast<Visible*>(behaviour.Get()))
      visible->Show(frame);
    else if (auto camera = As<Camera>(behaviour))
      cameras.push_back(camera);
  }
  std::ranges::stable_sort(cameras, {}, [](const auto& camera) { return camera->Depth; });
  for (const auto& camera : cameras) frame.Cameras.push_back(camera->GetView());
  return frame;
}

}  // namespace vantor::engine
