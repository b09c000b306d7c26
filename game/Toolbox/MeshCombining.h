#pragma once
#include "engine/Binding/ItemsBinding.h"
#include "engine/Graphics/Model.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::toolbox {

// Shows a collection, and on request merges the models of all its items into the one of its own object.
class MeshCombineBinder : public ItemsBinding {
 public:
  void CombineMeshes();
  FIELDS(MeshCombineBinder, BASE(ItemsBinding), CombineMeshes)
};

// Draws all models below objects tagged "CombineStatic" as one. It combines them again when it is enabled and when the HQ has loaded.
class CombineStaticComponent : public shell::EventManagerOperator {
 public:
  void CombineStatic();
  void OnEnable() override;
  FIELDS(CombineStaticComponent, BASE(shell::EventManagerOperator), CombineStatic)

 protected:
  void Init() override;

 private:
  std::vector<Ref<Model>> combined;  // disabled, since its own model shows them
};

}  // namespace vantor::toolbox
