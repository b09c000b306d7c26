#include "game/Features/Upgrading/Utils/UnlockedFeatureUtils.h"

#include "game/Backend/Settings/IBackendSettings.h"

namespace vantor::upgrading {

static Ptr<UnlockedFeatureContext> AddInFront(UnlockedFeatureUtils::Features& features, const std::string& icon, const std::string& name,
                                              const std::string& header = "") {
  auto feature = New<UnlockedFeatureContext>();
  feature->FeatureIcon = icon;
  feature->FeatureName = "UpgradeConstruction.UnlockInfo." + name;
  feature->FeatureNameHeader = header;
  feature->FullScaleIcon = true;
  features.Insert(0, feature);
  return feature;
}

void UnlockedFeatureUtils::AddAll(int hqLevel, Features& features, const Ptr<constructions::UnlockedAreaComponent>& areas,
                                  const IBackend& backend) {
  AddUnlockedEvent(hqLevel, features);
  AddUnlockedAreas(hqLevel, features, areas);
  AddUnlockedFeatures(hqLevel, features, backend);
}

void UnlockedFeatureUtils::AddUnlockedEvent(int hqLevel, Features& features) {
  AddInFront(features, "Icons/misc/item_icon_rte", "NewRealTimeEvents.Name", "UpgradeConstruction.UnlockInfo.NewRealTimeEvents.Header")
      ->HeaderNumber = hqLevel * 50 + 100;
}

void UnlockedFeatureUtils::AddUnlockedAreas(int hqLevel, Features& features, const Ptr<constructions::UnlockedAreaComponent>& areas) {
  const auto index = static_cast<size_t>(std::max(hqLevel - 1, 0));
  if (!areas || index >= areas->UnlockableAreas.size()) return;
  const auto& area = areas->UnlockableAreas[index];
  if (area.empty() || area == "none") return;
  AddInFront(features, "Icons/areas/" + area, "NewMapArea." + std::to_string(hqLevel + 1), "UpgradeConstruction.UnlockInfo.NewMapArea");
}

void UnlockedFeatureUtils::AddUnlockedFeatures(int hqLevel, Features& features, const IBackend& backend) {
  AddInFront(features, "Icons/misc/icon_feature_new_events", "NewEvents.Name");
  if (hqLevel + 1 == backend.BackendSettings->GetLeagueMinHqLevel())
    AddInFront(features, "Icons/misc/icon_feature_league", "League.Name")->FullScaleIcon = false;
  if (hqLevel + 1 == backend.BackendSettings->GetSyndicateMinHqLevel())
    AddInFront(features, "Icons/misc/icon_feature_syndicate", "Syndicate.Name")->FullScaleIcon = false;
}

}  // namespace vantor::upgrading
