#pragma once
#include "game/Core/EventManager.h"
#include "game/Core/PerGame.h"
#include "game/Features/Positioning/Data/GridTileUsage.h"

namespace vantor::shop {

// Hedges and paths are placed in rows: after each piece the next one is offered where the row leads.
class ConsecutiveDecorationPlacement {
 public:
  static void OfferNextPiece(core::EventManager& eventManager, Vector2I position, const std::string& typeId);
  // Queues ConsecutiveDecorationPlaced for the piece after the one at this position; nothing for other types.
  static void FireNext(core::EventManager& eventManager, Vector2I position, int width, const std::string& typeId,
                       const positioning::GridTileUsage& gridTileUsage);
  static void Reset() { lastPositions.clear(); }

 private:
  static Vector2I GetStep(Vector2I position, int width, const std::string& typeId, const positioning::GridTileUsage& gridTileUsage);

  static inline PerGame<std::map<std::string, Vector2I>> lastPositions;  // by type id
};

}  // namespace vantor::shop
