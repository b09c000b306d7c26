#include "game/Features/Analytics/Systems/AnalyticsSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/Visiting/IBackendVisiting.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/EducationCenter/Events/EducationCenterEvents.h"
#include "game/Features/Friends/Events/FriendsEvents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Tutorial/Events/TutorialStepEvent.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::analytics {

using Groups = AnalyticsFeatures;

static constexpr size_t firstActionCount = 10;
static constexpr const char* logPrefix = "<color=white><b>[AnalyticsSystem]</b></color>";
static constexpr std::pair<FireBaseEvent, const char*> milestones[] = {
    {FireBaseEvent::TutorialEvent1, "tutorial_event_1"}, {FireBaseEvent::TutorialEvent2, "tutorial_event_2"},
    {FireBaseEvent::TutorialEvent3, "tutorial_event_3"}, {FireBaseEvent::TutorialComplete, "tutorial_complete"},
    {FireBaseEvent::Registered, "registered"},           {FireBaseEvent::HQUpgrade, "hq_upgrade"}};

void AnalyticsSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  Logger(this).LogDebug("{0} initialize", logPrefix);
  BackendSystem::Init(configuration);
  FollowReports();
  FollowPlayer();
  FollowCommunity();
  FollowOperations();
  FollowTutorial();
  if (shell::WindowManager::Instance) shell::WindowManager::Instance->WindowOpened.Add(this, &AnalyticsSystem::WindowOpened);
}

void AnalyticsSystem::DeInit() {
  if (shell::WindowManager::Instance) shell::WindowManager::Instance->WindowOpened.RemoveAll(this);
  BackendSystem::DeInit();
}

void AnalyticsSystem::On(EnumValue event, Reaction reaction) {
  reactions.emplace_back(event, std::move(reaction));
  Listen(event, &AnalyticsSystem::OnEvent);
}

void AnalyticsSystem::OnEvent(const core::GameEvent& event) {
  for (const auto& [type, reaction] : reactions)
    if (type == event.EventType) return reaction(event.EventData);
}

// --- Tracking

void AnalyticsSystem::FollowReports() {
  using Report = AnalyticsEvents;
  const auto count = [this](AnalyticsEvents event, const char* group, const char* subSubGroup = "") {
    On(event, [=, this](const Value& typeId) { TrackFeatureUsage(group, typeId.AsOr(std::string()), subSubGroup); });
  };
  const auto countAction = [this](const char* group, const char* action) {
    Logger(this).LogDebug("{0} track {1}", logPrefix, action);
    TrackFeatureUsage(group, "");
  };
  On(Report::UserRegistered, [=, this](const Value&) {
    countAction(Groups::User::REGISTRATION, "signup");
    FirebaseLogEvent(FireBaseEvent::Registered);
  });
  On(Report::UserLogin, [=](const Value&) { countAction(Groups::User::LOGIN, "login"); });
  On(Report::UserLogout, [=](const Value&) { countAction(Groups::User::LOGOUT, "logout"); });
  On(Report::RequestNewEvent, [=](const Value&) { countAction(Groups::RealTimeEvent::REQUEST, "request new event"); });
  count(Report::AutoMissionStarted, Groups::AutoEvent::STARTED);
  count(Report::AutoMissionCompletedRegular, Groups::AutoEvent::COMPLETED, Groups::AutoEvent::CompletionType::REGULAR);
  count(Report::AutoMissionCompletedImmediate, Groups::AutoEvent::COMPLETED, Groups::AutoEvent::CompletionType::IMMEDIATE);
  count(Report::AutoMissionCanceled, Groups::AutoEvent::COMPLETED, Groups::AutoEvent::CompletionType::CANCELED);
  On(Report::ConstructionStarted, [this](const Value& typeId) {
    if (!TypeIdComparator::IsStreet(typeId.ToText())) TrackFeatureUsage(Groups::Construction::STARTED, typeId.ToText());
  });
  On(Report::ConstructionBought, [this](const Value& data) {
    const auto bought = data.As<Ptr<AnalyticsConstructionBoughtData>>();
    TrackFeatureUsage(Groups::Construction::BOUGHT, bought->typeId, "", bought->emeraldsPaid);
  });
  On(Report::ConstructionUpgraded, [this](const Value& data) {
    const auto upgrade = data.As<Ptr<AnalyticsUpgradeData>>();
    TrackGameEvent(Groups::Construction::UPGRADED, {{"typeId", upgrade->typeId}, {"level", upgrade->level}});
    if (TypeIdComparator::IsHQ(upgrade->typeId)) FirebaseLogEvent(FireBaseEvent::HQUpgrade, {{"level", upgrade->level}});
  });
  On(Report::TrackFeature, [this](const Value& data) {
    const auto feature = data.As<Ptr<AnalyticsFeature>>();
    TrackFeatureUsage(feature->group, feature->subGroup, feature->subSubGroup, feature->count);
  });
  On(Report::TrackGameEvent, [this](const Value& data) {
    const auto report = data.As<Ptr<AnalyticsGameEvent>>();
    TrackGameEvent(report->group, report->dataDictionary);
  });
  for (const auto& milestone : milestones) On(milestone.first, [this, event = milestone.first](const Value&) { FirebaseLogEvent(event); });
}

