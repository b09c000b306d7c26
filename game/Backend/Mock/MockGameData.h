#pragma once
#include <nlohmann/json_fwd.hpp>

#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Backend/ConstructionTypes/BuildingData.h"
#include "game/Backend/DecoBoost/IBackendDecoBoost.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/Mock/MockNeighbours.h"
#include "game/Backend/RealTimeOperations/MissionsRegistryData.h"
#include "game/Backend/Research/ResearchRegistryData.h"
#include "game/Backend/Scalings/IBackendScalings.h"
#include "game/Backend/Settings/GameRegistrySettingsData.h"
#include "game/Backend/Shop/ShopPackages.h"

namespace vantor::backend::mock {

// What a player starts with besides the presets.
struct NewPlayerData : Object {
  struct AccountData : Object {
    int Credits = 0;
    int EMeralds = 0;
    int TYP = 0;
    int REP = 0;
    int Experience = 0;
    int Level = 0;
    FIELDS(AccountData, KEY(Credits, "cr"), KEY(EMeralds, "em"), KEY(TYP, "typ"), KEY(REP, "rep"), KEY(Experience, "exp"),
           KEY(Level, "lvl"))
  };

  struct ItemData : Object {
    std::string TypeId;
    int Available = 0;
    FIELDS(ItemData, KEY(TypeId, "source_identifier"), KEY(Available, "available"))
  };

  AccountData Account;
  std::vector<constructionareas::PresetBuildingData> Constructions;
  std::vector<ItemData> Items;
  FIELDS(NewPlayerData, KEY(Account, "account"), KEY(Constructions, "constructions"), KEY(Items, "items"))
};

// The server's static data: prices, rewards, times and limits, one file for each key of the game registry.
class MockGameData {
 public:
  MockGameData();

  static nlohmann::json Read(const std::string& key);  // null if there is none

  settings::GameRegistrySettingsData Settings;
  std::vector<constructiontypes::BuildingData> Buildings;
  constructionareas::PresetsData Presets;
  NewPlayerData NewPlayer, TutorialPlayer;  // after the tutorial, and before it
  std::vector<int> Ranks;
  std::vector<decoboost::DecoBoostResponse> DecoBoosts;
  std::vector<scalings::ScalingsRegistryData> Scalings;
  std::vector<research::ServerUpgradeData> Vehicles;
  NeighboursData Neighbours;

  // Lookups by identifier; null if there is no such entry.
  const constructiontypes::BuildingData* FindBuilding(const std::string& typeId) const;
  // The data for that level; levels beyond the last use the last.
  const constructiontypes::BuildingLevelData* FindBuildingLevel(const std::string& typeId, int level) const;
  const research::ServerForcesData* FindForce(const std::string& typeId) const;
  const realtimeoperations::MissionsRegistryData* FindMission(const std::string& id) const;
  const automissions::AutoEventRegistryData* FindErrand(const std::string& id) const;
  const achievements::AchievementRegistryData* FindAchievement(const std::string& id) const;
  const shop::CreditsPackageData* FindCreditsPackage(const std::string& id) const;
  const shop::BoosterPackageData* FindBooster(const std::string& id) const;

  int GetMostNeeded(const std::string& unitTypeId) const;      // by any operation
  float GetScaling(const std::string& name, int level) const;  // 1 if there is none
  Value GetSetting(const std::string& key) const;              // a named setting, or an empty value
  // A column's value for an HQ level, clamped to the column's range.
  float GetAtHqLevel(const std::string& column, int level) const;

 private:
  std::vector<hqlevel::HqLevelsData> hqLevels;
  std::vector<research::ServerForcesData> forces;
  std::vector<realtimeoperations::MissionsRegistryData> missions;
  std::vector<automissions::AutoEventRegistryData> errands;
  std::vector<achievements::AchievementRegistryData> achievementLevels;
  std::vector<shop::CreditsPackageData> creditsPackages;
  std::vector<shop::BoosterPackageData> boosters;
};

}  // namespace vantor::backend::mock
