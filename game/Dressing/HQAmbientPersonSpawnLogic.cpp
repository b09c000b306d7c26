#include "game/Dressing/HQAmbientPersonSpawnLogic.h"

#include "engine/Graphics/Model.h"
#include "game/Core/Random.h"
#include "game/Dressing/HQAmbientPersonController.h"

namespace vantor::dressing {

using core::Random;

void HQAmbientPersonSpawnLogic::OnEnable() {
  if (!GetObject().GetInParents<HQAmbientPersonController>()) StartRoutine(Repeat());
}

Routine HQAmbientPersonSpawnLogic::Repeat() {
  while (true) {
    co_await Seconds(Random::Between(SpawnIntervalMin, SpawnIntervalMax));
    co_await Until([this] { return !IsAmbientPersonActive(); });
    SpawnAmbientPerson();
  }
}

void HQAmbientPersonSpawnLogic::SpawnAmbientPerson() {
  if (model.empty() || !SameModel) model = Random::Item(Models);
  if (!path || !SamePath) path = Random::Item(Paths);
  AmbientPerson->GetObject().Get<Model>()->SetModelName(model);
  AmbientPerson->Init(*path);
}

}  // namespace vantor::dressing