void AnalyticsSystem::FollowPlayer() {
  for (const auto loaded : {shell::LoadingEvent::HQLoaded, shell::LoadingEvent::BackToHQLoaded}) {
    On(loaded, [this](const Value&) {
      isHQReady = true;
      SetCustomUserProperties();
    });
  }
  On(educationcenter::EducationCenterEvent::SaveAdvertisingWatched, [this](const Value& watched) {
    if (watched.AsOr(false)) TrackGameEvent(Groups::EducationCenter::Video::WATCHED);
  });
  On(constructions::ConstructionEvent::ClaimFromDepot, [this](const Value&) { TrackFirstEvents(Groups::Construction::CLAIMED_REWARD); });
  On(automissions::AutoMissionEvent::AutoMissionRewardClaimed,
     [this](const Value&) { TrackFirstEvents(Groups::AutoEvent::CLAIMED_REWARD); });
}

void AnalyticsSystem::FollowCommunity() {
  using syndicate::SyndicateEvent;
  const auto withFriend = [this](friends::FriendsEvent event, const char* group) {
    On(event, [=, this](const Value& id) {
      GetDataAboutPlayer(id, [=, this](int playerLevel, int hqLevel) {
        TrackGameEvent(group, {{"own_hq_level", GetHqLevel()},
                               {"own_player_level", GetLocalUserPlayerLevel()},
                               {"friend_hq_level", hqLevel},
                               {"friend_player_level", playerLevel}});
      });
    });
  };
  const auto withOwnLevels = [this](SyndicateEvent event, const char* group) {
    On(event,
       [=, this](const Value&) { TrackGameEvent(group, {{"hq_level", GetHqLevel()}, {"player_level", GetLocalUserPlayerLevel()}}); });
  };
  withFriend(friends::FriendsEvent::FriendAdded, Groups::Friends::ADD);
  withFriend(friends::FriendsEvent::FriendRemoved, Groups::Friends::REMOVE);
  withOwnLevels(SyndicateEvent::Created, Groups::Syndicate::CREATED);
  withOwnLevels(SyndicateEvent::VisitedPlayerInviteConfirmed, Groups::Syndicate::PLAYER_INVITED_TO_SYNDICATE);
  withOwnLevels(SyndicateEvent::InviteAcceptConfirmed, Groups::Syndicate::JOINED);
  On(SyndicateEvent::UserApplicationApproveConfirmed, [this](const Value& id) {
    GetDataAboutPlayer(id, [this](int playerLevel, int hqLevel) {
      TrackGameEvent(Groups::Syndicate::JOINED, {{"hq_level", hqLevel}, {"player_level", playerLevel}});
    });
  });
  On(ui::MenuBarUIEvent::ChatButtonClicked, [this](const Value& isOpen) {
    if (isOpen.AsOr(false)) TrackGameEvent(Groups::Chat::OPENED);
  });
  On(socialnetwork::SocialNetworkEvent::LoggedIn, [this](const Value& network) {
    if (network == Value(socialnetwork::SocialNetworkType::Facebook)) TrackGameEvent(Groups::SocialNetwork::Facebook::LOGIN);
  });
}

void AnalyticsSystem::FollowOperations() {
  using operations::RealTimeOperationEvent;
  const auto verticopter = [this](RealTimeOperationEvent event, const char* group) {
    On(event, [=, this](const Value&) { TrackGameEvent(group, {{"hq_level", GetHqLevel()}, {"event_name", currentMissionName}}); });
  };
  verticopter(RealTimeOperationEvent::UnitFireHeliWasUse, Groups::Special::FIRE_HELICOPTER);
  verticopter(RealTimeOperationEvent::UnitRescueHeliWasUse, Groups::Special::RESCUE_HELICOPTER);
  On(RealTimeOperationEvent::OperationStarted, [this](const Value& data) {
    const int entityId = data.As<Ptr<operations::RealTimeEventStartedData>>()->OperationEntityId;
    const auto operation = EntityManager->GetComponent<operations::OperationDataComponent>(entityId);
    currentMissionName = operation && operation->Data ? operation->Data->ServerId : "";
  });
}

