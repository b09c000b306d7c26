#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Binding/Collection.h"

namespace vantor::ui {

class PlacedContext;

// Shows a collection of PlacedContexts on fixed places, which are its object's children. An item takes the place that it had before,
// or else the first free one, and remembers it. A place shows its child "Vacant" while it is free, and "Taken" while it is not.
class PlacedItemsBinding : public PathBinding {
 public:
  std::string Template;
  FIELDS(PlacedItemsBinding, BASE(PathBinding), Template)

 protected:
  void Unbind() override;
  void Apply() override;

 private:
  void Leave();
  void OnInserted(int index);
  void OnRemoved(int index);
  Ptr<SceneObject> ChoosePlace(const PlacedContext& item) const;  // null when all are taken

  Ptr<Object> owner;  // of the collection
  CollectionBase* collection = nullptr;
  std::vector<Ref<SceneObject>> objects;  // by item
};

}  // namespace vantor::ui
