/*
 * Registers the feature's systems and window types, and the function that builds the upgrade
 * window's model.
 */
#include "game/Features/Upgrading/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Upgrading/Contexts/HqLevelUpWindowContext.h"
#include "game/Features/Upgrading/Contexts/UpgradeConstructionWindowContext.h"
#include "game/Features/Upgrading/Systems/UnlockedFeaturesSystem.h"
#include "game/Features/Upgrading/Systems/UpgradeSystem.h"
#include "game/UI/WindowModels.h"

namespace vantor::upgrading {

// The data must hold the construction context that the window is opened for; the constructor
// accepts a null one and leaves the model at its defaults.
static Ptr<GameWindowContext> CreateUpgradeWindow(const Value& data) {
  return New<UpgradeConstructionWindowContext>(data.As<Ptr<constructions::ConstructionContext>>());
}

void Register() {
  Systems::Register<UnlockedFeaturesSystem, UpgradeSystem>();
  Types::Register<HqLevelUpWindowContext, UpgradeConstructionWindowContext>();
  // Uses the window's own id as the key, so opening and registration share one constant.
  ui::WindowModels::Register(UpgradeConstructionWindowContext::WindowId, CreateUpgradeWindow);
}

}  // namespace vantor::upgrading
