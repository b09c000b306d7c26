#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Help/Contexts/HelpWindowContexts.h"

namespace vantor::constructions {
class ConstructionContext;
}
namespace vantor::realtimeoperations {
class UnitItemContext;
class VantorBaseObjectType;
}  // namespace vantor::realtimeoperations
namespace vantor::research {
class ResearchUpgradeContext;
}

namespace vantor::help {

struct HelpDepartmentContext;

class HelpConstructionContext : public HelpPageContext {
 public:
  explicit HelpConstructionContext(Ref<constructions::MapContext> map = nullptr)
      : HelpPageContext("HelpConstruction"), map(std::move(map)) {}

  Ref<HelpDepartmentContext> Department;

  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpConstructionContext, BASE(HelpPageContext))

 protected:
  void Fill() override;

 private:
  Ref<constructions::MapContext> map;
  Ptr<HelpConstructionComponent> firstLevel;
};

// A vehicle, or its crew.
class HelpUnitContext : public HelpPageContext {
 public:
  HelpUnitContext() : HelpPageContext("HelpUnit") {}

  Ref<HelpDepartmentContext> Department;
  bool IsPersonnel = false;
  std::string DepotId;

  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpUnitContext, BASE(HelpPageContext), IsPersonnel, DepotId)

 protected:
  void Fill() override;
};

// The pages of one depot; each may be missing.
struct HelpDepartmentContext : GameContext {
  std::string TypeId;
  Ptr<HelpConstructionContext> Construction;
  Ptr<HelpUnitContext> Unit, Personnel;
  FIELDS(HelpDepartmentContext, BASE(GameContext), TypeId, Construction, Unit, Personnel)
};

class HelpMenuDepartmentContext : public HelpMenuContext {
 public:
  explicit HelpMenuDepartmentContext(Ref<constructions::MapContext> map = nullptr)
      : HelpMenuContext(std::move(map), "HelpMenuDepartment") {}

  Collection<Ptr<HelpDepartmentContext>> Departments;

  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpMenuDepartmentContext, BASE(HelpMenuContext), Departments)

 protected:
  void Fill() override;

 private:
  Ptr<HelpDepartmentContext> GetOrCreateDepartmentByType(const std::string& constructionTypeId);
};

struct HelpMenuDepartmentWindowContext : HelpParentWindowContext {
  explicit HelpMenuDepartmentWindowContext(Ptr<HelpMenuDepartmentContext> department = nullptr) : Department(std::move(department)) {}

  Ptr<HelpMenuDepartmentContext> Department;
  FIELDS(HelpMenuDepartmentWindowContext, BASE(HelpParentWindowContext), Department)
};

// The page of a building. Its figures are copied when the window opens.
struct HelpConstructionWindowContext : HelpWindowContext {
  HelpConstructionWindowContext();
  ~HelpConstructionWindowContext() override;

  Ptr<constructions::ConstructionContext> Construction;  // the one on the map, or a placeholder
  Ptr<HelpConstructionContext> ConstructionHelp;
  Ptr<HelpUnitContext> Unit;  // for a depot
  std::string TypeId, DepotSpriteName, InConstructionText;
  bool IsHQ = false, IsFirstBuilding = false;
  int MaxCredits = 0, CurrentCredits = 0;
  int DepotCreditsBuffer = 0, DepotCreditsBufferExtra = 0, DepotCreditsPerHour = 0, DepotCreditsPerHourExtra = 0;

  void OnNext() { ReplaceWith(Unit); }
  void OnCapacityHelp();
  FIELDS_IN_SOURCE(HelpConstructionWindowContext)
};

struct HelpUnitWindowContext : HelpWindowContext {
  HelpUnitWindowContext();
  ~HelpUnitWindowContext() override;

  std::string TypeId;
  Ptr<realtimeoperations::UnitItemContext> Unit;
  Ptr<research::ResearchUpgradeContext> Research;           // null without a research building
  Ptr<realtimeoperations::VantorBaseObjectType> Prototype;  // its tuning values in operations
  Ptr<HelpUnitContext> HelpUnit;
  Ptr<HelpConstructionContext> Depot;

  void OnLast() { ReplaceWith(Depot); }
  FIELDS_IN_SOURCE(HelpUnitWindowContext)
};

}  // namespace vantor::help
