#include "game/Features/Research/Systems/ResearchSystem.h"

#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Research/Systems/CheatedUnits.h"
#include "game/Features/Research/Systems/UpgradeCatalogue.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::research {

using backend::MessageErrorCodes;
using backend::research::UpgradeResponseData;
using upgrading::ConstructionLevelComponent;
using upgrading::UpgradeEvent;

static constexpr const char* researchDeed = "research";  // there is one research at a time
static constexpr const char* tooFewCredits = "too few credits";
static constexpr const char* alreadyRunning = "2";

template <class Data>
static Ptr<Data> About(const Upgrade& upgrade) {
  auto data = New<Data>();
  data->EntityId = upgrade.EntityId;
  return data;
}

ResearchSystem::ResearchSystem() { RegularUpdateRate = .5f; }
ResearchSystem::~ResearchSystem() = default;

void ResearchSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  upgrades = New<UpgradeCatalogue>(EntityManager, Backend);
  Listen(ResearchAction::Init, &ResearchSystem::OnInit);
  Listen(ResearchAction::Upgrade, &ResearchSystem::OnUpgrade);
  Listen(ResearchAction::FinishUpgrade, &ResearchSystem::OnFinishUpgrade);
  Listen(ResearchAction::CheckNoUpgradeRunning, &ResearchSystem::OnCheckNoUpgradeRunning);
  Listen(constructions::ConstructionEvent::ConstructionAdded, &ResearchSystem::OnConstructionAdded);
  Listen(building::BuildEvent::ConstructionFinished, &ResearchSystem::OnConstructionFinished);
  Listen(UpgradeEvent::UpgradeStarted, &ResearchSystem::OnConstructionUpgradeStarted);
  Listen(UpgradeEvent::ConstructionUpgraded, &ResearchSystem::OnConstructionUpgradeFinished);
  Listen(units::UnitAction::GetUnitUpgradeData, &ResearchSystem::OnGetUpgradeData);
  Listen(units::UnitAction::GetAERewardFactorData, &ResearchSystem::OnGetAERewardScalingFactor);
  Listen(operations::RealTimeOperationEvent::UnitSpawned, &ResearchSystem::OnUpgradeSpawnedUnit);
  EntityManager->RegisterComponentListeners<ResearchComponent>(this, &ResearchSystem::OnResearchAdded, &ResearchSystem::OnResearchRemoved);
}

void ResearchSystem::DeInit() {
  EntityManager->RemoveComponentListeners<ResearchComponent>(this);
  GameSystemSingleton::DeInit();
}

// --- Loading

void ResearchSystem::OnInit() {
  Backend->Research->FindAll(Then(&ResearchSystem::OnLoaded), Backend->DefaultError(MessageErrorCodes::BACKEND_HQ_UNITS));
}

void ResearchSystem::OnLoaded(const Ptr<FindAllUpgradesData>& progress) {
  upgrades->Create(*progress);
  for (const auto& upgrade : upgrades->GetAll()) EventManager->QueueEvent(ResearchEvent::UpgradeAdded, About<UpgradeAddedData>(upgrade));
  EventManager->QueueEvent(ResearchEvent::Initialized);
}

// --- The research building

void ResearchSystem::OnResearchAdded(int entityId, const Ptr<ResearchComponent>& component) {
  if (visiting::Visit::IsOn) return;
  saved = {entityId, component};
  if (adopted.Research) return Logger(this).LogDebug("Additional research object added, only one provided right now.");
  adopted = saved;
  CheckActivity();
  if (!component->Upgrades.empty()) return;
  for (const auto& [upgradeEntityId, upgrade] : upgrades->GetAll()) {
    component->Upgrades[upgrade->TypeId] = upgradeEntityId;
    if (upgrade->GetRemainingDuration() > 0) component->RunningUpgrade = upgradeEntityId;
  }
}

void ResearchSystem::OnResearchRemoved(int entityId, const Ptr<ResearchComponent>&) {
  if (entityId == adopted.EntityId) adopted = {};
}

// Only now does the building have all its components.
void ResearchSystem::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  if (!adopted.Research || data->EntityId != adopted.EntityId) return;
  CheckActivity();
  SetUpgradingDisabled(adopted.Research->RunningUpgrade > 0);
}

void ResearchSystem::OnConstructionFinished(int entityId) {
  if (!adopted.Research && saved.Research && entityId == saved.EntityId) OnResearchAdded(entityId, saved.Research);
  if (!adopted.Research || entityId != adopted.EntityId) return;
  adopted.Research->IsActive = true;
  EventManager->QueueEvent(ResearchEvent::ResearchStateChanged, entityId);
}

