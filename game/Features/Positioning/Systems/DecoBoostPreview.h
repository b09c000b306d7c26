#pragma once
#include <set>

#include "game/Features/Positioning/Systems/PositioningSystem.h"

namespace vantor::positioning {

// Tells, while an antenna or a depot is placed, what each antenna would bring to whom.
class DecoBoostPreview : public core::SubSystem<PositioningSystem> {
 public:
  using SubSystem::SubSystem;

  void Show(const PositionedObject& moving);  // nothing for other constructions
  void Clear(const PositionedObject& moving);

 private:
  void Announce(int decoBoostEntityId, int movingEntityId, std::set<int> affected, bool replacesAll);
};

}  // namespace vantor::positioning
