#pragma once
#include "game/Core/Vectors.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::realtimeoperations {

// The colours of the departments.
struct UnitTypeColorDef {
  static inline const glm::vec4 ColorF = glm::vec4(255, 68, 5, 255) / 255.f;
  static inline const glm::vec4 ColorP = glm::vec4(67, 143, 217, 255) / 255.f;
  static inline const glm::vec4 ColorR = glm::vec4(249, 124, 0, 255) / 255.f;
  static inline const glm::vec4 ColorT = glm::vec4(0, 98, 197, 255) / 255.f;
  static inline const glm::vec4 ColorWhite{1};

  static glm::vec4 GetUnitTypeColor(std::string_view unitTypeId) {
    using enum SquadGroup;
    switch (units::UnitTypes::GetDepartment(unitTypeId)) {
      case SG_FIREDEPARTMENT:
        return ColorF;
      case SG_POLICEDEPARTMENT:
        return ColorP;
      case SG_MEDICDEPARTMENT:
        return ColorR;
      case SG_TECHNICALDEPARTMENT:
        return ColorT;
      default:
        return ColorWhite;
    }
  }
};

}  // namespace vantor::realtimeoperations
