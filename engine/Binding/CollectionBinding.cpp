#include "engine/Binding/CollectionBinding.h"

namespace vantor::engine {

void CollectionBinding::Unbind() {
  Leave();
  PathBinding::Unbind();
}

// Runs again when a context on the path was replaced.
void CollectionBinding::Apply() {
  const auto& source = *GetSources().front();
  if (source.GetCollection() == collection) return;
  Leave();
  owner = source.GetOwner();
  collection = source.GetCollection();
  if (!collection) return;
  collection->Inserted.Add(this, &CollectionBinding::OnInserted);
  collection->Removed.Add(this, &CollectionBinding::OnRemoved);
  ShowAnew();
}

void CollectionBinding::Leave() {
  if (!collection) return;
  collection->Inserted.RemoveAll(this);
  collection->Removed.RemoveAll(this);
  collection = nullptr;
  owner = nullptr;
  ShowAnew();
}

void CollectionBinding::ShowAnew() {
  while (itemCount > 0) OnItemRemoved(--itemCount);
  while (collection && itemCount < collection->GetCount()) Insert(itemCount);
}

void CollectionBinding::Insert(int index) {
  ++itemCount;
  OnItemInserted(collection->GetItem(index), index);
}

// Whoever heard of a change first may have changed the list again, or bound this to another one.
void CollectionBinding::OnInserted(int index) {
  if (!collection || itemCount + 1 != collection->GetCount()) return ShowAnew();
  Insert(index);
}

void CollectionBinding::OnRemoved(int index) {
  if (!collection || itemCount - 1 != collection->GetCount()) return ShowAnew();
  --itemCount;
  OnItemRemoved(index);
}

}  // namespace vantor::engine
