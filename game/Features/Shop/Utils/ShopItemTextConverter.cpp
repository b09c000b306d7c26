#include "game/Features/Shop/Utils/ShopItemTextConverter.h"

#include <cmath>

#include "engine/Core/TextValue.h"
#include "engine/Graphics/Pictures.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Core/Localization.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/UI/SpriteNameConversion.h"

namespace vantor::shop {

static bool IsPack(const std::string& typeId) {
  return TypeIdComparator::IsCreditsPackage(typeId) || TypeIdComparator::IsREPPackage(typeId);
}

// Operators may sell boosters of any strength, and flights in any number.
static std::string FindPicture(const std::string& name, const std::string& ofItsKind) {
  return engine::Pictures::Exists(name) ? name : ofItsKind;
}

std::string ShopItemTextConverter::GetShopItemName(const std::string& typeId) {
  if (typeId.starts_with("EXP_")) return "Booster.LimitedTime";
  const bool isSpecialCar = TypeIdComparator::IsSpecialUnit(typeId);
  if (const auto parts = Split(typeId, '_'); isSpecialCar && parts.size() > 2 && (parts[2] == "LH" || parts[2] == "RH"))
    return "Unit.S_CAR_" + parts[2];
  return (isSpecialCar || TypeIdComparator::IsDecoration(typeId) ? "Decoration." : "Building.") + typeId + ".Name";
}

std::string ShopItemTextConverter::GetPackName(int credits, int rep) {
  return rep > 0 ? std::to_string(rep) + " Currency.REP" : std::to_string(credits) + " Currency.Credits";
}

std::string ShopItemTextConverter::GetItemName(const backend::shop::ServerShopItem& item) {
  return IsPack(item.Id) ? item.Name : GetShopItemName(item.Id);
}

std::string ShopItemTextConverter::GetShopItemCombinedSpriteName(const std::string& typeId) {
  const auto parts = Split(typeId, '_');
  if (typeId.starts_with("EXP_")) {
    if (parts.size() < 3 || parts[1].empty()) return "";
    return FindPicture("Icons/booster/combined/icon_booster_xp_" + parts[1].substr(0, parts[1].size() - 1) + "_" + parts[2],
                       "Icons/booster/combined/icon_booster_xp_150_60M");
  }
  if (TypeIdComparator::IsSpecialUnit(typeId)) {
    if (parts.size() < 4) return "";
    const auto helicopter = "Icons/booster/combined/Icon_" + parts[0] + "_" + parts[1] + "_" + parts[2];
    return FindPicture(helicopter + "_" + (typeId.ends_with("FREE") ? "10" : parts[3]), helicopter);
  }
  if (IsPack(typeId)) return "Icons/currency/combined/Icon_" + typeId;
  if (TypeIdComparator::IsDecoration(typeId)) return "Icons/deco/combined/Icon_" + typeId;
  return TypeIdComparator::IsBuilding(typeId) ? ui::SpriteNameConversion::BuildingTypeIdToCombinedSpriteName(typeId) : "";
}

std::string ShopItemTextConverter::GetShopItemCarSpriteName(const std::string& typeId) {
  const auto* vehicle = units::UnitTypes::FindOfDepot(typeId);
  return "Icons/Squad/Icon_" + (vehicle ? vehicle->Id : "T_CAR_KF");
}

std::string ShopItemTextConverter::GetBoosterDuration(const BoosterComponent& booster) {
  const auto minutes = static_cast<int>(booster.Duration);
  return minutes % 60 == 0 ? std::to_string(minutes / 60) + " Time.Hour" : std::to_string(minutes) + " Time.Minute";
}

int ShopItemTextConverter::GetBoosterPercent(const BoosterComponent& booster) {
  return static_cast<int>(std::lround((booster.BoostFactor - 1) * 100));
}

std::string ShopItemTextConverter::DescribeBooster(const BoosterComponent& booster) {
  return Localization::Format("BoosterMessage.Effect", GetBoosterPercent(booster),
                              core::LocalizationFormatter::GetLocalizedValue(GetBoosterDuration(booster)));
}

}  // namespace vantor::shop
