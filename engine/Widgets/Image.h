#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

ENUM(ImageFill, LeftToRight, BottomToTop, Clockwise);

// A picture by its name. It keeps its proportions and is centred, unless stretched.
class Image : public Widget {
 public:
  std::string Picture;  // none: nothing shows
  std::string Tint;     // a colour of the style sheet
  bool Stretched = false;
  float Amount = 1;  // the part that shows, from 0 to 1
  ImageFill Direction = ImageFill::LeftToRight;
  float Radius = 0;  // of its corners
  bool Grey = false;

  void Paint(DrawList& list) const override;
  FIELDS(Image, BASE(Widget), Picture, Tint, Stretched, Amount, Direction, Radius, Grey)
};

}  // namespace vantor::engine
