#include "game/Features/Achievements/Systems/AchievementSystem.h"

#include "engine/Scene/Time.h"
#include "game/Backend/Achievements/ConditionTypes.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/ServerConstruction.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Achievements/Components/AchievementComponents.h"
#include "game/Features/Achievements/Components/PlayerAchievementsComponent.h"
#include "game/Features/Achievements/Events/AchievementEventData.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/Achievements/Platforms/IPlatformAchievements.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Conditions/Events/ConditionEvents.h"
#include "game/Features/Conditions/Systems/ConditionSystem.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::achievements {

namespace ConditionTypes = backend::achievements::ConditionTypes;
using backend::MessageErrorCodes;
using conditions::ConditionComponent;
using conditions::ConditionSystem;
using Components = std::vector<Ptr<EntityComponent>>;

static int CreateEntity(core::EntityManager& entities, const Components& components) {
  const int entityId = entities.CreateEntity();
  entities.InitEntity(entityId, components);
  return entityId;
}

static Ptr<constructions::TypeComponent> MakeType(const std::string& typeId) {
  const auto type = New<constructions::TypeComponent>();
  type->TypeId = typeId;
  return type;
}

static Ptr<ConditionComponent> MakeCondition(const std::string& type, const std::string& headquarterTypeId) {
  if (type == ConditionTypes::PlayerLevel) return New<conditions::PlayerLevelConditionComponent>();
  if (type == ConditionTypes::FinishedResearchUpgrades) return New<conditions::FinishedResearchUpgradesConditionComponent>();
  if (type == ConditionTypes::GainedCredits) return New<conditions::GainedCreditsConditionComponent>();
  if (type != ConditionTypes::HqLevel) return New<ConditionComponent>();
  const auto condition = New<conditions::ConstructionLevelConditionComponent>();
  condition->TypeId = headquarterTypeId;
  return condition;
}

void AchievementSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(player::PlayerEvent::Initialized, &AchievementSystem::OnPlayerInitialized);
  Listen(AchievementAction::Init, &AchievementSystem::OnInit);
  Listen(AchievementAction::ClaimReward, &AchievementSystem::OnClaimReward);
  Listen(conditions::ConditionEvent::ProgressChanged, &AchievementSystem::OnProgressChanged);
  Listen(conditions::ConditionEvent::Fulfilled, &AchievementSystem::OnFulfilled);
  Listen(visiting::VisitedPlayerEvent::AchievementSystem, &AchievementSystem::OnPlayerVisited);
  Listen(visiting::LeftPlayerEvent::AchievementSystem, &AchievementSystem::OnPlayerLeft);
  Listen(shell::LoadingEvent::HQLoaded, &AchievementSystem::OnHqLoaded);
}

void AchievementSystem::DeInit() {
  StopWaitingForPlatform();
  BackendSystem::DeInit();
}

void AchievementSystem::OnPlayerInitialized(int entityId) {
  if (playerEntityId > 0) return Logger(this).LogError("Another player was already added and used as user: {0}", playerEntityId);
  playerEntityId = entityId;
  StoreTotalPoints();
}

// --- Loading

// The game service loads its own list first, so that the progress can be reported to it from the start.
void AchievementSystem::OnInit() {
  constexpr float longestWait = 10;  // seconds
  const auto& platform = IPlatformAchievements::Instance;
  if (!platform || !platform->IsConnected() || platform->GetLoadedCount() > 0) return LoadFromServer();
  platformPatience = longestWait;
  platform->LoadEnded.Add(this, &AchievementSystem::LoadFromServer);
  platform->Load();
}

// In real time, because loading pauses the game.
void AchievementSystem::UpdateSystem(float seconds) {
  BackendSystem::UpdateSystem(seconds);
  if (!platformPatience) return;
  *platformPatience -= Time::UnscaledFrameTime();
  if (*platformPatience <= 0) LoadFromServer();
}

