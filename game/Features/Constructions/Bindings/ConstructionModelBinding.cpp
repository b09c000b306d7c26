#include "game/Features/Constructions/Bindings/ConstructionModelBinding.h"

#include <ranges>

#include "engine/Binding/Conversion.h"
#include "engine/Graphics/Model.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Core/Vectors.h"
#include "game/Features/Constructions/Bindings/LightmapSetter.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"

namespace vantor::constructions {

static std::string GetModelName(const std::string& visualization, int level, bool isBuildingSite) {
  const auto name = visualization + "_" + std::to_string(level);
  if (!isBuildingSite) return name;
  return TypeIdComparator::IsConstructionArea(visualization) ? "area_clearing" : name + "_CONSTRUCTION";
}

void ConstructionModelBinding::Apply() {
  const auto& sources = GetSources();
  const auto visualization = sources[0]->GetValue().AsOr(std::string());
  if (visualization.empty()) return;
  const auto size = sources[2]->GetValue().AsOr(Vector2I(1, 1));
  const int level = std::max(1, sources[1]->GetValue().AsOr(1));
  const auto flag = sources.size() > 3 ? sources[3]->GetValue().AsOr(std::string()) : "";
  const bool isBuildingSite =
      std::ranges::any_of(sources | std::views::drop(4), [](const auto& source) { return ToBool(source->GetValue()); });
  const auto model = GetObject().GetOrAdd<Model>();
  // The vehicles that are at home have places of their own.
  model->SetModelName(GetModelName(visualization, level, isBuildingSite) + " footprint=" + std::to_string(size.X) + "x" +
                      std::to_string(size.Y) + " moored=none" + (flag.empty() ? "" : " flag=flag_" + flag));
  ShowLightmap(model->GetModelName().substr(0, model->GetModelName().find(' ')));
  ShowDetails(isBuildingSite ? "" : visualization);
  if (const auto collider = GetObject().Get<BoxCollider>()) {
    const auto& bounds = model->GetMesh()->Bounds;
    collider->Centre = bounds.Centre();
    collider->Size = glm::max(bounds.Size(), glm::vec3(.2f));
  }
}

void ConstructionModelBinding::ShowLightmap(const std::string& modelName) {
  const auto construction = As<ConstructionContext>(FindContext());
  const auto setter = GetObject().Get<LightmapSetter>();
  if (!setter || !construction) return;
  setter->PrefabName = modelName;
  setter->Rotation = construction->Rotation;
  setter->Apply();
}

void ConstructionModelBinding::ShowDetails(const std::string& visualization) {
  if (std::exchange(detailedVisualization, visualization) == visualization) return;
  if (details) details->Destroy();
  const auto name = "Map/Details/" + visualization;
  if (Resources::Exists("templates/" + name + ".xml")) details = World::Instantiate(name, &GetObject());
}

}  // namespace vantor::constructions
