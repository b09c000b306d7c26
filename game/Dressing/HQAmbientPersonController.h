#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::dressing {

// Spawns the passers-by below it in waves, one after another; the next wave starts when all have left. Disabled at low graphics quality.
class HQAmbientPersonController : public Behaviour {
 public:
  float StartDelayMin = 0, StartDelayMax = 10;       // seconds before its first wave
  float SpawnIntervalMin = 1, SpawnIntervalMax = 1;  // seconds before each wave
  float SpawnDelay = 1;                              // seconds between two persons

  Routine SpawnAmbientPersons();  // runs one wave

  void OnEnable() override;
  FIELDS(HQAmbientPersonController, BASE(Behaviour), StartDelayMin, StartDelayMax, SpawnIntervalMin, SpawnIntervalMax, SpawnDelay)

 private:
  Routine Repeat();
  bool AllAmbientPersonsInactive() const;

  bool hasWaited = false;  // the start delay has passed
};

// Activates one of the groups below it at a time, chosen at random.
class HQRandomAmbientPersonController : public Behaviour {
 public:
  void OnEnable() override { StartRoutine(Repeat()); }
  FIELDS(HQRandomAmbientPersonController, BASE(Behaviour))

 private:
  Routine Repeat();
};

}  // namespace vantor::dressing
