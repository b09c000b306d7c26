#include "engine/Graphics/Model.h"
#include "engine/Scene/World.h"
#include "game/Core/Random.h"
#include "game/Dressing/HQAmbientPersonController.h"
#include "game/Dressing/HQAmbientPersonSpawnLogic.h"
#include "game/Features/Features.h"
#include "game/Shell/Quality/QualityManager.h"

namespace vantor::dressing {

using shell::QualityLevel;
using shell::QualityManager;

struct AmbientPersonsTest : testing::Test {
  void SetUp() override {
    RegisterFeatures();
    core::Random::Seed(1);
    path = SceneObject::Create("Path");
    for (const auto place : {glm::vec3(0), glm::vec3(6, 0, 0), glm::vec3(6, 0, 4)})
      SceneObject::Create("Waypoint", path)->SetLocalPosition(place);
    path->GetChildren().back()->SetEulerAngles({0, 180, 0});
  }
  Ptr<HQAmbientPersonSpawnLogic> AddPerson(const Ptr<SceneObject>& parent = nullptr) const {
    const auto point = World::Instantiate("dressing/AmbientPerson", parent)->Get<HQAmbientPersonSpawnLogic>();
    point->Models = {"man", "woman"};
    point->Paths = {path};
    return point;
  }
  static float StepUntil(const std::function<bool()>& condition, float framesPerSecond = 30) {
    for (float seconds = 0; seconds < 90; seconds += 1 / framesPerSecond) {
      if (condition()) return seconds;
      World::Step(1 / framesPerSecond);
    }
    throw InvalidOperationError("This does not come about.");
  }
  Ptr<SceneObject> path;
};

TEST_F(AmbientPersonsTest, APersonWalksTheWayOutActsAndGoesBack) {
  for (const float framesPerSecond : {30.f, 120.f}) {
    const auto point = AddPerson();
    const auto& person = point->AmbientPerson->GetObject();
    const auto isAt = [&](glm::vec3 place) { return glm::distance(person.GetPosition(), place) < .05f; };
    StepUntil([&] { return point->IsAmbientPersonActive(); }, framesPerSecond);
    EXPECT_TRUE(isAt({0, 0, 0}));
    EXPECT_FALSE(person.Get<Model>()->GetModelName().empty());
    EXPECT_NEAR(StepUntil([&] { return isAt({6, 0, 4}); }, framesPerSecond), 1 + 10 / 1.2f, .2f);
    StepUntil([&] { return person.GetForward().z < -.99f; }, framesPerSecond);
    EXPECT_GT(StepUntil([&] { return !isAt({6, 0, 4}); }, framesPerSecond), 2);
    EXPECT_NEAR(StepUntil([&] { return !point->IsAmbientPersonActive(); }, framesPerSecond), 1 + 10 / 1.2f, .2f);
    EXPECT_TRUE(isAt({0, 0, 0}));
    EXPECT_LT(StepUntil([&] { return point->IsAmbientPersonActive(); }, framesPerSecond), .1f) << "the interval has long passed";
    point->GetObject().DestroyNow();
  }
}

TEST_F(AmbientPersonsTest, AGroupComesTogetherAndAgainWhenAllHaveGone) {
  const auto object = SceneObject::Create("Group");
  object->Add<HQAmbientPersonController>()->SpawnDelay = 3;
  const auto first = AddPerson(object), second = AddPerson(object);
  StepUntil([&] { return first->IsAmbientPersonActive(); });
  EXPECT_NEAR(StepUntil([&] { return second->IsAmbientPersonActive(); }), 3, .1f);
  StepUntil([&] { return !first->IsAmbientPersonActive(); });
  EXPECT_NEAR(StepUntil([&] { return first->IsAmbientPersonActive(); }), 3 + 1, .6f);

  QualityManager::SetLevel(QualityLevel::Low);
  StepUntil([&] { return !first->IsAmbientPersonActive() && !second->IsAmbientPersonActive(); });
  EXPECT_THROW(StepUntil([&] { return first->IsAmbientPersonActive(); }), InvalidOperationError);
}

}  // namespace vantor::dressing
