/*
 * Walks an enum with NextValue, which wraps from the last value to the first and rejects a number
 * that is no declared value.
 */
#include "game/Core/EnumExtensions.h"
#include "game/Core/Logging/Log.h"

namespace vantor::core {

TEST(EnumExtensionsTest, VisitsEveryValueAndStartsOver) {
  std::vector<LogLevel> visited;
  // Six visits to five distinct values bring None up twice.
  for (auto level = LogLevel::None; visited.size() < 6; level = NextValue(level)) visited.push_back(level);
  using enum LogLevel;  // All is another name for Debug
  EXPECT_EQ(visited, (std::vector{None, Error, Warning, Info, Debug, None}));
  EXPECT_THROW(NextValue(static_cast<LogLevel>(9)), ArgumentError);
}

}  // namespace vantor::core
