#pragma once
#include <set>

#include "game/Features/SyndicateLog/Contexts/LogItemContext.h"

namespace vantor::syndicatelog {

// The server's log and the player's loans as one list, and how much of it is unread.
class LogListContext : public GameContext {
 public:
  Collection<Ptr<LogItemContext>> Entries;  // the newest first

  void ResetLastLogTimestamp();  // marks everything as read
  void Update(float seconds) override;
  FIELDS(LogListContext, BASE(GameContext), Entries)

 protected:
  void SetEventListeners() override;

 private:
  using Items = List<Ptr<SyndicateLogItem>>;

  void OnLastLogTimestampUpdate(int64_t timestamp);
  void OnLogItemsUpdate(const Ptr<Items>& items);
  void OnLoanLogItemsUpdate(const Ptr<Items>& items);
  void OnHideUnitsRequest(const Ptr<LogItemContext>& request) { hiddenRequests.insert(request->UnitRequestId); }
  void UpdateLogItems();
  void CountUnread();

  std::vector<Ptr<SyndicateLogItem>> serverItems, loanItems;
  std::set<std::string> hiddenRequests;  // by id; the entries are made anew with every refresh
  int64_t lastLogTimestamp = 0;
};

}  // namespace vantor::syndicatelog
