#pragma once
#include "game/Core/GameEvent.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// What tells the two special helicopters from each other.
struct HelicopterKind {
  static const HelicopterKind Rescue, Fire;
  static const HelicopterKind* Find(const std::string& unitType);  // null if it is another unit

  std::string UnitType;
  EventWith<bool> SetInteractable, Block, Hide;  // its button
  EventWith<Ptr<VantorGameObject>> TargetAnnounced;
  EventWith<> Pressed, Used;
  std::string AnalyticsFeature;
  bool (*NeedsIt)(const Ptr<VantorGameObject>& target);  // now
};

}  // namespace vantor::realtimeoperations
