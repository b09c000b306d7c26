#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::upgrading {

struct UnlockedFeatureContext;

struct ConstructionLevelComponent : EntityComponent {
  int Level = 0;                  // 0 while the first build runs
  std::vector<int> Levels;        // the upgrade entities: entry i describes level i + 1
  int64_t FinishedTimestamp = 0;  // server time in milliseconds; 0 if no upgrade runs
  bool UpgradingDisabled = false;

  // The entity that describes the next upgrade; 0 if there is none.
  int GetLevelEntityId() const { return Level >= 0 && Level < static_cast<int>(Levels.size()) ? Levels[static_cast<size_t>(Level)] : 0; }
  FIELDS(ConstructionLevelComponent, BASE(EntityComponent), Level, Levels, FinishedTimestamp, UpgradingDisabled)
};

// What a construction earns at its level, and how decorations raise it.
struct ConstructionCreditComponent : EntityComponent {
  int CreditsBuffer = 0;
  float CreditsBufferFactor = 1;
  int CreditsPerHour = 0;
  float CreditsPerHourFactor = 1;
  int entityResponsableForCreditsPerHourFactor = 0;  // the antenna that gives the factor; 0 when two give the same
  float creditsPerHourFactorWithoutEntity = 0;       // the best factor of the others
  FIELDS(ConstructionCreditComponent, BASE(EntityComponent), CreditsBuffer, CreditsBufferFactor, CreditsPerHour, CreditsPerHourFactor)
};

// On an upgrade entity: the price and time of reaching its level.
struct ConstructionUpgradeComponent : EntityComponent {
  int Cost = 0;  // credits
  int TYPCost = 0;
  int REPCost = 0;
  float Duration = 0;  // seconds
  FIELDS(ConstructionUpgradeComponent, BASE(EntityComponent), Cost, TYPCost, REPCost, Duration)
};

// On an upgrade entity: what reaching its level unlocks.
struct ConstructionUpgradeUnlockedFeaturesComponent : EntityComponent {
  std::vector<Ptr<UnlockedFeatureContext>> UnlockedFeatures;
  FIELDS(ConstructionUpgradeUnlockedFeaturesComponent, BASE(EntityComponent))
};

}  // namespace vantor::upgrading
