#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::tutorial {

// What each main step opens. The other gates stay closed until the tutorial is over.
static const std::map<MainStep, std::set<Gate>> openings{
    {MainStep::SecondOperation, {Gate::Streets}},
    {MainStep::ErrandReward, {Gate::ClaimReward, Gate::MapExit, Gate::Shop}},
    {MainStep::Farewell, {Gate::BriefingExit, Gate::StreetRemoval}},
};

bool TutorialState::Allows(Gate gate) {
  if (!IsTutorialActive) return true;
  return std::ranges::any_of(openings, [=](const auto& opening) { return CurrentStep >= opening.first && opening.second.contains(gate); });
}

}  // namespace vantor::tutorial
