#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// A ring or an arc, for example for the time left. It runs clockwise from the top.
class Ring : public Widget {
 public:
  float Width = 10;
  float Amount = 1;            // as a fraction of a full turn
  std::string Tint = "white";  // a colour of the style sheet

  void Paint(DrawList& list) const override;
  FIELDS(Ring, BASE(Widget), Width, Amount, Tint)
};

}  // namespace vantor::engine
