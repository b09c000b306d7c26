#include "game/Dressing/HQAmbientPersonController.h"

#include "game/Core/Random.h"
#include "game/Dressing/HQAmbientPersonSpawnLogic.h"
#include "game/Shell/Quality/QualityManager.h"

namespace vantor::dressing {

using core::Random;
using shell::QualityLevel;
using shell::QualityManager;

void HQAmbientPersonController::OnEnable() {
  if (!GetObject().GetInParents<HQRandomAmbientPersonController>()) StartRoutine(Repeat());
}

Routine HQAmbientPersonController::Repeat() {
  while (true) co_await SpawnAmbientPersons();
}

Routine HQAmbientPersonController::SpawnAmbientPersons() {
  if (!std::exchange(hasWaited, true)) co_await Seconds(Random::Between(StartDelayMin, StartDelayMax));
  co_await Seconds(Random::Between(SpawnIntervalMin, SpawnIntervalMax));
  co_await Until([] { return QualityManager::GetLevel() > QualityLevel::Low; });
  for (const auto& person : GetObject().GetAllBelow<HQAmbientPersonSpawnLogic>()) {
    person->SpawnAmbientPerson();
    co_await Seconds(SpawnDelay);
  }
  while (!AllAmbientPersonsInactive()) co_await Seconds(.5f);
}

bool HQAmbientPersonController::AllAmbientPersonsInactive() const {
  return std::ranges::none_of(GetObject().GetAllBelow<HQAmbientPersonSpawnLogic>(),
                              [](const auto& person) { return person->IsAmbientPersonActive(); });
}

Routine HQRandomAmbientPersonController::Repeat() {
  const auto groups = GetObject().GetAllBelow<HQAmbientPersonController>(true);
  while (true) {
    const auto group = Random::Item(groups);
    co_await group->SpawnAmbientPersons();
  }
}

}  // namespace vantor::dressing
