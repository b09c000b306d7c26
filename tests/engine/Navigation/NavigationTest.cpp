/*
 * Checks navigation through scene objects: agents, grounds, obstacles and scenery are components,
 * and the mesh follows as they come, change and go. Make places an object and gives it the
 * component, and WalkTo steps the whole world until the agent arrives. Queries such as FindPath
 * and FindThings are asked of Navigation directly, without an agent.
 */
#include "engine/Graphics/Model.h"
#include "engine/Graphics/ModelShape.h"
#include "engine/Navigation/Navigation.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "tests/Support/Simulate.h"

namespace vantor::engine {
namespace {

struct NavigationTest : ::testing::Test {
  NavigationTest() { Navigation::Register(); }
  template <class T>
  static Ptr<T> Make(glm::vec3 position) {
    auto object = SceneObject::Create("object");
    // The position is set first, so the component starts in its place.
    object->SetPosition(position);
    return object->Add<T>();
  }
  // Seconds on the way.
  static float WalkTo(NavigationAgent& agent, glm::vec3 goal) {
    agent.SetDestination(goal);
    float time = 0;
    // Gives up after 60 seconds, so an agent that gets stuck fails the test instead of hanging it.
    for (; time < 60 && (agent.IsPathPending() || agent.GetRemainingDistance() > 0.1f); time += 1 / 30.f) World::Step(1 / 30.f);
    return time;
  }
};

TEST_F(NavigationTest, PersonsWalkAcrossTheSceneAroundWhatStandsThere) {
  // The person exists before any ground does and must find its way onto the mesh once there is
  // one.
  auto person = Make<NavigationAgent>({-10, 0.5f, 0});
  EXPECT_FALSE(person->IsOnMesh());
  Make<NavigationGround>({0, 0, 0})->Size = {40, 40};
  auto house = Make<BoxCollider>({0, 0, 0});
  house->Size = {4, 4, 10};
  auto obstacle = house->GetObject().Add<NavigationObstacle>();

  // The way around the house is about 23 long, and the agent covers 3.5 a second.
  EXPECT_NEAR(WalkTo(*person, {10, 0, 0}), 23 / 3.5f, 1);
  EXPECT_NEAR(glm::distance(person->GetObject().GetPosition(), {10, 0, 0}), 0, 0.11);
  EXPECT_GT(person->GetObject().GetForward().x, 0.5f);

  EXPECT_EQ(Navigation::FindThings().size(), 1);
  // The object passed in is left out of the result, and the house was the sole thing.
  EXPECT_TRUE(Navigation::FindThings(&house->GetObject()).empty());

  // Without carving the house leaves no hole in the mesh, so the way back is the straight 20.
  obstacle->Carves = false;
  EXPECT_TRUE(Navigation::FindThings().empty());
  EXPECT_NEAR(WalkTo(*person, {-10, 0, 0}), 20 / 3.5f, 0.5);
  EXPECT_EQ(person->GetDestination(), glm::vec3(-10, 0, 0));
}

TEST_F(NavigationTest, SceneryIsSolidBetweenKneeAndHead) {
  const auto addBox = [](MeshData& mesh, float width, float bottom, float top) {
    // Faces are cut into triangles that fan out from corner 0: four corners give (0, 1, 2) and (0,
    // 2, 3). Vertices are not shared, so an index is the vertex count before the push.
    for (const auto& face : ModelShape{.Kind = "box", .Size = {width, top - bottom, width}}.MakeFaces())
      for (size_t i = 2; i < face.size(); ++i)
        for (const size_t corner : {size_t(0), i - 1, i}) {
          mesh.Indices.push_back(uint32_t(mesh.Vertices.size()));
          mesh.Vertices.push_back({.Position = face[corner] + glm::vec3(0, bottom, 0)});
          mesh.Bounds.Add(mesh.Vertices.back().Position);
        }
  };
  Make<NavigationGround>({0, 0, 0})->Size = {40, 40};
  const auto scenery = Make<NavigationScenery>({0, 0, 0});
  // What is 0.3 high can be stepped over, and what begins at 2.5 can be walked under. A post 0.1
  // wide blocks and is a thing; a block 16 wide blocks but is too big for one. With a Pavement, a
  // flat slab is added around the box, and the box must still be judged by itself.
  const struct {
    float Width, Bottom, Top;
    bool IsInTheWay, IsAThing;
    float Pavement = 0;
  } cases[] = {{2, 0, .3f, false, false},        {.1f, 0, 1, true, true},    {2, 0, 1, true, true},
               {16, 0, 6, true, false},          {2, 2.5f, 5, false, false}, {8, 0, 6, true, false, 18},
               {8, 2.5f, 2.7f, false, false, 18}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::PrintToString(std::array{c.Width, c.Bottom, c.Top}));
    const auto mesh = std::make_shared<MeshData>();
    addBox(*mesh, c.Width, c.Bottom, c.Top);
    if (c.Pavement > 0) addBox(*mesh, c.Pavement, -.1f, .05f);
    scenery->GetObject().GetOrAdd<Model>()->SetMesh(mesh);
    // Switching it off and on makes the scenery take up the mesh it was just given.
    scenery->SetEnabled(false);
    scenery->SetEnabled(true);
    // The short reach accepts free ground right at the origin, not beside the box.
    EXPECT_EQ(Navigation::FindNearestPoint({0, 0, 0}, .2f).has_value(), !c.IsInTheWay);
    EXPECT_EQ(Navigation::FindThings().size(), size_t(c.IsAThing));
  }
}

TEST_F(NavigationTest, AgentsLetOthersMoveTheirObject) {
  Make<NavigationGround>({0, 0, 0})->Size = {40, 40};
  auto person = Make<NavigationAgent>({0, 0, 0});
  person->SetDestination({0, 0, 15});
  test::Simulate(1);
  // The object is moved from outside, and the agent must continue from there instead of pulling it
  // back.
  person->GetObject().SetPosition({12, 0, 0});
  test::Simulate(1);
  EXPECT_GT(person->GetObject().GetPosition().x, 8) << "it goes on from there";
  EXPECT_GT(person->GetVelocity().z, 1);

  // Warping puts the agent down on the ground, so y = 3 becomes 0, and ends the earlier walk.
  EXPECT_TRUE(person->Warp({-15, 3, 0}));
  test::Simulate(1);
  EXPECT_EQ(person->GetObject().GetPosition(), glm::vec3(-15, 0, 0));
  // The agent may walk on, but its object must stay where it is.
  person->MovesObject = false;
  person->SetDestination({0, 0, 15});
  test::Simulate(1);
  EXPECT_EQ(person->GetObject().GetPosition(), glm::vec3(-15, 0, 0));
  EXPECT_FALSE(person->Warp({200, 0, 0}));
}

TEST_F(NavigationTest, TheMeshFollowsTheLoadedGrounds) {
  EXPECT_FALSE(Navigation::FindNearestPoint({0, 0, 0}, 100));
  auto first = Make<NavigationGround>({0, 0, 0}), second = Make<NavigationGround>({10, 0, 0});
  second->Area = 3;
  auto person = Make<NavigationAgent>({0, 0, 0});
  // Areas are a bit mask, so 1 << 3 admits just the second ground, whose near edge is at x = 5.
  EXPECT_NEAR(Navigation::FindNearestPoint({0, 0, 0}, 100, 1 << 3)->x, 5, 0.3);
  EXPECT_EQ(Navigation::FindPath({-3, 0, 0}, {13, 0, 0}).Length(), 16);
  second->GetObject().DestroyNow();
  // With the second ground gone the path ends at the first one's edge, about 8 from the start.
  EXPECT_TRUE(Navigation::FindPath({-3, 0, 0}, {13, 0, 0}).Length() < 9);
  first->GetObject().DestroyNow();
  World::Step(0.03f);
  EXPECT_FALSE(person->IsOnMesh());
}

}  // namespace
}  // namespace vantor::engine
