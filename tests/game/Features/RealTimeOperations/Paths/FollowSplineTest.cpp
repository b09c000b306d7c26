/*
 * Steps the world in tenths of a second and checks how objects travel along a lane's spline. One
 * test gives a driver an explicit path, the other lets the lane's Init hand out civil cars. Both
 * compare positions with distances worked out from speed or from the lane's points.
 */
#include "engine/Scene/World.h"
#include "game/Features/RealTimeOperations/Paths/AIControlled.h"
#include "game/Features/RealTimeOperations/Paths/CivilPath.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "tests/Support/ExpectLogged.h"

namespace vantor::test {

using namespace realtimeoperations;

namespace {

Ptr<SplineWindow> AddLane(std::vector<glm::vec3> points, bool loops = false) {
  const auto window = SceneObject::Create("Lane")->Add<SplineWindow>();
  window->Points = std::move(points);
  window->Loop = loops;
  return window;
}

// Call this before the lane's Init, which places the registered cars. GetOrAdd lets several cars
// share one target list.
Ptr<SceneObject> AddCivilCar(const Ptr<SplineWindow>& lane) {
  const auto car = SceneObject::Create("Car");
  car->SetActive(false);
  car->Add<FollowSpline>();
  car->Add<CivilCarPath>();
  lane->GetObject().GetOrAdd<CivilPathRef>()->targets.emplace_back(car);
  return car;
}

void StepTenths(int tenths) {
  for (int i = 0; i < tenths; ++i) World::Step(.1f);
}

}  // namespace

TEST(FollowSplineTest, ADriverKeepsItsSpeedOverLongAndShortConnectionsAndTakesItsPathAtForks) {
  const auto lane = AddLane({{0, 0, 0}, {0, 0, 3}, {0, 0, 60}, {0, 0, 62}});
  const auto& spline = *lane->GetSpline();
  const auto car = SceneObject::Create("Car");
  const auto driver = car->Add<AIControlled>();
  const auto follower = car->Add<FollowSpline>();
  driver->speed = 10;
  follower->SetSpline(lane);
  follower->InitFollowSpline();
  // Four points have ids 0 to 3, so 4 is refused.
  EXPECT_FALSE(follower->StartMoving(4));
  EXPECT_FALSE(follower->StartMoving(0, 1));

  car->SetPosition(spline[3]->position);
  driver->SetPath({spline[3], spline[2], spline[1]});  // against the lane
  ASSERT_TRUE(follower->StartMoving(3));
  StepTenths(1);
  // One step covers 10 m/s × 0.1 s × 0.1 = 0.1 m, hence 62 - 0.1 = 61.9.
  EXPECT_NEAR(car->GetPosition().z, 61.9f, .02f) << "it starts at a tenth of its speed";
  StepTenths(5);
  const float before = car->GetPosition().z;
  StepTenths(30);
  EXPECT_NEAR(before - car->GetPosition().z, 30, .1f);
  EXPECT_LT(car->GetForward().z, -.99f);
  StepTenths(60);
  // At most 32 m were left and 6 s at full speed cover 60 m, so it has long been standing at
  // waypoint 1.
  EXPECT_NEAR(car->GetPosition().z, 3, .02f) << "it waits where its path ends";
}

TEST(FollowSplineTest, CivilTrafficStartsApartAndReturnsToTheRootAtTheEnd) {
  FailOnLoggedFaults();
  const auto lane = AddLane({{0, 0, 0}, {0, 0, 18}, {0, 0, 36}});
  const auto first = AddCivilCar(lane), second = AddCivilCar(lane), surplus = AddCivilCar(lane);
  {
    // The block limits the expected message to Init, which finds room for two cars on this lane
    // but not for a third.
    const auto tooMany = ExpectLogged("more civil targets");
    lane->Init();
  }
  StepTenths(1);
  EXPECT_NEAR(glm::distance(first->GetPosition(), second->GetPosition()), 18, .1f);
  EXPECT_FALSE(surplus->IsActive());

  const auto leader = first->GetPosition().z > second->GetPosition().z ? first : second;
  StepTenths(50);
  // The leader began at z = 18 or beyond, so a z near 5 means that it reached 36 and started again
  // from 0.
  EXPECT_NEAR(leader->GetPosition().z, 5, .5f);
}

}  // namespace vantor::test