void ResearchSystem::OnConstructionUpgradeStarted(int entityId) {
  if (entityId == adopted.EntityId) CheckActivity();
}

// The first depot of a vehicle gives it its starting level.
void ResearchSystem::OnConstructionUpgradeFinished(int entityId) {
  if (entityId == adopted.EntityId) return CheckActivity();
  const auto typeId = constructions::GetTypeId(*EntityManager, entityId);
  if (typeId.empty()) return;
  const auto depot = Backend->ConstructionTypes->GetConstructionType(typeId);
  for (const auto& upgrade : upgrades->GetAll()) {
    if (upgrade.Component->NextLevel > 1 || upgrade.Component->RequiredConstructionTypeId != typeId) continue;
    upgrade.Component->NextLevel = (depot ? depot->VehicleInitLevel : 1) + 1;
    EventManager->QueueEvent(ResearchEvent::UpgradeLevelChanged, upgrade.EntityId);
    EventManager->QueueEvent(ResearchEvent::UpgradeUpdate, About<UpgradeFinishedData>(upgrade));
  }
}

void ResearchSystem::CheckActivity() {
  if (!adopted.Research) return;
  const auto isRunning = [](const auto& timer) { return timer && ServerTime::GetSecondsUntil(timer->FinishedTimestamp) > 0; };
  const bool isActive = !isRunning(EntityManager->GetComponent<building::BuildComponent>(adopted.EntityId)) &&
                        !isRunning(EntityManager->GetComponent<ConstructionLevelComponent>(adopted.EntityId));
  if (std::exchange(adopted.Research->IsActive, isActive) != isActive)
    EventManager->QueueEvent(ResearchEvent::ResearchStateChanged, adopted.EntityId);
}

void ResearchSystem::SetRunningUpgrade(int upgradeEntityId) {
  if (const auto& research = adopted.Research ? adopted.Research : saved.Research) research->RunningUpgrade = upgradeEntityId;
}

void ResearchSystem::SetUpgradingDisabled(bool isDisabled) {
  const auto level = adopted.Research ? EntityManager->GetComponent<ConstructionLevelComponent>(adopted.EntityId) : nullptr;
  if (!level) return;
  level->UpgradingDisabled = isDisabled;
  EventManager->QueueEvent(isDisabled ? EventWith<int>(UpgradeEvent::UpgradingDisabled) : UpgradeEvent::UpgradingEnabled, adopted.EntityId);
}

// --- Starting

void ResearchSystem::OnCheckNoUpgradeRunning(const Ptr<CheckNoUpgradeRunningData>& data) {
  if (!adopted.Research || IsUnderWay(researchDeed)) return;
  if (adopted.Research->RunningUpgrade < 1) return EventManager->QueueEvent(*data->Action);
  const auto conflict = New<AnotherUpgradeRunningData>();
  conflict->Action = data->Action;
  conflict->RunningUpgradeEntityId = adopted.Research->RunningUpgrade;
  EventManager->QueueEvent(ResearchEvent::AnotherUpgradeRunning, conflict);
}

void ResearchSystem::OnUpgrade(const Ptr<UpgradeEventData>& data) {
  if (!adopted.Research || !adopted.Research->IsActive) return Logger(this).LogError("Research currently not active.");
  if (adopted.Research->RunningUpgrade > 0 || IsUnderWay(researchDeed)) return Logger(this).LogError("Other upgrade already running.");
  const auto* found = FindOrLog(data->EntityId);
  if (!found) return;

  EventManager->FireImmediately(ResearchEvent::UpgradeServerRequestSent);
  Do(
      {.Name = researchDeed,
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_DEVELOP,
       .Refusals = {{tooFewCredits, backend::Deed::NotAffordable},
                    {alreadyRunning, "RingMenu.Needs.Research"},
                    {"3", backend::Deed::NotAffordable}},
       .Undo = Then(&ResearchSystem::OnAnswered, nullptr),
       .IsPaid = true,
       .Payment = data,
       .CheckPrice = Then(&ResearchSystem::CheckProgress, *found)},
      [=, this](const auto& onDone, const auto& onError) {
        const auto level = upgrades->GetLevel(*found, found->Component->NextLevel);
        AskToStart({.TypeId = found->Component->TypeId,
                    .Credits = data->UseEmeralds || !level ? 0 : level->Cost,
                    .UseEmeralds = data->UseEmeralds,
                    .OnDone = onDone,
                    .OnError = onError});
      },
      &ResearchSystem::OnStarted, *found);
}

