#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::ui {

// Which of a list's fixed places shows a context.
struct ContextGameObject : Object {
  int Index = -1;  // -1 leaves the choice to the list
  Ref<engine::Context> Context;
};

// The model of an entity that keeps its place in a PlacedItemsBinding.
class PlacedContext : public GameEntityContext {
 public:
  Ptr<ui::ContextGameObject> ContextGameObject = New<ui::ContextGameObject>();

  virtual std::string GetPlaceName() const { return {}; }  // the preferred place while it has no index
  void SaveContextGameobject(int index);                   // announces a new place
  FIELDS(PlacedContext, BASE(GameEntityContext))
};

}  // namespace vantor::ui
