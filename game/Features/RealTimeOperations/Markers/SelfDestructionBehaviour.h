#pragma once
#include "game/Features/RealTimeOperations/Markers/GridEdgeObjectSet.h"

namespace vantor::realtimeoperations {

// Marks an object that several grid boxes hold: the first copy that loads stays, every later one removes itself.
class SelfDestructionBehaviour : public Behaviour {
 public:
  std::string gridEdgeObjectSetName = GridEdgeObjectSet::ObjectName;

  void OnWake() override { InitSelfDestruction(); }
  void OnLevelLoaded(const std::string&) override { InitSelfDestruction(); }
  FIELDS(SelfDestructionBehaviour, BASE(Behaviour), gridEdgeObjectSetName)

 private:
  void InitSelfDestruction();
};

}  // namespace vantor::realtimeoperations
