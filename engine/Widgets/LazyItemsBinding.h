#pragma once
#include "engine/Binding/ItemsBinding.h"

namespace vantor::engine {

// Shows a long collection in the Grid on its object, inside a vertical ScrollView. Only the items in view have objects, so that the
// length of the list costs nothing. GetItemObject gives null for the others.
class LazyItemsBinding : public ItemsBinding {
 public:
  Ptr<SceneObject> Reveal(int index);  // scrolls just far enough, and returns the item's object

  void OnLateUpdate() override;
  FIELDS(LazyItemsBinding, BASE(ItemsBinding))

 protected:
  void OnItemInserted(const Value& item, int index) override;
  void OnItemRemoved(int index) override;

 private:
  std::pair<int, int> GetRangeInView() const;
  void ShowItemsInView();

  std::vector<Value> items;
  bool hasShrunk = false;
};

}  // namespace vantor::engine
