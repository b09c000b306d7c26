#pragma once
#include <set>

#include "game/Core/EntityManager.h"

namespace vantor::positioning {
class GridTileUsage;
}

namespace vantor::decoboost {

// What a decoration's boost reaches, and how strong it is.
struct DecoBoostUtils {
  // The buildings around an antenna, or on the whole map; empty for other decorations. Also rotates the antenna's range to match it.
  static std::set<int> GetDecoBoostAffectedConstructions(int entityId, const positioning::GridTileUsage& tileUsage,
                                                         const core::EntityManager& entityManager);
  static bool IsValidAffectedConstruction(int entityId, const core::EntityManager& entityManager);
  static float GetDecoBoostScalingFactor(const std::string& typeId, int level);
  static float GetDecoBoostScalingFactor(int entityId, const core::EntityManager& entityManager);  // at its present level
};

}  // namespace vantor::decoboost
