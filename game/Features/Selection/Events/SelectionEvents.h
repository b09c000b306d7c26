#pragma once
#include "game/Core/Vectors.h"

namespace vantor::engine {
class SceneObject;
}

namespace vantor::selection {

ENUM(SelectionAction,
     ChangeSelection,  // ChangeSelectionData
     DismissSelection)

ENUM(SelectionEvent,
     SelectionChanged,  // SelectionChangedData
     EnableSelection)   // bool

struct ChangeSelectionData : Object {
  int EntityId = 0;            // -1 for none
  Ref<SceneObject> Transform;  // what was tapped, or none
};

struct SelectionChangedData : Object {
  int EntityId = 0;  // 0 or -1 for none
  int OldEntityId = 0;
  Ref<SceneObject> EntityTransform;
};

}  // namespace vantor::selection
