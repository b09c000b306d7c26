#pragma once
#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// A behaviour that adds something to the picture of the scene while it is active.
class Visible {
 public:
  virtual ~Visible() = default;
  virtual void Show(Frame& frame) const = 0;
};

}  // namespace vantor::engine