void AchievementSystem::StopWaitingForPlatform() {
  if (std::exchange(platformPatience, std::nullopt)) IPlatformAchievements::Instance->LoadEnded.RemoveAll(this);
}

void AchievementSystem::LoadFromServer() {
  StopWaitingForPlatform();
  Backend->Achievements->FindAll(Then(&AchievementSystem::OnLoaded), Then(&AchievementSystem::OnMissing));
}

// If the server fails at them alone, play begins, and they come later.
void AchievementSystem::OnMissing(const Ptr<backend::ErrorResponseData>& error) {
  if (Backend->IsLineAway()) return Backend->OnServerErrorDefault(error, MessageErrorCodes::BACKEND_USER_ACHIEVEMENTS);
  ReportInitialized();
  error->AskAgain();
}

void AchievementSystem::OnLoaded(const Ptr<backend::achievements::FindAllResponseData>& all) {
  for (const auto& achievement : all->Achievements) {
    if (!HasKnownConditions(*achievement)) continue;
    const auto levels = New<LevelsComponent>();
    for (const auto& level : achievement->Levels) levels->Levels.push_back(CreateLevel(*level));
    achievements.push_back(CreateEntity(*EntityManager, {MakeType(achievement->TypeId), New<AchievementComponent>(), levels}));
    for (const int levelId : levels->Levels) {
      achievementsByLevel[levelId] = achievements.back();
      // What was reached before is no news, however late this comes.
      if (EntityManager->GetComponent<ConditionComponent>(levelId, true)->Progress >= 1) fullfilledConditions.insert(levelId);
    }
  }
  StoreTotalPoints();
  if (visited) return ApplyState(*visited, visited->PlayerLevel);  // the player's own come back with him
  ReportInitialized();
  RefreshPoints(true);
}

bool AchievementSystem::HasKnownConditions(const backend::achievements::ServerAchievement& achievement) const {
  for (const auto& level : achievement.Levels) {
    if (ConditionSystem::Instance->CheckCondition(level->ValueType)) continue;
    if (player::CounterId::FromKey(level->ValueType) == player::Counter::Invalid)
      Logger(this).LogError("An achievement has a not defined condition '{0}', achievement ignored", level->ValueType);
    else  // a counter that this account does not show yet
      Logger(this).LogWarning("An achievement has a hidden condition '{0}', achievement ignored", level->ValueType);
    return false;
  }
  return true;
}

int AchievementSystem::CreateLevel(const backend::achievements::ServerAchievementLevel& level) {
  const auto state = New<AchievementLevelComponent>();
  state->ClaimedReward = level.ClaimedReward;
  if (level.Reward) {
    const auto reward = New<AchievementRewardComponent>();
    reward->Experience = level.Reward->Experience;
    reward->ItemTypeId = level.Reward->ItemTypeId;
    reward->Points = level.Reward->Points;
    const auto money = New<currency::CurrencyComponent>();
    money->Credits = level.Reward->Credits;
    money->EMeralds = level.Reward->Emeralds;
    state->Reward = CreateEntity(*EntityManager, {reward, money});
  }
  const auto condition = MakeCondition(level.ValueType, Backend->ConstructionTypes->GetHeadquarterTypeId());
  condition->ConditionType = level.ValueType;
  condition->TargetValue = level.TargetValue;
  condition->GameCenterId = level.GameCenterID;
  condition->GooglePlayId = level.GooglePlayID;
  return CreateEntity(*EntityManager, {MakeType(level.Identifier), state, condition});
}

void AchievementSystem::ReportInitialized() {
  const auto data = New<InitializedData>();
  data->Achievements = achievements;
  data->PlayerEntityId = playerEntityId;
  EventManager->QueueEvent(AchievementEvent::Initialized, data);
}

// --- Progress

void AchievementSystem::OnProgressChanged(int levelId) {
  if (achievementsByLevel.contains(levelId)) EventManager->QueueEvent(AchievementEvent::ProgressChanged, levelId);
}

