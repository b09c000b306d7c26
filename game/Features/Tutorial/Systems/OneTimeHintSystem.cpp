#include "game/Features/Tutorial/Systems/OneTimeHintSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/LevelUpInfo/Systems/LevelUpInfoSystem.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Tutorial/Systems/OneHints/EducationCenterAppear.h"
#include "game/Features/Tutorial/Systems/OneHints/OperationHints.h"
#include "game/Features/Tutorial/Systems/TutorialHintListener.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::tutorial {

using backend::MessageErrorCodes;
using backend::playerstatus::OneTimeHintResponseData;
using supervisors::SupervisorsEvent;

static constexpr const char* oneTimeHintsKey = "Hints";

static const std::map<OneTimeHintEvents, OneTimeHintId>& GetHintsByEncounter() {
  using enum OneTimeHintEvents;
  using enum OneTimeHintId;
  static const std::map<OneTimeHintEvents, OneTimeHintId> hints = {
      {ConstructionAreaBuyable, OneTimeHint_ConstructionArea},
      {FastAlertInformation, OneTimeHint_FastAlert},
      {RescuePersonInWrack, OneTimeHint_RescuePersonInWrack},
      {FirefightingHelicopter, OneTimeHint_FirefightingHelicopter},
      {RescueHelicopter, OneTimeHint_RescueHelicopter},
      {CriminalAppear, OneTimeHint_Criminal},
      {GaperAppear, OneTimeHint_Gaper},
      {CraneLift, OneTimeHint_CraneLift},
      {FirstMission, OneTimeHint_FirstMission},
      {NewMap, OneTimeHint_NewMap},
      {VisitorBase, OneTimeHint_VisitorBase},
      {ReasearchCenterBuildable, OneTimeHint_ResearchCenter},
      {EducationCenterAppears, OneTimeHint_EducationCenter},
      {FirstDefect, OneTimeHint_FirstDefect},
      {FirstDefuse, OneTimeHint_FirstDefuse},
      {FirstUseOfDL, OneTimeHint_FirstDLUse},
      {FirstUseOfSEK, OneTimeHint_FirstSEKUse},
      {FirstUseOfRescueDog, OneTimeHint_FirstRescueDogUse},
      {FirstNewEventRequest, OneTimeHint_FirstNewEventRequest},
      {JoinedLeague, OneTimeHint_JoinedLeague},
      {NewMapArea, OneTimeHint_NewMapArea},
      {BuildingWaterBoats, OneTimeHint_BuildingWaterBoats},
      {BuildingWaterPlanes, OneTimeHint_BuildingWaterPlanes},
      {UpgradeHQ, OneTimeHint_UpgradeHQ},
      {BuildTLF, OneTimeHint_BuildTLF},
      {BuildResearch, OneTimeHint_BuildResearch},
      {UpgradeUnit, OneTimeHint_UpgradeUnit},
      {UpgradeDepot, OneTimeHint_UpgradeDepot},
      {FirstEngineer, OneTimeHint_FirstEngineer},
  };
  return hints;
}

void OneTimeHintSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  using Self = OneTimeHintSystem;
  BackendSystem::Init(configuration);
  for (const auto& [encounter, id] : GetHintsByEncounter()) {
    oneTimeHints[id] = false;
    Listen(encounter, &Self::OnFirstEncounter);
  }
  Listen(OneTimeHintEvents::LoadOneTimeHintStatus, &Self::OnLoadOneTimeHintsStatus);
  Listen(OneTimeHintEvents::UpdateSystem, &Self::OnUpdateOneTimeHints);
  Listen(OneTimeHintEvents::ShowHint, &Self::TriggerOneTimeHint);
  Listen(SupervisorsEvent::SupervisorBigClicked, &Self::OnSupervisorEndHint);
  Listen(shell::LoadingEvent::SystemsInitialized, &Self::OnSystemsInitialized);
  // a start in a tutorial mission raises only this event
  Listen(shell::LoadingEvent::RescueBaseLoadingFinished, &Self::OnSystemsInitialized);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &Self::OnVisitingPlayer);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &Self::OnLeavingPlayer);
  TutorialHintListener::OneTimeHintRequested.Add(this, &Self::OnShowHint);
}