// The code for a running research also stands for too few credits. And the last research may end there a moment later than here.
void ResearchSystem::AskToStart(const Start& start) {
  const auto onRefused = [=, this](const Ptr<backend::ErrorResponseData>& error) {
    if (!error->HasCode(alreadyRunning)) return start.OnError(error);
    const auto onPlayer = [=, this](const Ptr<backend::playerstatus::UserGetResponseData>& player) {
      if (player->Account.Credits < static_cast<float>(start.Credits))
        return start.OnError(New<backend::ErrorResponseData>(tooFewCredits, error->ToText()));
      if (start.Repeats == 0) return start.OnError(error);
      shell::SceneManager::Instance->StartRoutine(StartLater(this, start));
    };
    Backend->PlayerStatus->GetPlayer(Then(onPlayer), start.OnError, false);
  };
  Backend->Research->Upgrade(start.TypeId, start.UseEmeralds, start.OnDone, Then(onRefused));
}

Routine ResearchSystem::StartLater(Ref<ResearchSystem> self, Start start) {
  constexpr float pause = 5;
  co_await Seconds(pause);
  --start.Repeats;
  if (self) self->AskToStart(start);
}

void ResearchSystem::OnStarted(const Upgrade& upgrade) {
  OnAnswered(nullptr);
  const auto level = upgrades->GetLevel(upgrade, upgrade.Component->NextLevel);
  Follow(upgrade, level ? static_cast<float>(level->Duration) : 0);
}

void ResearchSystem::Follow(const Upgrade& upgrade, float seconds) {
  upgrade.Component->FinishedTimestamp = ServerTime::UnixMilliTimestamp() + static_cast<int64_t>(seconds * 1000);
  SetRunningUpgrade(upgrade.EntityId);
  EventManager->FireImmediately(ResearchEvent::UpgradeStarted, About<UpgradeAddedData>(upgrade));
  SetUpgradingDisabled(true);
}

// --- Finishing

void ResearchSystem::OnRegularSystemUpdate(float) {
  if (realtimeoperations::GameSession::IsInRealTimeOperationMap()) return;
  for (const auto& upgrade : upgrades->GetAll())
    if (upgrade.Component->FinishedTimestamp > 0 && upgrade.Component->GetRemainingDuration() <= 0) Finish(upgrade);
}

void ResearchSystem::OnFinishUpgrade(const Ptr<FinishUpgradeData>& data) {
  const auto* found = FindOrLog(data->EntityId);
  if (!found || IsUnderWay(researchDeed)) return;
  EventManager->FireImmediately(ResearchEvent::UpgradeServerRequestSent);
  static constexpr const char* alreadyFinished = "Research.Window.UpgradeAlreadyFinished.Text";
  const auto explain = [](const std::string& text) {
    const bool isFinished = text == alreadyFinished;
    WindowUtils::ShowInformationDialog(isFinished ? "Research.Window.UpgradeAlreadyFinished.Title" : "Information.Title", text);
  };
  Do(
      {.Name = researchDeed,
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_COMPLETE,
       .Refusals = {{"ITEM_NOT_FINISHABLE", alreadyFinished},
                    {backend::Deed::DoneElsewhere, alreadyFinished},
                    {alreadyRunning, alreadyFinished},
                    {"3", backend::Deed::NotAffordable}},
       .Explain = explain,
       .Undo = Then(&ResearchSystem::OnAnswered, nullptr),
       .IsPaid = true,
       .CheckPrice = Then(&ResearchSystem::CheckProgress, *found)},
      [=, this, typeId = found->Component->TypeId](const auto& onDone, const auto& onError) {
        Backend->Research->FinishUpgrade(typeId, onDone, onError);
      },
      [=, this, upgrade = *found](const Ptr<UpgradeResponseData>& payment) {
        OnAnswered(payment);
        if (upgrade.Component->FinishedTimestamp > 0) Finish(upgrade);  // the timer may have been faster than the answer
        if (data->NextAction) EventManager->QueueEvent(*data->NextAction);
      });
}

void ResearchSystem::Finish(const Upgrade& upgrade) {
  const int reached = upgrade.Component->NextLevel;
  const auto depot = Backend->ConstructionTypes->GetConstructionForUnit(upgrade.Component->TypeId);
  const int startLevel = depot ? depot->VehicleInitLevel : 1;
  Reach(upgrade, (reached > 1 ? reached : startLevel) + 1);
}

