#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::constructions {

// Shows a construction: its model for its level, or its building site while it is built, upgraded or torn down. Land has none: it is
// cleared. A box collider on the same object gets the model's size. The paths are: "Visualization, Level, SizeInTiles", the flag on its
// poles, and the properties that mean a building site.
class ConstructionModelBinding : public PathBinding {
 public:
  FIELDS(ConstructionModelBinding, BASE(PathBinding))

 protected:
  void Apply() override;

 private:
  void ShowLightmap(const std::string& modelName);     // if the object has a LightmapSetter
  void ShowDetails(const std::string& visualization);  // for the few that have a template in Map/Details

  std::string detailedVisualization;
  Ref<SceneObject> details;
};

}  // namespace vantor::constructions
