#pragma once
#include "engine/Core/Delegate.h"
#include "engine/Core/Value.h"

namespace vantor::engine {

// A widget whose value the player changes implements this; ValueBinding ties it to a context.
class ValueWidget {
 public:
  virtual ~ValueWidget() = default;
  virtual engine::Value GetInput() const = 0;
  virtual void SetInput(const engine::Value& value) = 0;  // raises nothing
  Event<> Edited;                                         // by the player
};

}  // namespace vantor::engine
