#include "game/UI/SpriteNameConversion.h"

#include "engine/Core/TextValue.h"
#include "engine/Graphics/Pictures.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::ui {

static const std::string folder = "Icons/building/";

// Boats and aircraft live in depots that look like no other.
static bool HasOwnSprite(const std::string& typeId) {
  if (typeId.starts_with("B_HQ") || typeId.starts_with("B_DEV")) return true;
  const auto* vehicle = units::UnitTypes::FindOfDepot(typeId);
  return vehicle && vehicle->Category != realtimeoperations::UnitCategory::VEHICLE;
}

// The other depots of a department share one.
std::string SpriteNameConversion::BuildingTypeIdToSpriteName(const std::string& typeId) {
  if (!typeId.starts_with("B_")) return typeId;
  if (HasOwnSprite(typeId)) return folder + "icon_" + typeId;
  const auto parts = Split(typeId, '_');
  const bool isPolice = parts.size() > 2 && parts[2] == "PD";
  if (parts.size() < 4 && !isPolice) return typeId;
  return folder + "icon_" + parts[0] + "_" + parts[1] + "_" + (isPolice ? "P_CAR" : parts[2] + "_" + parts[3]) +
         (parts.size() == 6 ? "_" + parts[5] : "");
}

std::string SpriteNameConversion::BuildingTypeIdToSpriteName(const std::string& typeId, int level) {
  if (level == 2 && typeId == "B_DEPOT_F_CAR_DL") return folder + "icon_B_DEPOT_F_CAR_3b";
  if (level == 2 && (typeId == "B_DEPOT_T_CAR_IG" || typeId == "B_DEPOT_T_CAR_KF")) return folder + "icon_B_DEPOT_T_CAR_3b";
  if (level == 1 && typeId == "B_DEPOT_P_CAR_SEK") return folder + "icon_B_depot_p_car_1b";
  const auto name = [&](int each) { return BuildingTypeIdToSpriteName(typeId) + "_" + std::to_string(each); };
  constexpr int highest = 20;
  int known = std::clamp(level, 1, highest);  // a newer server's level looks like the last one that has a picture
  while (known > 1 && !Pictures::Exists(name(known))) --known;
  return name(known);
}

static std::string Combine(const std::string& prefix, const std::string& typeId) {
  if (!typeId.starts_with("B_")) return typeId;
  if (typeId.starts_with("B_DEV")) return prefix + typeId + "_1";
  const auto parts = Split(typeId, '_');
  return parts.size() < 5 ? prefix : prefix + parts[2] + "_" + parts[3] + "_" + parts[4];
}

std::string SpriteNameConversion::BuildingTypeIdToCombinedSpriteName(const std::string& typeId) {
  return Combine(folder + "combined/icon_", typeId);
}
std::string SpriteNameConversion::BuildingTypeIdToUnlockedFeatureCombinedSpriteName(const std::string& typeId) {
  return Combine(folder + "unlocks/icon_", typeId);
}

}  // namespace vantor::ui
