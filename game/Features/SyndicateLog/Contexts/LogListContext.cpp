#include "game/Features/SyndicateLog/Contexts/LogListContext.h"

#include "game/Core/Localization.h"
#include "game/Features/Chat/Events/ChatEvents.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"

namespace vantor::syndicatelog {

void LogListContext::SetEventListeners() {
  Listen(SyndicateLogEvent::LastLogTimestampUpdate, &LogListContext::OnLastLogTimestampUpdate);
  Listen(SyndicateLogEvent::LogItemsUpdate, &LogListContext::OnLogItemsUpdate);
  Listen(SyndicateLogEvent::LoanLogItemsUpdate, &LogListContext::OnLoanLogItemsUpdate);
  Listen(SyndicateLogUIEvent::HideUnitsRequest, &LogListContext::OnHideUnitsRequest);
  Localization::LanguageChanged.Add(this, &LogListContext::UpdateLogItems);
}

void LogListContext::Update(float) {
  for (const auto& entry : Entries) entry->Refresh();
}

void LogListContext::OnLastLogTimestampUpdate(int64_t timestamp) {
  lastLogTimestamp = std::max(lastLogTimestamp, timestamp);  // the server may not have stored the newest mark yet
  CountUnread();
}

void LogListContext::OnLogItemsUpdate(const Ptr<Items>& items) {
  serverItems = *items;
  UpdateLogItems();
}

void LogListContext::OnLoanLogItemsUpdate(const Ptr<Items>& items) {
  loanItems = *items;
  UpdateLogItems();
}

void LogListContext::UpdateLogItems() {
  auto items = serverItems;
  items.insert(items.end(), loanItems.begin(), loanItems.end());
  std::ranges::stable_sort(items, {}, &SyndicateLogItem::Timestamp);
  Entries.Clear();
  for (const auto& item : items) {
    const auto entry = New<LogItemContext>(*item);
    entry->Init(EventManager, EntityManager);
    if (hiddenRequests.contains(entry->UnitRequestId)) entry->Hide();
    entry->Refresh();
    Entries.Insert(0, entry);
  }
  CountUnread();
  EventManager->QueueEvent(chat::ChatEvents::ChatLogItemsUpdate);
}

// Members joining and leaving do not count as unread.
void LogListContext::CountUnread() {
  const auto unread = std::ranges::count_if(Entries, [&](const auto& entry) {
    const SyndicateLogItemType type = entry->ActionType;
    return entry->Timestamp > lastLogTimestamp && type != SyndicateLogItemType::Left && type != SyndicateLogItemType::Joined;
  });
  EventManager->FireImmediately(SyndicateLogEvent::NewLogEntriesUpdate, static_cast<int>(unread));
}

void LogListContext::ResetLastLogTimestamp() {
  if (Entries.IsEmpty() || Entries[0]->Timestamp <= lastLogTimestamp) return;
  lastLogTimestamp = Entries[0]->Timestamp;
  EventManager->FireImmediately(SyndicateLogUIEvent::ResetLogTimestamp, lastLogTimestamp);
}

}  // namespace vantor::syndicatelog
