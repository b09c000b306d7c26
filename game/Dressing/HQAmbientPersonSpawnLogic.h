#pragma once
#include "game/Dressing/HQAmbientPersonBehaviour.h"

namespace vantor::dressing {

// A spawn point for passers-by, driven by its own timer or by a HQAmbientPersonController above it. The model and the path are picked at
// random.
class HQAmbientPersonSpawnLogic : public Behaviour {
 public:
  Ref<HQAmbientPersonBehaviour> AmbientPerson;
  std::vector<std::string> Models;  // to choose from
  std::vector<Ref<SceneObject>> Paths;
  bool SameModel = false, SamePath = false;          // the first pick stays
  float SpawnIntervalMin = 1, SpawnIntervalMax = 1;  // seconds from one appearance to the next

  void SpawnAmbientPerson();
  bool IsAmbientPersonActive() const { return AmbientPerson->GetObject().IsSwitchedOn(); }

  void OnEnable() override;
  FIELDS(HQAmbientPersonSpawnLogic, BASE(Behaviour), AmbientPerson, Models, Paths, SameModel, SamePath, SpawnIntervalMin, SpawnIntervalMax)

 private:
  Routine Repeat();

  std::string model;
  Ref<SceneObject> path;
};

}  // namespace vantor::dressing
