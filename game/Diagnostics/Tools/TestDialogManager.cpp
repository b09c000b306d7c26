#include "game/Diagnostics/Tools/TestDialogManager.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::diagnostics {

static const auto& GetLines() {
  using enum ui::MenuBarUIEvent;
  static const std::unordered_map<EnumValue, const char*> lines = {
      {FlagClicked, "Open flag window"},
      {CreditsClicked, "Open shop"},
      {EmeraldsClicked, "Open shop"},
      {TYPClicked, "Open shop"},
      {REPClicked, "Open shop"},
      {InventoryButtonClicked, "Open inventory"},
      {RescueTeamOverviewButtonClicked, "Open rescue team overview"},
      {SettingsButtonClicked, "Open settings"},
      {ChatButtonClicked, "Open chat"},
      {friends::FriendsUIEvent::OpenedWindow, "Open friends list"},
      {leaderboards::LeaderboardEvent::Open, "Open ladder"},
      {OpenInfoScreenNumber, "Open help"},
      {shop::ShopUIEvent::OperationMapOpened, "Open mission map"},
  };
  return lines;
}

void TestDialogManager::Init() {
  for (const auto& [click, line] : GetLines()) Listen(click, &TestDialogManager::OnClicked);
}

void TestDialogManager::OnClicked(const core::GameEvent& event) { Logger(this).LogDebug(GetLines().at(event.EventType)); }

}  // namespace vantor::diagnostics
