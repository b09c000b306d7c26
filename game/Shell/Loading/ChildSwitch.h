#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::shell {

// Shows the one child whose name matches the bound string or enumeration value.
class ChildSwitch : public PathBinding {
 public:
  FIELDS(ChildSwitch, BASE(PathBinding))

 protected:
  void Apply() override;
};

}  // namespace vantor::shell
