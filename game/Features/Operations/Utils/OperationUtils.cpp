/*
 * Works out reward values and builds the rows that the loading screens show before and after an
 * operation. Rewards are multiplied by a factor for the difficulty, for the time bonus or for
 * both, and rounded once at the end. The start rows come from the operation's data, where states
 * with the same name are counted together. The finish rows come from the objectives of the played
 * operation, one row for each. The bonus methods read their factors from the backend's settings,
 * so they need a backend.
 */
#include "game/Features/Operations/Utils/OperationUtils.h"

#include "game/Backend/IBackend.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::operations {

using backend::realtimeoperations::TargetStates;
using backend::realtimeoperations::TargetTypes;
using realtimeoperations::LoadingScreenFinishEventObjectiveContext;
using realtimeoperations::LoadingScreenStartEventObjectiveContext;
using Target = backend::realtimeoperations::ServerRealTimeOperationObjective::Target;

static int RoundReward(int rewardValue, float factor, float secondFactor = 1) {
  // Both factors are applied before rounding: 3 at 1.5 and 0.5 is 2.25 and gives 2, while rounding
  // after each step would give 5 and then 3.
  return static_cast<int>(std::round(static_cast<float>(rewardValue) * factor * secondFactor));
}

static float GetEconomyFactor(int difficulty) {
  return ScalingFactorDatas::Get(&scalings::ScalingFactors::EconomyScalingFactor, difficulty);
}

int OperationUtils::GetScaledCreditsValue(int rewardValue, int difficulty) {
  return RoundReward(rewardValue, GetEconomyFactor(difficulty));
}

int OperationUtils::CalculateMaxCreditsBonusValue(int rewardValue, int difficulty) {
  return RoundReward(rewardValue, GetEconomyFactor(difficulty), GetBackend()->BackendSettings->GetMaxTimebonusCreditsFactor());
}

int OperationUtils::CalculateMaxCreditsBonusValue(int rewardValue) {
  // Uses the current difficulty level; pass one explicitly for an operation that is rated at
  // another.
  return CalculateMaxCreditsBonusValue(rewardValue, ScalingFactorDatas::DifficultyLevel);
}

int OperationUtils::GetTimeBonusValueForEXP(int rewardValue) {
  // Experience shares the bonus factor of the credits, but the difficulty does not change it.
  return RoundReward(rewardValue, GetBackend()->BackendSettings->GetMaxTimebonusCreditsFactor());
}

int OperationUtils::GetTimeBonusValueForOP(int rewardValue) {
  return RoundReward(rewardValue, GetBackend()->BackendSettings->GetMaxTimebonusOPFactor());
}

std::vector<std::string> OperationUtils::GetCommandIconNames(const realtimeoperations::Objective& objective) {
  std::vector<std::string> names;
  // The first three commands give the icons, in the objective's order. Equal names are not merged,
  // so a repeated icon takes up one of the three places.
  for (const auto command : objective.GetCommands())
    if (names.size() < 3) names.push_back(realtimeoperations::CommandInfo::Get(command).RingMenuIconName);
  return names;
}

// Empty for a state that is not listed as an objective.
static std::string GetObjectiveName(const Target& target, TargetStates state) {
  const bool isVehicle = target.Type == TargetTypes::Car || target.Type == TargetTypes::CarWreck;
  switch (state) {
    case TargetStates::Drowning:
      // A drowning target that is neither a person nor a vehicle gets no name and so no row.
      return target.Type == TargetTypes::Person ? "RescueDrowningPerson" : isVehicle ? "RescueWreck" : "";
    case TargetStates::Burning:
      return "ObjectFire";
    case TargetStates::WindowPerson:
    case TargetStates::RoofPerson:
      return "RescueHouse";
    case TargetStates::BuriedTarget:
      return "Burried";
    case TargetStates::None:
    case TargetStates::Decoration:
      // A bomb counts as an objective even when its state says nothing special; other targets in
      // these states are logged and left out.
      if (target.Type == TargetTypes::Bomb) return "Defuse";
      Logger<OperationUtils>().LogDebug("<color=red>Objective of Type '{0} could not be resolved!</color>", ToName(state));
      return "";
    default:
      // States without a case of their own, such as MissingPerson and TrapPerson, are listed under
      // their own name.
      return ToName(state);
  }
}

std::vector<Ptr<LoadingScreenStartEventObjectiveContext>> OperationUtils::GetStartEventObjectiveContexts(const OperationData& operation) {
  std::vector<Ptr<LoadingScreenStartEventObjectiveContext>> rows;
  // Adds one to the row of that name and creates the row at its first use, which fixes its place
  // in the list.
  const auto count = [&](const std::string& name) {
    auto row = std::ranges::find_if(rows, [&](const auto& each) { return each->Name.Get() == name; });
    if (row == rows.end()) {
      // Inserting can move the rows, so the iterator that insert returns replaces the one from the
      // search.
      row = rows.insert(rows.end(), New<LoadingScreenStartEventObjectiveContext>());
      (*row)->Name = name;
      (*row)->IsCountVisible = name != "ObjectFire";
    }
    (*row)->Count = (*row)->Count + 1;
  };
  for (const auto& objective : operation.Objectives)
    for (const auto& target : objective->Targets)
      for (const auto state : target->TargetStates) {
        if (const auto name = GetObjectiveName(*target, state); !name.empty()) count(name);
        // These states count twice, once under their own name and once as injured. One buried
        // target gives "Burried" 1 and adds 1 to the injured.
        const bool isHurtToo =
            state == TargetStates::MissingPerson || state == TargetStates::BuriedTarget || state == TargetStates::TrapPerson;
        // The name is the one that the default case gives to the state Injured, so both land in
        // the same row.
        if (isHurtToo) count(ToName(TargetStates::Injured));
      }
  return rows;
}

std::vector<Ptr<LoadingScreenFinishEventObjectiveContext>> OperationUtils::GetFinishEventObjectiveContexts(
    const realtimeoperations::OperationBase& operation) {
  using realtimeoperations::ObjectivesKind;
  std::vector<Ptr<LoadingScreenFinishEventObjectiveContext>> rows;
  for (const auto& objective : operation.GetObjectives()) {
    const auto kind = objective->GetDefinition();
    // Objectives of the same kind are not merged here, unlike in the start list: two fires give
    // two rows.
    auto& row = *rows.emplace_back(New<LoadingScreenFinishEventObjectiveContext>());
    // Matches the name that the start list uses for people at windows, so both screens call the
    // objective the same.
    row.Objective = kind == ObjectivesKind::WindowPerson ? "RescueHouse" : ToName(kind);
    row.CountFullfilled = objective->CountSettled();
    row.CountMax = objective->CountAll();
    // The counts of a fire are filled in all the same; they are just not shown.
    row.IsCountVisible = kind != ObjectivesKind::ObjectFire;
    // Taken from the objective itself, not worked out from the two counts.
    row.Completed = objective->ObjectiveIsAchieved;
    Logger<OperationUtils>().LogDebug(
        "Objective added: ObjectiveName: {0} Completed: {1} CountFullfilled: {2} CountMax: {3} IsCountVisible: {4}", row.Objective.Get(),
        row.Completed.Get(), row.CountFullfilled.Get(), row.CountMax.Get(), row.IsCountVisible.Get());
  }
  return rows;
}

}  // namespace vantor::operations
