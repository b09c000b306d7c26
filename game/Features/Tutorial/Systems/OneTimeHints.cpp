#include "game/Features/Tutorial/Systems/OneTimeHints.h"

#include "engine/Scene/World.h"
#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/EducationCenter/Components/EducationCenter.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Systems/OneTimeHintSystem.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::tutorial {

using hintarrow::HintArrowEvents;
using positioning::PositioningEvent;
using Hints = OneTimeHintSystem;
using enum OneTimeHintId;

// --- What the player has done

template <const char* TypeId>
static bool HasBuilt(const Hints&) {
  return constructions::ConstructionSystem::Instance->HasConstruction(TypeId);
}
static constexpr char researchCentre[] = "B_DEV", ladderDepot[] = "B_DEPOT_F_CAR_TL";

template <bool (*IsOfKind)(TypeIdComparator::Id)>
static bool HasUpgraded(const Hints& hints) {
  const auto isUpgraded = [&](const constructions::Construction& building) {
    const auto upgrade = hints.EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(building.EntityId);
    return IsOfKind(building.TypeId) && upgrade && (upgrade->Level > 1 || upgrade->FinishedTimestamp > 0);
  };
  return std::ranges::any_of(constructions::ConstructionSystem::Instance->GetConstructions(), isUpgraded);
}

static bool HasTrainedUnit(const Hints& hints) {
  return std::ranges::any_of(hints.EntityManager->EntitiesWithComponent<research::UpgradeComponent>(), [&](int entityId) {
    const auto& upgrade = *hints.EntityManager->GetComponent<research::UpgradeComponent>(entityId);
    return upgrade.GetLevel() > 1 || upgrade.FinishedTimestamp > 0;
  });
}

static bool CanEngineerLeaveHisDepot(const Hints& hints) {
  return std::ranges::none_of(constructions::ConstructionSystem::Instance->GetConstructions(), [&](const auto& building) {
    return building.TypeId == "B_DEPOT_T_CAR_IG" &&
           !hints.EntityManager->GetComponent<constructions::ExitComponent>(building.EntityId)->LetsVehiclesOut();
  });
}

static bool IsNothingPlaced(const Hints&) { return !positioning::Placing::IsOn(); }

// --- Places

// Overgrown land that the player may have cleared now, or 0.
static int FindClearableArea(const Hints& hints) {
  const auto& entities = *hints.EntityManager;
  const auto isClearable = [&](int entityId) {
    const auto& demolition = *entities.GetComponent<demolishing::DemolitionComponent>(entityId);
    if (!demolition.AdjacentToBuildableArea || demolition.IsDemolishing()) return false;
    const int condition = demolition.ConditionEntityId;
    const auto lock = condition > 0 ? entities.GetComponent<locking::LockableComponent>(condition) : nullptr;
    return !(lock && lock->IsLocked) && hints.Backend->ConstructionAreas->IsConstructionArea(constructions::GetTypeId(entities, entityId));
  };
  const auto overgrown = entities.EntitiesWithComponent<demolishing::DemolitionComponent>();
  const auto found = std::ranges::find_if(overgrown, isClearable);
  return found == overgrown.end() ? 0 : *found;
}

static void ShowClearableArea(const Hints& hints) {
  hints.EventManager->QueueEvent(PositioningEvent::PositioningForced, FindClearableArea(hints));
}

static void ShowEducationCenter(const Hints& hints) {
  const auto center = World::Find<educationcenter::EducationCenter>();
  if (!center) return;
  hints.EventManager->QueueEvent(PositioningEvent::PositioningForced, Ptr<SceneObject>(&center->GetObject()));
  center->PlayFireworksParticle();
}

// --- The table

// The tutorial's later lessons explain some, but the tutorial can end before them.
static bool HasMissedLessons(const Hints&) { return !TutorialState::SpecialRescueUnitsRecieved; }

