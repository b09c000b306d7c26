#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Shows a picture by name. It keeps its aspect ratio and is centred, unless stretched.
class Image : public Widget {
 public:
  std::string Picture;  // empty shows nothing
  std::string Tint;     // a colour of the style sheet
  bool Stretched = false;
  float Amount = 1;  // the visible fraction, from 0 to 1
  FillDirection Direction = FillDirection::LeftToRight;
  float Radius = 0;  // corner radius
  bool Grey = false;

  void Paint(DrawList& list) const override;
  FIELDS(Image, BASE(Widget), Picture, Tint, Stretched, Amount, Direction, Radius, Grey)
};

}  // namespace vantor::engine
