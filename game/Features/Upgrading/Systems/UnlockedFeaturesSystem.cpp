/*
 * Works out what each construction upgrade unlocks and loads the values of researched upgrades
 * into the prototypes. When construction levels are initialized, three passes collect new
 * constructions, depot gains and research. They describe them as UnlockedFeatureContext objects
 * and append these to the upgrade entities, where ConstructionUpgradeContext reads them.
 * Separately, research events lead through LoadUpgrade to the prototype manager of the game
 * session.
 */
#include "game/Features/Upgrading/Systems/UnlockedFeaturesSystem.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Contexts/UnlockedFeatureContext.h"
#include "game/UI/SpriteNameConversion.h"

namespace vantor::upgrading {

using ui::SpriteNameConversion;

void UnlockedFeaturesSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(constructions::ConstructionEvent::ConstructionLevelsInitialized, &UnlockedFeaturesSystem::OnConstructionLevelsInitialized);
  Listen(research::ResearchEvent::UpgradeAdded, &UnlockedFeaturesSystem::OnUpgradeAdded);
  Listen(research::ResearchEvent::UpgradeFinished, &UnlockedFeaturesSystem::OnUpgradeChanged);
  Listen(research::ResearchEvent::UpgradeUpdate, &UnlockedFeaturesSystem::OnUpgradeChanged);
}

// Loads an upgrade as soon as it is added, so levels reached earlier take effect without waiting
// for a change.
void UnlockedFeaturesSystem::OnUpgradeAdded(const Ptr<research::UpgradeAddedData>& data) { LoadUpgrade(data->EntityId); }

void UnlockedFeaturesSystem::OnUpgradeChanged(const Ptr<research::UpgradeFinishedData>& data) { LoadUpgrade(data->EntityId); }

// A crew is always at the level of its vehicle, so it is loaded as the vehicle's child.
void UnlockedFeaturesSystem::LoadUpgrade(int upgradeEntityId) {
  const auto upgrade = EntityManager->GetComponent<research::UpgradeComponent>(upgradeEntityId);
  if (!upgrade) return;
  // The level reached is one below the next, kept between 1 and the maximum. NextLevel 4 gives 3,
  // NextLevel 1 gives 1 rather than 0, and a NextLevel beyond the end gives at most MaxLevel.
  const int level = std::max(1, std::min(upgrade->NextLevel - 1, upgrade->MaxLevel));
  // An upgrade with "PERS" in its id is not loaded by its own event, only as a child at its
  // parent's level.
  if (upgrade->TypeId.find("PERS") == std::string::npos) LoadPrototypeUpgrade(upgradeEntityId, level);
  if (upgrade->ChildId > 0) LoadPrototypeUpgrade(upgrade->ChildId, level);
}

void UnlockedFeaturesSystem::LoadPrototypeUpgrade(int upgradeEntityId, int level) {
  const auto upgrade = EntityManager->GetComponent<research::UpgradeComponent>(upgradeEntityId);
  // The child has its own level list, which may be shorter than the parent's; past its end nothing
  // is loaded. Level must be at least 1, which LoadUpgrade ensures, since it is used as index
  // level - 1.
  if (!upgrade || level > std::ssize(upgrade->Levels)) return;
  if (const auto values = EntityManager->GetComponent<research::UpgradeLevelComponent>(upgrade->Levels[level - 1]))
    realtimeoperations::GameSession::Instance().PrototypeManager->LoadPrototypeUpgrades(upgrade->TypeId, values);
}

void UnlockedFeaturesSystem::OnConstructionLevelsInitialized(const Ptr<constructions::ConstructionLevelsInitializedData>& data) {
  // The order matters: all three passes append to the same lists, and ConstructionUpgradeContext
  // takes the first entry as its main feature.
  AddConstructions(data->ConstructionLevels);
  AddDepotLevels(data->ConstructionLevels);
  AddResearch(data->ConstructionLevels);
}

void UnlockedFeaturesSystem::AddConstructions(const Levels& constructions) {
  for (const auto& [typeId, levels] : constructions)
    for (int level = 1; level <= static_cast<int>(levels.size()); ++level) {
      // The entity passed in is the one of the level being unlocked; the result is the upgrade
      // entity of the construction that unlocks it.
      const int unlocking = FindUnlocking(constructions, levels[static_cast<size_t>(level - 1)], "Construction", typeId, level);
      if (!unlocking) continue;
      const auto feature = Describe(typeId, level);
      // ConstructionUpgradeContext lists only features up to level 1, so this number decides
      // whether the construction appears as new there.
      feature->FeatureLevel = level;
      Add(unlocking, feature);
    }
}

