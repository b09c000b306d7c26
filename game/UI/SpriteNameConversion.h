#pragma once
#include <string>

namespace vantor::ui {

// The picture that belongs to a construction's type. Only buildings have names of their own; other types are returned as they are.
struct SpriteNameConversion {
  static std::string BuildingTypeIdToSpriteName(const std::string& typeId);
  static std::string BuildingTypeIdToSpriteName(const std::string& typeId, int level);
  static std::string BuildingTypeIdToCombinedSpriteName(const std::string& typeId);                 // in the shop's lists
  static std::string BuildingTypeIdToUnlockedFeatureCombinedSpriteName(const std::string& typeId);  // among what an upgrade unlocks
};

}  // namespace vantor::ui
