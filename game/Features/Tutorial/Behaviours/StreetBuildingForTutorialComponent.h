#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::tutorial {

// The marks on the HQ map that show where the first street belongs.
class StreetBuildingForTutorialComponent : public Behaviour {
 public:
  Ref<SceneObject> streetHighlighs, blockedAreas;

  void SetStreetBuildingMode(bool active) {
    for (const auto& marks : {streetHighlighs, blockedAreas})
      if (marks) marks->SetActive(active);
  }
  FIELDS(StreetBuildingForTutorialComponent, BASE(Behaviour), streetHighlighs, blockedAreas)
};

}  // namespace vantor::tutorial
