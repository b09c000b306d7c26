#include "game/Core/Localization.h"
#include "game/Core/ServerTime.h"
#include "game/Features/SyndicateLog/Contexts/LogListContext.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "tests/game/Features/Syndicate/SyndicateFixture.h"

namespace vantor::test {

using syndicatelog::SyndicateLogEvent, syndicatelog::SyndicateLogItem, syndicatelog::SyndicateLogItemType;

struct LogListContextTest : SyndicateFixture {
  static void Log(std::initializer_list<std::pair<int64_t, SyndicateLogItemType>> entries) {
    const auto items = New<List<Ptr<SyndicateLogItem>>>();
    for (const auto& [timestamp, type] : entries) {
      const auto item = items->emplace_back(New<SyndicateLogItem>());
      item->Timestamp = timestamp;
      item->ActionType = type;
      item->MessageTokens = {"Anna", "Hello"};
      if (item->IsUnitRequest()) item->RequestId = std::to_string(timestamp);
      if (item->IsSyndicateInvitation()) item->TimeoutTimestamp = timestamp + 120;
    }
    Send(SyndicateLogEvent::LogItemsUpdate, items);
  }
};

TEST_F(LogListContextTest, OnlyNewsAfterTheReadMarkAreUnreadAndAStaleMarkChangesNothing) {
  using enum SyndicateLogItemType;
  Send(SyndicateLogEvent::LastLogTimestampUpdate, int64_t{100});
  Log({{90, Applied}, {100, Applied}, {101, Applied}, {102, Joined}, {103, MyUnitsRequest}, {104, Left}});
  EXPECT_EQ(Chat("NewLogEntries"), Value(2));

  ToggleChat();
  Send(SyndicateLogEvent::LastLogTimestampUpdate, int64_t{100});
  EXPECT_EQ(Chat("NewLogEntries"), Value(0));
}

TEST_F(LogListContextTest, AnInvitationCannotBeAcceptedAfterItsTimeOut) {
  Log({{ServerTime::UnixTimestamp(), SyndicateLogItemType::Invited}});
  ToggleChat();
  EXPECT_TRUE(Ui::Find("Invitation/Accept")->IsUsable());
  PassTime(121);
  EXPECT_FALSE(Ui::Find("Invitation/Accept")->IsUsable());
}

TEST_F(LogListContextTest, ItSpeaksTheChosenLanguage) {
  Log({{100, SyndicateLogItemType::Joined}});
  ToggleChat();
  Localization::SetLanguage("German");
  GameDriver::Settle();
  EXPECT_EQ(GetTexts("Entry/Text"), std::vector<std::string>{"Anna ist beigetreten."});
}

TEST_F(LogListContextTest, AHiddenRequestStaysHiddenAfterARefresh) {
  const auto refresh = [] { Log({{100, SyndicateLogItemType::UnitsRequested}, {101, SyndicateLogItemType::UnitsRequested}}); };
  refresh();
  ToggleChat();
  Press("Request/Hide");
  refresh();
  EXPECT_EQ(Ui::FindAll("Request/Hide").size(), 1);
}

}  // namespace vantor::test
