/*
 * Places constructions on a map and checks which of them gain from decorations. Factors multiply,
 * so 1 means no boost. Antennas work by distance and the strongest one counts, while a statue
 * picks one depot of each type wherever it stands.
 */
#include "game/Backend/Mock/MockDecoBoost.h"
#include "game/Backend/Mock/MockGameData.h"

namespace vantor::test {

using namespace backend::mock;

static MockConstruction Place(const std::string& typeId, Vector2I position, int level = 1) {
  MockConstruction construction;
  construction.TypeId = typeId;
  construction.Position = position;
  construction.Level = level;
  return construction;
}

TEST(MockDecoBoostTest, TheBestAntennaInReachRaisesTheGain) {
  const MockGameData gameData;
  MockDecoBoost::Constructions constructions{{1, Place("B_DEPOT_F_CAR_RW", {150, 110})},
                                             {2, Place("B_DEPOT_F_CAR_RW", {180, 110})},
                                             {3, Place("B_HQ", {150, 120})},
                                             {4, Place("D_ANTENNA_01", {150, 118})},
                                             {5, Place("D_ANTENNA_02", {150, 118})}};
  // Builds the boosts anew for each question, so the changes to the constructions further down
  // take effect.
  const auto getGain = [&](int id) { return MockDecoBoost(gameData, constructions).GetFactors(id).CreditsGain; };
  // Both antennas are 8 fields away, and their boosts are not multiplied with each other. Depot 2
  // is 30 fields further along and gets none.
  EXPECT_FLOAT_EQ(getGain(1), 1.2f);
  EXPECT_FLOAT_EQ(getGain(2), 1) << "too far";
  EXPECT_FLOAT_EQ(getGain(3), 1) << "the HQ earns nothing";
  constructions[4].Level = 3;
  // A decoration in the inventory does not count, which leaves the first antenna, now at level 3,
  // with 1.1 * 1.1 = 1.21.
  constructions[5].IsInventory = true;
  EXPECT_FLOAT_EQ(getGain(1), 1.1f * 1.1f);
}

TEST(MockDecoBoostTest, AStatueLetsOneDepotOfEachKindHoldMore) {
  const MockDecoBoost boosts(MockGameData(), {{1, Place("B_DEPOT_F_CAR_RW", {150, 110})},
                                              {2, Place("B_DEPOT_F_CAR_RW", {180, 110})},
                                              {3, Place("B_DEPOT_F_CAR_TL", {165, 110})},
                                              {4, Place("D_STATUE_FIREFIGHTER_01", {190, 140})}});
  // Distance does not decide here: depot 1 is 50 fields from the statue and depot 2 about 32, yet
  // depot 1 gets the boost. Depot 3 is of another type and gets its own.
  EXPECT_FLOAT_EQ(boosts.GetFactors(1).CreditsCapacity, 1.2f);
  EXPECT_FLOAT_EQ(boosts.GetFactors(2).CreditsCapacity, 1);
  EXPECT_FLOAT_EQ(boosts.GetFactors(3).CreditsCapacity, 1.2f);
}

}  // namespace vantor::test
