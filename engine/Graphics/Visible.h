#pragma once
#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// A behaviour that contributes to the rendered frame while it is active.
class Visible {
 public:
  virtual ~Visible() = default;
  virtual void Show(Frame& frame) const = 0;
};

}  // namespace vantor::engine