void UnlockedFeaturesSystem::AddDepotLevels(const Levels& constructions) {
  for (const auto& [typeId, levels] : constructions) {
    const auto type = Backend->ConstructionTypes->GetConstructionType(typeId);
    // Constructions that provide no units are not depots and gain nothing here.
    if (!type || type->UnitTypeId.empty()) continue;
    const auto capacity = static_cast<float>(type->GetCreditsBuffer(static_cast<int>(levels.size()) - 1));
    // With 400 credits at the last level, a buffer of 100 is a share of 0.25. Without a capacity
    // the share is 0, which avoids dividing by zero.
    const auto getShare = [=](int credits) { return capacity > 0 ? static_cast<float>(credits) / capacity : 0; };
    // Starts at 1 because each entry compares a level with the one before. For next = 1, table
    // entries 0 and 1 are compared, the feature gets level 2, and it goes to the entity levels[1],
    // which describes reaching level 2.
    for (size_t next = 1; next < levels.size(); ++next) {
      const auto &before = type->Levels[next - 1], &after = type->Levels[next];
      auto feature = New<UnlockedFeatureContext>();
      feature->FeatureIcon = "Icons/Squad/Icon_" + type->UnitTypeId;
      feature->FeatureName = "Unit." + type->UnitTypeId;
      feature->FeatureLevel = static_cast<int>(next) + 1;
      feature->ShowLevel = true;
      feature->UnitCount = before.UnitCount;
      feature->FeatureUnitCount = after.UnitCount;
      feature->CurrentCreditsBuffer = before.CreditsBuffer;
      // The table holds totals per level, so the gain is a difference: 150 after 100 gives 50.
      feature->AdditionalCredits = after.CreditsBuffer - before.CreditsBuffer;
      feature->CurrentCreditsPerHour = before.CreditsPerHour;
      feature->AdditionalCreditsPerHour = after.CreditsPerHour - before.CreditsPerHour;
      feature->CreditsBufferPercent = getShare(before.CreditsBuffer);
      feature->AdditionalCreditsBufferPercent = getShare(after.CreditsBuffer);
      Add(levels[next], feature);
    }
  }
}

void UnlockedFeaturesSystem::AddResearch(const Levels& constructions) {
  for (const auto& upgrade : EntityManager->ComponentsOfType<research::UpgradeComponent>())
    for (const int levelEntityId : upgrade->Levels) {
      // Research levels are stored from 0, while messages and the header count from 1.
      const int level = EntityManager->GetComponent<research::UpgradeLevelComponent>(levelEntityId)->Level + 1;
      const int unlocking = FindUnlocking(constructions, levelEntityId, "Upgrade", upgrade->TypeId, level);
      // Research on something that is not a known construction type is left out.
      if (!unlocking || !Backend->ConstructionTypes->GetConstructionType(upgrade->TypeId)) continue;
      const auto feature = Describe(upgrade->TypeId, level);
      // The number has a place only beside a level header, so decorations get an empty one.
      feature->FeatureNameHeader = feature->ShowLevel ? "Hud.Level" : "";
      feature->HeaderNumber = level;
      Add(unlocking, feature);
    }
}

// Follows the construction-level condition on a level entity to the upgrade entity that fulfils
// it. Returns 0 if there is no usable condition or its target does not exist, and callers then
// skip the feature. Kind, typeId and level serve the log messages, and kind also picks their
// severity.
int UnlockedFeaturesSystem::FindUnlocking(const Levels& constructions, int levelEntityId, const std::string& kind,
                                          const std::string& typeId, int level) const {
  const auto condition = EntityManager->GetComponent<locking::LockedByConstructionLevelComponent>(levelEntityId);
  if (!condition || condition->ConstructionTypeId.empty() || condition->RequiredLevel < 1) return 0;
  const auto& requiredId = condition->ConstructionTypeId;
  const auto required = static_cast<size_t>(condition->RequiredLevel);
  auto& logger = Logger<UnlockedFeaturesSystem>();
  const auto found = constructions.find(requiredId);
  if (found == constructions.end()) {
    logger.LogError("{0} {1} (Level {2}) requires construction {3}, but that construction could not be found.", kind, typeId, level,
                    requiredId);
    return 0;
  }
  const auto& levels = found->second;
  // Entry 0 describes level 1, so a required level of 3 returns levels[2]. The check above rules
  // out levels below 1, which would make this index wrap around.
  if (required <= levels.size()) return levels[required - 1];
  const auto problem = Format("{0} {1} (Level {2}) requires construction {3} (Level {4}), but {3} has only {5} levels.", kind, typeId,
                              level, requiredId, required, levels.size());
  // A level beyond the end counts as an error only for research; for constructions it is just
  // logged as information.
  kind == "Upgrade" ? logger.LogError(problem) : logger.LogInfo(problem);
  return 0;
}

Ptr<UnlockedFeatureContext> UnlockedFeaturesSystem::Describe(const std::string& typeId, int level) const {
  const auto type = Backend->ConstructionTypes->GetConstructionType(typeId);
  // A type missing from the table is treated as a building, not as a decoration.
  const bool isDecoration = type && type->CanBeStored;
  const bool isDepot = TypeIdComparator::IsDepot(typeId);
  auto feature = New<UnlockedFeatureContext>();
  // Decoration is tested first and wins over depot. Only the last case depends on the level; the
  // other icons are the same for all levels.
  feature->FeatureIcon = isDecoration ? "Icons/deco/Icon_" + typeId
                         : isDepot    ? SpriteNameConversion::BuildingTypeIdToUnlockedFeatureCombinedSpriteName(typeId)
                                      : SpriteNameConversion::BuildingTypeIdToSpriteName(typeId, level);
  feature->FeatureName = (isDecoration ? "Decoration." : "Building.") + typeId + ".Name";
  feature->ShowLevel = !isDecoration;
  return feature;
}

// The upgrade entity must already have its unlocked-features component, as none is created here.
// Entries keep the order in which they are added.
void UnlockedFeaturesSystem::Add(int upgradeEntityId, const Ptr<UnlockedFeatureContext>& feature) {
  EntityManager->GetComponent<ConstructionUpgradeUnlockedFeaturesComponent>(upgradeEntityId)->UnlockedFeatures.push_back(feature);
}

}  // namespace vantor::upgrading
