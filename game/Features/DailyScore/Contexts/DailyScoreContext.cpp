#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"

#include "game/Backend/DailyScore/IBackendDailyScore.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/DailyScore/Events/DailyScoreEvents.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"

namespace vantor::dailyscore {

static constexpr int shownDays = 7;
static constexpr int backgrounds = 6;

void DayScoreContext::Show(const backend::dailyscore::DayScoreData& day) {
  Day = day.Day;
  Score = static_cast<float>(day.Score) / 100;
  ShownEmeralds = day.EM_Rewarded;
  SetEmeralds(day.EM_Rewarded, day.EM_Available);
}

void DayScoreContext::SetEmeralds(int rewarded, int available) {
  RewardedEmeralds = rewarded;
  AvailableEmeralds = available;
  IsRewardTaken = rewarded > 0 && available == 0;
  IsRewardReady = available > 0;
  IsRewardMissing = rewarded == 0 && available == 0;
}

void DayScoreContext::OnClaim() {
  const auto collected = New<currency::CollectedData>();
  collected->Emeralds = AvailableEmeralds;
  EventManager->QueueEvent(currency::CurrencyEvent::Collected, collected);
  SetEmeralds(RewardedEmeralds + AvailableEmeralds, 0);
  Parent->UpdateAllRewardsTaken();
  EventManager->QueueEvent(DailyScoreEvent::ClaimDayReward, Day.Get());
}

void DayScoreContext::OnSelect() { Parent->OnSelect(Ptr(this)); }

void DailyScoreContext::SetEventListeners() {
  Listen(DailyScoreEvent::AddDayScore, &DailyScoreContext::OnAddDayScore);
  Listen(DailyScoreEvent::ScoresAdded, &DailyScoreContext::OnScoresAdded);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &DailyScoreContext::OnHqLevelChanged);
}

void DailyScoreContext::OnSelect(const Ptr<DayScoreContext>& slot) {
  SelectedDailyScore = slot;
  for (const auto& day : DailyScoreTableList) day->IsSelected = day == slot;
}

void DailyScoreContext::UpdateAllRewardsTaken() {
  AllRewardsTaken = std::ranges::none_of(DailyScoreTableList, [](const auto& day) { return day->IsRewardReady.Get(); });
}

void DailyScoreContext::OnAddDayScore(const Ptr<backend::dailyscore::DayScoreData>& day) {
  if (std::exchange(isTableComplete, false)) DailyScoreTableList.Clear();
  const auto slot = New<DayScoreContext>();
  slot->Parent = this;
  slot->Init(EventManager, EntityManager);
  slot->Show(*day);
  DailyScoreTableList.Add(slot);
  UpdateAllRewardsTaken();
}

void DailyScoreContext::OnScoresAdded() {
  const int latest = std::max(DailyScoreTableList.GetCount() - 1, 0);
  while (DailyScoreTableList.GetCount() < shownDays) {
    const auto empty = New<backend::dailyscore::DayScoreData>();
    empty->Day = DailyScoreTableList.GetCount() + 1;
    OnAddDayScore(empty);
  }
  OnSelect(DailyScoreTableList[latest]);
  isTableComplete = true;
}

void DailyScoreContext::OnHqLevelChanged(int level) {
  BackgroundImage = "Splashscreen/m0" + std::to_string(std::clamp(level, 1, backgrounds));
}

}  // namespace vantor::dailyscore
