#include "game/UI/Bindings/PlacedItemsBinding.h"

#include "engine/Scene/World.h"
#include "game/UI/PlacedContext.h"

namespace vantor::ui {

static void ShowVacant(const SceneObject& place, bool isVacant) {
  if (const auto vacant = place.FindPath("Vacant")) vacant->SetActive(isVacant);
  if (const auto taken = place.FindPath("Taken")) taken->SetActive(!isVacant);
}

void PlacedItemsBinding::Unbind() {
  Leave();
  PathBinding::Unbind();
}

void PlacedItemsBinding::Apply() {
  const auto& source = *GetSources().front();
  if (source.GetCollection() == collection) return;
  Leave();
  owner = source.GetOwner();
  collection = source.GetCollection();
  if (!collection) return;
  collection->Inserted.Add(this, &PlacedItemsBinding::OnInserted);
  collection->Removed.Add(this, &PlacedItemsBinding::OnRemoved);
  for (int i = 0; i < collection->GetCount(); ++i) OnInserted(i);
}

void PlacedItemsBinding::Leave() {
  if (!collection) return;
  collection->Inserted.RemoveAll(this);
  collection->Removed.RemoveAll(this);
  collection = nullptr;
  owner = nullptr;
  while (!objects.empty()) OnRemoved(static_cast<int>(objects.size()) - 1);
}

void PlacedItemsBinding::OnInserted(int index) {
  const auto item = collection->GetItem(index).As<Ptr<PlacedContext>>();
  const auto place = ChoosePlace(*item);
  const auto object = place ? World::Instantiate(Template, place) : nullptr;
  objects.insert(objects.begin() + index, object);
  if (!object) return;
  ShowVacant(*place, false);
  object->GetOrAdd<ContextHolder>()->SetContext(item);
  item->SaveContextGameobject(place->GetSiblingIndex());
}

void PlacedItemsBinding::OnRemoved(int index) {
  const auto object = objects.at(static_cast<size_t>(index)).Lock();
  objects.erase(objects.begin() + index);
  if (!object) return;
  ShowVacant(*object->GetParent(), true);
  object->DestroyNow();
}

Ptr<SceneObject> PlacedItemsBinding::ChoosePlace(const PlacedContext& item) const {
  std::vector<Ptr<SceneObject>> free;
  for (const auto& place : GetObject().GetChildren())
    if (std::ranges::none_of(objects, [&](const auto& object) { return object && object->GetParent() == place; })) free.push_back(place);
  const auto name = item.GetPlaceName();
  for (const auto& place : free)
    if (place->GetSiblingIndex() == item.ContextGameObject->Index || (!name.empty() && place->Name == name)) return place;
  return free.empty() ? nullptr : free.front();
}

}  // namespace vantor::ui
