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
  while (itemCount > 0) OnRemoved(itemCount - 1);
}

void CollectionBinding::OnInserted(int index) {
  ++itemCount;
  OnItemInserted(collection->GetItem(index), index);
}

void CollectionBinding::OnRemoved(int index) {
  --itemCount;
  OnItemRemoved(index);
}

}  // namespace vantor::engine
