#include "game/Features/Leaderboards/Contexts/CommonContentContext.h"

#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/ServerTime.h"
#include "game/Core/Localization.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::leaderboards {

static constexpr int syndicateLinksFromHqLevel = 3;

void CommonContentContext::SetEventListeners() {
  Listen(LeaderboardTimerEvent::Update, &CommonContentContext::OnUpdateResetTimestamp);
  Listen(visiting::VisitPlayerAction::VisitPlayer, &CommonContentContext::OnVisitPlayer);
  Listen(visiting::VisitPlayerAction::LeavePlayer, &CommonContentContext::OnLeavePlayer);
}

void CommonContentContext::Update(float seconds) {
  GameContext::Update(seconds);
  RemainingSeasonTime = std::max<int64_t>(0, nextResetTimestamp - ServerTime::UnixTimestamp());
  const auto minutes = static_cast<int>(RemainingSeasonTime / 60);
  RemainingSeasonText = Localization::Format("Leaderboards.SeasonEnds", minutes / (24 * 60), minutes / 60 % 24, minutes % 60);
}

void CommonContentContext::DeInit() {
  if (fill) fill->Stop();
  GameContext::DeInit();
}

bool CommonContentContext::IsComplete(const backend::leagues::ServerLeagueShowPlayerData& player) {
  return player.Id && player.Rank && !player.PlayerName.empty();
}

void CommonContentContext::Fill(size_t rowCount, int hqLevel, RowMaker makeRow) {
  if (IsFilling) return;
  IsFilling = true;
  Entries.Clear();
  fill = shell::WindowManager::Instance->StartRoutine(AddRows(this, rowCount, hqLevel >= syndicateLinksFromHqLevel, std::move(makeRow)));
}

Routine CommonContentContext::AddRows(Ref<CommonContentContext> board, size_t rowCount, bool enableSyndicate, RowMaker makeRow) {
  for (size_t index = 0; board && index < rowCount; ++index) {
    if (const auto row = makeRow(index)) board->AddRow(row, enableSyndicate);
    co_await NextFrame();
  }
  if (board) board->IsFilling = false;
}

void CommonContentContext::AddRow(const Ptr<CommonEntryContext>& row, bool enableSyndicate) {
  if (!enableSyndicate) row->EnableSyndicate = false;
  if (isVisiting) row->ContextMenuEnabled = false;
  row->Init(EventManager, EntityManager);
  Entries.Add(row);
}

}  // namespace vantor::leaderboards
