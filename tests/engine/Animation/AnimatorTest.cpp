/*
 * Drives animators through their parameters and the world's clock, then checks the states they
 * enter, their rounds, poses and scale. The fixture's Make puts an animator with a named
 * controller on a new object, and Watch steps the world while noting states. Two tests without the
 * fixture cover the joint matrices of a pose and the loading of the controller files.
 */
#include <filesystem>

#include "engine/Animation/Animator.h"
#include "engine/Scene/World.h"
#include "tests/Support/Simulate.h"

namespace vantor::engine {
namespace {

using ::testing::ElementsAre;

struct AnimatorTest : ::testing::Test {
  Ptr<Animator> Make(const std::string& controller) {
    auto animator = SceneObject::Create("person")->Add<Animator>();
    animator->SetController(controller);
    return animator;
  }
  // Records the order in which these states are entered.
  static std::vector<std::string> Watch(Animator& animator, const std::vector<std::string>& states, float seconds = 6) {
    // A state is noted when it differs from the last one noted, so staying in it counts once.
    // States missing from the list leave no trace, nor do those that begin and end within one
    // step.
    std::vector<std::string> seen;
    for (; seconds > 0; seconds -= 1 / 30.f) {
      World::Step(1 / 30.f);
      for (auto& state : states)
        if (animator.IsIn(state) && (seen.empty() || seen.back() != state)) seen.push_back(state);
    }
    return seen;
  }
};

TEST_F(AnimatorTest, CrewsPassTheStatesThatTheirWorkWaitsFor) {
  auto doctor = Make("person");
  doctor->SetBool("TreatInjuredLaying", true);
  // Idle is watched although it is not expected: this proves that it has been left by the end of
  // the first step.
  EXPECT_THAT(Watch(*doctor, {"Idle", "EquipmentOneHanded.PutCase", "TreatInjuredLaying"}),
              ElementsAre("EquipmentOneHanded.PutCase", "TreatInjuredLaying"));
  doctor->SetBool("TreatInjuredLaying", false);
  EXPECT_THAT(Watch(*doctor, {"TakeCase", "GoUp", "Idle"}), ElementsAre("TakeCase", "GoUp", "Idle"));

  auto firefighter = Make("person");
  firefighter->SetTrigger("AttachFirehose");
  EXPECT_THAT(Watch(*firefighter, {"WaitBeforeExtinguish", "IdleEquipped"}), ElementsAre("WaitBeforeExtinguish", "IdleEquipped"));
  firefighter->SetBool("ExtinguishHose", true);
  // IdleEquipped must be gone by the first step, or it would be noted first.
  EXPECT_THAT(Watch(*firefighter, {"IdleEquipped", "ExtinguishHose"}), ElementsAre("ExtinguishHose"));
  firefighter->SetTrigger("DettachFirehose");
  firefighter->SetBool("ExtinguishHose", false);
  EXPECT_THAT(Watch(*firefighter, {"TakeEquipment", "IdleEquipped"}), ElementsAre("TakeEquipment", "IdleEquipped"));
  firefighter->SetBool("Walk", true);
  EXPECT_THAT(Watch(*firefighter, {"Idle", "Walk"}), ElementsAre("Idle", "Walk"));
}

TEST_F(AnimatorTest, TheInjuredStayDown) {
  auto person = Make("person");
  // Set before the injury, so that Cover competes with the fall and has to lose.
  person->SetBool("Cover", true);
  person->SetTrigger("GetInjured");
  EXPECT_THAT(Watch(*person, {"Fall", "Lying", "Cover"}), ElementsAre("Fall", "Lying"));
  person->SetBool("Walk", true);
  EXPECT_THAT(Watch(*person, {"Lying", "Walk"}), ElementsAre("Lying"));
}

TEST_F(AnimatorTest, WhoIsFoundInjuredLiesAlreadyWhenPlayRests) {
  auto person = Make("person");
  person->SetTrigger("TriggerLaying");
  // No time passes, so the hips must be down without playing a fall.
  person->Advance(0);
  EXPECT_LT(person->GetPose().Find("hips")->Move.y, -.5f);
}

TEST_F(AnimatorTest, WhatAControllerDoesNotHaveIsIgnored) {
  auto person = Make("person");
  EXPECT_FALSE(person->HasParameter("Fly"));
  person->SetBool("Fly", true);
  person->SetBool("Idle", true);  // a number
  EXPECT_EQ(person->GetNumber("Idle"), 0);
  EXPECT_FALSE(person->GetBool("Fly"));
  // An unknown layer is -1, and the next call must take that, since callers pass the result of
  // FindLayer straight on.
  EXPECT_EQ(person->FindLayer("EquipmentTail"), -1);
  person->SetLayerWeight(-1, 1);
  person->Play("Fly");
  EXPECT_TRUE(person->IsIn("Idle"));

  // Has neither a controller nor an object.
  Animator nothing;
  nothing.SetTrigger("GoUp");
  EXPECT_FALSE(nothing.IsIn("Idle"));
}

TEST_F(AnimatorTest, CountsRoundsInItsOwnTime) {
  auto person = Make("person");
  // A round takes 4 seconds, so 10 seconds make 2.5 rounds.
  EXPECT_EQ(person->GetLength(), 4);
  test::Simulate(10);
  EXPECT_NEAR(person->GetRounds(), 2.5f, 0.02f);
  Time::SetScale(0);
  test::Simulate(1);
  EXPECT_NEAR(person->GetRounds(), 2.5f, 0.02f);
  person->IgnoresTimeScale = true;
  // One second at double speed is 2 of 4 seconds: half a round more, from 2.5 to 3, though the
  // time scale is still 0.
  person->Speed = 2;
  test::Simulate(1);
  EXPECT_NEAR(person->GetRounds(), 3, 0.03f);
}

TEST_F(AnimatorTest, MovesOnAfterWeeksOfPlay) {
  auto person = Make("person");
  // Near 2e6 neighbouring floats lie 0.125 apart, so a float clock in seconds would swallow steps
  // of 1/60. The 120 steps below must still add 2 seconds.
  World::Step(2e6f);
  const auto rounds = person->GetRounds();
  for (int i = 0; i < 120; ++i) World::Step(1 / 60.f);
  EXPECT_NEAR(person->GetRounds() - rounds, 2 / person->GetLength(), .001);
}

TEST_F(AnimatorTest, LayersBendTheirJointsOverTheRest) {
  auto person = Make("person");
  person->SetBool("Walk", true);
  test::Simulate(2);
  // No step follows until the comparison, so the leg must keep exactly this angle while the layer
  // takes over the arm.
  float leg = person->GetPose().Find("leg_left")->Turn.x;
  person->SetLayerWeight(person->FindLayer("EquipmentTwoHanded"), 1);
  EXPECT_EQ(person->GetPose().Find("arm_left")->Turn, glm::vec3(-48, 0, 24));
  EXPECT_EQ(person->GetPose().Find("leg_left")->Turn.x, leg);
}

TEST_F(AnimatorTest, EveryOpeningFliesInAnew) {
  auto window = Make("window");
  // Set once for both passes: switching the object off and on has to replay the opening from half
  // size by itself.
  window->SetBool("reinfahren", true);
  for (int i = 0; i < 2; ++i) {
    EXPECT_EQ(window->GetObject().GetLocalScale().x, 0.5f);
    test::Simulate(0.1f);
    EXPECT_TRUE(window->IsIn("reinfahren"));
    EXPECT_GT(window->GetObject().GetLocalScale().x, 0.5f);
    test::Simulate(0.4f);
    EXPECT_FALSE(window->IsIn("reinfahren"));
    EXPECT_EQ(window->GetObject().GetLocalScale().x, 1);
    window->GetObject().SetActive(false);
    window->GetObject().SetActive(true);
  }
}

TEST(PoseTest, JointsTurnAboutTheirPivotsAndTakeTheOthersAlong) {
  MeshData mesh;
  mesh.Joints = {{.Name = "hips", .Pivot = {0, 1, 0}}, {.Name = "leg", .Parent = 0, .Pivot = {0, 1, 0}}, {.Name = "hat"}};
  Pose pose{{{"hips", {0, 90, 0}, {0, -0.5f, 0}}, {"leg", {-90, 0, 0}}}};
  auto matrices = pose.Apply(mesh);
  // The leg's turn swings the foot from (0, 0, 0) about the pivot at height 1 to (0, 1, 1). The
  // hips' turn takes it to (1, 1, 0), and their move lowers it to (1, 0.5, 0).
  glm::vec3 foot = matrices[1] * glm::vec4(0, 0, 0, 1);
  EXPECT_NEAR(glm::distance(foot, {1, 0.5f, 0}), 0, 0.0001) << "forwards, and the hips have turned right";
  // The hat is not in the pose and names no parent, so it stays put.
  EXPECT_EQ(matrices[2], glm::mat4(1));
}

TEST(AnimatorFilesTest, AllCanBePlayed) {
  // The path is relative, so the tests must run from the folder that holds content.
  for (auto& file : std::filesystem::directory_iterator("content/animators")) {
    if (file.path().extension() != ".xml") continue;
    EXPECT_NO_THROW(AnimatorController::Get(file.path().stem())) << file.path();
  }
}

}  // namespace
}  // namespace vantor::engine
