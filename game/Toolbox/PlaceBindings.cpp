#include "game/Toolbox/PlaceBindings.h"

#include "engine/Graphics/Model.h"
#include "engine/Widgets/Widget.h"
#include "game/Shell/EntityGameObjectMap.h"

namespace vantor::toolbox {

void AnchorToEntityPositionBinding::ApplyNewValue(double entityId) {
  const auto map = shell::EntityGameObjectMap::Instance.Lock();
  if (const auto anchor = map ? map->Find(static_cast<int>(entityId)) : nullptr) GetObject().SetPosition(anchor->GetPosition());
}

void PopupMenuParentPanel::ShowPopupMenu(const Widget& beside) {
  const auto way = beside.GetScreenCentre() - MenuContent->Get<Widget>()->GetScreenCentre();
  MenuContent->SetLocalPosition(MenuContent->GetLocalPosition() + glm::vec3(way, 0));
}

void PopupMenuPositioner::OnWake() {
  if (!ParentPanel) Console::Warn("Parent panel for popup menu not set!");
}

void PopupMenuPositioner::ApplyNewValue(bool value) {
  if (std::exchange(visible, value) != value && value && ParentPanel) ParentPanel->ShowPopupMenu(*GetObject().Get<Widget>());
}

void MeshCombineBinder::CombineMeshes() {
  const auto combined = std::make_shared<MeshData>();
  const auto toOwnSpace = glm::inverse(GetObject().GetMatrix());
  for (const auto& model : GetObject().GetAllBelow<Model>()) {
    const auto& mesh = model->GetMesh();
    if (!mesh) continue;
    const auto transform = toOwnSpace * model->GetObject().GetMatrix();
    for (const auto index : mesh->Indices) combined->Indices.push_back(index + static_cast<uint32_t>(combined->Vertices.size()));
    for (auto vertex : mesh->Vertices) {
      vertex.Position = transform * glm::vec4(vertex.Position, 1);
      vertex.Normal = glm::normalize(glm::mat3(transform) * vertex.Normal);
      combined->Vertices.push_back(vertex);
      combined->Bounds.Add(vertex.Position);
    }
    if (&model->GetObject() != &GetObject()) model->GetObject().SetActive(false);
  }
  GetObject().GetOrAdd<Model>()->SetMesh(combined);
}

}  // namespace vantor::toolbox
