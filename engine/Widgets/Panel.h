#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// A surface that holds other widgets: "dialog", "card", "night" or another from the style sheet.
class Panel : public Widget {
 public:
  std::string Style = "card";  // empty for an invisible container

  void Paint(DrawList& list) const override;
  bool BlocksTouches() const override { return !Style.empty(); }
  FIELDS(Panel, BASE(Widget), Style)
};

}  // namespace vantor::engine
