#pragma once
#include "game/Backend/IBackend.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Upgrading/Contexts/UnlockedFeatureContext.h"

namespace vantor::upgrading {

// What the HQ unlocks at the level after hqLevel, apart from constructions. New entries are inserted at the front.
struct UnlockedFeatureUtils {
  using Features = Collection<Ptr<UnlockedFeatureContext>>;

  static void AddAll(int hqLevel, Features& features, const Ptr<constructions::UnlockedAreaComponent>& areas, const IBackend& backend);

 private:
  static void AddUnlockedEvent(int hqLevel, Features& features);
  static void AddUnlockedAreas(int hqLevel, Features& features, const Ptr<constructions::UnlockedAreaComponent>& areas);
  static void AddUnlockedFeatures(int hqLevel, Features& features, const IBackend& backend);
};

}  // namespace vantor::upgrading
