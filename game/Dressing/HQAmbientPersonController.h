#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::dressing {

// Lets the passers-by below it come out together, one after the other; the next wave follows when all have gone.
// At low graphics quality nobody comes.
class HQAmbientPersonController : public Behaviour {
 public:
  float StartDelayMin = 0, StartDelayMax = 10;       // seconds before its first wave
  float SpawnIntervalMin = 1, SpawnIntervalMax = 1;  // and before each
  float SpawnDelay = 1;                              // between two of them

  Routine SpawnAmbientPersons();  // a wave

  void OnEnable() override;
  FIELDS(HQAmbientPersonController, BASE(Behaviour), StartDelayMin, StartDelayMax, SpawnIntervalMin, SpawnIntervalMax, SpawnDelay)

 private:
  Routine Repeat();
  bool AllAmbientPersonsInactive() const;

  bool hasWaited = false;  // for its start
};

// Gives its turn to one of the groups below it at a time.
class HQRandomAmbientPersonController : public Behaviour {
 public:
  void OnEnable() override { StartRoutine(Repeat()); }
  FIELDS(HQRandomAmbientPersonController, BASE(Behaviour))

 private:
  Routine Repeat();
};

}  // namespace vantor::dressing
