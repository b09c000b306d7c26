#include "engine/Binding/ItemsBinding.h"

#include "engine/Scene/World.h"

namespace vantor::engine {

static Ptr<Context> ContextOf(const Value& item) {
  if (auto context = item.AsOr<Ptr<Context>>({})) return context;
  auto plain = New<ItemContext>();
  plain->Value = item;
  return plain;
}

void ItemsBinding::OnItemInserted(const Value& item, int index) {
  objects.insert(objects.begin() + index, nullptr);
  CreateObject(item, index);
}

void ItemsBinding::OnItemRemoved(int index) {
  const auto object = objects.at(static_cast<size_t>(index));
  objects.erase(objects.begin() + index);
  if (object) DestroyObject(*object);
}

void ItemsBinding::CreateObject(const Value& item, int index) {
  Ptr<SceneObject> object;
  Protect(*this, [&] { object = Create(item, index); });
  if (!object) object = SceneObject::Create("Missing", &GetObject());
  PutInOrder(*object, index);
  objects[index] = object;
  const auto context = ContextOf(item);
  object->GetOrAdd<ContextHolder>()->SetContext(context);
  CreateItem(context);
}

void ItemsBinding::DestroyObject(SceneObject& object) {
  RemoveItem(object.Get<ContextHolder>()->GetContext());
  object.DestroyNow();
}

// Directly after the previous item, or else before all items.
void ItemsBinding::PutInOrder(SceneObject& object, int index) const {
  if (index > 0 && objects[index - 1]) return object.SetSiblingIndex(objects[index - 1]->GetSiblingIndex() + 1);
  const auto first = std::ranges::find_if(objects, [](const auto& other) { return bool(other); });
  if (first != objects.end()) object.SetSiblingIndex((*first)->GetSiblingIndex());
}

Ptr<SceneObject> ItemsBinding::Create(const Value& item, int index) {
  for (const auto& child : GetObject().GetChildren())
    if (auto pattern = child->IsSwitchedOn() ? nullptr : child->Get<ItemPattern>(); pattern && pattern->Fits(item, index))
      return child->Copy(&GetObject());
  if (!Template.empty()) return World::Instantiate(Template, &GetObject());
  throw InvalidOperationError(GetObject().GetPath() + " has no template for " + item.GetTypeName() + ".");
}

bool ItemPattern::Fits(const Value& item, int index) const {
  if (Index >= 0 && Index != index) return false;
  if (Class.empty()) return true;
  const auto object = item.AsOr<Ptr<Object>>({});
  for (auto* type = object ? &object->GetType() : nullptr; type; type = type->Base)
    if (type->Name == Class) return true;
  return false;
}

}  // namespace vantor::engine
