#include "game/Features/Research/Systems/CheatedUnits.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HealthComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Research/Systems/ResearchSystem.h"
#include "game/Features/Research/Systems/UpgradeCatalogue.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::research {

using diagnostics::CheatCallInPresets;
using realtimeoperations::VantorPrototypeManager;

static bool LoadCheatedLevel(const UpgradeCatalogue& upgrades, const Upgrade& upgrade) {
  const auto level = upgrades.GetLevel(upgrade, CheatCallInPresets::Level);
  if (level) realtimeoperations::GameSession::Instance().PrototypeManager->LoadPrototypeUpgrades(upgrade.Component->TypeId, level);
  return bool(level);
}

void SetCheatedUnits(const UpgradeCatalogue& upgrades, realtimeoperations::VantorMobileObject& vehicle) {
  const auto& typeId = vehicle.Prototype->Slug;
  if (typeId == "S_CAR_RH" || typeId == "S_CAR_LH" || typeId == "R_CAR_SH") return;
  const auto logMissing = [&] { Logger<ResearchSystem>().LogError("Cant find upgrade data for {0}", typeId); };
  const auto* upgrade = upgrades.GetUpgradeByTypeId(typeId);
  if (!upgrade) return logMissing();
  if (!CheatCallInPresets::IsActive) return;

  LoadCheatedLevel(upgrades, *upgrade);
  for (const auto& person : vehicle.PersonalList) {
    const auto* type = units::UnitTypes::Find(person->GetSquadType());
    const auto* crew = type ? upgrades.GetUpgradeByTypeId(type->Id) : nullptr;
    if (!crew) return logMissing();
    if (!LoadCheatedLevel(upgrades, *crew)) return;
    person->GetHealthComponent()->SetMaximalVitalEnergy();
  }
}

}  // namespace vantor::research
