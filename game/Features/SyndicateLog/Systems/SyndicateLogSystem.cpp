/*
 * Loads the log in two steps, first the stored read mark and then the entries, and announces each
 * by an event. The entries are converted, filtered and freed of duplicates on the way. A new read
 * mark is only stored; it is announced with the next loading of the log.
 */
#include "game/Features/SyndicateLog/Systems/SyndicateLogSystem.h"

#include <set>

#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Syndicate/SyndicateLogResponseTransformer.h"
#include "game/Features/SyndicateLog/Data/SyndicateLogItem.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"

namespace vantor::syndicatelog {

static constexpr const char* readMarkKey = "last_log_timestamp";

void SyndicateLogSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SyndicateLogUIEvent::LoadLogItems, &SyndicateLogSystem::OnLoadLogItems);
  Listen(SyndicateLogUIEvent::ResetLogTimestamp, &SyndicateLogSystem::OnResetLogTimestamp);
}

void SyndicateLogSystem::OnLoadLogItems() {
  Backend->UserRegistry->GetOrDefault<int64_t>(readMarkKey, Then(&SyndicateLogSystem::OnReadMarkLoaded), {});
}

void SyndicateLogSystem::OnReadMarkLoaded(int64_t lastLogTimestamp) {
  // Queued before the entries are even asked for, so listeners know the mark by the time the items
  // come.
  EventManager->QueueEvent(SyndicateLogEvent::LastLogTimestampUpdate, lastLogTimestamp);
  Backend->Syndicate->LoadLogMessages(0, Then(&SyndicateLogSystem::OnLogLoaded), {});
}

void SyndicateLogSystem::OnLogLoaded(int64_t, const std::vector<Ptr<backend::syndicate::SyndicateLogResponseData>>& entries) {
  const auto invitationTimeout = Backend->BackendSettings->GetSyndicateInvitationTimeoutInSeconds();
  const auto items = New<List<Ptr<SyndicateLogItem>>>();
  // Entries with the same second, type and message tokens count as one, and the first of them is
  // kept.
  std::set<std::tuple<int64_t, SyndicateLogItemType, std::vector<std::string>>> history;
  for (const auto& entry : entries) {
    const auto item = backend::syndicate::SyndicateLogResponseTransformer::ToItem(*entry);
    if (item->IsUnitRequest() && item->Units.empty()) continue;  // it asks only for what newer clients know
    // The end is worked out here from the backend's setting: an invitation of second 1000 with a
    // timeout of 600 ends at 1600. Other entries keep 0.
    if (item->IsSyndicateInvitation()) item->TimeoutTimestamp = item->Timestamp + invitationTimeout;
    if (history.emplace(item->Timestamp, item->ActionType, item->MessageTokens).second) items->push_back(item);
  }
  EventManager->QueueEvent(SyndicateLogEvent::LogItemsUpdate, items);
}

void SyndicateLogSystem::OnResetLogTimestamp(int64_t lastLogTimestamp) { Backend->UserRegistry->Put(readMarkKey, lastLogTimestamp); }

}  // namespace vantor::syndicatelog
