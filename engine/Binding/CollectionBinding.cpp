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
  for (int i = 0; i < collection->GetCount(); ++i) OnInserted(i);
}

void CollectionBinding::Leave() {
  if (!collection) return;
  collection->Inserted.RemoveAll(this);
  collection->Removed.RemoveAll(this);
  collection = nullptr;
  owner = nullptr;
  while (itemCount > 0) OnItemRemoved(--itemCount);
}

// Whoever heard of a change first may have changed the list again, or bound this to another one. Then nothing is left to do.
void CollectionBinding::OnInserted(int index) {
  if (!collection || itemCount >= collection->GetCount()) return;
  ++itemCount;
  OnItemInserted(collection->GetItem(index), index);
}

void CollectionBinding::OnRemoved(int index) {
  if (!collection || itemCount <= collection->GetCount()) return;
  --itemCount;
  OnItemRemoved(index);
}

}  // namespace vantor::engine
