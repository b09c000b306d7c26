#include <nlohmann/json.hpp>

#include "engine/Scene/World.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"
#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

using tutorial::TutorialStepEvent;

struct TutorialStoryTest : Story {
  void SetUp() override { backend::mock::MockServer::NewPlayersGetTutorial = true; }

  static nlohmann::json Stored(const std::string& key) {
    const auto& server = Server();
    const auto found = server.State.Registry.find(key);
    return found == server.State.Registry.end() ? nlohmann::json() : nlohmann::json::parse(found->second);
  }
  static std::set<std::string> GetEventsOnMap() {
    std::set<std::string> ids;
    for (const auto& area : Stored("area_events"))
      for (const auto& event : area.at("Events")) ids.insert(event.at("EventIdentifier").get<std::string>());
    return ids;
  }
  static bool IsOver() { return Ui::IsShown("HUD_HQ") && !TutorialState::IsTutorialActive; }

  static void ExpectAFreeHq() {
    GameDriver::ReachHq();
    GameDriver::Settle();
    GameDriver::Picture("tutorial-end");
    GameDriver::Until([] { return GetEventsOnMap().contains("229_E"); });  // a server stores it a moment later
    EXPECT_EQ(Stored("realm"), "main");
    EXPECT_THAT(GetEventsOnMap(), testing::IsSupersetOf({"001_E", "004_E", "292_E", "229_E"}));
    for (const std::string button : {"Shop", "Map", "Street", "AutoMission"})
      EXPECT_TRUE(GameDriver::Read("UI." + button + "ButtonInteractable").As<bool>()) << button;
  }
};

TEST_F(TutorialStoryTest, ANewPlayerFollowsTheArrowsToTheEnd) {
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_01);
  TutorialPlayer::PlayUntil(IsOver);
  ExpectAFreeHq();
  int won = 0;
  for (const auto& ofOneType : Stored("finished_events")) won += ofOneType.get<int>();
  EXPECT_EQ(won, Server().State.PlayerStatus.Counters.SuccessfulOperations);
  EXPECT_EQ(Stored("tutorial_special_units").at("SpecialRescueUnitsRecieved"), true);
  EXPECT_EQ(Stored("tutorial_special_units").at("SpecialFireUnitsRecieved"), true);

  GameDriver::Kill();
  Enter();
  EXPECT_FALSE(TutorialState::IsTutorialActive);
  Send(operations::RealTimeOperationAction::RequestNewEvent);
  GameDriver::Until([] { return GetEventsOnMap().contains("002_E"); });
  EXPECT_FALSE(TutorialState::IsFixedRTESystemActive);
}

TEST_F(TutorialStoryTest, StrayTouchesAndPausesLeadToNoDeadEnd) {
  std::minstd_rand chance(3);
  TutorialPlayer::BeforeEachMove = [&] {
    TutorialPlayer::TouchAtRandom();
    if (chance() % 8 == 0) GameDriver::PutAside(chance() % 400);
  };
  GameDriver::Start();
  Ui::SetScreen({1280, 960});
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_01);
  TutorialPlayer::PlayUntil(IsOver);
  ExpectAFreeHq();
}

TEST_F(TutorialStoryTest, ItGoesOnAfterAKillAtEachSavePoint) {
  GameDriver::Start();
  Ui::SetScreen({1600, 720});
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_01);
  std::set<nlohmann::json> survived{Stored("tutorial")};
  while (true) {
    TutorialPlayer::PlayUntil([&] { return IsOver() || (World::FindObject("HUD_Supervisor") && !survived.contains(Stored("tutorial"))); });
    if (IsOver()) break;
    survived.insert(Stored("tutorial"));
    GameDriver::Kill();
    GameDriver::Start();
  }
  ExpectAFreeHq();
}

TEST_F(TutorialStoryTest, ALostOperationIsPlayedAgain) {
  GameDriver::StoreTutorialPlayer(2);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep03_04_D);
  realtimeoperations::GameSession::Instance().Operation->SetOperationResult(realtimeoperations::OperationResult::MR_FAILED);
  GameDriver::ReachDebriefing();
  GameDriver::Step(10 * 30);
  EXPECT_TRUE(Ui::IsShown("BackToHQ")) << "he may read it for as long as he likes";
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep03_01_A);
  struct Listener : Object {
    std::vector<std::string> Hints;
    void OnHint(const std::string& hint) { Hints.push_back(hint); }
  };
  const auto listener = New<Listener>();
  Events()->RegisterListener({supervisors::SupervisorsEvent::ShowHint, listener.Get(), &Listener::OnHint});
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep03_04_D);
  EXPECT_EQ(std::ranges::count(listener->Hints, GetHint(tutorial::HintId::TutorialStep03_TUT_016_BB).HintText), 1);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep03_08_H_2);
}

TEST_F(TutorialStoryTest, ADamagedPositionStillLeadsToAPlayableGame) {
  GameDriver::StoreTutorialPlayer(3, 99);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep04_00);

  GameDriver::Kill();
  GameDriver::StoreTutorialPlayer(42);
  Enter();
  EXPECT_FALSE(TutorialState::IsTutorialActive);
}

}  // namespace vantor::test
