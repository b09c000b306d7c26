#include "game/Features/Constructions/Bindings/LightmapSetter.h"

#include "engine/Core/TextFormat.h"
#include "engine/Graphics/Model.h"

namespace vantor::constructions {

void LightmapSetter::Apply() {
  const auto name = Format("lightmaps/{0}-lightmap-{1}", PrefabName, static_cast<int>(Rotation));
  const auto loaded = Lightmap::Load(PrefabFolder.empty() ? name : PrefabFolder + "/" + name);
  if (!loaded && !lightmap) return;
  lightmap = loaded;
  for (const auto& model : GetObject().GetAllBelow<Model>(true))
    model->SetLightmap(lightmap ? lightmap->GetIndex() : -1, model->GetObject().GetOrAdd<LightmapScaleOffset>()->Get(Rotation));
}

}  // namespace vantor::constructions
