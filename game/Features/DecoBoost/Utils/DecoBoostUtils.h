#pragma once
#include <set>

#include "game/Core/EntityManager.h"

namespace vantor::positioning {
class GridTileUsage;
}

namespace vantor::decoboost {

// What a decoration's boost reaches, and how strong it is.
struct DecoBoostUtils {
  // The buildings around an antenna, or on the whole map; none for other decorations. Turns the antenna's range as it stands.
  static std::set<int> GetDecoBoostAffectedConstructions(int entityId, const positioning::GridTileUsage& tileUsage,
                                                         const core::EntityManager& entityManager);
  static bool IsValidAffectedConstruction(int entityId, const core::EntityManager& entityManager);
  static float GetDecoBoostScalingFactor(int entityId, const core::EntityManager& entityManager);  // by the decoration's level
};

}  // namespace vantor::decoboost