void AchievementSystem::OnFulfilled(int levelId) {
  if (!achievementsByLevel.contains(levelId)) return;
  const int achievementId = achievementsByLevel.at(levelId);
  auto& levels = *EntityManager->GetComponent<LevelsComponent>(achievementId);
  levels.Level = static_cast<int>(std::ranges::find(levels.Levels, levelId) - levels.Levels.begin()) + 1;
  EventManager->QueueEvent(AchievementEvent::LevelChanged, achievementId);
  if (visited) return;
  const bool isNews = fullfilledConditions.insert(levelId).second;
  if (!isNews || !isInitialized || EntityManager->GetComponent<AchievementLevelComponent>(levelId)->ClaimedReward) return;

  const auto popUp = New<AchievementPopUpData>();
  popUp->TypeID = constructions::GetTypeId(*EntityManager, achievementId);
  popUp->TargetValue = EntityManager->GetComponent<ConditionComponent>(levelId, true)->TargetValue;
  EventManager->QueueEvent(AchievementEvent::ShowAchievementPopUp, popUp);
  EventManager->QueueEvent(AchievementEvent::AchievementReached, achievementId);
  analytics::TrackGameEvent(*EventManager, "achievement.received", {{"name", popUp->TypeID}, {"level", levels.Level}});
}

// --- Rewards

void AchievementSystem::OnClaimReward(int levelId) {
  const auto type = EntityManager->GetComponent<constructions::TypeComponent>(levelId);
  if (!type) {
    Logger(this).LogError("No type component found for achievement level {0}", levelId);
    return EventManager->QueueEvent(AchievementEvent::GrantAchievementFinished, levelId);
  }
  Do(
      {.Name = "claim achievement " + type->TypeId,
       .ErrorCode = MessageErrorCodes::BACKEND_MISSION_GRANT,
       .Refusals = {{"2", backend::Deed::DoneElsewhere}},
       .Explain = Then(&AchievementSystem::OnClaimRefused, levelId),
       .Undo = [=, this] { EventManager->QueueEvent(AchievementEvent::GrantAchievementFinished, levelId); }},
      [=, this](const auto& onDone, const auto& onError) { Backend->Achievements->ClaimReward(type->TypeId, onDone, onError); },
      &AchievementSystem::OnClaimed, levelId);
}

void AchievementSystem::OnClaimed(int levelId) {
  auto& level = *EntityManager->GetComponent<AchievementLevelComponent>(levelId);
  level.ClaimedReward = true;
  EventManager->QueueEvent(AchievementEvent::GrantAchievementFinished, levelId);
  EventManager->QueueEvent(AchievementEvent::RewardClaimed, levelId);
  EventManager->QueueEvent(player::PlayerAction::UpdateCreditsAndExperience,
                           New<currency::UpdateBalanceData>(currency::UpdateReason::AchievementReward));
  EventManager->QueueEvent(inventory::InventoryAction::UpdateInventory);
  RefreshPoints(false);
  if (level.Reward != 0) ShowCollected(level.Reward);
}

void AchievementSystem::ShowCollected(int rewardId) {
  const auto& money = *EntityManager->GetComponent<currency::CurrencyComponent>(rewardId);
  const auto collected = New<currency::CollectedData>();
  collected->Credits = money.Credits;
  collected->Emeralds = money.EMeralds;
  collected->TYP = money.TYP;
  collected->REP = money.REP;
  collected->Experience = EntityManager->GetComponent<AchievementRewardComponent>(rewardId)->Experience;
  EventManager->QueueEvent(currency::CurrencyEvent::Collected, collected);
  analytics::TrackGameEvent(*EventManager, "achievement.reward_collected", {{"emeralds", money.EMeralds}});
}