const std::vector<OneTimeHint>& OneTimeHint::GetAll() {
  using enum OneTimeHintEvents;
  static constexpr const char *hq = "HUD_HQ", *map = "OperationMap", *operation = "HUD_Operation";
  static const std::vector<OneTimeHint> hints{
      {.Id = OneTimeHint_ConstructionArea,
       .Encounter = ConstructionAreaBuyable,
       .Text = "Vantor_UNLOCKCONSTRUCTIONAREA_TUT_01",
       .Screen = hq,
       .Priority = 40,
       .IsUseful = [](const Hints& hints) { return FindClearableArea(hints) != 0; },
       .ShowPlace = ShowClearableArea},
      {.Id = OneTimeHint_EducationCenter,
       .Encounter = EducationCenterAppears,
       .Text = "Vantor_ACTIVATETRAININGSCENTERTUTORIAL_01",
       .Screen = hq,
       .IsNews = [](const Hints&) { return !visiting::Visit::IsOn; },
       .ShowPlace = ShowEducationCenter},
      {.Id = OneTimeHint_ResearchCenter,
       .Encounter = ReasearchCenterBuildable,
       .Text = "Vantor_UNLOCKRESEARCHTUTORIAL_01",
       .Screen = hq,
       .IsOutdated = HasBuilt<researchCentre>,
       .Subject = researchCentre},
      {.Id = OneTimeHint_BuildResearch,
       .Encounter = BuildResearch,
       .Text = "Vantor_HINT_BUILD_RESARCH",
       .Screen = hq,
       .IsOutdated = HasBuilt<researchCentre>,
       .Subject = researchCentre},
      {.Id = OneTimeHint_BuildTLF,
       .Encounter = BuildTLF,
       .Text = "Vantor_HINT_BUILD_TLF",
       .Screen = hq,
       .IsOutdated = HasBuilt<ladderDepot>},
      {.Id = OneTimeHint_UpgradeHQ,
       .Encounter = UpgradeHQ,
       .Text = "Vantor_HINT_UGPRADEHQ",
       .Screen = hq,
       .IsOutdated = HasUpgraded<TypeIdComparator::IsHQ>},
      {.Id = OneTimeHint_UpgradeUnit,
       .Encounter = UpgradeUnit,
       .Text = "Vantor_HINT_UPGRADE_UNIT",
       .Screen = hq,
       .IsOutdated = HasTrainedUnit},
      {.Id = OneTimeHint_UpgradeDepot,
       .Encounter = UpgradeDepot,
       .Text = "Vantor_HINT_UPGRADE_DEPOT",
       .Screen = hq,
       .IsOutdated = HasUpgraded<TypeIdComparator::IsDepot>},
      {.Id = OneTimeHint_FirstEngineer,
       .Encounter = FirstEngineer,
       .Text = "Vantor_ENGINEER_HINT_01",
       .Screen = hq,
       .IsUseful = CanEngineerLeaveHisDepot},
      {.Id = OneTimeHint_NewMapArea, .Encounter = NewMapArea, .Text = "Vantor_TUT_NEWMAPAREA", .Screen = hq, .IsLarge = false},
      {.Id = OneTimeHint_BuildingWaterBoats,
       .Encounter = BuildingWaterBoats,
       .Text = "Vantor_BUILDING_WATER_BOATS",
       .IsLarge = false,
       .IsOutdated = IsNothingPlaced},
      {.Id = OneTimeHint_BuildingWaterPlanes,
       .Encounter = BuildingWaterPlanes,
       .Text = "Vantor_BUILDING_WATER_PLANES",
       .IsLarge = false,
       .IsOutdated = IsNothingPlaced},

      {.Id = OneTimeHint_NewMap, .Encounter = NewMap, .Text = "Vantor_MAPTUTORIAL_01", .Screen = map, .IsLesson = true},
      {.Id = OneTimeHint_FirstNewEventRequest,
       .Encounter = FirstNewEventRequest,
       .Text = "Vantor_MAPTUTORIAL_02",
       .Screen = map,
       .IsLarge = false,
       .IsUseful = [](const Hints&) { return operations::RealTimeOperationSystem::Instance->GetAvailableEventSlots() > 0; },
       .ShowPlace = [](const Hints& hints) { hints.EventManager->QueueEvent(HintArrowEvents::ShowRequestNewEventArrow, true); }},
      {.Id = OneTimeHint_FirstMission,
       .Encounter = FirstMission,
       .Text = "Vantor_MISSIONTUTORIAL_01",
       .Screen = "AutoMissionOverview",
       .IsLesson = true},
      {.Id = OneTimeHint_JoinedLeague, .Encounter = JoinedLeague, .Text = "Vantor_LEAGUE_TUT_01", .Screen = "Leaderboards"},
      {.Id = OneTimeHint_VisitorBase, .Encounter = VisitorBase, .Text = "Vantor_VISITORBASETUTORIAL_01", .Screen = "HUD_VisitingHQ"},

      {.Id = OneTimeHint_Criminal, .Encounter = CriminalAppear, .Text = "Vantor_CRIMINALTUTORIAL_01", .Screen = operation},
      {.Id = OneTimeHint_Gaper, .Encounter = GaperAppear, .Text = "Vantor_GAPERTUTORIAL_01", .Screen = operation},
      {.Id = OneTimeHint_CraneLift, .Encounter = CraneLift, .Text = "Vantor_LIFTTUTORIAL_01", .Screen = operation},
      {.Id = OneTimeHint_FirstDefect, .Encounter = FirstDefect, .Text = "Vantor_REPAIR_TUT_01", .Screen = operation},
      {.Id = OneTimeHint_FirstDefuse, .Encounter = FirstDefuse, .Text = "Vantor_DISARM_TUT_01", .Screen = operation},
      {.Id = OneTimeHint_FirstDLUse, .Encounter = FirstUseOfDL, .Text = "Vantor_HOUSERESCUE_TUT_01", .Screen = operation},
      {.Id = OneTimeHint_FirstSEKUse, .Encounter = FirstUseOfSEK, .Text = "Vantor_SHOOT_TUT_01", .Screen = operation},
      {.Id = OneTimeHint_FirstRescueDogUse, .Encounter = FirstUseOfRescueDog, .Text = "Vantor_TRACK_PERSON_TUT_01", .Screen = operation},

      {.Id = OneTimeHint_RescueHelicopter,
       .Encounter = RescueHelicopter,
       .Text = "Vantor_AIRAMBULANCE_HINT_01",
       .Screen = operation,
       .Priority = 70,
       // one helicopter at a time
       .IsNews = [](const Hints& hints) { return HasMissedLessons(hints) && !hints.IsWaiting(OneTimeHint_FirefightingHelicopter); },
       .Arrow = HintArrowEvents::ShowResuceHelicopterArrow,
       .Gift = "S_CAR_RH_FREE"},
      {.Id = OneTimeHint_FirefightingHelicopter,
       .Encounter = FirefightingHelicopter,
       .Text = "Vantor_FIREFIGHTINGHELICOPTER_HINT_01",
       .Screen = operation,
       .Priority = 80,
       .IsNews = [](const Hints&) { return !TutorialState::SpecialFireUnitsRecieved; },
       .Arrow = HintArrowEvents::ShowFireHelicopterArrow,
       .Gift = "S_CAR_LH_FREE"},
      {.Id = OneTimeHint_RescuePersonInWrack,
       .Encounter = RescuePersonInWrack,
       .Text = "Vantor_CUTWRECK_TUT_01",
       .Screen = operation,
       .Priority = 90,
       .IsNews = HasMissedLessons},
      {.Id = OneTimeHint_FastAlert,
       .Encounter = FastAlertInformation,
       .Text = "TUT_031",
       .Screen = operation,
       .Priority = 100,
       .IsNews = HasMissedLessons,
       .Arrow = HintArrowEvents::ShowFastAlertArrow},
  };
  return hints;
}

}  // namespace vantor::tutorial
