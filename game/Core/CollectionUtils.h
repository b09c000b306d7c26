#pragma once
#include "engine/Binding/Collection.h"

namespace vantor::core {

// Ends all screen models of a collection, then empties it.
template <class T>
void ClearAndDeInit(Collection<Ptr<T>>& contexts) {
  for (const auto& context : std::vector(contexts.begin(), contexts.end())) context->DeInit();
  contexts.Clear();
}

}  // namespace vantor::core