void AnalyticsSystem::FollowTutorial() {
  using enum tutorial::TutorialStepEvent;
  using tutorial::TutorialEvent;
  static constexpr std::pair<tutorial::TutorialStepEvent, const char*> steps[] = {
      {TutorialStep01_05_A, "1st RTE - Select Firefighter"}, {TutorialStep01_07_A, "1st RTE - Select Doctor"},
      {TutorialStep01_09, "1st RTE - Select Paramedic"},     {TutorialStep02_02_A, "HQ - Select Street Icon"},
      {TutorialStep02_02_D, "HQ - Finish Street"},           {TutorialStep03_04_A, "2nd RTE - Select Firefighter"},
      {TutorialStep03_08_B, "2nd RTE - Patient Healed"},     {TutorialStep06_02, "HQ 3 - Claim AE Reward"},
      {TutorialStep10_01, "HQ 5 - Autonomous Hint"}};
  const auto count = [this](EnumValue event, tutorial::TutorialStepEvent step, const char* group) {
    On(event, [=, this](const Value&) { TrackFeatureUsage(group, "[" + ToName(step) + "] " + group); });
  };
  for (const auto& [step, group] : steps) count(step, step, group);
  count(TutorialEvent::PlayerPromptToSpeedUpBuildRTW, TutorialStep02_07_D, "HQ - Player is prompted to speed up the build process");
  count(TutorialEvent::PlayerSpeedsUpBuildRTW, TutorialStep02_07_D, "HQ - Player speeds up the build process");
}

void AnalyticsSystem::WindowOpened(const Ptr<shell::Window>& window) {
  const auto isNamed = [&](const char* name) { return window->WindowId.find(name) != std::string::npos; };
  if (isNamed("OperationMap") || isNamed("AutoMissionOverview") || isNamed("TabMenu_Friends"))
    TrackFirstEvents(Groups::Window::OPEN + window->WindowId);
}

// --- Writing

void AnalyticsSystem::TrackFeatureUsage(const std::string& group, const std::string& subGroup, const std::string& subSubGroup, int count) {
  auto feature = "vantor." + group;
  for (const auto& part : {subGroup, subSubGroup})
    if (!part.empty()) feature += "." + part;
  Logger(this).LogDebug("{0} track feature '{1}' - '{2}'", logPrefix, feature, count);
  sink.Write("event", group, {{"subgroup", subGroup}, {"subsubgroup", subSubGroup}, {"count", count}});
  TrackFirstEvents(feature);
}

void AnalyticsSystem::TrackGameEvent(const std::string& group, const Parameters& info) {
  Logger(this).LogDebug("{0} track feature 'vantor.{1}{2}' - '", logPrefix, group, [&] {
    std::string values;
    for (const auto& [key, value] : info) values += "." + key + value.ToText();
    return values;
  });
  sink.Write("event", group, info);
  TrackFirstEvents(group);
}

void AnalyticsSystem::TrackFirstEvents(const std::string& action) {
  if (firstActions.size() == firstActionCount || !isHQReady || tutorial::TutorialState::IsTutorialActive) return;
  firstActions.emplace(std::to_string(firstActions.size() + 1) + ".action", action);
  if (firstActions.size() == firstActionCount) TrackGameEvent(Groups::User::FIRSTEVENTS, firstActions);
}

void AnalyticsSystem::FirebaseLogEvent(FireBaseEvent event, const Parameters& parameters) {
  for (const auto& [milestone, name] : milestones)
    if (milestone == event) sink.Write("milestone", name, parameters);
}

void AnalyticsSystem::SetCustomUserProperties() {
  const auto league = player::GetPlayerComponent<player::LeagueIdComponent>();
  sink.Write("properties", "user",
             {{"hq_level", std::to_string(GetHqLevel())},
              {"player_level", std::to_string(GetLocalUserPlayerLevel())},
              {"syndicate", syndicate::SyndicateItem::Mine->IsValid() ? "true" : "false"},
              {"league_level", std::to_string(league ? league->LeagueLevel : 0)}});
}

void AnalyticsSystem::GetDataAboutPlayer(const Value& playerId, std::function<void(int, int)> callback) {
  const auto id = ParseNumber<int>(playerId.ToText());
  if (!id) return;
  const auto onAnswer = [callback](const Ptr<backend::visiting::HqVisitResponseData>& visit) {
    callback(visit->Player.Account.Level, visit->GetHqLevel());
  };
  Backend->Visiting->VisitPlayer(*id, Then(onAnswer), {});
}

int AnalyticsSystem::GetLocalUserPlayerLevel() const {
  const auto experience = player::GetPlayerComponent<player::ExperienceComponent>();
  return experience ? experience->Level : 1;
}

int AnalyticsSystem::GetHqLevel() const { return Backend->HqLevel->GetCurrentHQLevel(); }

}  // namespace vantor::analytics
