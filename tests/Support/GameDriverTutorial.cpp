#include <nlohmann/json.hpp>

#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Tutorial/Data/BuiltDepots.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/GameServer.h"

namespace vantor::test {

void GameDriver::StoreTutorialPlayer(int step, int subStep) {
  constexpr int firstHqLesson = 1, towCarLesson = 3, lastOperation = 8;
  BeginOnce();
  const auto server = GameServer::Current ? GameServer::Current->Rules : New<backend::mock::MockServer>();
  server->Reset(step <= firstHqLesson);
  auto& state = server->State;
  if (step <= towCarLesson)
    std::erase_if(state.Constructions.Constructions,
                  [](const auto& entry) { return entry.second.TypeId == tutorial::BuiltDepots::TowCar; });
  state.Registry.clear();
  if (step != 0 || subStep != 0)
    state.Registry["tutorial"] =
        nlohmann::json{{"IsTutorialActive", true}, {"TutorialProgress", step}, {"TutorialSubStepProgress", subStep}}.dump();
  if (step == lastOperation) state.Registry["tutorial_special_units"] = R"({"SpecialFireUnitsRecieved": true})";
  server->Save();
}

}  // namespace vantor::test
