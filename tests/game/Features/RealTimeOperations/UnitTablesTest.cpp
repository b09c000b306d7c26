#include <gmock/gmock.h>

#include "engine/Graphics/Pictures.h"
#include "game/Core/Localization.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"

namespace vantor::realtimeoperations {

TEST(UnitTablesTest, OnlyCommandsWithARowAreOrders) {
  EXPECT_TRUE(CommandInfo::Get(CommandType::CMD_HEAL_PERSON).NeedsTarget);
  EXPECT_THROW(CommandInfo::Get(CommandType::CMD_DEKONTERMINE), KeyNotFoundError);
}

TEST(UnitTablesTest, EachOrderHasItsTextsAndIcons) {
  for (const auto& info : CommandInfo::All()) {
    if (!info.SupportedSquadTypes.empty()) EXPECT_TRUE(core::Localization::Exists(info.GetNeeds())) << info.GetNeeds();
    if (!info.CommandName.empty()) EXPECT_TRUE(core::Localization::Exists(info.CommandName)) << info.CommandName;
    for (const auto& icon : {info.RingMenuIconName, info.HighlightIconName})
      if (!icon.empty()) EXPECT_TRUE(Pictures::Exists("Icons/CommandSprites/" + icon)) << icon;
  }
}

}  // namespace vantor::realtimeoperations
