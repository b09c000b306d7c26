#include "game/Features/RealTimeOperations/WaterJet/Register.h"

#include "game/Features/RealTimeOperations/WaterJet/ComponentUpdateSequence.h"
#include "game/Features/RealTimeOperations/WaterJet/DebugView.h"
#include "game/Features/RealTimeOperations/WaterJet/DurationElement.h"
#include "game/Features/RealTimeOperations/WaterJet/GeometryProvider.h"
#include "game/Features/RealTimeOperations/WaterJet/HitTargetParticleView.h"
#include "game/Features/RealTimeOperations/WaterJet/MeshView.h"
#include "game/Features/RealTimeOperations/WaterJet/ParticleView.h"
#include "game/Features/RealTimeOperations/WaterJet/RandomSegmentParticleView.h"
#include "game/Features/RealTimeOperations/WaterJet/SegmentParticleView.h"
#include "game/Features/RealTimeOperations/WaterJet/WaterJetComponent.h"

namespace vantor::realtimeoperations {

void RegisterWaterJet() {
  Types::Register<ComponentUpdateSequence, DebugView, DurationElement, GeometryProvider, HitTargetParticleView, MeshView, ParticleView,
                  RandomSegmentParticleView, SegmentParticleView, WaterJetComponent>();
}

}  // namespace vantor::realtimeoperations