void ResearchSystem::Reach(const Upgrade& upgrade, int nextLevel) {
  upgrade.Component->NextLevel = nextLevel;
  upgrade.Component->FinishedTimestamp = 0;
  for (const auto& typeId : upgrade.Component->Units) {
    const auto* member = upgrades->GetUpgradeByTypeId(typeId);
    if (!member) continue;
    member->Component->NextLevel = nextLevel;
    member->Component->FinishedTimestamp = 0;
  }
  if (!visiting::Visit::IsOn && !realtimeoperations::GameSession::IsInRealTimeOperationMap())
    EventManager->QueueEvent(audio::SoundEffectEvents::UnitUpgradeFinished);
  SetRunningUpgrade(0);
  EventManager->FireImmediately(ResearchEvent::UpgradeLevelChanged, upgrade.EntityId);
  EventManager->FireImmediately(ResearchEvent::UpgradeFinished, About<UpgradeFinishedData>(upgrade));
  SetUpgradingDisabled(false);
}

// --- Other devices

void ResearchSystem::CheckProgress(const Upgrade& shown, const Ptr<backend::Purchase>& purchase) {
  const auto onFound = [=, this](const Ptr<FindAllUpgradesData>& progress) {
    if (!purchase->IsWaiting()) return;
    const auto current = UpgradeCatalogue::FindProgress(*progress, shown.Component->TypeId);
    const bool isReached = current && current->NextLevel > shown.Component->NextLevel;
    if (isReached) Reach(shown, current->NextLevel);
    if (FollowOtherDevice(*progress))
      return purchase->Refuse(New<backend::ErrorResponseData>(alreadyRunning, "Another device has begun a research."));
    if (isReached) return purchase->Refuse(New<backend::ErrorResponseData>(backend::Deed::DoneElsewhere, "It has another level by now."));
    purchase->Agree();
  };
  Backend->Research->FindUpgrades(Then(onFound), purchase->WhenRefused());
}

// False if no research runs but the one that is known here. What has just ended here may take a moment longer there.
bool ResearchSystem::FollowOtherDevice(const FindAllUpgradesData& progress) {
  for (const auto& current : progress.Upgrades) {
    const auto* vehicle = Backend->Research->GetVehicleInfo(current->TypeId) ? upgrades->GetUpgradeByTypeId(current->TypeId) : nullptr;
    if (!vehicle || current->RemainingUpgradeTime <= 0) continue;
    if (vehicle->Component->FinishedTimestamp > 0 || current->NextLevel < vehicle->Component->NextLevel) continue;
    Follow(*vehicle, current->RemainingUpgradeTime);
    return true;
  }
  return false;
}

// The payment is null if the server has taken none, or does not name it.
void ResearchSystem::OnAnswered(const Ptr<UpgradeResponseData>& payment) {
  EventManager->FireImmediately(ResearchEvent::UpgradeServerResponseReceived, payment);
}

const Upgrade* ResearchSystem::FindOrLog(int entityId) const {
  const auto* upgrade = upgrades->GetUpgradeByEntityId(entityId);
  if (!upgrade) Logger(this).LogError("No upgrade exists with entity id {0}", entityId);
  return upgrade;
}

// --- Queries from other features

int ResearchSystem::GetCallInCost(const std::string& unitTypeId) const {
  const auto upgrade = upgrades->GetUpgradeData(unitTypeId);
  return upgrade ? upgrade->GetCallInCost() : 0;
}

void ResearchSystem::OnGetUpgradeData(const std::string& typeId) {
  EventManager->QueueEvent(ResearchEvent::UpgradeDataFound, upgrades->GetUpgradeData(typeId));
}

void ResearchSystem::OnGetAERewardScalingFactor(const std::string& typeId) {
  const auto upgrade = Backend->Research->GetVehicleInfo(typeId) ? upgrades->GetUpgradeData(typeId) : nullptr;
  if (!upgrade) return;
  const auto answer = New<AERewardFactorData>();
  answer->TypeId = typeId;
  answer->Factor = upgrade->CurrentLevel->AERewardCrFactor;
  EventManager->QueueEvent(ResearchEvent::UpgradeAERewardFactorFound, answer);
}

void ResearchSystem::OnUpgradeSpawnedUnit(const core::GameEvent& event) {
  if (const auto vehicle = event.CastEventDataAllowNull<Ptr<realtimeoperations::VantorMobileObject>>())
    SetCheatedUnits(*upgrades, *vehicle);
}

}  // namespace vantor::research
