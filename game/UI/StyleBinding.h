#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Binding/Conversion.h"
#include "engine/Widgets/Panel.h"

namespace vantor::ui {

// Sets the style of its object's panel or button from the context. Format can build the name: "ring.{0}".
class StyleBinding : public PathBinding {
 public:
  std::string Format;
  FIELDS(StyleBinding, BASE(PathBinding), Format)

 protected:
  void Apply() override { GetObject().Get<Panel>()->Style = FormatValues(Format, {GetValue()}); }
};

}  // namespace vantor::ui
