#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Binding/Conversion.h"
#include "engine/Widgets/Panel.h"

namespace vantor::ui {

// Gives the panel or button beside it the style that the context names. Format puts the name together: "ring.{0}".
class StyleBinding : public PathBinding {
 public:
  std::string Format;
  FIELDS(StyleBinding, BASE(PathBinding), Format)

 protected:
  void Apply() override { GetObject().Get<Panel>()->Style = FormatValues(Format, {GetValue()}); }
};

}  // namespace vantor::ui
