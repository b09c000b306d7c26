#include "game/Features/RealTimeOperations/Objects/Equipment/TireAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Lifting/CraneAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Lifting/LadderAnimationBehaviour.h"
#include "tests/game/Features/RealTimeOperations/Fire/FireFixture.h"

namespace vantor::test {

struct MovingPartsTest : FireFixture {
  static float GetLevelDistance(glm::vec3 a, glm::vec3 b) { return glm::length(glm::vec2(a.x - b.x, a.z - b.z)); }
};

TEST_F(MovingPartsTest, AllWheelsRollAndTheFrontOnesSteerUpToTheirLimit) {
  const std::pair<glm::vec3, float> cases[] = {{{0, 0, 1}, 0}, {{.2f, 0, 1}, 11.3f}, {{-2, 0, 1}, -35}, {{.2f, 0, -1}, -11.3f}};
  for (const auto& [move, steering] : cases) {
    const auto car = Vehicle("F_CAR_TL");
    const auto& wheels = car->GetObject().GetBelow<TireAnimationBehaviour>()->Wheels;
    car->GetObject().SetPosition(move);
    Wait(FrameTime);
    EXPECT_NEAR(wheels.front().steering, steering, .1f);
    EXPECT_EQ(wheels.back().steering, 0);
    const float radius = wheels.back().WheelObject->GetPosition().y;
    EXPECT_NEAR(wheels.back().roll, glm::degrees(move.z / radius), 6);
  }
}

TEST_F(MovingPartsTest, BlueLightsFlashUntilTheyAreSwitchedOff) {
  const auto car = Vehicle("F_CAR_TL");
  const auto lights = car->GetObject().FindBelow("Lights")->GetChildren();
  const auto isLit = [&] { return std::ranges::any_of(lights, [](const auto& light) { return light->IsActive(); }); };
  car->ActivateBlueLight();
  EXPECT_NEAR(Until(isLit), 1.05f, .1f);
  car->DeactivateBlueLight();
  for (int frame = 0; frame < 90; ++frame, Wait(FrameTime)) ASSERT_FALSE(isLit());
}

// A window straight ahead, or no higher than the ladder, leaves a movement with nothing to do.
TEST_F(MovingPartsTest, TheLadderReachesAnyWindowAndFoldsUpInTheTimeGiven) {
  for (const glm::vec3 place : {glm::vec3(0, 1.7f, 9), {0, 4, -14}, {11, 4, 0}, {-9, 5, -6}}) {
    const auto ladder = Vehicle("F_CAR_DL")->GetObject().GetBelow<LadderAnimationBehaviour>();
    const glm::vec3 rest = ladder->personHolder->GetPosition();
    const auto window = SceneObject::Create("Window");
    window->SetPosition(place);
    const auto finishMovement = [&] {
      return Until([&] {
        ladder->UpdateAnimation(FrameTime);
        return ladder->IsNoAnimationRunning();
      });
    };
    ladder->Init(window);
    for (const auto start : {&LadderAnimationBehaviour::MoveLadderUp, &LadderAnimationBehaviour::RotateLadder,
                             &LadderAnimationBehaviour::MoveLadderOutToTarget}) {
      std::invoke(start, *ladder, 1);
      EXPECT_LE(finishMovement(), 1.1f);
    }
    EXPECT_LT(glm::distance(ladder->personHolder->GetPosition(), place), 1.8f);
    EXPECT_NEAR(ladder->cage->GetUp().y, 1, .001f);

    ladder->CleanUpAnimation(3);
    EXPECT_LE(finishMovement(), 3.2f);
    EXPECT_LT(glm::distance(ladder->personHolder->GetPosition(), rest), .01f);
  }
}

TEST_F(MovingPartsTest, TheCranesHookMeetsTheLoadAndSwingsTowardsItsStorage) {
  for (const glm::vec3 place : {glm::vec3(0, 0, 9), {8, 0, -2}, {-7, -1, -9}}) {
    const auto crane = Vehicle("T_CAR_KF")->GetObject().GetBelow<CraneAnimationBehaviour>();
    const auto load = Put("Debris", place);
    const auto getHookAfter = [&](BaseAnimationType turn, RopeAnimationType rope) {
      crane->UpdateCraneBase(1, turn);
      crane->UpdateCraneRope(1, rope);
      crane->UpdateRopeAndHook();
      return crane->Hook->GetPosition();
    };
    crane->Init(*load, false);
    crane->UpdateCraneArmUp(1);
    crane->UpdateCraneArmParts(1);

    const glm::vec3 atLoad = getHookAfter(BaseAnimationType::ToTarget, RopeAnimationType::ToTarget);
    EXPECT_LT(glm::distance(atLoad, place + glm::vec3(0, 1.5f, 0)), .1f);
    EXPECT_GT(getHookAfter(BaseAnimationType::ToTarget, RopeAnimationType::ToLoad).y, atLoad.y + 2);
    const glm::vec3 pivot = crane->Base->GetPosition(), storage = load->StoragePosition->GetPosition();
    const glm::vec3 atStorage = getHookAfter(BaseAnimationType::ToStorage, RopeAnimationType::ToStorage);
    EXPECT_NEAR(GetLevelDistance(atStorage, storage), std::abs(GetLevelDistance(pivot, place) - GetLevelDistance(pivot, storage)), .1f);
  }
}

}  // namespace vantor::test
