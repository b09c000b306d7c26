#pragma once
#include <set>

#include "game/Features/Positioning/Systems/PositioningSystem.h"

namespace vantor::positioning {

// While an antenna or a depot is being placed, previews each antenna's effect on each building.
class DecoBoostPreview : public core::SubSystem<PositioningSystem> {
 public:
  using SubSystem::SubSystem;

  void Show(const PositionedObject& moving);  // nothing for other constructions
  void Clear(const PositionedObject& moving);

 private:
  void Announce(int decoBoostEntityId, int movingEntityId, std::set<int> affected, bool replacesAll);
};

}  // namespace vantor::positioning
