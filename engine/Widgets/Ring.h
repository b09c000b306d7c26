#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// A ring or a part of one, such as the time that is left. It runs clockwise from the top.
class Ring : public Widget {
 public:
  float Width = 10;
  float Amount = 1;            // of the whole turn
  std::string Tint = "white";  // a colour of the style sheet

  void Paint(DrawList& list) const override;
  FIELDS(Ring, BASE(Widget), Width, Amount, Tint)
};

}  // namespace vantor::engine
