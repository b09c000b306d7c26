#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::friends {

// Gives a tab's image one of two colours.
class TabColorBehaviour : public Behaviour {
 public:
  glm::vec4 Normal{1}, Highlight{1};
  Ref<Widget> image;  // optional

  void ChangeNormalColorToHighlight() { SetColour(Highlight); }
  void ChangeNormalColorToNormal() { SetColour(Normal); }
  FIELDS(TabColorBehaviour, BASE(Behaviour), Normal, Highlight, image, ChangeNormalColorToHighlight, ChangeNormalColorToNormal)

 private:
  void SetColour(glm::vec4 colour) {
    if (image) image->Colour = colour;
  }
};

}  // namespace vantor::friends
