/*
 * Scales rewards by difficulty and sums up an operation's objectives for the loading screen. Every
 * state of every target is turned into a name, and states with the same name are counted in one
 * row. An empty name keeps a state out of the list.
 */
#include "game/Features/Operations/Util/OperationUtils.h"

#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::operations {

using backend::realtimeoperations::TargetStates;
using backend::realtimeoperations::TargetTypes;
using realtimeoperations::LoadingScreenStartEventObjectiveContext;
using Target = backend::realtimeoperations::ServerRealTimeOperationObjective::Target;

int OperationUtils::GetScaledCreditsValue(int rewardValue, int difficulty) {
  // The cast alone would cut the fraction off: 5 credits at a factor of 1.5 are 7.5 and become 8,
  // not 7.
  return int(std::round(float(rewardValue) * ScalingFactorDatas::Get(&scalings::ScalingFactors::EconomyScalingFactor, difficulty)));
}

// Empty for what is no objective of its own.
static std::string GetObjectiveName(const Target& target, TargetStates state) {
  const bool isVehicle = target.Type == TargetTypes::Car || target.Type == TargetTypes::CarWreck;
  switch (state) {
    case TargetStates::Drowning:
      // A drowning target that is neither a person nor a vehicle is left out.
      return target.Type == TargetTypes::Person ? "RescueDrowningPerson" : isVehicle ? "RescueWreck" : "";
    case TargetStates::Burning:
      return "ObjectFire";
    case TargetStates::WindowPerson:
    case TargetStates::RoofPerson:
      return "RescueHouse";
    case TargetStates::BuriedTarget:
      return "Burried";
    case TargetStates::None:
    case TargetStates::MissingPerson:
    case TargetStates::MissingGangster:
    case TargetStates::Decoration:
      // In these four states a bomb is the one type of target that is listed.
      return target.Type == TargetTypes::Bomb ? "Defuse" : "";
    default:
      return ToName(state);
  }
}

std::vector<Ptr<LoadingScreenStartEventObjectiveContext>> OperationUtils::GetStartEventObjectiveContexts(const OperationData& operation) {
  std::vector<Ptr<LoadingScreenStartEventObjectiveContext>> rows;
  for (const auto& objective : operation.Objectives)
    for (const auto& target : objective->Targets)
      for (const auto state : target->TargetStates) {
        const auto name = GetObjectiveName(*target, state);
        if (name.empty()) continue;
        auto row = std::ranges::find_if(rows, [&](const auto& each) { return each->Name.Get() == name; });
        // Two burning targets make one "ObjectFire" row: the first creates it, the second raises
        // its count to 2, which stays hidden.
        if (row == rows.end()) {
          // The insertion can move the vector's contents, so the search result is replaced by the
          // iterator that insert returns.
          row = rows.insert(rows.end(), New<LoadingScreenStartEventObjectiveContext>());
          (*row)->Name = name;
          (*row)->IsCountVisible = name != "ObjectFire";
        }
        (*row)->Count = (*row)->Count + 1;
      }
  return rows;
}

}  // namespace vantor::operations
