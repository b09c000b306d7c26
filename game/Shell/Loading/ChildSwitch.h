#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::shell {

// Shows one of the objects below its own: the one with the name that stands at the path, or that of an enumeration's value there.
class ChildSwitch : public PathBinding {
 public:
  FIELDS(ChildSwitch, BASE(PathBinding))

 protected:
  void Apply() override;
};

}  // namespace vantor::shell
