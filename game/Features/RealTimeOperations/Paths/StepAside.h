#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Paths/Footprint.h"

namespace vantor::realtimeoperations {

Footprint GetRoomFor(const SceneObject& person);
bool Touches(const std::vector<Footprint>& way, const Footprint& place);

// Crews who only stand and wait leave the places that somebody is about to take up, for a spot beside his whole way.
void SendIdlersAside(const std::vector<Footprint>& places, const std::vector<Footprint>& way);

// Has them make room for two paramedics with their stretcher, who are long, and walk and kneel down as one.
class StretcherSense : public Behaviour {
 public:
  void OnUpdate() override;
  FIELDS(StretcherSense, BASE(Behaviour))
};

}  // namespace vantor::realtimeoperations
