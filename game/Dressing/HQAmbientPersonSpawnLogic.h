#pragma once
#include "game/Dressing/HQAmbientPersonBehaviour.h"

namespace vantor::dressing {

// Where a passer-by appears, again and again: by itself, or when a HQAmbientPersonController above it says so.
// His model and his path are chosen at random each time.
class HQAmbientPersonSpawnLogic : public Behaviour {
 public:
  Ref<HQAmbientPersonBehaviour> AmbientPerson;
  std::vector<std::string> Models;  // to choose from
  std::vector<Ref<SceneObject>> Paths;
  float SpawnIntervalMin = 1, SpawnIntervalMax = 1;  // seconds between two appearances

  void SpawnAmbientPerson();
  bool IsAmbientPersonActive() const { return AmbientPerson->GetObject().IsSwitchedOn(); }

  void OnEnable() override;
  FIELDS(HQAmbientPersonSpawnLogic, BASE(Behaviour), AmbientPerson, Models, Paths, SpawnIntervalMin, SpawnIntervalMax)

 private:
  Routine Repeat();
};

}  // namespace vantor::dressing
