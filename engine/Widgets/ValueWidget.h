#pragma once
#include "engine/Core/Delegate.h"
#include "engine/Core/Value.h"

namespace vantor::engine {

// Implemented by widgets with a value that the player can edit; ValueBinding connects it to a context.
class ValueWidget {
 public:
  virtual ~ValueWidget() = default;
  virtual engine::Value GetInput() const = 0;
  virtual void SetInput(const engine::Value& value) = 0;  // does not raise Edited
  Event<> Edited;                                         // raised only for the player's edits
};

}  // namespace vantor::engine
