#include "engine/Scene/Time.h"
#include "engine/Storage/Files.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::shell {

struct Crane {};
struct Truck {};
struct Boat {};

TEST(LogTest, WritesUpToItsLevelBehindTheFrame) {
  std::vector<std::string> lines;
  const ConsoleSink sink([&](ConsoleLevel, std::string_view line) { lines.emplace_back(line); });
  for (int frame = 0; frame < 1042; ++frame) Time::Advance(.067f);

  Log log(LogLevel::Warning);
  log.LogError("broken");
  log.LogWarning("worn");
  log.LogInfo("new");
  log.Level = LogLevel::All;
  log.LogDebug("seen");
  EXPECT_THAT(lines, testing::ElementsAre("[042;2]  broken", "[042;2]  worn", "[042;2]  seen"));
}

TEST(LogTest, ALoggerKeepsTheLevelItWasMadeWith) {
  EXPECT_EQ(LogFactory::Create<Crane>().Level, LogLevel::Error);
  LogFactory::SetGlobalLogLevel(LogLevel::Info);
  EXPECT_EQ(LogFactory::Create<Crane>().Level, LogLevel::Error);
  EXPECT_EQ(LogFactory::Create<Truck>().Level, LogLevel::Info);
}

TEST(LogTest, DevelopersGiveSingleClassesALevel) {
  Files::Persistent().Write("device.json", R"({"IsDevelopmentBuild": true})");
  Files::Persistent().Write("LoggingPrefs.txt",
                            "vantor.shell.*.Level : 2 : System.Int32\n"
                            "*.Level : 4 : System.Int32\n"
                            "Truck.Level : 3 : System.Int32\n"
                            "Boat.Level : 7 : System.Int32\n"
                            "nonsense");
  EXPECT_EQ(LogFactory::ReadLevel(typeid(std::string)), LogLevel::Debug);
  EXPECT_EQ(LogFactory::ReadLevel(typeid(Crane)), LogLevel::Warning);
  EXPECT_EQ(LogFactory::ReadLevel(typeid(Truck)), LogLevel::Info);
  EXPECT_EQ(LogFactory::ReadLevel(typeid(Boat)), LogLevel::Warning);
}

}  // namespace vantor::shell
