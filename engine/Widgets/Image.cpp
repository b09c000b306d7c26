/*
 * Draws the picture in the widget's area, with its tint multiplied by the widget's colour and its
 * visible fraction capped at 1; a widget that can't be used is shown in grey.
 */
#include "engine/Widgets/Image.h"

#include "engine/Widgets/Styles.h"

namespace vantor::engine {

void Image::Paint(DrawList& list) const {
  if (Picture.empty() || Amount <= 0) return;
  list.Add(ImageShape{.Area = GetArea(),
                      .Picture = Picture,
                      .Tint = Tint.empty() ? Colour : Colour * Styles::Colour(Tint),
                      .Radius = Radius,
                      .Stretched = Stretched,
                      .Amount = std::min(Amount, 1.f),
                      .Direction = Direction,
                      .Grey = Grey || !IsUsable()});
}

}  // namespace vantor::engine
