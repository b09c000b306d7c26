#pragma once
#include <gmock/gmock.h>

#include "game/Core/EventManager.h"
#include "tests/Support/GameDriver.h"

namespace vantor::backend::mock {
class MockServer;
}
namespace vantor::realtimeoperations {
class LoadingScreenFinishEventContext;
}
namespace vantor {
class GameRootContext;
}

namespace vantor::test {

// The base of tests that play the whole game. Each begins with a player in the HQ.
class Story : public testing::Test {
 public:
  static void Enter();  // starts the program and waits for the HQ

  static const Ptr<core::EventManager>& Events();
  static Ptr<GameRootContext> Root();
  static backend::mock::MockServer& Server();  // the offline server, or the rules of the test server
  static const realtimeoperations::LoadingScreenFinishEventContext& Debriefing();
  template <class... Data>
  static void Send(core::EventWith<std::type_identity_t<Data>...> event, Data... data) {
    Events()->QueueEvent(event, std::move(data)...);
    GameDriver::Step(2);
  }
  static void PassTime(int seconds);  // moves the clock on without playing the frames in between

  static int Credits();
  static int Emeralds();
  static void Earn(int credits, int experience = 0);

  static void Press(std::string_view button, Caller caller = Caller::current());     // and waits for the screen and the server
  static void PressHud(std::string_view button, Caller caller = Caller::current());  // the HUD takes one press a second
  static void Visit(int playerId);
  static void GoHome();
  static void ArriveAt(std::string_view hudButton);  // once a loading screen has come and gone
  static void TapRingMenu(std::string_view label, Caller caller = Caller::current());

 protected:
  void SetUp() override { Enter(); }
};

}  // namespace vantor::test
