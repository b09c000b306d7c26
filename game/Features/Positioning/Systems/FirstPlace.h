#pragma once
#include "game/Features/Positioning/Systems/PositioningSystem.h"

namespace vantor::positioning {

// Chooses where a new construction appears: on free land that the player sees, and with a street at its door.
class FirstPlace : public core::SubSystem<PositioningSystem> {
 public:
  using SubSystem::SubSystem;
  void Choose(const PositionedObject& object) const;

 private:
  using Places = std::vector<std::pair<Vector2I, GridRotation>>;

  static Vector2I FindPlaceInView(const PositionedObject& object);
  static Places FindPlacesAnywhere(GridRotation rotation);
  Places FindPlacesAtStreets(const constructions::ShapeComponent& shape) const;
  bool TakeNearest(const PositionedObject& object, Vector2I wanted, Places places) const;
  bool FitsOnClearedLand(const PositionedObject& object) const;
  bool IsHidden(const PositionedObject& object) const;
  void TurnToStreet(const PositionedObject& object) const;
};

}  // namespace vantor::positioning
