#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Shows progress from 0 to 1.
class ProgressBar : public Widget {
 public:
  float Value = 0;
  std::string Style = "bar.green";  // the style of the filled part
  std::string Track = "bar.track";

  void Paint(DrawList& list) const override;
  FIELDS(ProgressBar, BASE(Widget), Value, Style, Track)
};

}  // namespace vantor::engine
