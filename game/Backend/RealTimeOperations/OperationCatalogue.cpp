#include "game/Backend/RealTimeOperations/OperationCatalogue.h"

#include "game/Backend/KnownContent.h"
#include "game/Backend/RealTimeOperations/RealTimeEventTypeUtil.h"

namespace vantor::backend::realtimeoperations {

using vantor::realtimeoperations::MedalType;
using RewardData = MissionsRegistryData::RewardData;

// An area's place in this list is its id on the server.
static const char* const mapNames[] = {"converted_map01_village_new",
                                       "converted_map02_highway",
                                       "converted_map03_trainstation",
                                       "converted_map04_shopping",
                                       "converted_map05_industryport",
                                       "converted_map06_forest",
                                       "converted_map07_airport",
                                       "converted_map01_snow",
                                       "converted_pvp01",
                                       "converted_pvp02"};

bool TryParseMedalName(const std::string& medalName, MedalType& medal) {
  static const std::vector<std::string> names{"none", "bronze", "silver", "gold", "platin", "diamond"};  // in the order of MedalType
  const auto found = std::ranges::find(names, medalName);
  medal = found == names.end() ? MedalType::MEDAL_NONE : static_cast<MedalType>(found - names.begin());
  return found != names.end();
}

// The server still sends the names of some event types that were merged into others.
static RealTimeEventType GetEventTypeFromString(const std::string& text) {
  static const std::map<std::string, RealTimeEventType> renamed{{"DirtyHackForTutorialRTE172", RealTimeEventType::Undefined},
                                                                {"Defuse", RealTimeEventType::TerrorBomb},
                                                                {"FlyerBomb", RealTimeEventType::AircraftBomb},
                                                                {"DefectBarrier", RealTimeEventType::Defect},
                                                                {"CampsiteFire", RealTimeEventType::ForestFire}};
  if (const auto found = renamed.find(text); found != renamed.end()) return found->second;
  auto type = RealTimeEventType::Undefined;
  if (!FromName(text, type))
    Console::Error("Editor | Event Type '" + text + "' is not part of the RealTimeEventType definition, 'Undefined' is used");
  return type;
}

static int FindMaxTimeForMedal(const MissionsRegistryData& data, MedalType wanted) {
  MedalType medal;
  for (const auto& entry : data.Medals)
    if (TryParseMedalName(entry.Level, medal) && medal == wanted) return entry.MaxTime;
  return 5;
}

static void SetReward(ServerRealTimeOperationReward& reward, const RewardData& data) {
  if (data.Type == RewardData::RewardTypeCredits) reward.Credits = data.Amount;
  if (data.Type == RewardData::RewardTypeEmeralds) reward.EMeralds = data.Amount;
  if (data.Type == RewardData::RewardTypeExperience) reward.Experience = data.Amount;
  if (data.Type == RewardData::RewardTypeOperationPoints) reward.OperationPoints = data.Amount;
}

static void SetOperation(ServerRealTimeOperation& operation, const MissionsRegistryData& data, const std::string& mapName) {
  operation.ServerId = data.MissionId;
  operation.ExpectedCosts = data.ExpectedCost;
  operation.MapName = mapName;
  operation.Name = data.MissionName;
  operation.Desc = data.MissionDesc;
  operation.CameraStartPosition = data.CameraStartPosition;
  operation.SpawnType = data.SpawnType;
  operation.BonusTimeBronze = FindMaxTimeForMedal(data, MedalType::MEDAL_BRONZE);
  operation.BonusTimeSilver = FindMaxTimeForMedal(data, MedalType::MEDAL_SILVER);
  operation.BonusTimeGold = FindMaxTimeForMedal(data, MedalType::MEDAL_GOLD);
  operation.BonusTimePlatinum = FindMaxTimeForMedal(data, MedalType::MEDAL_PLATINUM);
  operation.BonusTimeDiamond = FindMaxTimeForMedal(data, MedalType::MEDAL_DIAMOND);
  operation.HQMin = data.HQMin;
  operation.HQMax = data.HQMax;
  operation.RepeatBonusLimit = data.RepeatBonusFactor > 1 ? data.RepeatBonusLimit : 0;
  operation.RepeatBonusFactor = data.RepeatBonusFactor;
  operation.MaxVehicles = data.MaxVehicles;
  operation.MaxShips = data.MaxShips;
  operation.MaxHelicopter = data.MaxHelicopter;
  operation.MaxAirplanes = data.MaxAirplanes;
  operation.Objectives = data.Objectives;
  for (const auto& condition : data.LooseConditions) operation.LooseConditions[condition.ValueID] = condition.Value;
  for (const auto& unit : data.RequiredUnits) {
    auto& requirement = operation.RequiredUnits.emplace_back();
    requirement.TypeId = unit.TypeId;
    requirement.Count = unit.Count;
    constexpr int mostOfAType = 99;  // a slip in the table must not fill the memory
    for (int i = 0; i < std::min(unit.Count, mostOfAType); ++i) operation.UnitsPreset.push_back(unit.TypeId);
  }
  for (const auto& unit : data.MinUnits) {
    if (unit.Count <= 0) continue;
    auto& needed = operation.NeededUnits.emplace_back();
    needed.TypeId = unit.TypeId;
    needed.Count = unit.Count;
  }
}

static Ptr<ServerRealTimeOperation> CreateEvent(const MissionsRegistryData& data, const std::string& mapName) {
  auto event = New<ServerRealTimeOperation>();
  SetOperation(*event, data, mapName);
  event->EventType = GetEventTypeFromString(data.EventType);
  RealTimeEventTypeUtil::Offered.insert(event->EventType);
  event->Reward = New<ServerRealTimeOperationReward>();
  for (const auto& reward : data.Rewards) SetReward(*event->Reward, reward);
  return event;
}

static Ptr<ServerRealTimeMission> CreateMission(const MissionsRegistryData& data, const std::string& mapName) {
  static const std::vector<std::string> tiers{RewardData::LevelBronze, RewardData::LevelSilver, RewardData::LevelGold};
  auto mission = New<ServerRealTimeMission>();
  SetOperation(*mission, data, mapName);
  mission->TierRewards.resize(tiers.size());
  for (const auto& reward : data.Rewards)
    for (size_t tier = 0; tier < tiers.size(); ++tier)
      if (reward.Level == tiers[tier] || reward.Level == RewardData::LevelAll) SetReward(mission->TierRewards[tier], reward);
  return mission;
}

std::vector<Ptr<ServerRealTimeOperationArea>> CreateAreas(const std::vector<MissionsRegistryData>& missions, const Objectives& objectives) {
  std::vector<Ptr<ServerRealTimeOperationArea>> areas;
  for (const auto* mapName : mapNames) {
    const auto& area = areas.emplace_back(New<ServerRealTimeOperationArea>());
    area->ServerId = static_cast<int>(areas.size()) - 1;
    area->AreaName = mapName;
    area->Mission = New<ServerRealTimeMission>();
  }
  for (const auto& data : missions) {
    const bool isEvent = data.MissionType == "event";
    if (isEvent && !KnownContent::Includes(data, objectives)) continue;
    for (const auto& mapName : data.MapName) {
      const auto area = std::ranges::find(areas, mapName, [](const auto& candidate) { return candidate->AreaName; });
      if (area == areas.end())
        Console::Error("We found a real time event on an unknown map \"" + mapName +
                       "\" , we need to update the hard-coded list of all maps");
      else if (isEvent)
        (*area)->Events.push_back(CreateEvent(data, mapName));
      else
        (*area)->Mission = CreateMission(data, mapName);
    }
  }
  return areas;
}

static TargetStates GetTargetStateFromString(const std::string& text) {
  auto state = TargetStates::None;
  FromName(text == "Drown" ? "Drowning" : text, state);
  return state;
}

static Ptr<ServerRealTimeOperationObjective::Target> CreateTarget(const ObjectivesRegistryData::Target& data) {
  auto target = New<ServerRealTimeOperationObjective::Target>();
  target->TargetName = data.Name;
  FromName(data.Type, target->Type);
  for (const auto& state : data.TargetStates) target->TargetStates.push_back(GetTargetStateFromString(state));
  if (target->TargetStates.empty()) target->TargetStates.push_back(TargetStates::None);
  for (const auto& value : data.TargetValues) {
    auto& targetValue = target->TargetValues.emplace_back();
    targetValue.ValueId = value.ValueID;
    targetValue.Value = value.Value;
  }
  return target;
}

Objectives CreateObjectives(const std::vector<ObjectivesRegistryData>& objectives) {
  Objectives created;
  for (const auto& data : objectives) {
    const auto& objective = created.emplace_back(New<ServerRealTimeOperationObjective>());
    objective->Identifer = data.ObjectiveId;
    objective->OperationTrigger = data.OpeartionTrigger;
    for (const auto& group : data.EventGroups) objective->EventGroups.push_back(group.TargetName);
    for (const auto& target : data.Targets) objective->Targets.push_back(CreateTarget(target));
  }
  return created;
}

}  // namespace vantor::backend::realtimeoperations
