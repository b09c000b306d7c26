#pragma once
#include <gtest/gtest.h>

#include "engine/Widgets/Label.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Diagnostics/CheatMenuContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

// A player with every depot, who is in no syndicate yet.
class SyndicateFixture : public Story {
 protected:
  static constexpr int secondsToAnAnswer = 61;
  static constexpr int secondsToNews = 601;

  void SetUp() override { EnterAt(2); }

  static void EnterAt(int hqLevel, int depotLevel = 2) {
    GameDriver::StoreRichPlayer();
    const auto server = GameServer::Current ? GameServer::Current->Rules : New<backend::mock::MockServer>();
    for (auto& [id, construction] : server->State.Constructions.Constructions) {
      if (construction.TypeId == "B_HQ") construction.Level = hqLevel;
      if (construction.TypeId.starts_with("B_DEPOT")) construction.Level = depotLevel;
    }
    server->Save();
    Enter();
    Send(supervisors::SupervisorsEvent::DismissHint);
  }

  static backend::mock::MockState& State() { return Server().State; }
  static Value Chat(const std::string& path) { return GameDriver::Read("RescueBase.Chat." + path); }
  // Lets time pass on the server and fetches what has happened, as the next refresh would.
  static void Wait(int seconds) {
    PassTime(seconds);
    Send(syndicate::SyndicateUIEvent::ReloadMySyndicate);
    GameDriver::Settle();
  }
  // A server gets the writes to the player's registry in batches.
  static void WaitUntilStored(const std::string& key, const std::string& value) {
    GameDriver::Until([&] { return State().Registry.contains(key) && State().Registry.at(key) == value; });
  }

  static void JoinNightShift() {
    Send(syndicate::SyndicateUIEvent::Apply, std::string("10001"));
    GameDriver::Settle();
    Wait(secondsToAnAnswer);
  }
  // Nobody lends anything to whom the others have expelled.
  static void Expel() {
    State().Syndicate.Syndicate = {};
    State().Syndicate.Members.clear();
    State().UnitLoans.Loans.clear();
  }
  static void EndOperation(operations::MissionOutcome outcome) {
    New<diagnostics::CheatMenuContext>()->FinishOperation(static_cast<int>(outcome));
    GameDriver::LeaveOperation();
  }

  static void ToggleChat() { PressHud("HUD_HQ/Chat"); }
  static std::vector<std::string> GetTexts(std::string_view name) {
    std::vector<std::string> texts;
    for (const auto& widget : Ui::FindAll(name)) texts.push_back(widget->GetObject().Get<Label>()->GetText());
    return texts;
  }
};

}  // namespace vantor::test
