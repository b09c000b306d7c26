#pragma once
#include <set>

#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::core {
struct EntityIdData;
}

namespace vantor::decoboost {

// Decorations that raise what buildings earn.
ENUM(DecoBoostEvent, Init, Initialized, AffectedConstructionsChanged, RequestDepotCredits, DepotCreditsReceived, SuppressRewardIcon,
     RecalculateAllDecoBoostEffects, ClearAffectedConstruction)

struct AffectedConstructionsChangedData : Object {
  int DecoBoostEntityId = 0;  // the antenna whose effect is previewed; 0 for none
  int MovingEntityId = 0;
  std::set<int> AffectedConstructionEntityIds;
  bool MarkClearAllHighlights = false;  // first mark every preview as stale
};

CARRIES(DecoBoostEvent::AffectedConstructionsChanged, Ptr<AffectedConstructionsChangedData>)
CARRIES(DecoBoostEvent::RequestDepotCredits, Ptr<core::EntityIdData>)  // 0 for no entity

}  // namespace vantor::decoboost
