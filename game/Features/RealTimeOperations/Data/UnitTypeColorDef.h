#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// The colours of the departments.
struct UnitTypeColorDef {
  static inline const glm::vec4 ColorF = glm::vec4(255, 68, 5, 255) / 255.f;
  static inline const glm::vec4 ColorP = glm::vec4(67, 143, 217, 255) / 255.f;
  static inline const glm::vec4 ColorR = glm::vec4(249, 124, 0, 255) / 255.f;
  static inline const glm::vec4 ColorT = glm::vec4(0, 98, 197, 255) / 255.f;
  static inline const glm::vec4 ColorWhite{1};

  static glm::vec4 GetUnitTypeColor(std::string_view unitTypeId) {
    if (unitTypeId.starts_with('F') || unitTypeId.starts_with("S_CAR_LH")) return ColorF;
    if (unitTypeId.starts_with('P')) return ColorP;
    if (unitTypeId.starts_with('R') || unitTypeId.starts_with("S_CAR_RH")) return ColorR;
    return unitTypeId.starts_with('T') ? ColorT : ColorWhite;
  }
};

}  // namespace vantor::realtimeoperations
