#include "game/Features/DailyScore/Systems/DailyScoreSystem.h"

#include "game/Audio/AudioUtils.h"
#include "game/Backend/ServerTime.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/DailyScore/Events/DailyScoreEvents.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::dailyscore {

using backend::MessageErrorCodes;

void DailyScoreSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(DailyScoreEvent::DailyScoreAppStartCheck, &DailyScoreSystem::OnDailyScoreAppStartCheck);
  Listen(DailyScoreEvent::ClaimDayReward, &DailyScoreSystem::OnClaimDayReward);
}

static int GetToday() { return static_cast<int>(ServerTime::UnixTimestamp() / 86400); }

void DailyScoreSystem::OnDailyScoreAppStartCheck() {
  Backend->DailyScore->GetDailyScoreTable(Then(&DailyScoreSystem::OnDailyScoreTable),
                                          Backend->DefaultError(MessageErrorCodes::BACKEND_USER_DAILY));
}

void DailyScoreSystem::OnDailyScoreTable(const Ptr<backend::dailyscore::DailyScoreData>& table) {
  tableDay = GetToday();
  auto days = table->dayScores;
  if (!days.empty()) days.pop_back();  // today is not over yet
  if (TutorialState::Allows(Gate::News) && !days.empty()) ShowDays(days);
  FinishCheck();
}

// The oldest waiting day is claimed at once, since it is the next to leave the table. Yesterday is left to the player.
void DailyScoreSystem::ShowDays(const std::vector<Ptr<backend::dailyscore::DayScoreData>>& days) {
  const auto waiting = std::ranges::find_if(days, [](const auto& day) { return day->EM_Available > 0; });
  const bool claims = waiting != days.end() && *waiting != days.back();
  if (claims) (*waiting)->EM_Rewarded += std::exchange((*waiting)->EM_Available, 0);

  for (const auto& day : days) EventManager->FireImmediately(DailyScoreEvent::AddDayScore, day);
  EventManager->FireImmediately(DailyScoreEvent::ScoresAdded);
  if (waiting != days.end()) EventManager->QueueEvent(ui::MenuBarUIEvent::OpenDailyScoreTable);
  if (claims) Claim((*waiting)->Day);
}

void DailyScoreSystem::FinishCheck() {
  EventManager->QueueEvent(infoscreen::InfoScreenEvent::CheckForEmergencyInfoScreen);
  EventManager->QueueEvent(DailyScoreEvent::DailyScoreAppStartChecked);
}

void DailyScoreSystem::OnClaimDayReward(int day) {
  AudioUtils::OnPlaySound("DAILY_REWARD_COLLECT");
  Claim(day);
}

// At midnight each day moves to the position before it in the server's table.
void DailyScoreSystem::Claim(int day) {
  Backend->DailyScore->ClaimDailyReward(day - (GetToday() - tableDay), Then(&DailyScoreSystem::OnSuccessClaim),
                                        Backend->DefaultError(MessageErrorCodes::BACKEND_USER_DAILY_CLAIM));
}

void DailyScoreSystem::OnSuccessClaim() {
  EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance,
                           New<currency::UpdateBalanceData>(currency::UpdateReason::DailyScoreReward));
}

}  // namespace vantor::dailyscore
