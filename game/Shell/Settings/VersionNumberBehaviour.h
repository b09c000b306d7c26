#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shell {

// Knows the game's version: that of the build, unless the content has a file that names another.
class VersionNumberBehaviour : public Behaviour {
 public:
  std::string VersionFilePath = "Misc/Version";
  std::string Version;

  void OnWake() override;
  FIELDS(VersionNumberBehaviour, BASE(Behaviour), VersionFilePath)
};

}  // namespace vantor::shell
