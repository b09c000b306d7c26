#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Binding/Collection.h"

namespace vantor::engine {

// The base of bindings that follow the collection at their path item by item. Binding inserts all items, unbinding removes them.
class CollectionBinding : public PathBinding {
 public:
  FIELDS(CollectionBinding, BASE(PathBinding))

 protected:
  void Unbind() override;
  void Apply() override;
  virtual void OnItemInserted(const Value& item, int index) {}
  virtual void OnItemRemoved(int index) {}

 private:
  void Leave();
  void ShowAnew();
  void Insert(int index);
  void OnInserted(int index);
  void OnRemoved(int index);

  Ptr<Object> owner;  // the object that holds the collection
  CollectionBase* collection = nullptr;
  int itemCount = 0;
};

}  // namespace vantor::engine
