#pragma once
#include "engine/Binding/CollectionBinding.h"

namespace vantor::ui {

class PlacedContext;

// Shows a collection of PlacedContexts on fixed places, which are its object's children. An item takes the place that it had before,
// or else the first free one, and remembers it. A place shows its child "Vacant" while it is free, and "Taken" while it is not.
class PlacedItemsBinding : public CollectionBinding {
 public:
  std::string Template;
  FIELDS(PlacedItemsBinding, BASE(CollectionBinding), Template)

 protected:
  void OnItemInserted(const Value& item, int index) override;
  void OnItemRemoved(int index) override;

 private:
  Ptr<SceneObject> ChoosePlace(const PlacedContext& item) const;  // null when all are taken

  std::vector<Ref<SceneObject>> objects;  // by item
};

}  // namespace vantor::ui
