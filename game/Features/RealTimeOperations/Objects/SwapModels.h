#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Shows the model of the state before a change, or of the one after it. If there is only one of them, it is always shown.
inline void SwapModels(const Ptr<SceneObject>& before, const Ptr<SceneObject>& after, bool hasChanged) {
  if (before) before->SetActive(!hasChanged || !after);
  if (after) after->SetActive(hasChanged || !before);
}

}  // namespace vantor::realtimeoperations
