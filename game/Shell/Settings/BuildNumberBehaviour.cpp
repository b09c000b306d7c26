/*
 * Reads the build number from a resource when the behaviour wakes. A missing resource is an error,
 * since there is no other source for the number.
 */
#include "game/Shell/Settings/BuildNumberBehaviour.h"

#include "engine/Core/TextValue.h"
#include "engine/Storage/Resources.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::shell {

void BuildNumberBehaviour::OnWake() {
  const auto text = Resources::Read(BuildFilePath);
  if (!text) throw KeyNotFoundError("There is no build number at " + BuildFilePath);
  Build = FromText<int>(*text);
  Logger<BuildNumberBehaviour>().LogDebug("Build {0}", Build);
}

}  // namespace vantor::shell
