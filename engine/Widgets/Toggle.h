#pragma once
#include "engine/Widgets/Button.h"
#include "engine/Widgets/ValueWidget.h"

namespace vantor::engine {

// A switch: each tap turns it on or off.
class Toggle : public Button, public ValueWidget {
 public:
  Toggle() { Toggles = true; }

  bool IsOn = false;

  void Click() override;
  void Paint(DrawList& list) const override;
  Value GetInput() const override { return IsOn; }
  void SetInput(const Value& value) override;
  FIELDS(Toggle, BASE(Button), IsOn)

 private:
  double switchedAt = -1;  // in real seconds
};

}  // namespace vantor::engine
