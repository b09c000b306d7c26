#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Widgets/Image.h"
#include "game/Audio/AudioSourceObject.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Bars/CoverIconsManager.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/SceneSounds.h"
#include "game/Features/RealTimeOperations/Session/TargetGlow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "tests/game/Features/RealTimeOperations/Persons/PersonsFixture.h"

namespace vantor::test {

struct RegisterTest : PersonsFixture {
  static VantorEnviroment& Scene() { return VantorEnviroment::Current(); }
  static CommandManager& Commands() { return *GameSession::Instance().GameCommandManager; }
  static Ptr<Human> Patient(glm::vec3 position) {
    const auto person = Person("Man", position);
    person->SetInjured(false, VantorInjuryType::INJURED_LAYING, .4f);
    return person;
  }
  static float Glow(const VantorGameObject& object) { return object.Renderers.front()->Highlight.a; }
};

TEST_F(RegisterTest, AnObjectThatIsSwitchedOffAndOnIsCountedOnce) {
  const auto box = Place("targets/PowerBox", {})->Get<SimpleObject>();
  box->Get<DefectComponent>()->SetDefect(true);
  const int firstID = box->ID;
  box->SetActive(false);
  EXPECT_TRUE(Scene().ObjectList.empty());
  box->SetActive(true);
  EXPECT_GT(box->ID, firstID);
  EXPECT_EQ(Scene().GetNumberOfDefectObjects(), 1);

  box->GetObject().DestroyNow();
  EXPECT_TRUE(Scene().BaseObjectList.empty());
  EXPECT_EQ(Scene().GetNumberOfDefectObjects(), 0);
}

TEST_F(RegisterTest, TheInjuredAreCountedAlsoInsideAHouseButNotOnceDead) {
  const auto outside = Patient({0, 0, 0}), inside = Patient({5, 0, 0});
  inside->SetHouse(Place("targets/PowerBox", {9, 0, 0})->Get<VantorGameObject>());
  inside->SetActive(false);
  EXPECT_EQ(Scene().GetNumberOfInjuredPersons(false), 2);
  EXPECT_EQ(Scene().GetNumberOfInjuredPersons(true), 0);
  EXPECT_THAT(HelicopterCall::FindTargets("S_CAR_RH"), testing::ElementsAre(outside));

  outside->GetHealthComponent()->VitalEnergy = 0;
  Until([&] { return outside->IsDead(); });
  EXPECT_EQ(Scene().GetNumberOfInjuredPersons(false), 1);
  EXPECT_EQ(Scene().GetNumberOfDeadPersons(true), 1);
  EXPECT_TRUE(HelicopterCall::FindTargets("S_CAR_RH").empty());
}

TEST_F(RegisterTest, AFirefighterKeepsHisHydrantOrGetsTheNearestFreeOneInReach) {
  const auto hydrant = [](float x) { return Place("targets/Hydrant", {x, 0, 0})->Get<SimpleObject>(); };
  const auto outOfReach = hydrant(-30), near = hydrant(-20), far = hydrant(10);
  const auto fire = Place("targets/Container", {0, 0, 0})->Get<VantorGameObject>();
  const auto first = Person("F_PERS_FWM", {-30, 0, 3}), second = Person("F_PERS_FWM", {-28, 0, 3});
  EXPECT_EQ(Scene().GetFreeHydrant(first, fire), near);
  EXPECT_EQ(Scene().GetFreeHydrant(Person("R_PERS_DOC"), fire), nullptr);

  far->Queue<ActionIdle>()->Target = first;
  EXPECT_EQ(Scene().GetFreeHydrant(first, fire), far);
  near->Queue<ActionIdle>();
  EXPECT_EQ(Scene().GetFreeHydrant(second, fire), nullptr);
}

TEST_F(RegisterTest, TheChosenCommandHighlightsItsVisibleTargetsUntilItIsGiven) {
  const auto doctor = Person("R_PERS_DOC"), healthy = Person("Man", {3, 0, 0}), patient = Patient({6, 0, 0}), hidden = Patient({9, 0, 0});
  hidden->SetVisible(false);
  GameSession::Instance().SelectedObject = doctor;
  Commands().OnCommandChosen(Commands().GetCommandByType(CommandType::CMD_HEAL_PERSON));
  TargetGlow::Current().Update();
  EXPECT_THAT(realtimeoperations::PendingOrder::Current().GetTargets(), testing::ElementsAre(patient.Get()));
  EXPECT_GT(Glow(*patient), 0);

  CommandContext order{.caller = doctor};
  Commands().ChooseCommand(order, healthy);
  EXPECT_FALSE(order.command);
  Commands().ChooseCommand(order, patient);
  Commands().Execute(order);
  EXPECT_FALSE(doctor->IsCurrentAction<ActionIdle>());
  EXPECT_EQ(Glow(*patient), 0);
}

TEST_F(RegisterTest, OnlyARunningTutorialBlocksCommands) {
  const auto doctor = Person("R_PERS_DOC"), patient = Patient({6, 0, 0});
  const auto canHeal = [&] { return Commands().GetAvailableCommands(doctor)->availableCommands.back().active; };
  Commands().BlockCommand(CommandType::CMD_HEAL_PERSON);
  EXPECT_TRUE(canHeal());
  TutorialState::IsTutorialActive = true;
  EXPECT_FALSE(canHeal());
}

TEST_F(RegisterTest, UnitsBehindAHouseShowTheirIconsUpToTheLimit) {
  const auto eye = SceneObject::Create("Camera");
  eye->Tag = "MainCamera";
  eye->Add<Camera>();
  eye->SetPosition({0, 6, -40});
  Place("targets/Building", {0, 0, -8}, {{"Size", "30 12 6"}, {"Centre", "0 6 0"}});
  GameSession::Instance().OnInitOperation();
  const auto countIcons = [] {
    Wait(.3f);
    Scene().CheckIfSquadObjectisCovered();
    return World::FindObject("CoverIcons")->GetAllBelow<Image>().size();
  };

  Person("Man", {0, 0, 3});
  Person("F_PERS_FWM", {0, 0, -20});
  EXPECT_EQ(countIcons(), 0u);
  Person("P_PERS_POL", {0, 0, 0});
  ASSERT_EQ(countIcons(), 1u);
  EXPECT_EQ(World::FindObject("CoverIcons")->GetBelow<Image>()->Picture, "Icons/Squad/Icon_P_PERS_POL");
  for (float x = -6; x < 6; ++x) Person("F_PERS_FWM", {x, 0, 6});
  EXPECT_EQ(countIcons(), CoverIconsManager::MaxIcons);
}

TEST_F(RegisterTest, OneFireSoundPlaysAndGrowsWithTheNumberOfFires) {
  const auto ear = SceneObject::Create("Camera");
  ear->Tag = "MainCamera";
  ear->Add<Camera>();
  const std::pair<int, std::string> cases[] = {{1, "01"}, {3, "01"}, {4, "02"}, {8, "02"}, {9, "03"}, {2, "01"}, {0, ""}};
  for (const auto& [fires, level] : cases) {
    for (int frame = 0; frame < 150; ++frame, Wait(FrameTime)) {
      SceneSounds::Current().VisibleFires = fires;
      SceneSounds::Current().Update();
    }
    std::string playing;
    for (const auto& sound : World::FindAll<audio::AudioSourceObject>()) playing += sound->GetName();
    EXPECT_EQ(playing, fires > 0 ? "TOVIK_AMBIENT_FIRE_" + level : "") << fires << " fires";
  }
}

}  // namespace vantor::test
