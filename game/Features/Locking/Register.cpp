#include "game/Features/Locking/Register.h"

#include "game/Features/ConstructionAreas/Systems/ConstructionAreaSystem.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Demolishing/Contexts/ConfirmDemolishContext.h"
#include "game/Features/Demolishing/Systems/DemolitionSystem.h"
#include "game/Features/Locking/Systems/LockSystem.h"
#include "game/Features/Upgrading/Contexts/UpgradeConstructionWindowContext.h"
#include "game/Features/Upgrading/Systems/UnlockedFeaturesSystem.h"
#include "game/Shell/Systems.h"
#include "game/UI/WindowModels.h"

namespace vantor::locking {

using upgrading::UpgradeConstructionWindowContext;

// None for a construction at its highest level.
static Ptr<GameWindowContext> CreateUpgradeWindow(const Ptr<shell::GameRootContext>&, const Value& data) {
  const auto construction = data.As<Ptr<constructions::ConstructionContext>>();
  return construction->Level < construction->MaxLevel ? New<UpgradeConstructionWindowContext>(construction) : nullptr;
}

void Register() {
  shell::Systems::Register<LockSystem>();
  shell::Systems::Register<constructionareas::ConstructionAreaSystem>();
  shell::Systems::Register<demolishing::DemolitionSystem>();
  shell::Systems::Register<upgrading::UnlockedFeaturesSystem>();

  Types::Register<demolishing::ConfirmDemolishContext>();
  Types::Register<UpgradeConstructionWindowContext>();
  ui::WindowModels::Register(UpgradeConstructionWindowContext::WindowId, CreateUpgradeWindow);
}

}  // namespace vantor::locking
