#pragma once
#include "game/Backend/IBackend.h"
#include "game/Core/EntityManager.h"
#include "game/Features/Research/Components/ResearchComponents.h"

namespace vantor::backend::research {
struct FindAllUpgradesData;
struct ServerUpgrade;
}  // namespace vantor::backend::research

namespace vantor::research {

struct UpgradeData;

struct Upgrade {
  int EntityId = 0;
  Ptr<UpgradeComponent> Component;
};

// The upgrade entities of all unit types, and what can be read from them.
class UpgradeCatalogue : public Object {
 public:
  UpgradeCatalogue(Ptr<core::EntityManager> entities, Ptr<IBackend> backend) : entities(std::move(entities)), backend(std::move(backend)) {}

  // Creates an upgrade entity for each of the server's research types, with an entity for each level.
  void Create(const backend::research::FindAllUpgradesData& progress);

  const std::vector<Upgrade>& GetAll() const { return upgrades; }
  const Upgrade* GetUpgradeByEntityId(int entityId) const;  // this and the next three return null if not found
  const Upgrade* GetUpgradeByTypeId(const std::string& typeId) const;
  Ptr<UpgradeLevelComponent> GetLevel(const Upgrade& upgrade, int level) const;  // the nearest level that exists
  Ptr<UpgradeData> GetUpgradeData(const std::string& typeId) const;

  static Ptr<backend::research::ServerUpgrade> FindProgress(const backend::research::FindAllUpgradesData& all, const std::string& typeId);

 private:
  int CreateLevel(const backend::research::ServerUpgradeLevel& values, int level);

  Ptr<core::EntityManager> entities;
  Ptr<IBackend> backend;
  std::vector<Upgrade> upgrades;
};

}  // namespace vantor::research
