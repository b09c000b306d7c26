#include "game/Features/Upgrading/Register.h"

#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Upgrading/Contexts/HqLevelUpWindowContext.h"
#include "game/Features/Upgrading/Contexts/UpgradeConstructionWindowContext.h"
#include "game/Features/Upgrading/Systems/UnlockedFeaturesSystem.h"
#include "game/Features/Upgrading/Systems/UpgradeSystem.h"
#include "game/Shell/Systems.h"
#include "game/UI/WindowModels.h"

namespace vantor::upgrading {

// Null for a construction at its highest level.
static Ptr<GameWindowContext> CreateUpgradeWindow(const Ptr<shell::GameRootContext>&, const Value& data) {
  const auto construction = data.As<Ptr<constructions::ConstructionContext>>();
  return construction->Level < construction->MaxLevel ? New<UpgradeConstructionWindowContext>(construction) : nullptr;
}

void Register() {
  Systems::Register<UnlockedFeaturesSystem, UpgradeSystem>();
  Types::Register<HqLevelUpWindowContext, UpgradeConstructionWindowContext>();
  ui::WindowModels::Register(UpgradeConstructionWindowContext::WindowId, CreateUpgradeWindow);
}

}  // namespace vantor::upgrading
