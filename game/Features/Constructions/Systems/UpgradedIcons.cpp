#include "game/Features/Constructions/Systems/UpgradedIcons.h"

#include "game/Backend/IBackendRegistry.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::constructions {

static const std::string registryKey = "upgradeIcon";

void UpgradedIcons::Init() {
  Listen(ConstructionAction::SaveUpgradeIconStatus, &UpgradedIcons::OnSaveUpgradeIconStatus);
  Listen(ConstructionAction::GetUpgradeIconState, &UpgradedIcons::OnGetUpgradeIconState);
}

void UpgradedIcons::OnSaveUpgradeIconStatus(const Ptr<UpgradeIconData>& data) {
  BaseSystem->Backend->UserRegistry->Put(registryKey + "." + data->BuildingId, data->UpdatedLevel);
}

void UpgradedIcons::OnGetUpgradeIconState() {
  const auto& backend = BaseSystem->Backend;
  backend->UserRegistry->GetOrDefault<std::map<std::string, int>>(
      registryKey, Guarded(this, [this](const std::map<std::string, int>& levels) { OnSeenLevels(levels); }),
      backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_INDEX));
}

void UpgradedIcons::OnSeenLevels(const std::map<std::string, int>& levels) {
  for (const auto& [typeId, seenLevel] : levels) {
    const auto* construction = BaseSystem->GetConstruction(typeId);
    if (!construction) continue;
    const auto level = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(construction->EntityId);
    if (seenLevel < level->Level) EventManager->QueueEvent(ConstructionAction::ShowUpgradedIcon, construction->EntityId);
  }
}

}  // namespace vantor::constructions
