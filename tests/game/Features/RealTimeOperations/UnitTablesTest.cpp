#include <gmock/gmock.h>

#include "game/Core/Localization.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"

namespace vantor::realtimeoperations {

TEST(UnitTablesTest, CommandsAreListedInTheRingMenusOrder) {
  int previous = -1;
  for (const auto& info : CommandInfo::All()) EXPECT_GT(static_cast<int>(info.Type), std::exchange(previous, static_cast<int>(info.Type)));

  EXPECT_TRUE(CommandInfo::Get(CommandType::CMD_HEAL_PERSON).NeedsTarget);
  EXPECT_THROW(CommandInfo::Get(CommandType::CMD_DEKONTERMINE), KeyNotFoundError);
}

TEST(UnitTablesTest, EachOrderCanSayWhatItNeeds) {
  for (const auto& info : CommandInfo::All())
    if (!info.SupportedSquadTypes.empty()) EXPECT_TRUE(core::Localization::Exists("Order.Needs." + ToName(info.Type))) << ToName(info.Type);
}

}  // namespace vantor::realtimeoperations
