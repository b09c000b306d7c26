#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::ui {

// Shows a unit's sign over the house or the trees that hide it, while it stands there.
class CoverIconBehaviour : public Behaviour {
 public:
  Ref<SceneObject> Icon;
  std::vector<std::string> CoverLayers{"House"};  // what can hide it

  void OnEnable() override { StartRoutine(CheckCoveredObjects()); }
  FIELDS(CoverIconBehaviour, BASE(Behaviour), Icon, CoverLayers)

 private:
  Routine CheckCoveredObjects();
  bool IsCovered() const;
};

}  // namespace vantor::ui
