/*
 * Reads the version from a resource when the behaviour wakes, and falls back to the application's
 * own version if there is none.
 */
#include "game/Shell/Settings/VersionNumberBehaviour.h"

#include "engine/Storage/Device.h"
#include "engine/Storage/Resources.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::shell {

void VersionNumberBehaviour::OnWake() {
  Version = Resources::Read(VersionFilePath).value_or(Device::Current().ApplicationVersion);
  Logger(this).LogDebug("Game Version {0}", Version);
}

}  // namespace vantor::shell
