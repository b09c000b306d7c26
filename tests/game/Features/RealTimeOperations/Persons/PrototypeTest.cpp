#include <gmock/gmock.h>

#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "tests/Support/ExpectLogged.h"

namespace vantor::test {

using namespace realtimeoperations;

struct PrototypeTest : testing::Test {
  PrototypeTest() { FailOnLoggedFaults(); }

  template <class T>
  Ptr<T> Find(std::string_view name) const {
    return As<T>(manager->Load(ActorType::AT_UNDEFINED, name));
  }
  void Research(const std::string& unitTypeId, const std::map<std::string, int>& values) const {
    const auto level = New<research::UpgradeLevelComponent>();
    level->Level = 3;
    level->UnitSettings = New<backend::research::ServerUnitSettings>();
    for (const auto& [key, value] : values) {
      auto& setting = level->UnitSettings->Settings.emplace_back();
      setting.Key = key;
      setting.Value = value;
    }
    manager->LoadPrototypeUpgrades(unitTypeId, level);
  }

  const Ptr<VantorPrototypeManager> manager = New<VantorPrototypeManager>();
};

TEST_F(PrototypeTest, EveryUnitIsFoundByItsTypeAndByItsId) {
  for (const auto& unit : units::UnitTypes::All()) {
    const auto prototype = Find<VantorBaseObjectType>(ToName(unit.Squad));
    ASSERT_TRUE(prototype) << unit.Id;
    EXPECT_EQ(prototype->GetSquadType(), unit.Squad);
    EXPECT_EQ(Find<VantorBaseObjectType>(unit.Id), prototype);
    EXPECT_EQ(VantorPrototypeManager::GetSquadGroup(unit.Squad), unit.Department);
  }
  EXPECT_EQ(VantorPrototypeManager::GetSquadGroup(SquadType::SQUAD_TANK), SquadGroup::SG_DEFAULT);
  EXPECT_FALSE(manager->Load(ActorType::AT_CAR, "F_PERS_FWM"));
  const auto noDictionary = ExpectLogged("Missing prototyp dictionary. (AT_LIQUID,Oil)");
  EXPECT_FALSE(manager->Load(ActorType::AT_LIQUID, "Oil"));
}

TEST_F(PrototypeTest, AMissingResearchValueSkipsOnlyTheRestOfItsGroup) {
  const auto missing = ExpectLogged("'ExtinguishRangeHose' of the prototype 'SQUAD_FIREFIGHTER'");
  Research("F_PERS_FWM", {{"ExtinguishStrengthExtinguisher", 30},
                          {"ExtinguishStrengthHose", 60},
                          {"CutTime", 9},
                          {"Movespeed", 6},
                          {"VitalEnergy", 150},
                          {"VitalDrain", 1}});
  const auto firefighter = Find<Firefighter>("F_PERS_FWM");
  EXPECT_EQ(firefighter->ExtinguishStrengthHose, 60);
  EXPECT_EQ(firefighter->CutStrength, 5);
  EXPECT_EQ(firefighter->Speed, 6);
  EXPECT_EQ(firefighter->GetMaxVitalEnergy(), 150);
  EXPECT_EQ(firefighter->Level, 3);
}

TEST_F(PrototypeTest, AStrengthOfZeroFromTheServerIsIgnored) {
  Research("T_CAR_BH", {{"BHRescueTime", 0}, {"Movespeed", 20}});
  EXPECT_GT(Find<TechnicalDepartment_BH>("T_CAR_BH")->BHRescueTime, 0);
}

TEST_F(PrototypeTest, TheNextOperationKeepsTheResearchButNotTheObjectivesValues) {
  Research("F_CAR_RW", {{"Movespeed", 17}});
  Find<ThugType>("Thug")->ArrestValue = 999;
  manager->Init();
  EXPECT_EQ(Find<SquadVehicle>("F_CAR_RW")->Speed, 17);
  EXPECT_EQ(Find<ThugType>("Thug")->ArrestValue, 100);
}

TEST_F(PrototypeTest, TheDifficultyScalesFiresAndCiviliansButNoUnits) {
  const auto factors = New<scalings::ScalingFactors>();
  factors->MainScalingFactor = {1.5f};
  ScalingFactorDatas::Lists = factors;
  const HouseType house;
  EXPECT_EQ(house.GetMaxShield(), 150);
  EXPECT_EQ(house.GetTemperatureGrowth(), 1);
  EXPECT_EQ(HumanType().GetMaxVitalEnergy(), 150);
  EXPECT_EQ(Doctor().GetMaxVitalEnergy(), 100);
}

}  // namespace vantor::test
