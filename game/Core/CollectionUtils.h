#pragma once
#include "engine/Binding/Collection.h"

namespace vantor::core {

// Calls DeInit on every context of a collection, then clears it.
template <class T>
void ClearAndDeInit(Collection<Ptr<T>>& contexts) {
  for (const auto& context : std::vector(contexts.begin(), contexts.end())) context->DeInit();
  contexts.Clear();
}

}  // namespace vantor::core
