#include "game/Shell/Checks/ApplicationOutdatedWindowContext.h"

#include "engine/Scene/World.h"

namespace vantor::shell {

// There is no store to lead to on this platform: the player updates by hand, and this version has no more to offer.
void ApplicationOutdatedWindowContext::OnButtonClick() { World::Quit(); }

}  // namespace vantor::shell
