#pragma once
#include <set>

#include "game/Core/Vectors.h"

namespace vantor::decoboost {

// Decorations that raise what buildings earn. Beside each value stands its data.
ENUM(DecoBoostEvent, Init, Initialized,
     AffectedConstructionsChanged,  // AffectedConstructionsChangedData
     RequestDepotCredits,           // EntityIdData: 0 for no entity
     DepotCreditsReceived, SuppressRewardIcon, RecalculateAllDecoBoostEffects, ClearAffectedConstruction)

struct AffectedConstructionsChangedData : Object {
  int DecoBoostEntityId = 0;  // the antenna whose effect is previewed; 0 for none
  int MovingEntityId = 0;
  std::set<int> AffectedConstructionEntityIds;
  bool MarkClearAllHighlights = false;  // first mark every preview as stale
};

}  // namespace vantor::decoboost
