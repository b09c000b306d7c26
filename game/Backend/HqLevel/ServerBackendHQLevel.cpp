#include "game/Backend/HqLevel/ServerBackendHQLevel.h"

#include "engine/Core/TextValue.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"

namespace vantor::backend::hqlevel {

const std::vector<std::string>& ServerBackendHQLevel::GetColumn(const std::string& name) const {
  static const std::vector<std::string> none;
  const auto found = columns.find(name);
  return found == columns.end() ? none : found->second;
}

template <class Number>
Number ServerBackendHQLevel::GetValue(const std::string& column, int index, Number fallback) const {
  const auto& values = GetColumn(column);
  if (index < 0 || index >= static_cast<int>(values.size())) return fallback;
  return ParseNumber<Number>(values[index]).value_or(fallback);
}

template <class Number>
Number ServerBackendHQLevel::GetAtLevel(const std::string& column, int level, Number fallback) const {
  const auto last = static_cast<int>(GetColumn(column).size()) - 1;
  return GetValue(column, std::clamp(level - 1, 0, std::max(last, 0)), fallback);
}

int ServerBackendHQLevel::GetLevelThatHolds(int credits) const {
  const char* column = "TOTAL_MAX_CREDITS";
  const auto count = static_cast<int>(GetColumn(column).size());
  for (int level = 1; level <= count; ++level)
    if (GetAtLevel(column, level, 0) >= credits) return level;
  return 0;
}

// Beyond the column's end, and at level 1 as well, all areas of the last level count.
int ServerBackendHQLevel::GetMaximumUnlockedConstructionAreas(int level) const {
  const char* column = "UNLOCK_BASE-MAP_TERRITORY";
  const auto count = static_cast<int>(GetColumn(column).size());
  return GetValue(column, level > 1 && level <= count ? level - 1 : count - 1, 0);
}

std::vector<std::string> ServerBackendHQLevel::GetUnlockedMaps() const {
  auto maps = GetUnlockableMaps();
  maps.resize(std::clamp(currentHQLevel, 0, static_cast<int>(maps.size())));
  return maps;
}

void ServerBackendHQLevel::Init(OnSuccess<> onSuccess, OnError onError) {
  backend->GameRegistry->GetOrDefault<std::vector<HqLevelsData>>(
      "hqlevels",
      [=, this](const std::vector<HqLevelsData>& table) {
        columns.clear();
        for (const auto& column : table) columns.emplace(column.Key, column.Values);
        SetHintData();
        onSuccess();
      },
      onError);
}

// The hint delay is the same at every level.
void ServerBackendHQLevel::SetHintData() const {
  auto hints = New<vantor::hqlevel::HintTimeData>();
  hints->DLFHint = GetValue("DLF_HINT_TIME", 0, 60);
  hints->CutHint = GetValue("CUT_HINT_TIME", 0, 50);
  hints->TowHint = GetValue("TOW_HINT_TIME", 0, 50);
  hints->ShatterHint = GetValue("SHATTER_HINT_TIME", 0, 55);
  hints->HealHint = GetValue("HEAL_HINT_TIME", 0, 90);
  hints->ExplosionHint = GetValue("EXPLOSION_HINT_TIME", 0, 30);
  hints->GaperHint = GetValue("GAPER_HINT_TIME", 0, 45);
  hints->DefectHint = GetValue("DEFECT_HINT_TIME", 0, 65);
  hints->DefuseHint = GetValue("DEFUSE_HINT_TIME", 0, 40);
  vantor::hqlevel::CurrentHqLevelData::GetInstance().HintTimeData = hints;
}

}  // namespace vantor::backend::hqlevel
