#include "game/Features/Tutorial/Systems/OneTimeHintSystem.h"

#include "engine/Core/TextValue.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Utils/ConstructionEntity.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/LevelUpInfo/Systems/LevelUpInfoSystem.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Selection/Input/SelectOnTap.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/Supervisors/Data/Reminders.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::tutorial {

using backend::MessageErrorCodes;
using backend::playerstatus::OneTimeHintResponseData;
using hintarrow::HintArrowEvents;
using positioning::PositioningEvent;
using supervisors::SupervisorsEvent;

static constexpr const char* oneTimeHintsKey = "Hints";
static constexpr const char *hq = "HUD_HQ", *map = "OperationMap", *operation = "HUD_Operation";
static constexpr float secondsOfRest = 1, secondsBeforeSpeaking = .5f, secondsOfPointing = 5, secondsBetweenAdvice = 60;

struct OneTimeHintSystem::Hint {
  OneTimeHintId Id;
  OneTimeHintEvents Encounter;  // what it explains
  const char* Text;
  const char* Screen = nullptr;  // the window on which it is useful; null for all
  int Priority = 50;             // the lowest comes first
  bool BigSupervisor = true;
  EventWith<bool> Arrow{};     // at the button that it is about
  const char* Gift = nullptr;  // a shop item that comes with it
};

const std::vector<OneTimeHintSystem::Hint>& OneTimeHintSystem::GetHints() {
  using enum OneTimeHintEvents;
  using enum OneTimeHintId;
  static const std::vector<Hint> hints{
      {OneTimeHint_ConstructionArea, ConstructionAreaBuyable, "Vantor_UNLOCKCONSTRUCTIONAREA_TUT_01", hq, 0},
      {OneTimeHint_EducationCenter, EducationCenterAppears, "Vantor_ACTIVATETRAININGSCENTERTUTORIAL_01", hq},
      {OneTimeHint_ResearchCenter, ReasearchCenterBuildable, "Vantor_UNLOCKRESEARCHTUTORIAL_01", hq},
      {OneTimeHint_BuildResearch, BuildResearch, "Vantor_HINT_BUILD_RESARCH", hq},
      {OneTimeHint_BuildTLF, BuildTLF, "Vantor_HINT_BUILD_TLF", hq},
      {OneTimeHint_UpgradeHQ, UpgradeHQ, "Vantor_HINT_UGPRADEHQ", hq},
      {OneTimeHint_UpgradeUnit, UpgradeUnit, "Vantor_HINT_UPGRADE_UNIT", hq},
      {OneTimeHint_UpgradeDepot, UpgradeDepot, "Vantor_HINT_UPGRADE_DEPOT", hq},
      {OneTimeHint_FirstEngineer, FirstEngineer, "Vantor_ENGINEER_HINT_01", hq},
      {OneTimeHint_NewMapArea, NewMapArea, "Vantor_TUT_NEWMAPAREA", hq, 50, false},
      {OneTimeHint_BuildingWaterBoats, BuildingWaterBoats, "Vantor_BUILDING_WATER_BOATS", nullptr, 50, false},
      {OneTimeHint_BuildingWaterPlanes, BuildingWaterPlanes, "Vantor_BUILDING_WATER_PLANES", nullptr, 50, false},

      {OneTimeHint_NewMap, NewMap, "Vantor_MAPTUTORIAL_01", map},
      {OneTimeHint_FirstNewEventRequest, FirstNewEventRequest, "Vantor_MAPTUTORIAL_02", map, 50, false},
      {OneTimeHint_FirstMission, FirstMission, "Vantor_MISSIONTUTORIAL_01", "AutoMissionOverview"},
      {OneTimeHint_JoinedLeague, JoinedLeague, "Vantor_LEAGUE_TUT_01", "Leaderboards"},
      {OneTimeHint_VisitorBase, VisitorBase, "Vantor_VISITORBASETUTORIAL_01", "HUD_VisitingHQ"},

      {OneTimeHint_Criminal, CriminalAppear, "Vantor_CRIMINALTUTORIAL_01", operation},
      {OneTimeHint_Gaper, GaperAppear, "Vantor_GAPERTUTORIAL_01", operation},
      {OneTimeHint_CraneLift, CraneLift, "Vantor_LIFTTUTORIAL_01", operation},
      {OneTimeHint_FirstDefect, FirstDefect, "Vantor_REPAIR_TUT_01", operation},
      {OneTimeHint_FirstDefuse, FirstDefuse, "Vantor_DISARM_TUT_01", operation},
      {OneTimeHint_FirstDLUse, FirstUseOfDL, "Vantor_HOUSERESCUE_TUT_01", operation},
      {OneTimeHint_FirstSEKUse, FirstUseOfSEK, "Vantor_SHOOT_TUT_01", operation},
      {OneTimeHint_FirstRescueDogUse, FirstUseOfRescueDog, "Vantor_TRACK_PERSON_TUT_01", operation},

      // For those who have missed the tutorial's lessons on them.
      {OneTimeHint_RescueHelicopter, RescueHelicopter, "Vantor_AIRAMBULANCE_HINT_01", operation, 70, true,
       HintArrowEvents::ShowResuceHelicopterArrow, "S_CAR_RH_FREE"},
      {OneTimeHint_FirefightingHelicopter, FirefightingHelicopter, "Vantor_FIREFIGHTINGHELICOPTER_HINT_01", operation, 80, true,
       HintArrowEvents::ShowFireHelicopterArrow, "S_CAR_LH_FREE"},
      {OneTimeHint_RescuePersonInWrack, RescuePersonInWrack, "Vantor_CUTWRECK_TUT_01", operation, 90},
      {OneTimeHint_FastAlert, FastAlertInformation, "TUT_031", operation, 100, true, HintArrowEvents::ShowFastAlertArrow},
  };
  return hints;
}

void OneTimeHintSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  using Self = OneTimeHintSystem;
  BackendSystem::Init(configuration);
  for (const auto& hint : GetHints()) Listen(hint.Encounter, &Self::OnFirstEncounter);
  Listen(OneTimeHintEvents::LoadOneTimeHintStatus, &Self::OnLoadOneTimeHintsStatus);
  Listen(SupervisorsEvent::SupervisorBigClicked, &Self::OnSupervisorClicked);
  Listen(SupervisorsEvent::DismissHint, &Self::OnSupervisorSilenced);
  for (const auto speech : {SupervisorsEvent::ShowHint, SupervisorsEvent::ShowHintSmall, SupervisorsEvent::ShowHintSmallWithAutoSkip})
    Listen(speech, &Self::OnSupervisorSpoke);
  Listen(operations::RealTimeOperationEvent::OperationFinished, &Self::OnOperationFinished);
  Listen(shell::LoadingEvent::SystemsInitialized, &Self::OnSystemsInitialized);
  // a start in a tutorial mission raises only this event
  Listen(shell::LoadingEvent::RescueBaseLoadingFinished, &Self::OnSystemsInitialized);
}

// --- What was shown

void OneTimeHintSystem::OnLoadOneTimeHintsStatus() {
  Backend->UserRegistry->GetOrDefault<OneTimeHintResponseData>(oneTimeHintsKey, Then(&OneTimeHintSystem::OnStatusLoaded),
                                                               Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void OneTimeHintSystem::OnStatusLoaded(const OneTimeHintResponseData& status) {
  for (const auto& [name, wasShown] : status.OneTimeHints) {
    try {
      if (wasShown) shown.insert(FromText<OneTimeHintId>(name));
    } catch (const FormatError& error) {
      Logger(this).LogWarning(error.what());
    }
  }
  EventManager->QueueEvent(OneTimeHintEvents::OneTimeHintStatusLoaded);
}

void OneTimeHintSystem::MarkAsShown(OneTimeHintId id) {
  if (!shown.insert(id).second) return;
  OneTimeHintResponseData status;
  for (const auto& hint : GetHints()) status.OneTimeHints[std::string(ToName(hint.Id))] = shown.contains(hint.Id);
  Backend->UserRegistry->Put(oneTimeHintsKey, status);
}

// --- First encounters

void OneTimeHintSystem::OnFirstEncounter(const core::GameEvent& event) {
  const auto& hint = *std::ranges::find(GetHints(), event.EventType, [](const Hint& entry) { return EnumValue(entry.Encounter); });
  if (!IsNews(hint)) return;
  if (TutorialState::Allows(Gate::Advice)) {
    waiting.push_back(&hint);
  } else if (hint.Id == OneTimeHintId::OneTimeHint_NewMap || hint.Id == OneTimeHintId::OneTimeHint_FirstMission) {
    MarkAsShown(hint.Id);  // the tutorial itself explains them
  }
}

bool OneTimeHintSystem::IsNews(const Hint& hint) const {
  using enum OneTimeHintId;
  if (shown.contains(hint.Id) || IsWaiting(hint.Id)) return false;
  switch (hint.Id) {
    case OneTimeHint_EducationCenter:
      return !visiting::Visit::IsOn;
    case OneTimeHint_BuildResearch:  // says the same
      return !shown.contains(OneTimeHint_ResearchCenter) && !IsWaiting(OneTimeHint_ResearchCenter);
    // The tutorial's later lessons explain the others, but the tutorial can end before them.
    case OneTimeHint_FirefightingHelicopter:
      return !TutorialState::SpecialFireUnitsRecieved;
    case OneTimeHint_RescueHelicopter:  // one helicopter at a time
      return !TutorialState::SpecialRescueUnitsRecieved && !IsWaiting(OneTimeHint_FirefightingHelicopter);
    case OneTimeHint_FastAlert:
    case OneTimeHint_RescuePersonInWrack:
      return !TutorialState::SpecialRescueUnitsRecieved;
    default:
      return true;
  }
}

bool OneTimeHintSystem::IsWaiting(OneTimeHintId id) const {
  return std::ranges::any_of(waiting, [id](const Hint* hint) { return hint->Id == id; });
}

// The next operation will have its own.
void OneTimeHintSystem::OnOperationFinished() {
  if (current && current->Screen == operation) End();
  std::erase_if(waiting, [](const Hint* hint) { return hint->Screen == operation; });
}

// --- One after the other, each on its own screen

// Nothing may lie over the screen: the player is busy with that.
static bool IsFree(const char* screen) {
  const auto& windows = shell::WindowManager::Instance->GetWindows();
  const auto isOpenedByPlayer = [](const Ptr<shell::Window>& window) {
    return !window->WindowId.starts_with("HUD_") && window->WindowId != rescuebase::RescueBaseContext::AutoMissionListId;
  };
  const auto top = std::ranges::find_if(windows.rbegin(), windows.rend(), isOpenedByPlayer);
  return top == windows.rend() ? shell::WindowManager::Instance->IsWindowAlreadyOpen(screen) : (*top)->WindowId == screen;
}

void OneTimeHintSystem::UpdateSystem(float seconds) {
  BackendSystem::UpdateSystem(seconds);
  untilNextAdvice -= seconds;
  stateTime += seconds;
  untouchedTime = Input::GetFrame().Touches.empty() ? untouchedTime + seconds : 0;
  const auto news = levelupinfo::LevelUpInfoSystem::Instance.Lock();
  if (!isSystemLoaded || waiting.empty() || (news && news->IsShowingNews())) return;
  if (!current)
    ChooseNext();
  else if (state == State::Waiting && stateTime >= secondsBeforeSpeaking)
    Speak();
  else if (state == State::Pointing && stateTime >= secondsOfPointing)
    End();
}

void OneTimeHintSystem::Enter(State next) {
  state = next;
  stateTime = 0;
}

// The player has done it meanwhile.
bool OneTimeHintSystem::IsOutdated(OneTimeHintId id) const {
  const auto& buildings = *constructions::ConstructionSystem::Instance;
  const auto isAnyUpgraded = [&](auto isOfKind) {
    return std::ranges::any_of(buildings.GetConstructions(), [&](const constructions::Construction& building) {
      const auto upgrade = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(building.EntityId);
      return isOfKind(building.TypeId) && upgrade && (upgrade->Level > 1 || upgrade->FinishedTimestamp > 0);
    });
  };
  const auto isTrained = [this](int entityId) {
    const auto& upgrade = *EntityManager->GetComponent<research::UpgradeComponent>(entityId);
    return upgrade.GetLevel() > 1 || upgrade.FinishedTimestamp > 0;
  };
  switch (id) {
    case OneTimeHintId::OneTimeHint_ResearchCenter:
    case OneTimeHintId::OneTimeHint_BuildResearch:
      return buildings.HasConstruction("B_DEV");
    case OneTimeHintId::OneTimeHint_BuildTLF:
      return buildings.HasConstruction("B_DEPOT_F_CAR_TL");
    case OneTimeHintId::OneTimeHint_UpgradeHQ:
      return isAnyUpgraded(&TypeIdComparator::IsHQ);
    case OneTimeHintId::OneTimeHint_UpgradeDepot:
      return isAnyUpgraded(&TypeIdComparator::IsDepot);
    case OneTimeHintId::OneTimeHint_UpgradeUnit:
      return std::ranges::any_of(EntityManager->EntitiesWithComponent<research::UpgradeComponent>(), isTrained);
    default:
      return false;
  }
}

void OneTimeHintSystem::ChooseNext() {
  if (untouchedTime < secondsOfRest) return;      // a hint may lead the camera away, from under the player's finger
  if (streetbuilder::StreetMode::IsOn()) return;  // the supervisor explains how
  if (IsFree(hq)) std::erase_if(waiting, [this](const Hint* hint) { return IsOutdated(hint->Id); });  // else the map may show a host's
  const auto isUseful = [this](const Hint* hint) {
    if (hint->Screen && !IsFree(hint->Screen)) return false;
    if (hint->Screen == hq && untilNextAdvice > 0) return false;
    return hint->Id != OneTimeHintId::OneTimeHint_ConstructionArea || FindClearableArea();  // last, as it looks at the whole map
  };
  auto useful = waiting | std::views::filter(isUseful);
  if (useful.empty()) return;
  current = *std::ranges::min_element(useful, {}, &Hint::Priority);
  Enter(State::Waiting);
  ShowItsPlace();
}

void OneTimeHintSystem::ShowItsPlace() const {
  if (current->Id == OneTimeHintId::OneTimeHint_EducationCenter) {
    const auto center = World::Find<selection::EducationCenter>();
    if (!center) return;
    EventManager->QueueEvent(PositioningEvent::PositioningForced, Ptr<SceneObject>(&center->GetObject()));
    center->PlayFireworksParticle();
  }
  if (current->Id == OneTimeHintId::OneTimeHint_ConstructionArea)
    EventManager->QueueEvent(PositioningEvent::PositioningForced, FindClearableArea());
}

// Overgrown land that the player may have cleared now, or 0.
int OneTimeHintSystem::FindClearableArea() const {
  const auto isClearable = [this](int entityId) {
    const auto& demolition = *EntityManager->GetComponent<demolishing::DemolitionComponent>(entityId);
    if (!demolition.AdjacentToBuildableArea || demolition.IsDemolishing()) return false;
    const int condition = demolition.ConditionEntityId;
    const auto lock = condition > 0 ? EntityManager->GetComponent<locking::LockableComponent>(condition) : nullptr;
    return !(lock && lock->IsLocked) && Backend->ConstructionAreas->IsConstructionArea(constructions::GetTypeId(*EntityManager, entityId));
  };
  const auto overgrown = EntityManager->EntitiesWithComponent<demolishing::DemolitionComponent>();
  const auto found = std::ranges::find_if(overgrown, isClearable);
  return found == overgrown.end() ? 0 : *found;
}

void OneTimeHintSystem::Speak() {
  if (current->Screen && !IsFree(current->Screen)) {
    current = nullptr;
    return;
  }
  Enter(State::Spoken);
  EventManager->QueueEvent(
      current->BigSupervisor ? EventWith<std::string>(SupervisorsEvent::ShowHint) : SupervisorsEvent::ShowHintSmallWithAutoSkip,
      std::string(current->Text));
  if (current->Id == OneTimeHintId::OneTimeHint_FirstNewEventRequest)
    EventManager->QueueEvent(HintArrowEvents::ShowRequestNewEventArrow, true);
}

void OneTimeHintSystem::OnSupervisorClicked() {
  if (current && state == State::Spoken) OnRead();
  EventManager->QueueEvent(SupervisorsEvent::DismissHint);
}

void OneTimeHintSystem::OnSupervisorSilenced(const core::GameEvent& event) {
  const auto text = event.EventData.AsOr<std::string>({});
  if (current && (text.empty() || text == current->Text)) OnInterrupted();
}

// Only a reminder lets him finish.
void OneTimeHintSystem::OnSupervisorSpoke(const core::GameEvent& event) {
  const auto text = event.EventData.AsOr<std::string>({});
  if (current && text != current->Text && text != supervisors::ResearchReminder) OnInterrupted();
}

// Nobody has read a large text that something else took away, so he says it again.
void OneTimeHintSystem::OnInterrupted() {
  if (state != State::Spoken) return;
  if (current->BigSupervisor)
    Enter(State::Waiting);
  else
    OnRead();
}

void OneTimeHintSystem::OnRead() {
  MarkAsShown(current->Id);
  if (current->Gift) EventManager->QueueEvent(shop::ShopAction::ChargeGiveAway, std::string(current->Gift));
  if (!current->Arrow) return End();
  EventManager->QueueEvent(current->Arrow, true);
  Enter(State::Pointing);
}

void OneTimeHintSystem::End() {
  if (state == State::Pointing) EventManager->QueueEvent(current->Arrow, false);
  if (current->Screen == hq) untilNextAdvice = secondsBetweenAdvice;
  std::erase(waiting, std::exchange(current, nullptr));
}

}  // namespace vantor::tutorial
