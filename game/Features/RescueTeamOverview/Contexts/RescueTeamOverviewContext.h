#pragma once
#include <span>

#include "engine/Core/FieldsInSource.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamWindowContext.h"
#include "game/Shell/GameContext.h"

namespace vantor::constructions {
struct ConstructionAddedData;
struct ConstructionRemovedData;
struct ConstructionTypesInitializedData;
}  // namespace vantor::constructions
namespace vantor::realtimeoperations {
class UnitItemBuildingInformation;
}  // namespace vantor::realtimeoperations
namespace vantor::shop {
class ShopItemContext;
}
namespace vantor::units {
class AvailableUnitsComponent;
}

namespace vantor::rescueteamoverview {

// Knows each vehicle type's counts and depot, and keeps the lists of the overview window and of the call-in panel.
class RescueTeamOverviewContext : public GameContext {
 public:
  using UnitItem = realtimeoperations::UnitItemContext;
  using BuildingInformation = realtimeoperations::UnitItemBuildingInformation;
  static constexpr const char* WindowId = "RescueTeamOverview";

  RescueTeamOverviewContext();
  ~RescueTeamOverviewContext() override;

  Ptr<RescueTeamWindowContext> windowContext;
  Ptr<units::AvailableUnitsComponent> AvailableUnits;        // null until the player is known
  std::map<std::string, Ptr<UnitItem>> UnitItemContextPool;  // this and the next are keyed by unit type
  std::map<std::string, Ptr<BuildingInformation>> ConstructionList;

  int GetAvailableUnits(const std::string& typeId) const;
  int GetMaximumCountOfAvailableUnit(const std::string& typeId) const;
  int GetBorrowedCountOfAvailableUnit(const std::string& typeId) const;
  Ptr<BuildingInformation> GetUnitBuildingInformation(const std::string& typeId) const;  // null if there is none
  bool IsParentBuildingConnectedToStreet(const Ptr<BuildingInformation>& information) const;

  FIELDS_IN_SOURCE(RescueTeamOverviewContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnOpen();
  void Refresh();
  void OnAvailableUnitsChanged(int playerEntityId);
  void OnConstructionTypesInitialized(const Ptr<constructions::ConstructionTypesInitializedData>& data);
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void OnShopBuildingUpdate(const Ptr<shop::ShopItemContext>& article);

  std::vector<Ptr<UnitItem>> UpdateUnitItemContexts(const std::vector<std::string>& department, UnitItems& callable, UnitItems& displayed);
  Ptr<UnitItem> GetOrCreateItem(const std::string& typeId);
  void SetCounts(UnitItem& item) const;
  bool IsWithinReach(const BuildingInformation& depot) const;
  Ptr<UnitItem> FindItem(const std::string& typeId) const;
  Ptr<BuildingInformation> FindDepot(const std::string& constructionTypeId) const;

  std::map<std::string, std::string> unitConstructionList;  // construction type to unit type
};

}  // namespace vantor::rescueteamoverview
