#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Data/ResearchUtils.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::research;
using vantor::research::UnitActionType;
using Names = std::vector<std::string>;

TEST(ResearchTest, SettingKeysLeadToActionsAndIcons) {
  const std::map<std::string, std::pair<UnitActionType, std::string>> keys{
      {"Movespeed", {UnitActionType::Move, "Move"}},
      {"Move", {UnitActionType::None, "None"}},
      {"VitalEnergy", {UnitActionType::MaxVitalEnergy, "Health"}},
      {"ExtinguishRange", {UnitActionType::ExtinguishRange, "ExtinguishRangeCannon"}},
      {"ExtinguishRangeHose", {UnitActionType::ExtinguishRangeHose, "extinguishrange"}},
      {"ExtinguishStrength", {UnitActionType::None, "ExtinguishStrengthMonitor"}},
      {"TowTime", {UnitActionType::TowTime, "TowTime"}},
      {"towtime", {UnitActionType::None, "None"}}};
  for (const auto& [key, expected] : keys) {
    EXPECT_EQ(ResearchUtils::StringToUnitAction(key), expected.first) << key;
    EXPECT_EQ(ResearchUtils::GetUnitActionIconName(key), expected.second) << key;
  }
}

TEST(ResearchTest, FindsUnitsWithTheirLevelsAndUpgrades) {
  const auto backend = New<RecordedBackend>();
  backend->Game->Values = {
      {"buildings", R"([{"base_data": {"identifier": "B_DEPOT_R_CAR_RW", "depot_vehicle_identifier": "R_CAR_RW"}, "Levels": [{}]}])"},
      {"vehicles", R"([{"identifier": "R_CAR_RW", "personnel": [{"identifier": "R_PERS_DOC"}, {"identifier": "R_PERS_SAN"}]}])"},
      {"forces",
       R"([{"identifier": "R_PERS_SAN", "levels": [{"cost_cr": 5, "settings": [{"key": "Movespeed", "value": 12}]}]}, {"identifier": "R_PERS_DOG"}])"}};
  backend->Answers["hq/units"] = R"([
    {"depot_vehicle_identifier": "R_CAR_RW", "vehicle_level": 3, "eta": 120, "personnel": [{"identifier": "R_PERS_SAN", "level": 1, "eta": 120}]},
    {"depot_vehicle_identifier": "VAN", "upgrade_scheduled": 1}])";
  backend->ConstructionTypes->Init({}, {});
  auto& research = *backend->Research;
  Answer<Ptr<FindAllUpgradesData>> found;
  research.FindAll(found, {});
  research.FindAll(found, {});
  EXPECT_EQ(research.GetUpgradeTypes().size(), 2u);

  const auto medic = research.GetUpgradeType("R_PERS_SAN");
  EXPECT_EQ(medic->RequiredConstructionTypeId, "B_DEPOT_R_CAR_RW");
  EXPECT_EQ(medic->Units, Names({"R_PERS_DOC", "R_PERS_SAN", "R_PERS_SAN"}));
  const auto& settings = medic->Levels.at(0)->UnitSettings;
  int speed = 0;
  EXPECT_TRUE(settings.TryGetAction(UnitActionType::Move, speed));
  EXPECT_EQ(speed, 12);
  EXPECT_FALSE(settings.TryGetAction(UnitActionType::TowTime, speed));
  EXPECT_EQ(settings.GetValue("movespeed"), 0);
  EXPECT_EQ(research.GetUpgradeType("R_PERS_DOG")->Units, Names({"R_PERS_DOG"}));

  ASSERT_EQ(found->Upgrades.size(), 3u);
  EXPECT_EQ(found->Upgrades[0]->NextLevel, 4);
  EXPECT_EQ(found->Upgrades[0]->RemainingUpgradeTime, 120);
  EXPECT_EQ(found->Upgrades[1]->NextLevel, 4);
  EXPECT_EQ(found->Upgrades[1]->RemainingUpgradeTime, 0);
  EXPECT_EQ(found->Upgrades[2]->RemainingUpgradeTime, 0);

  backend->Answers["hq/develop"] = R"({"level": 4, "typ_paid": 2})";
  Answer<Ptr<backend::research::UpgradeResponseData>> upgraded;
  research.Upgrade("R_PERS_SAN", false, upgraded, {});
  EXPECT_EQ(upgraded->TypeId, "R_PERS_SAN");
  EXPECT_EQ(backend->Requests.back(), "hq/develop identifier=R_PERS_SAN use_emeralds=0");
}

}  // namespace vantor::test
