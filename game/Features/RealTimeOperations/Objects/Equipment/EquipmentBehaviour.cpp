/*
 * Switches a tool's particle effect, if it has one.
 */
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"

namespace vantor::realtimeoperations {

void EquipmentBehaviour::StartEmission() {
  if (!Particles) return;
  Particles->Emits = true;
  Particles->Play();
}

void EquipmentBehaviour::StopEmission() {
  if (!Particles) return;
  Particles->Emits = false;
  Particles->Stop();
  // Particles already in the air would otherwise outlive the stop.
  Particles->Clear();
}

}  // namespace vantor::realtimeoperations
