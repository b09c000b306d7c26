#include "game/Features/DailyScore/Systems/DailyScoreSystem.h"

#include "game/Audio/AudioUtils.h"
#include "game/Backend/GrowingPause.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/DailyScore/Events/DailyScoreEvents.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::dailyscore {

using backend::MessageErrorCodes;

static constexpr float secondsBetweenLooks = 10;

static int GetToday() { return static_cast<int>(ServerTime::UnixTimestamp() / 86400); }

void DailyScoreSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  RegularUpdateRate = secondsBetweenLooks;
  Listen(DailyScoreEvent::DailyScoreAppStartCheck, &DailyScoreSystem::OnDailyScoreAppStartCheck);
  Listen(DailyScoreEvent::ClaimDayReward, &DailyScoreSystem::OnClaimDayReward);
  Listen(tutorial::FixedRTESystemEvent::StartFixedEventPhase, &DailyScoreSystem::OnTutorialFinished);
}

void DailyScoreSystem::OnDailyScoreAppStartCheck() {
  Do(
      {.Name = "show the daily scores",
       .ErrorCode = MessageErrorCodes::BACKEND_USER_DAILY,
       .Explain = nullptr,
       .Undo = Then(&DailyScoreSystem::FinishCheck)},
      [this](const auto& onDone, const auto& onError) { Backend->DailyScore->GetDailyScoreTable(onDone, onError); },
      &DailyScoreSystem::OnFirstTable, GetToday());
}

// At midnight another day can be claimed. What the server refuses is asked for again, less and less often.
void DailyScoreSystem::OnRegularSystemUpdate(float) {
  if (!isChecked || tableDay == GetToday()) {
    timesAsked = 0;
    RegularUpdateRate = secondsBetweenLooks;
    return;
  }
  Backend->DailyScore->GetDailyScoreTable(Then(&DailyScoreSystem::OnTable, GetToday()), {});
  RegularUpdateRate = backend::GetGrowingPause(++timesAsked);
}

// Today is not over yet, and the tutorial withholds the others too.
static std::vector<Ptr<backend::dailyscore::DayScoreData>> GetPastDays(const backend::dailyscore::DailyScoreData& table) {
  if (!TutorialState::Allows(Gate::News) || table.dayScores.empty()) return {};
  return {table.dayScores.begin(), std::prev(table.dayScores.end())};
}

void DailyScoreSystem::OnFirstTable(int askedOn, const Ptr<backend::dailyscore::DailyScoreData>& table) {
  OnTable(askedOn, table);
  FinishCheck();
}

// Loading goes on, also without the scores.
void DailyScoreSystem::FinishCheck() {
  isChecked = true;
  EventManager->QueueEvent(infoscreen::InfoScreenEvent::CheckForEmergencyInfoScreen);
  EventManager->QueueEvent(DailyScoreEvent::DailyScoreAppStartChecked);
}

// An answer that was on its way at midnight may be the old day's, so it is asked for again.
// The oldest waiting day is claimed at once, since it is the next to leave the table. Yesterday is left to the player.
void DailyScoreSystem::OnTable(int askedOn, const Ptr<backend::dailyscore::DailyScoreData>& table) {
  tableDay = askedOn;
  days = GetPastDays(*table);
  if (days.empty()) return;
  for (const auto& day : days) EventManager->FireImmediately(DailyScoreEvent::AddDayScore, day);
  EventManager->FireImmediately(DailyScoreEvent::ScoresAdded, static_cast<int>(days.size()));

  const auto waiting = std::ranges::find_if(days, [](const auto& day) { return day->EM_Available > 0; });
  if (waiting == days.end()) return;
  EventManager->QueueEvent(ui::MenuBarUIEvent::OpenDailyScoreTable);
  if (*waiting != days.back()) Claim(*waiting);
}

void DailyScoreSystem::OnClaimDayReward(int day) {
  AudioUtils::OnPlaySound("DAILY_REWARD_COLLECT");
  Claim(days.at(static_cast<size_t>(day - 1)));
}

// At midnight each day moves to the position before it in the server's table.
void DailyScoreSystem::Claim(const Ptr<DayScoreData>& day) {
  Do(
      {.Name = "reward day " + std::to_string(day->Day),
       .ErrorCode = MessageErrorCodes::BACKEND_USER_DAILY_CLAIM,
       .Undo = [this, day] { EventManager->FireImmediately(DailyScoreEvent::AddDayScore, day); }},
      [=, this](const auto& onDone, const auto& onError) {
        Backend->DailyScore->ClaimDailyReward(day->Day - (GetToday() - tableDay), onDone, onError);
      },
      &DailyScoreSystem::OnClaimed, day);
}

void DailyScoreSystem::OnClaimed(const Ptr<DayScoreData>& day) {
  const auto collected = New<currency::CollectedData>();
  collected->Emeralds = std::exchange(day->EM_Available, 0);
  day->EM_Rewarded += collected->Emeralds;
  EventManager->QueueEvent(currency::CurrencyEvent::Collected, collected);
  EventManager->FireImmediately(DailyScoreEvent::AddDayScore, day);
  EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance,
                           New<currency::UpdateBalanceData>(currency::UpdateReason::DailyScoreReward));
}

}  // namespace vantor::dailyscore
