/*
 * Merges the meshes of many models into one, held by the model of a root object, and stops the
 * sources from showing. One class does so on request for everything below its object. The other
 * searches the whole world for tagged models and remembers which ones it disabled, so that it can
 * start afresh each time.
 */
#include "game/Toolbox/MeshCombining.h"

#include "engine/Scene/World.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::toolbox {

static void ShowAsOne(const std::vector<Ptr<Model>>& models, SceneObject& root) {
  const auto combined = std::make_shared<MeshData>();
  // The merged vertices are stored relative to the root, which applies its own matrix again.
  const auto toRoot = glm::inverse(root.GetMatrix());
  for (const auto& model : models) {
    const auto& mesh = model->GetMesh();
    if (!mesh) continue;
    const auto transform = toRoot * model->GetObject().GetMatrix();
    // Must run before this mesh's vertices are added: after 24 earlier vertices, index 0 becomes
    // 24.
    for (const auto index : mesh->Indices) combined->Indices.push_back(index + static_cast<uint32_t>(combined->Vertices.size()));
    for (auto vertex : mesh->Vertices) {
      vertex.Position = transform * glm::vec4(vertex.Position, 1);
      // The 3x3 part leaves out the translation, and normalizing restores the unit length after
      // scaling.
      vertex.Normal = glm::normalize(glm::mat3(transform) * vertex.Normal);
      combined->Vertices.push_back(vertex);
      combined->Bounds.Add(vertex.Position);
    }
  }
  root.GetOrAdd<Model>()->SetMesh(combined->Vertices.empty() ? nullptr : combined);
}

void MeshCombineBinder::CombineMeshes() {
  const auto models = GetObject().GetAllBelow<Model>();
  ShowAsOne(models, GetObject());
  for (const auto& model : models)
    if (&model->GetObject() != &GetObject()) model->GetObject().SetActive(false);
}

static bool IsBelowStaticTag(const SceneObject& object) {
  return object.Tag == "CombineStatic" || (object.GetParent() && IsBelowStaticTag(*object.GetParent()));
}

void CombineStaticComponent::Init() { Listen(shell::LoadingEvent::RescueBaseLoadingFinished, &CombineStaticComponent::CombineStatic); }

void CombineStaticComponent::OnEnable() {
  EventManagerOperator::OnEnable();
  CombineStatic();
}

void CombineStaticComponent::CombineStatic() {
  // The filter below drops disabled models, so without this step a second run would lose those
  // merged before.
  for (const auto& model : combined)
    if (model) model->SetEnabled(true);

  auto models = World::FindAll<Model>();
  std::erase_if(models, [this](const auto& model) {
    return !model->IsEnabled() || &model->GetObject() == &GetObject() || !IsBelowStaticTag(model->GetObject());
  });
  ShowAsOne(models, GetObject());
  for (const auto& model : models) model->SetEnabled(false);
  combined.assign(models.begin(), models.end());
}

}  // namespace vantor::toolbox
