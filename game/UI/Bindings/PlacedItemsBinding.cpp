/*
 * Puts an instance of the template on a place for each inserted item and takes it away on removal.
 * The objects list runs parallel to the collection and also tells which places are taken.
 */
#include "game/UI/Bindings/PlacedItemsBinding.h"

#include "engine/Scene/World.h"
#include "game/UI/PlacedContext.h"

namespace vantor::ui {

static void ShowVacant(const SceneObject& place, bool isVacant) {
  if (const auto vacant = place.FindPath("Vacant")) vacant->SetActive(isVacant);
  if (const auto taken = place.FindPath("Taken")) taken->SetActive(!isVacant);
}

void PlacedItemsBinding::OnItemInserted(const Value& value, int index) {
  const auto item = value.As<Ptr<PlacedContext>>();
  const auto place = ChoosePlace(*item);
  const auto object = place ? World::Instantiate(Template, place) : nullptr;
  // Null is stored too when no place is free; otherwise later indices would no longer match the
  // collection.
  objects.insert(objects.begin() + index, object);
  if (!object) return;
  ShowVacant(*place, false);
  object->GetOrAdd<ContextHolder>()->SetContext(item);
  // ChoosePlace compares this sibling index when the item is shown again.
  item->SaveContextGameobject(place->GetSiblingIndex());
}

void PlacedItemsBinding::OnItemRemoved(int index) {
  const auto object = objects.at(static_cast<size_t>(index)).Lock();
  objects.erase(objects.begin() + index);
  if (!object) return;
  // The object's parent is its place, so this has to come before the object is destroyed.
  ShowVacant(*object->GetParent(), true);
  object->DestroyNow();
}

Ptr<SceneObject> PlacedItemsBinding::ChoosePlace(const PlacedContext& item) const {
  std::vector<Ptr<SceneObject>> free;
  for (const auto& place : GetObject().GetChildren())
    if (std::ranges::none_of(objects, [&](const auto& object) { return object && object->GetParent() == place; })) free.push_back(place);
  // A free place matches by remembered index or by name; an empty name matches nothing. Failing
  // both, the first free one is taken.
  const auto name = item.GetPlaceName();
  for (const auto& place : free)
    if (place->GetSiblingIndex() == item.ContextGameObject->Index || (!name.empty() && place->Name == name)) return place;
  return free.empty() ? nullptr : free.front();
}

}  // namespace vantor::ui
