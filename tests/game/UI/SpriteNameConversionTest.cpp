#include "engine/Graphics/Pictures.h"
#include "game/UI/SpriteNameConversion.h"

namespace vantor::ui {

using Names = SpriteNameConversion;

TEST(SpriteNameConversionTest, EveryBuildingHasItsPictures) {
  EXPECT_EQ(Names::BuildingTypeIdToSpriteName("B_DEPOT_R_CAR_NA"), "Icons/building/icon_B_DEPOT_R_CAR");
  EXPECT_EQ(Names::BuildingTypeIdToSpriteName("B_DEPOT_F_CAR_DL", 2), "Icons/building/icon_B_DEPOT_F_CAR_3b");
  EXPECT_EQ(Names::BuildingTypeIdToSpriteName("B_DEPOT_F_CAR_DL", 3), "Icons/building/icon_B_DEPOT_F_CAR_3");
  EXPECT_EQ(Names::BuildingTypeIdToSpriteName("B_HQ", 0), "Icons/building/icon_B_HQ_1");
  EXPECT_EQ(Names::BuildingTypeIdToSpriteName("B_HQ", 12), "Icons/building/icon_B_HQ_8");
  EXPECT_EQ(Names::BuildingTypeIdToSpriteName("D_FLOWERS", 1), "D_FLOWERS_1");
  EXPECT_EQ(Names::BuildingTypeIdToSpriteName("B_SHED"), "B_SHED");
  EXPECT_EQ(Names::BuildingTypeIdToCombinedSpriteName("B_DEPOT_R_CAR_NA"), "Icons/building/combined/icon_R_CAR_NA");

  for (const auto* type :
       {"B_HQ", "B_DEV", "B_DEPOT_F_CAR_RW", "B_DEPOT_F_CAR_DL", "B_DEPOT_P_CAR_SEK", "B_DEPOT_T_CAR_KF", "B_DEPOT_R_CAR_RB"}) {
    for (const int level : {1, 2, 3}) EXPECT_TRUE(Pictures::Exists(Names::BuildingTypeIdToSpriteName(type, level))) << type << level;
    EXPECT_TRUE(Pictures::Exists(Names::BuildingTypeIdToCombinedSpriteName(type))) << type;
  }
}

}  // namespace vantor::ui
