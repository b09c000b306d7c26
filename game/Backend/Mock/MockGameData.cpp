#include "game/Backend/Mock/MockGameData.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Core/TextValue.h"
#include "engine/Storage/Resources.h"

namespace vantor::backend::mock {

template <class T>
static void Load(const std::string& key, T& data) {
  try {
    const auto table = MockGameData::Read(key);
    if (table.is_null()) throw FormatError("it is missing");  // a player would lose what it describes
    ReadJson(table, ValueTypeOf<T>(), &data);
  } catch (const FormatError& error) {
    throw FormatError("server/" + key + ".json: " + error.what());
  }
}

template <class T, class Id>
static const T* Find(const std::vector<T>& list, const std::string& id, Id idOf) {
  const auto found = std::ranges::find(list, id, idOf);
  return found == list.end() ? nullptr : &*found;
}

nlohmann::json MockGameData::Read(const std::string& key) {
  const auto text = Resources::Read("server/" + key + ".json");
  return text ? ParseJson(*text) : nlohmann::json();
}

MockGameData::MockGameData() {
  Load("settings", Settings);
  Load("buildings", Buildings);
  Load("presets", Presets);
  Load("newplayer", NewPlayer);
  Load("tutorialplayer", TutorialPlayer);
  Load("ranks", Ranks);
  Load("decoboost", DecoBoosts);
  Load("scalings", Scalings);
  Load("vehicles", Vehicles);
  Load("neighbours", Neighbours);
  Load("hqlevels", hqLevels);
  Load("forces", forces);
  Load("missions", missions);
  Load("autoevents", errands);
  Load("achievements", achievementLevels);
  Load("credits", creditsPackages);
  Load("boosters", boosters);
  for (auto& player : Neighbours.Players) player.ClaimAchievements(achievementLevels);
}

const constructiontypes::BuildingData* MockGameData::FindBuilding(const std::string& typeId) const {
  return Find(Buildings, typeId, [](const auto& building) -> const auto& { return building.BaseData.TypeId; });
}

const constructiontypes::BuildingLevelData* MockGameData::FindBuildingLevel(const std::string& typeId, int level) const {
  const auto* type = FindBuilding(typeId);
  if (!type || type->Levels.empty() || level < 1) return nullptr;
  return &type->Levels[std::min<size_t>(level, type->Levels.size()) - 1];
}

const research::ServerForcesData* MockGameData::FindForce(const std::string& typeId) const {
  return Find(forces, typeId, &research::ServerForcesData::Identifier);
}

const realtimeoperations::MissionsRegistryData* MockGameData::FindMission(const std::string& id) const {
  return Find(missions, id, &realtimeoperations::MissionsRegistryData::MissionId);
}

int MockGameData::GetMostNeeded(const std::string& unitTypeId) const {
  int most = 0;
  for (const auto& mission : missions)
    for (const auto& needed : mission.MinUnits)
      if (needed.TypeId == unitTypeId) most = std::max(most, needed.Count);
  return most;
}

const automissions::AutoEventRegistryData* MockGameData::FindErrand(const std::string& id) const {
  return Find(errands, id, &automissions::AutoEventRegistryData::Identifier);
}

const achievements::AchievementRegistryData* MockGameData::FindAchievement(const std::string& id) const {
  return Find(achievementLevels, id, &achievements::AchievementRegistryData::Identifier);
}

const shop::CreditsPackageData* MockGameData::FindCreditsPackage(const std::string& id) const {
  return Find(creditsPackages, id, &shop::CreditsPackageData::Identifier);
}

const shop::BoosterPackageData* MockGameData::FindBooster(const std::string& id) const {
  return Find(boosters, id, &shop::BoosterPackageData::Identifier);
}

float MockGameData::GetScaling(const std::string& name, int level) const {
  const auto* scaling = Find(Scalings, name, &scalings::ScalingsRegistryData::VarName);
  const auto index = static_cast<size_t>(std::max(level - 1, 0));
  return scaling && index < scaling->VarValues.size() ? scaling->VarValues[index] : 1;
}

Value MockGameData::GetSetting(const std::string& key) const {
  const auto* setting = Find(Settings.CustomValues, key, &settings::GameRegistrySettingsData::Custom::Key);
  return setting ? setting->Amount : Value();
}

float MockGameData::GetAtHqLevel(const std::string& column, int level) const {
  const auto* found = Find(hqLevels, column, &hqlevel::HqLevelsData::Key);
  if (!found || found->Values.empty()) return 0;
  return ParseNumber<float>(found->Values[std::clamp(level - 1, 0, static_cast<int>(found->Values.size()) - 1)]).value_or(0);
}

}  // namespace vantor::backend::mock
