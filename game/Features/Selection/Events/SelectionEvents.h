#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::engine {
class SceneObject;
}

namespace vantor::selection {

ENUM(SelectionAction, ChangeSelection, DismissSelection)

ENUM(SelectionEvent, SelectionChanged, EnableSelection)

struct ChangeSelectionData : Object {
  int EntityId = 0;            // -1 for none
  Ref<SceneObject> Transform;  // what was tapped, or null
};

struct SelectionChangedData : Object {
  int EntityId = 0;  // 0 or -1 for none
  int OldEntityId = 0;
  Ref<SceneObject> EntityTransform;
};

CARRIES(SelectionAction::ChangeSelection, Ptr<ChangeSelectionData>)

CARRIES(SelectionEvent::SelectionChanged, Ptr<SelectionChangedData>)
CARRIES(SelectionEvent::EnableSelection, bool)

}  // namespace vantor::selection
