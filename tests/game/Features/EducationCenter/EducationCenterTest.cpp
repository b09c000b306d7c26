#include "engine/Scene/World.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterContext.h"
#include "game/Features/EducationCenter/Events/EducationCenterEvents.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::educationcenter {

using test::GameDriver;
using test::Ui;

struct EducationCenterTest : test::PlacingFixture {
  static std::string Shown() { return GameDriver::Read("EducationCenter.Visualization").As<std::string>(); }
  static int Emeralds() { return GameDriver::Read("RescueBase.Region.EMeralds").As<int>(); }
  static void TapCenter() {
    GameDriver::TapGround({6.2, 0, 83});
    GameDriver::Settle();
  }
};

TEST_F(EducationCenterTest, AWatchedFilmPaysEmeraldsOnceForEachWait) {
  EXPECT_EQ(Shown(), "");
  TapCenter();
  EXPECT_FALSE(Ui::IsShown("EducationCenter/Dialog"));

  Earn(0, 500);
  EXPECT_EQ(Shown(), "");  // it opens between two games
  GameDriver::Restart();
  GameDriver::ReachHq();
  GameDriver::Settle();
  EXPECT_EQ(Shown(), "education_center");
  EXPECT_TRUE(Root()->EducationCenter->VideoAvailable) << "a sign above it says so";
  GameDriver::TapGround(World::FindObject("MapSign")->GetPosition() + glm::vec3(0, 7, 0));  // the sign's news, in front of the centre
  GameDriver::Until([] { return GameDriver::IsOpen("OperationMap"); });
  GameDriver::Settle();
  Ui::Press("Escape");
  GameDriver::Until([] { return GameDriver::IsOpen("HUD_HQ"); });
  GameDriver::Settle();

  GameDriver::TapGround({4.5, 3, 78});  // the centre's door, close above the sign
  GameDriver::Settle();
  GameDriver::Picture("education-centre");

  const int before = Emeralds();
  Ui::Tap("Play");
  GameDriver::Settle();
  Ui::Tap(glm::vec2(640, 300));  // away with it
  GameDriver::Settle();
  TapCenter();
  EXPECT_FALSE(Ui::IsShown("Collect"));

  Ui::Tap("Play");
  GameDriver::Until([] { return Ui::IsShown("Collect"); });
  GameDriver::Picture("education-centre-reward");
  Ui::Tap("Collect");
  GameDriver::Until([&] { return Emeralds() > before; });
  GameDriver::Until([] { return Ui::IsShown("Wait"); });
  GameDriver::Picture("education-centre-wait");
  EXPECT_FALSE(Ui::IsShown("Play"));
  EXPECT_FALSE(Ui::IsShown("Collect"));
}

TEST_F(EducationCenterTest, AFilmIsOfferedAndPaidOnlyOnceTheServerHasToldTheWait) {
  const auto& center = *Root()->EducationCenter;
  const auto tell = [](int wait) {
    const auto infos = New<EducationNextVideoInfoData>();
    infos->ETA = wait;
    Send(EducationCenterEvent::SetEducationInfos, infos);
  };
  tell(0);
  EXPECT_TRUE(center.VideoAvailable);
  Send(EducationCenterEvent::SetAdvertisingWatched, true);
  EXPECT_TRUE(center.RewardAvailable && !center.VideoAvailable);
  Send(EducationCenterEvent::SetAdvertisingWatched, false);  // paid, and the next wait is not known yet
  EXPECT_FALSE(center.RewardAvailable || center.VideoAvailable);

  Send(EducationCenterEvent::SetAdvertisingWatched, true);  // the game was killed before it could store that
  tell(600);
  EXPECT_FALSE(center.RewardAvailable || center.VideoAvailable);
}

struct ServedCenterTest : EducationCenterTest {
  test::GameServer server;
};

TEST_F(ServedCenterTest, ItIsClosedUntilTheServerTellsOfAFilm) {
  Earn(0, 500);
  GameDriver::Kill();
  const auto refused = test::ExpectLogged("Refused on purpose");
  server.RefuseNext = {"user/ad_next"};
  Enter();
  TapCenter();
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("EducationCenter.Closed"));
  Press("Okay");
  TapCenter();
  EXPECT_TRUE(Ui::IsShown("Play"));
}

TEST_F(EducationCenterTest, AnotherPlayersCenterShowsNoFilms) {
  Visit(102);
  ASSERT_NE(Shown(), "");
  TapCenter();
  EXPECT_FALSE(Ui::IsShown("EducationCenter/Dialog"));
}

}  // namespace vantor::educationcenter
