#pragma once
#include "engine/Binding/CollectionBinding.h"

namespace vantor::engine {

// Shows a collection: one object for each item below its own, with the item as context. When Add on the collection returns, the item's
// object exists and is awake. Items that are no contexts themselves are found under "Value".
// The objects come from a template, or from a switched-off child that has an ItemPattern.
class ItemsBinding : public CollectionBinding {
 public:
  std::string Template;

  int GetItemCount() const { return static_cast<int>(objects.size()); }
  Ptr<SceneObject> GetItemObject(int index) const { return objects.at(static_cast<size_t>(index)); }
  FIELDS(ItemsBinding, BASE(CollectionBinding), Template)

 protected:
  void OnItemInserted(const Value& item, int index) override;
  void OnItemRemoved(int index) override;

  // For what also keeps count of the items.
  virtual void CreateItem(const Ptr<Context>& item) {}
  virtual void RemoveItem(const Ptr<Context>& item) {}

  void CreateObject(const Value& item, int index);
  void DestroyObject(SceneObject& object);

  std::vector<Ref<SceneObject>> objects;  // by the index of their items

 private:
  Ptr<SceneObject> Create(const Value& item, int index);
  void PutInOrder(SceneObject& object, int index) const;
};

// Marks a switched-off object that is copied for each item it fits. The first that fits is taken.
class ItemPattern : public ContextHolder {
 public:
  std::string Class;  // only for items of this class or derived from it
  int Index = -1;     // only for the item at this place

  bool Fits(const Value& item, int index) const;
  FIELDS(ItemPattern, BASE(ContextHolder), Class, Index)
};

// The context of an item that is a plain value.
class ItemContext : public Context {
 public:
  engine::Value Value;
  FIELDS(ItemContext, BASE(Context), Value)
};

}  // namespace vantor::engine
