#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::syndicate {
struct SyndicateLogResponseData;
}

namespace vantor::syndicatelog {

// Loads the syndicate's log, and stores how far the player has read it.
class SyndicateLogSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(SyndicateLogSystem, BASE(BackendSystem))

 private:
  void OnLoadLogItems();
  void OnReadMarkLoaded(int64_t lastLogTimestamp);
  void OnLogLoaded(int64_t since, const std::vector<Ptr<backend::syndicate::SyndicateLogResponseData>>& entries);
  void OnResetLogTimestamp(int64_t lastLogTimestamp);
};

}  // namespace vantor::syndicatelog
