#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Core/GameSystem.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"

namespace vantor::selection {

// Holds the selected construction.
class SelectionSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(SelectionSystem, BASE(GameSystem))

 private:
  void OnChangeSelection(const Ptr<ChangeSelectionData>& data);
  void OnDismissSelection() { SetSelectedObject(-1); }
  void OnPlacedAdded(int entityId, const Ptr<building::TempEntityIdComponent>& placed);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void SetSelectedObject(int entityId);

  int selectedObject = 0;  // 0 and -1 mean none
  Ref<SceneObject> selectedTransform;
};

}  // namespace vantor::selection