void OneTimeHintSystem::DeInit() { TutorialHintListener::OneTimeHintRequested.RemoveAll(this); }

// --- What was shown

void OneTimeHintSystem::OnLoadOneTimeHintsStatus() {
  Backend->UserRegistry->GetOrDefault<OneTimeHintResponseData>(oneTimeHintsKey, Then(&OneTimeHintSystem::OnStatusLoaded),
                                                               Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void OneTimeHintSystem::OnStatusLoaded(const OneTimeHintResponseData& status) {
  for (const auto& [name, wasShown] : status.OneTimeHints) {
    try {
      if (const auto hint = oneTimeHints.find(FromText<OneTimeHintId>(name)); hint != oneTimeHints.end()) hint->second = wasShown;
    } catch (const FormatError& error) {
      Logger(this).LogWarning(error.what());
    }
  }
  EventManager->QueueEvent(OneTimeHintEvents::OneTimeHintStatusLoaded);
}

void OneTimeHintSystem::SaveProgress() {
  OneTimeHintResponseData status;
  for (const auto& [id, wasShown] : oneTimeHints) status.OneTimeHints[std::string(ToName(id))] = wasShown;
  Backend->UserRegistry->Put(oneTimeHintsKey, status, {}, Backend->DefaultError(MessageErrorCodes::BACKEND_PUT_INDEX));
}

// --- The queue

void OneTimeHintSystem::OnFirstEncounter(const core::GameEvent& event) {
  const auto isThis = [&](const auto& entry) { return EnumValue(entry.first) == event.EventType; };
  const auto id = std::ranges::find_if(GetHintsByEncounter(), isThis)->second;
  if (!IsItPossibleToCreateOneTimeHint(id)) return;
  if (waiting.empty()) EventManager->QueueEvent(OneTimeHintEvents::UpdateSystem);
  waiting.push_back(CreateHint(id));
  if (id == OneTimeHintId::OneTimeHint_FirstNewEventRequest)
    EventManager->QueueEvent(hintarrow::HintArrowEvents::ShowRequestNewEventArrow, true);
}

// The tutorial's later lessons explain these, but the tutorial can end before them.
static bool WasTaughtInTutorial(OneTimeHintId id) {
  switch (id) {
    case OneTimeHintId::OneTimeHint_FirefightingHelicopter:
      return TutorialState::SpecialFireUnitsRecieved;
    case OneTimeHintId::OneTimeHint_FastAlert:
    case OneTimeHintId::OneTimeHint_RescuePersonInWrack:
    case OneTimeHintId::OneTimeHint_RescueHelicopter:
      return TutorialState::SpecialRescueUnitsRecieved;
    default:
      return false;
  }
}

bool OneTimeHintSystem::IsItPossibleToCreateOneTimeHint(OneTimeHintId id) const {
  if (id == OneTimeHintId::OneTimeHint_EducationCenter && visitingPlayer) return false;
  return !oneTimeHints.at(id) && !IsWaiting(id) && TutorialState::Allows(Gate::Advice) && !WasTaughtInTutorial(id);
}

bool OneTimeHintSystem::IsWaiting(OneTimeHintId id) const {
  return std::ranges::any_of(waiting, [id](const auto& hint) { return hint->HintId == id; });
}

Ptr<OneTimeHintBase> OneTimeHintSystem::CreateHint(OneTimeHintId id) const {
  switch (id) {
    case OneTimeHintId::OneTimeHint_ConstructionArea:
      return New<OneTimeHintBase>(id, EventManager);
    case OneTimeHintId::OneTimeHint_EducationCenter:
      return New<EducationCenterAppear>(id, EventManager);
    case OneTimeHintId::OneTimeHint_FastAlert:
      return New<FastAlertButtonInfo>(id, EventManager);
    case OneTimeHintId::OneTimeHint_FirstEngineer:
      return New<FirstEngineer>(id, EventManager);
    case OneTimeHintId::OneTimeHint_RescuePersonInWrack:
      return New<RescuePersonInWrack>(id, EventManager);
    case OneTimeHintId::OneTimeHint_FirefightingHelicopter:
      return New<FirefightingHelicopter>(id, EventManager);
    case OneTimeHintId::OneTimeHint_RescueHelicopter: {
      const auto hint = New<RescueHelicopter>(id, EventManager);
      hint->IsFireHeliOneTimeHintExist = IsWaiting(OneTimeHintId::OneTimeHint_FirefightingHelicopter);
      hint->Init();
      return hint;
    }
    default:
      return New<DefaultOneTimeHint>(id, EventManager);
  }
}

void OneTimeHintSystem::OnUpdateOneTimeHints() {
  const auto news = levelupinfo::LevelUpInfoSystem::Instance.Lock();
  if (isSystemLoaded && !waiting.empty() && !(news && news->IsShowingNews())) PlayFirstHint();
  if (!waiting.empty()) EventManager->FireDelayed(OneTimeHintBase::PollSeconds, OneTimeHintEvents::UpdateSystem);
}

// What to do at the HQ or on the map is not explained in the middle of an operation.
static bool FitsTheScreen(OneTimeHintId id) {
  using enum OneTimeHintId;
  const auto isOpen = [](const char* window) { return shell::WindowManager::Instance->IsWindowAlreadyOpen(window); };
  switch (id) {
    case OneTimeHint_ConstructionArea:
    case OneTimeHint_ResearchCenter:
    case OneTimeHint_EducationCenter:
    case OneTimeHint_UpgradeHQ:
    case OneTimeHint_BuildTLF:
    case OneTimeHint_BuildResearch:
    case OneTimeHint_UpgradeUnit:
    case OneTimeHint_UpgradeDepot:
      return !isOpen("OperationMap") && !isOpen("HUD_Operation") && !isOpen("LoadingScreen") && !isOpen("ringmenu");
    case OneTimeHint_NewMap:
    case OneTimeHint_FirstNewEventRequest:
      return isOpen("OperationMap");
    default:
      return true;
  }
}

void OneTimeHintSystem::PlayFirstHint() {
  if (!waiting.front()->IsPlaying) {
    std::ranges::stable_sort(waiting, {}, [](const auto& hint) { return std::pair(!FitsTheScreen(hint->HintId), hint->GetPriority()); });
    if (!FitsTheScreen(waiting.front()->HintId)) return;
  }
  const auto hint = waiting.front();
  if (!std::exchange(hint->IsActive, true)) {
    if (!hint->IsFulfilled()) waiting.erase(waiting.begin());
    return;
  }
  hint->IsPlaying = true;
  if (hint->PlayHint()) return;
  oneTimeHints[hint->HintId] = true;
  waiting.erase(waiting.begin());
  SaveProgress();
}

// --- The supervisor

void OneTimeHintSystem::TriggerOneTimeHint(OneTimeHintId id) {
  if (!oneTimeHints.contains(id)) return;
  TutorialHintListener::ShowOneTimeHint(id);
  oneTimeHints[id] = true;
}

void OneTimeHintSystem::OnShowHint(OneTimeHintId id) {
  const auto* hint = FindHint(id);
  if (!hint) return Logger(this).LogError("Hint for key: {0} not found!", ToName(id));
  EventManager->QueueEvent(hint->BigSupervisor ? SupervisorsEvent::ShowHint : SupervisorsEvent::ShowHintSmallWithAutoSkip, hint->HintText);
}

void OneTimeHintSystem::OnSupervisorEndHint() { EventManager->QueueEvent(SupervisorsEvent::DismissHint); }

}  // namespace vantor::tutorial
