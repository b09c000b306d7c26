#include "game/Features/Conditions/Systems/UpgradeConditionSubSystem.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Events/ResearchEvents.h"

namespace vantor::conditions {

using research::UpgradeComponent;

void UpgradeConditionSubSystem::Init() {
  ConditionSubSystem::Init();
  Listen(research::ResearchEvent::UpgradeFinished, &UpgradeConditionSubSystem::OnUpgradeFinished);
  EntityManager->RegisterComponentListeners<UpgradeComponent>(this, &UpgradeConditionSubSystem::OnUpgradeAdded);
}

void UpgradeConditionSubSystem::DeInit() {
  EntityManager->RemoveComponentListeners<UpgradeComponent>(this);
  ConditionSubSystem::DeInit();
}

int UpgradeConditionSubSystem::GetFinishedUpgradeCount() const {
  int count = 0;
  for (const auto& upgrade : EntityManager->ComponentsOfType<UpgradeComponent>())
    if (const auto depot = BaseSystem->Backend->ConstructionTypes->GetConstructionForUnit(upgrade->TypeId))
      count += std::max(0, upgrade->NextLevel - 1 - depot->VehicleInitLevel);
  return count;
}

}  // namespace vantor::conditions
