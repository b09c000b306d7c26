#pragma once
#include "engine/Input/Gesture.h"
#include "game/Core/EventData.h"
#include "game/Core/RecordText.h"
#include "game/Core/Vectors.h"

namespace vantor::engine {
class SceneObject;
}

namespace vantor::selection {

ENUM(SelectionAction, ChangeSelection, DismissSelection, Tap)

ENUM(SelectionEvent, SelectionChanged, EnableSelection)

struct ChangeSelectionData : Object {
  int EntityId = 0;            // -1 for none
  Ref<SceneObject> Transform;  // what was tapped, or null

  std::string ToText() const override { return core::RecordText({{"SelectedObject", EntityId}}); }
};

struct SelectionChangedData : Object {
  int EntityId = 0;  // 0 or -1 for none
  int OldEntityId = 0;
  Ref<SceneObject> EntityTransform;

  std::string ToText() const override { return core::RecordText({{"SelectedObject", EntityId}}); }
};

CARRIES(SelectionAction::ChangeSelection, Ptr<ChangeSelectionData>)
CARRIES(SelectionAction::Tap, Ptr<Gesture>)  // on the map

CARRIES(SelectionEvent::SelectionChanged, Ptr<SelectionChangedData>)
CARRIES(SelectionEvent::EnableSelection, bool)

}  // namespace vantor::selection
