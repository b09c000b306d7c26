#include "game/Core/TypeIdComparator.h"

namespace vantor::core {

using Ids = TypeIdComparator;

// The predicates overlap on purpose: each id lists all that match.
TEST(TypeIdComparatorTest, TellsAllThatAnIdIs) {
  const std::pair<const char*, bool (*)(std::string_view)> predicates[] = {
      {"decoration", &Ids::IsDecoration},
      {"street", &Ids::IsStreet},
      {"consecutive", &Ids::IsConsecutiveDecoration},
      {"arrow", &Ids::HasColouredPositionArrow},
      {"levelled statue", &Ids::IsStatueWithLevel},
      {"statue", &Ids::IsStatue},
      {"antenna", &Ids::IsAntenna},
      {"water depot", &Ids::IsWaterDepot},
      {"area", &Ids::IsConstructionArea},
      {"package", &Ids::IsPackage},
      {"emeralds", &Ids::IsEmeraldsPackage},
      {"booster", &Ids::IsBooster},
      {"verticopter", &Ids::IsVerticopter},
      {"free verticopter", &Ids::IsFreeVerticopter},
      {"tutorial", &Ids::isTutorialAutoMission},
  };
  const std::pair<const char*, const char*> cases[] = {
      {"D_STATUE_POLICE_03", "decoration, arrow, levelled statue, statue"},
      {"D_BEER_TENT", "decoration, arrow, statue, antenna"},
      {"D_SAT_ANTENNA_01", "decoration, arrow, antenna"},
      {"D_STREET_01", "decoration, street, arrow"},
      {"D_STREET_02", "decoration, arrow"},
      {"D_HEDGE_LONG_01", "decoration, consecutive"},
      {"d_street_01", "arrow"},
      {"", "arrow"},
      {"B_DEPOT_F_CAR_LF", "arrow, water depot"},
      {"CA_12", "arrow, area"},
      {"Holiday Package 2", "arrow, package"},
      {"Emeralds Package 1", "arrow, emeralds"},
      {"EXP_150P_60M", "arrow, booster"},
      {"S_CAR_LH_05", "arrow, verticopter"},
      {"S_CAR_LH_FREE_05", "arrow, free verticopter"},
      {"TITLE_AE_276", "arrow, tutorial"},
  };
  for (const auto& [id, expected] : cases) {
    std::string kinds;
    for (const auto& [name, isIt] : predicates)
      if (isIt(id)) kinds += (kinds.empty() ? "" : ", ") + std::string(name);
    EXPECT_EQ(kinds, expected) << id;
  }
}

}  // namespace vantor::core
