#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shell {

// Marks the outermost object of a main scene; each has exactly one.
class SceneRoot : public Behaviour {
 public:
  FIELDS(SceneRoot, BASE(Behaviour))
};

}  // namespace vantor::shell
