#include "game/Features/Research/Contexts/UnitSettingsContext.h"

#include "game/Core/Localization.h"
#include "game/Features/Research/Components/ResearchComponents.h"

namespace vantor::research {

// Some attributes, such as times, get better as they fall.
static float GetShareOfBest(int value, int best) {
  const auto [low, high] = std::minmax(value, best);
  return high > 0 ? static_cast<float>(low) / static_cast<float>(high) : 0;
}

void UnitAttributeContext::Set(const std::string& key, int reached, int next, int best) {
  Key = key;
  Name = "UnitSetting." + key;
  Value = reached;
  NextValue = next;
  MaxValue = best;
  Bonus = next - reached;
  BonusText = (next > reached ? "+" : "") + std::to_string(next - reached);
  Share = GetShareOfBest(reached, best);
  NextShare = GetShareOfBest(next, best);
}

void UnitSettingsContext::Add(const ServerUnitSettings& next, const ServerUnitSettings& reached, const ServerUnitSettings& best,
                              bool isCrew) {
  for (const auto& setting : next.Settings) {
    if (!setting.IsResearchVisible || !Localization::Exists("UnitSetting." + setting.Key)) continue;  // it may need a newer client
    const auto before =
        std::ranges::find_if(reached.Settings, [&](const auto& other) { return other.IsResearchVisible && other.Key == setting.Key; });
    const auto attribute = New<UnitAttributeContext>();
    attribute->Set(setting.Key, before == reached.Settings.end() ? setting.Value : before->Value, setting.Value,
                   best.GetValue(setting.Key));
    attribute->IsCrew = isCrew;
    Settings.Add(attribute);
  }
}

}  // namespace vantor::research
