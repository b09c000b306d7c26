#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"

#include "game/Backend/DailyScore/IBackendDailyScore.h"
#include "game/Core/ServerTime.h"
#include "game/Features/DailyScore/Contexts/DailyScoreWindowContext.h"
#include "game/Features/DailyScore/Events/DailyScoreEvents.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::dailyscore {

static constexpr int shownDays = 7;
static constexpr int backgrounds = 6;

void DayScoreContext::Show(const backend::dailyscore::DayScoreData& day) {
  Day = day.Day;
  Score = static_cast<float>(day.Score) / 100;
  ShownEmeralds = RewardedEmeralds = day.EM_Rewarded;
  AvailableEmeralds = day.EM_Available;
  IsRewardReady = day.EM_Available > 0;
  IsRewardTaken = !IsRewardReady && day.EM_Rewarded > 0;
  IsRewardMissing = !IsRewardReady && !IsRewardTaken;
  IsClaimUnderWay = false;
}

void DayScoreContext::OnClaim() {
  IsClaimUnderWay = true;
  EventManager->QueueEvent(DailyScoreEvent::ClaimDayReward, Day.Get());
}

void DayScoreContext::OnSelect() { Parent->OnSelect(Ptr(this)); }

void DailyScoreContext::SetEventListeners() {
  Listen(DailyScoreEvent::AddDayScore, &DailyScoreContext::OnAddDayScore);
  Listen(DailyScoreEvent::ScoresAdded, &DailyScoreContext::OnScoresAdded);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &DailyScoreContext::OnHqLevelChanged);
  Listen(ui::MenuBarUIEvent::OpenDailyScoreTable, &DailyScoreContext::OnOpenTable);
  ShowAllDays();  // on the first day, too
}

void DailyScoreContext::OnSelect(const Ptr<DayScoreContext>& slot) {
  SelectedDailyScore = slot;
  for (const auto& day : DailyScoreTableList) day->IsSelected = day == slot;
}

Ptr<DayScoreContext> DailyScoreContext::GetSlot(int day) {
  const auto found = std::ranges::find(DailyScoreTableList, day, [](const auto& slot) { return slot->Day.Get(); });
  if (found != DailyScoreTableList.end()) return *found;
  const auto slot = New<DayScoreContext>();
  slot->Parent = this;
  slot->Init(EventManager, EntityManager);
  DailyScoreTableList.Add(slot);
  return slot;
}

void DailyScoreContext::OnAddDayScore(const Ptr<backend::dailyscore::DayScoreData>& day) {
  GetSlot(day->Day)->Show(*day);
  AllRewardsTaken = std::ranges::none_of(DailyScoreTableList, [](const auto& slot) { return slot->IsRewardReady.Get(); });
}

void DailyScoreContext::ShowAllDays() {
  while (DailyScoreTableList.GetCount() < shownDays) {
    const auto empty = New<backend::dailyscore::DayScoreData>();
    empty->Day = DailyScoreTableList.GetCount() + 1;
    OnAddDayScore(empty);
  }
  NameDays(shownDays);
}

// The last of so many days was yesterday.
void DailyScoreContext::NameDays(int count) {
  static constexpr const char* names[] = {"Thursday", "Friday", "Saturday", "Sunday", "Monday", "Tuesday", "Wednesday"};  // since 1970
  const auto today = ServerTime::UnixTimestamp() / 86400;
  for (const auto& slot : DailyScoreTableList) slot->Weekday = names[(today - 1 - count + slot->Day) % std::size(names)];
}

void DailyScoreContext::OnScoresAdded(int count) {
  NameDays(count);
  OnSelect(DailyScoreTableList[count - 1]);
}

void DailyScoreContext::OnHqLevelChanged(int level) {
  BackgroundImage = "Splashscreen/m0" + std::to_string(std::clamp(level, 1, backgrounds));
}

// It waits for its turn among the news, which let the player see his HQ first. Who was away for some midnights finds one window.
void DailyScoreContext::OnOpenTable() {
  if (announced) return;
  const Ptr<DailyScoreWindowContext> window = New<DailyScoreWindowContext>(this);
  announced = window;
  EventManager->FireImmediately(levelupinfo::QueuedWindowEvent::Add, Ptr<levelupinfo::QueuedWindowContext>(window));
}

}  // namespace vantor::dailyscore
