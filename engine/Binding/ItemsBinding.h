#pragma once
#include "engine/Binding/CollectionBinding.h"

namespace vantor::engine {

// Shows a collection as one child object per item, with the item as its context. By the time Add on the collection returns, the item's
// object exists and is awake. Items that are not contexts are exposed as "Value". The objects are made from a template, or from an inactive
// child with an ItemPattern.
class ItemsBinding : public CollectionBinding {
 public:
  std::string Template;

  int GetItemCount() const { return static_cast<int>(objects.size()); }
  Ptr<SceneObject> GetItemObject(int index) const { return objects.at(static_cast<size_t>(index)); }
  FIELDS(ItemsBinding, BASE(CollectionBinding), Template)

 protected:
  void OnItemInserted(const Value& item, int index) override;
  void OnItemRemoved(int index) override;

  // Hooks for subclasses that track the items.
  virtual void CreateItem(const Ptr<Context>& item) {}
  virtual void RemoveItem(const Ptr<Context>& item) {}

  void CreateObject(const Value& item, int index);
  void DestroyObject(SceneObject& object);

  std::vector<Ref<SceneObject>> objects;  // indexed like the items

 private:
  Ptr<SceneObject> Create(const Value& item, int index);
  void PutInOrder(SceneObject& object, int index) const;
};

// Marks an inactive object that is copied for each matching item. The first matching pattern wins.
class ItemPattern : public ContextHolder {
 public:
  std::string Class;  // only for items of this class or derived from it
  int Index = -1;     // only for the item at this index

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
