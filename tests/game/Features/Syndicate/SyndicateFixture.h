#pragma once
#include <gtest/gtest.h>

#include "engine/Widgets/Label.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

// A player with a large HQ and every depot, who is in no syndicate yet.
class SyndicateFixture : public Story {
 protected:
  static constexpr int secondsToAnAnswer = 61;
  static constexpr int secondsToNews = 601;

  void SetUp() override {
    GameDriver::StoreRichPlayer();
    Enter();
  }

  static backend::mock::MockState& State() {
    return (GameServer::Current ? GameServer::Current->Rules : As<backend::mock::MockBackend>(GetBackend())->GetServer())->State;
  }
  static Value Chat(const std::string& path) { return GameDriver::Read("RescueBase.Chat." + path); }
  static void Tap(std::string_view name, Caller caller = Caller::current()) {
    Ui::Tap(name, caller);
    GameDriver::Step(10);  // for the server's answers
    GameDriver::Settle();
  }
  // Lets time pass on the server and fetches what has happened, as the next refresh would.
  static void Wait(int seconds) {
    PassTime(seconds);
    Send(syndicate::SyndicateUIEvent::ReloadMySyndicate);
    GameDriver::Step(15);
  }
  static void JoinNightShift() {
    Send(syndicate::SyndicateUIEvent::Apply, std::string("10001"));
    GameDriver::Step(15);
    Wait(secondsToAnAnswer);
  }
  static void ToggleChat() {
    GameDriver::Step(30);  // the HUD ignores quick taps
    Tap("HUD_HQ/Chat");
  }
  static std::vector<std::string> GetTexts(std::string_view name) {
    std::vector<std::string> texts;
    for (const auto& widget : Ui::FindAll(name)) texts.push_back(widget->GetObject().Get<Label>()->GetText());
    return texts;
  }
};

}  // namespace vantor::test
