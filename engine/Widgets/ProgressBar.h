#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// A part of a whole, from 0 to 1.
class ProgressBar : public Widget {
 public:
  float Value = 0;
  std::string Style = "bar.green";  // of the filled part
  std::string Track = "bar.track";

  void Paint(DrawList& list) const override;
  FIELDS(ProgressBar, BASE(Widget), Value, Style, Track)
};

}  // namespace vantor::engine
