#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::ui {

// Scrolls the long list below its object to the row with the bound index whenever the list appears. A negative index does nothing.
class RevealRowBinding : public PathBinding {
 public:
  void OnEnable() override { isDue = true; }
  void OnLateUpdate() override;
  FIELDS(RevealRowBinding, BASE(PathBinding))

 private:
  void Apply() override { isDue = true; }

  bool isDue = false;
};

}  // namespace vantor::ui
