#pragma once
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/EventManagerOperator.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::diagnostics {

// Stands in for the windows of a test HUD: it logs what each button would open.
class TestDialogManager : public shell::EventManagerOperator {
 public:
  FIELDS(TestDialogManager, BASE(EventManagerOperator))

 private:
  using Click = ui::MenuBarUIEvent;
  static constexpr std::pair<Click, const char*> lines[] = {{Click::FlagClicked, "Open flag window"},
                                                            {Click::CreditsClicked, "Open shop"},
                                                            {Click::EmeraldsClicked, "Open shop"},
                                                            {Click::TYPClicked, "Open shop"},
                                                            {Click::REPClicked, "Open shop"},
                                                            {Click::InventoryButtonClicked, "Open inventory"},
                                                            {Click::RescueTeamOverviewButtonClicked, "Open rescue team overview"},
                                                            {Click::SettingsButtonClicked, "Open settings"},
                                                            {Click::ChatButtonClicked, "Open chat"}};

  void Init() override {
    for (const auto& line : lines) Listen(EnumValue(line.first), &TestDialogManager::OnClicked);
  }
  void OnClicked(const core::GameEvent& event) {
    for (const auto& [click, line] : lines)
      if (event.EventType == EnumValue(click)) Logger(this).LogDebug(line);
  }
};

}  // namespace vantor::diagnostics
