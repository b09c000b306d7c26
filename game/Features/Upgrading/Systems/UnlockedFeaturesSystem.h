#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::constructions {
struct ConstructionLevelsInitializedData;
}

namespace vantor::research {
struct UpgradeAddedData;
struct UpgradeFinishedData;
}  // namespace vantor::research

namespace vantor::upgrading {

struct UnlockedFeatureContext;

// Records for each construction level what reaching it unlocks: other constructions, research, and more units and income of a depot. It
// also hands the researched levels to the prototypes of the units.
class UnlockedFeaturesSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(UnlockedFeaturesSystem, BASE(BackendSystem))

 private:
  using Levels = std::map<std::string, std::vector<int>>;  // the upgrade entities by construction type

  void OnConstructionLevelsInitialized(const Ptr<constructions::ConstructionLevelsInitializedData>& data);
  void AddConstructions(const Levels& constructions);
  void AddDepotLevels(const Levels& constructions);
  void AddResearch(const Levels& constructions);

  void OnUpgradeAdded(const Ptr<research::UpgradeAddedData>& data);
  void OnUpgradeChanged(const Ptr<research::UpgradeFinishedData>& data);
  void LoadUpgrade(int upgradeEntityId);
  void LoadPrototypeUpgrade(int upgradeEntityId, int level);

  // The upgrade entity that fulfils the condition of a level; 0 for none.
  int FindUnlocking(const Levels& constructions, int levelEntityId, const std::string& kind, const std::string& typeId, int level) const;
  Ptr<UnlockedFeatureContext> Describe(const std::string& typeId, int level) const;
  void Add(int upgradeEntityId, const Ptr<UnlockedFeatureContext>& feature);
};

}  // namespace vantor::upgrading
