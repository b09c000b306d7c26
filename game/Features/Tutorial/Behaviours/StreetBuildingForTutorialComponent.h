#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::tutorial {

// The marks on the HQ map that show where the first street belongs.
class StreetBuildingForTutorialComponent : public Behaviour {
 public:
  Ref<SceneObject> streetHighlighs, blockedAreas;
  Ref<SceneObject> dressing;  // of the land that the marks cover

  void SetStreetBuildingMode(bool active) {
    for (const auto& marks : {streetHighlighs, blockedAreas})
      if (marks) marks->SetActive(active);
    if (dressing) dressing->SetActive(!active);
  }
  FIELDS(StreetBuildingForTutorialComponent, BASE(Behaviour), streetHighlighs, blockedAreas, dressing)
};

}  // namespace vantor::tutorial
