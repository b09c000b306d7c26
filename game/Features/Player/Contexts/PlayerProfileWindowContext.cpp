#include "game/Features/Player/Contexts/PlayerProfileWindowContext.h"

#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/Flags/Contexts/SelectFlagContext.h"
#include "game/Features/Operations/Contexts/OperationStatisticsContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::player {

using operations::OperationStatisticsContext;

static Ptr<PlayerStatusContext> MakeStatus(const ProfileData& profile) {
  const auto get = [&](Counter counter) {
    const auto found = profile.Counters.find(counter);
    return found == profile.Counters.end() ? 0 : found->second;
  };
  auto statistics = New<PlayerStatisticsContext>();
  for (const auto counter : ValuesOf<Counter>())
    if (counter >= Counter::ExtinguishedFires && counter <= Counter::MissingFoundByDog) statistics->Add(counter, get(counter));

  auto status = New<PlayerStatusContext>();
  status->Name = profile.Name;
  status->SetLevel(profile.Level);
  status->Statistics = statistics;
  status->SetLeagueLevel(std::max(1, profile.LeagueLevel));
  status->OperationPoints = profile.Operationpoints;
  status->SeasonOperationPoints = profile.SeasonOperationpoints;
  status->CurrentExperience = profile.Experience;
  status->RequiredExperience = profile.RequiredExperience;
  status->VisitedPlayerFlag = profile.Flag;
  status->PlayerLeaguePreviousTop = get(Counter::PreviousOverallTop);
  status->PlayerLeaguePreviousRank = get(Counter::PreviousOverallRank);
  status->SyndicateLeaguePreviousTop = profile.SyndicateLeaguePreviousTop;
  status->SyndicateLeaguePreviousRank = profile.SyndicateLeaguePreviousRank;
  status->Loaded = true;
  return status;
}

static Ptr<OperationStatisticsContext> MakeOperations(const ProfileData& profile) {
  auto operations = New<OperationStatisticsContext>();
  operations->SetFinishedTypes(profile.FinishedEventTypes);
  const auto finished = profile.Counters.find(Counter::SuccessfulOperations);
  operations->FinishedEventsCount = finished == profile.Counters.end() ? 0 : finished->second;
  operations->TotalBronzeMedals = profile.MedalsBronze;
  operations->TotalSilverMedals = profile.MedalsSilver;
  operations->TotalGoldMedals = profile.MedalsGold;
  operations->TotalPlatinMedals = profile.MedalsPlatin;
  operations->TotalDiamondMedals = profile.MedalsDiamond;
  return operations;
}

FIELDS_OF(PlayerProfileWindowContext, BASE(GameWindowContext), PlayerId, Player, Achievements, RealTimeOperations, Flags, SyndicateName,
          SyndicateFlagId, IsSyndicateMember, IsVisiting, ShowVisitButton, ShowVisitSyndicateButton, OnOpenFlagWindow, VisitPlayerHQ,
          OnShowSyndicateProfile)

PlayerProfileWindowContext::PlayerProfileWindowContext() { IsFullscreen = true; }

PlayerProfileWindowContext::~PlayerProfileWindowContext() = default;

void PlayerProfileWindowContext::Fill(const ProfileData& profile) {
  Player = MakeStatus(profile);
  RealTimeOperations = MakeOperations(profile);
  SyndicateName = profile.SyndicateName;
  SyndicateFlagId = profile.SyndicateFlagId;
  IsSyndicateMember = !profile.SyndicateName.empty();
  auto achievements = New<achievements::AchievementsContext>();
  achievements->AchievementPoints = profile.AchievementPoints;
  achievements->TotalAchievementPoints = profile.TotalAchievementPoints;
  Achievements = achievements;
}

void PlayerProfileWindowContext::OnOpenFlagWindow() {
  GetEventManager()->QueueEvent(PlayerAction::GetFlag);
  shell::WindowManager::Instance->OpenWindow(flags::SelectFlagContext::WindowId, Flags.Get());
}

void PlayerProfileWindowContext::VisitPlayerHQ() {
  GetEventManager()->QueueEvent(visiting::VisitPlayerAction::VisitPlayer, New<visiting::VisitPlayerData>(PlayerId));
  Close();
}

void PlayerProfileWindowContext::OnShowSyndicateProfile() {
  if (ShowVisitSyndicateButton && IsSyndicateMember)
    GetEventManager()->QueueEvent(syndicate::SyndicateUIEvent::GetByName, SyndicateName.Get());
}

}  // namespace vantor::player