void AchievementSystem::OnClaimRefused(int levelId, const std::string& reason) {
  if (reason == backend::Deed::DoneElsewhere) {
    EntityManager->GetComponent<AchievementLevelComponent>(levelId)->ClaimedReward = true;
    EventManager->QueueEvent(AchievementEvent::LevelChanged, achievementsByLevel.at(levelId));
    RefreshPoints(false);
  }
  if (reason != backend::Deed::GetUnknownReason(MessageErrorCodes::BACKEND_MISSION_GRANT)) return backend::Deed::ShowReason(reason);
  const auto text = Format("Error.ClaimAchievementError {0}-Error", static_cast<int>(MessageErrorCodes::BACKEND_MISSION_GRANT));
  WindowUtils::ShowErrorDialog("Error.Title", text, nullptr, true);
}

void AchievementSystem::RefreshPoints(bool useCachedData) {
  Backend->Achievements->GetAchievementPoints(Then(&AchievementSystem::StorePoints), {}, useCachedData);
}

void AchievementSystem::StoreTotalPoints() {
  if (playerEntityId == 0) return;
  EntityManager->GetComponent<PlayerAchievementsComponent>(playerEntityId)->TotalAchievementPoints =
      Backend->Achievements->GetTotalAchievementPoints();
}

void AchievementSystem::StorePoints(int points) {
  if (playerEntityId == 0) return Logger(this).LogError("No user initialized, can't store achievement points.");
  if (std::exchange(EntityManager->GetComponent<PlayerAchievementsComponent>(playerEntityId)->AchievementPoints, points) != points)
    EventManager->QueueEvent(AchievementEvent::AchievementPointsChanged, playerEntityId);
}

// --- Visits

template <class Data>
void AchievementSystem::ApplyState(Data& data, int playerLevel) {
  auto& counters = data.Counters;
  counters[ConditionTypes::PlayerLevel] = playerLevel;
  auto& hqLevel = counters[ConditionTypes::HqLevel] = 0;
  auto& decorations = counters[ConditionTypes::MaxDecorationsPlaced] = 0;
  for (const auto& construction : data.Constructions) {
    const auto& typeId = construction->TypeId;
    if (typeId == Backend->ConstructionTypes->GetHeadquarterTypeId()) hqLevel = construction->Level;
    decorations += TypeIdComparator::IsPlainDecoration(typeId);
  }
  for (const auto& [levelId, achievementId] : achievementsByLevel) {
    auto& condition = *EntityManager->GetComponent<ConditionComponent>(levelId, true);
    if (!counters.contains(condition.ConditionType)) continue;
    condition.CurrentValue = counters.at(condition.ConditionType);
    condition.Progress = static_cast<float>(condition.CurrentValue) / static_cast<float>(std::max(condition.TargetValue, 1));
    EntityManager->GetComponent<AchievementLevelComponent>(levelId)->ClaimedReward =
        std::ranges::count(data.CompletedAchievements, constructions::GetTypeId(*EntityManager, levelId)) > 0;
  }
  ReportInitialized();
  StorePoints(data.AchievementPoints);
}

void AchievementSystem::OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data) {
  Logger(this).LogDebug("[AchievementSystem.OnPlayerVisited]");
  visited = data;
  ApplyState(*data, data->PlayerLevel);
  visiting::PassOn<visiting::VisitedPlayerEvent::AchievementSystem>(*EventManager, data);
}

void AchievementSystem::OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data) {
  Logger(this).LogDebug("[AchievementSystem.OnPlayerLeft]");
  visited = nullptr;
  ApplyState(*data, data->PlayerLevel);
  for (const auto& [levelId, achievementId] : achievementsByLevel)  // he may have reached some meanwhile
    if (EntityManager->GetComponent<ConditionComponent>(levelId, true)->Progress >= 1) OnFulfilled(levelId);
  visiting::PassOn<visiting::LeftPlayerEvent::AchievementSystem>(*EventManager, data);
}

}  // namespace vantor::achievements
