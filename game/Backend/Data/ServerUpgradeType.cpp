#include "game/Backend/Data/ServerUpgradeType.h"

#include "game/Backend/Data/ResearchUtils.h"

namespace vantor::backend::research {

int ServerUnitSettings::GetValue(const std::string& key) const {
  const auto found = std::ranges::find(Settings, key, &ServerForceLevelSettingData::Key);
  return found == Settings.end() ? 0 : found->Value;
}

bool ServerUnitSettings::TryGetAction(vantor::research::UnitActionType key, int& value) const {
  const auto found = std::ranges::find(
      Settings, key, [](const ServerForceLevelSettingData& setting) { return ResearchUtils::StringToUnitAction(setting.Key); });
  value = found == Settings.end() ? 0 : found->Value;
  return found != Settings.end();
}

}  // namespace vantor::backend::research
