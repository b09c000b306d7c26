#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// The unit type ids that the HQ and the server use. F fire, P police, R rescue, T technical, S special; PERS a person, CAR a vehicle.
ENUM(VantorPrototypeNames, F_CAR_RW, F_PERS_FWM, F_CAR_TL, F_CAR_LP, F_CAR_DL, F_CAR_DK, F_PERS_ABCFWM, F_CAR_LB, F_CAR_LK, F_CAR_LF,
     P_CAR_SW, P_PERS_POL, P_CAR_MT, P_CAR_SEK, P_PERS_SEK, P_CAR_PT, P_CAR_SS, P_CAR_WW, P_CAR_PH, P_CAR_SH, R_CAR_NA, R_PERS_DOC,
     R_CAR_RW, R_PERS_SAN, R_CAR_SH, R_PERS_SH, R_PERS_DOG, R_CAR_WW, R_PERS_RTT, R_CAR_RB, R_CAR_RB_2, R_CAR_RHC, T_CAR_AW, T_CAR_IG,
     T_PERS_ING, T_CAR_KF, T_CAR_BH, S_CAR_RH, S_CAR_LH)

// The departments' prefixes of unit type ids.
struct VantorPrototypeGroupPrefixes {
  static constexpr std::array All{"F_", "R_", "P_", "T_", "S_"};
  static constexpr std::array AllWithoutSpecial{"F_", "R_", "P_", "T_"};

  // The index of a department's prefix; -1 for anything else.
  static int IndexOf(std::string_view prefix) {
    const auto found = std::find(AllWithoutSpecial.begin(), AllWithoutSpecial.end(), prefix);
    return found == AllWithoutSpecial.end() ? -1 : static_cast<int>(found - AllWithoutSpecial.begin());
  }
};

// Each department's units, as its lists show them.
struct VantorPrototypeGroups {
  using enum VantorPrototypeNames;
  static constexpr std::array UnitsF{S_CAR_LH, F_PERS_FWM, F_CAR_RW, F_CAR_TL, F_CAR_DL, F_CAR_LB, F_CAR_LF};
  static constexpr std::array UnitsP{P_PERS_POL, P_PERS_SEK, P_CAR_SW, P_CAR_SEK};
  static constexpr std::array UnitsR{S_CAR_RH, R_PERS_DOC, R_PERS_SAN, R_PERS_DOG, R_CAR_NA, R_CAR_RW, R_CAR_RB, R_CAR_SH};
  static constexpr std::array UnitsT{T_CAR_AW, T_CAR_KF, T_CAR_IG, T_PERS_ING, T_CAR_BH};
};

// The order in which the player sees vehicles.
struct VantorPrototypeSort {
  using enum VantorPrototypeNames;
  static constexpr std::array entrance{F_CAR_LF, P_CAR_SEK, P_CAR_SW, T_CAR_IG, R_CAR_SH, R_CAR_NA, R_CAR_RW, F_CAR_RW,
                                       F_CAR_TL, F_CAR_DL,  T_CAR_KF, T_CAR_AW, T_CAR_BH, R_CAR_RB, F_CAR_LB};
};

}  // namespace vantor::realtimeoperations
