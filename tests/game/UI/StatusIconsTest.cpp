#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/Support/Story.h"

namespace vantor::ui {

using testing::ElementsAre;
using testing::IsEmpty;

static std::vector<std::string> Shown(StatusIcons& icons) {
  icons.UpdateIcons();
  std::vector<std::string> pictures;
  for (const auto& icon : icons.Icons) pictures.push_back(icon->Picture);
  return pictures;
}

TEST(StatusIconsTest, TheBadgesTellWhatIsTheMatter) {
  StatusIcons icons;
  EXPECT_THAT(Shown(icons), IsEmpty());
  icons.ShowFireRegeneration = icons.ShowMDInfo = icons.ShowTecInfo = true;
  icons.FireShieldPercent = 50;
  EXPECT_THAT(Shown(icons), ElementsAre("FireWarning", "Tec_Info", "MD_Info"));
  EXPECT_EQ(icons.Icons[0]->Percent, 50);
  icons.ShowDead = true;  // nothing threatens him now, and no doctor helps
  EXPECT_THAT(Shown(icons), ElementsAre("Dead", "Tec_Info"));

  StatusIcons terrorist;
  terrorist.ShowTerrorist = true;
  EXPECT_THAT(Shown(terrorist), ElementsAre("Terrorist"));
  terrorist.ShowStunned = true;
  EXPECT_THAT(Shown(terrorist), ElementsAre("Stunned"));

  StatusIcons injured;
  injured.ShowBecomeInjured = true;
  EXPECT_THAT(Shown(injured), ElementsAre("MD_Info"));
  injured.IsMostUrgent = true;
  EXPECT_THAT(Shown(injured), ElementsAre("MD_Urgent"));
  injured.ShowDLFInfo = true;
  EXPECT_THAT(Shown(injured), ElementsAre("FW_Info"));
}

struct StatusIconsOverObjectTest : testing::Test {
  void SetUp() override {
    test::GameDriver::Start();
    test::GameDriver::ReachHq();
    object = SceneObject::Create("House");
    object->SetPosition({-30, 0, 60});
    object->Add<BoxCollider>()->Size = {4, 6, 4};
    icons->Init(object);
    test::GameDriver::Step();
  }
  Ptr<SceneObject> object;
  Ptr<StatusIcons> icons = New<StatusIcons>();
};

TEST_F(StatusIconsOverObjectTest, TheyStandOverItAndOpenItsRingMenu) {
  icons->ShowExplosionInfo = icons->HasRingMenu = true;
  icons->UpdateIcons();
  test::GameDriver::Step(2);
  EXPECT_TRUE(test::Ui::IsShown("House/StatusIcons/Lines/Icons/StatusIcon"));
  EXPECT_EQ(object->FindPath("StatusIcons")->GetPosition(), glm::vec3(-30, 5, 60));

  static int asked = 0;
  struct Owner : Object {
    void OnAsked() { ++asked; }
  };
  const auto owner = New<Owner>();
  icons->RingMenuAsked.Add(owner.Get(), &Owner::OnAsked);
  test::Ui::Tap("House/StatusIcons/RingMenu");
  EXPECT_EQ(asked, 1);
}

TEST_F(StatusIconsOverObjectTest, AWarningsIndicatorComesAndGoesWithItsObject) {
  using operations::RealTimeOperationEvent;
  struct Edge : Object {
    int Indicators = 0;
    void OnAdded() { ++Indicators; }
    void OnRemoved() { --Indicators; }
  };
  const auto edge = New<Edge>();
  test::Story::Events()->RegisterListener({RealTimeOperationEvent::AddHintIcon, edge.Get(), &Edge::OnAdded});
  test::Story::Events()->RegisterListener({RealTimeOperationEvent::RemoveHintIcon, edge.Get(), &Edge::OnRemoved});
  const auto indicators = [&] {
    test::GameDriver::Step(2);
    return edge->Indicators;
  };

  icons->ShowFireWarning = true;
  icons->UpdateIcons();
  EXPECT_EQ(indicators(), 1);
  object->SetActive(false);
  EXPECT_EQ(indicators(), 0);
  object->SetActive(true);
  EXPECT_EQ(indicators(), 1);
  object->DestroyNow();
  EXPECT_EQ(indicators(), 0);
}

TEST_F(StatusIconsOverObjectTest, EarnedExperienceRisesForASecond) {
  icons->ShowExpBonus(25, true);
  test::GameDriver::Step(2);
  EXPECT_EQ(test::Ui::Text("House/StatusIcons/ExpBonus"), "+25");
  test::GameDriver::Step(20);
  icons->ShowExpBonus(30, false);
  test::GameDriver::Step(20);
  EXPECT_EQ(test::Ui::Text("House/StatusIcons/ExpBonus"), "+30");
  test::GameDriver::Step(12);
  EXPECT_FALSE(test::Ui::IsShown("House/StatusIcons/ExpBonus"));
}

}  // namespace vantor::ui
