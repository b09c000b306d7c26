#pragma once
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"

namespace vantor::research {
struct UpgradeLevelComponent;
}

namespace vantor::realtimeoperations {

// Owns all prototypes, finds them by name or by unit type id, and writes the player's research into those of the units.
class VantorPrototypeManager : public Object {
 public:
  using Dictionary = std::map<std::string, Ptr<VantorBaseObjectType>, std::less<>>;

  VantorPrototypeManager();
  ~VantorPrototypeManager() override;

  // Reads all prototypes again and applies the research again, so that an operation never sees what the last one wrote into them.
  void Init();

  // Null for an unknown name. AT_UNDEFINED searches all categories; plants and containers are among the objects.
  Ptr<VantorBaseObjectType> Load(ActorType category, std::string_view name) const;
  const Dictionary* GetSortedDictionary(ActorType category) const;  // null for a category without prototypes

  void LoadPrototypeUpgrades(const std::string& unitTypeId, const Ptr<research::UpgradeLevelComponent>& upgradeLevel);

  static SquadGroup GetSquadGroup(SquadType type);

 private:
  void LoadListing(const std::string& file, ActorType category);

  std::map<ActorType, Dictionary> prototypes;
  std::map<std::string, Ptr<research::UpgradeLevelComponent>> upgradeLevels;  // by unit type id
};

}  // namespace vantor::realtimeoperations
