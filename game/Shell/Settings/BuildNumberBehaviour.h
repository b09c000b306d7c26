#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shell {

// Holds the build number, which increases with every release.
class BuildNumberBehaviour : public Behaviour {
 public:
  std::string BuildFilePath = "Misc/Build";
  int Build = 0;

  void OnWake() override;
  FIELDS(BuildNumberBehaviour, BASE(Behaviour), BuildFilePath)
};

}  // namespace vantor::shell
