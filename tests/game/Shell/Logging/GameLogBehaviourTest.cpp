#include "engine/Scene/SceneObject.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/Logging/GameLogBehaviour.h"

namespace vantor::shell {

ENUM(Siren, On, Off, Test)
CARRIES(Siren::On, std::optional<int>)
CARRIES(Siren::Off, Value)

struct LoginData : Object {
  std::string Password = "secret";
  FIELDS(LoginData, Password)
};

TEST(GameLogBehaviourTest, FollowsTheGameAndTellsNoSecrets) {
  LogFactory::SetGlobalLogLevel(LogLevel::Debug);
  const auto host = SceneObject::Create("Game")->Add<GameBehaviour>();
  const auto log = SceneObject::Create("Log")->Add<GameLogBehaviour>();
  log->DisabledEventTypes = {"Siren.Test"};
  const auto first = New<core::Game>(), second = New<core::Game>();
  host->SetGame(first);
  host->SetGame(second);

  std::vector<std::string> lines;
  const ConsoleSink sink([&](ConsoleLevel, std::string_view line) { lines.emplace_back(line); });
  first->EventManager->FireImmediately(Siren::On);
  second->EventManager->FireImmediately(Siren::On, 3);
  second->EventManager->FireImmediately(Siren::Off, New<LoginData>());
  second->EventManager->FireImmediately(Siren::Test);
  EXPECT_THAT(lines, testing::ElementsAre("[000;0]  [000.000] Siren.On: 3 (Frame: 0)", "[000;0]  Nobody listens to Siren.On",
                                          "[000;0]  [000.000] Siren.Off: LoginData (Frame: 0)", "[000;0]  Nobody listens to Siren.Off",
                                          "[000;0]  Nobody listens to Siren.Test"));
}

}  // namespace vantor::shell
