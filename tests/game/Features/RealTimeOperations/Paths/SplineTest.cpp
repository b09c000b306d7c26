/*
 * Checks route search, nearest waypoint lookup, spline editing and the joining of way nodes into
 * one network. Most tests build a small spline from flat points and pairs of ids, then compare the
 * route found as a list of ids. The expected routes follow from the lengths of the alternatives,
 * so moving a point can change which one wins.
 */
#include <gmock/gmock.h>

#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Paths/AstarPath.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Paths/WayNode.h"
#include "tests/Support/ExpectLogged.h"

namespace vantor::test {

using namespace realtimeoperations;
using testing::ElementsAre;

namespace {

// Ids follow the order of the points, and the connections refer to them. The second coordinate of
// a point becomes z. Each pair is one-way, from the first id to the second.
Ptr<Spline> MakeSpline(const std::vector<glm::vec2>& points, const std::vector<std::pair<int, int>>& connections) {
  const auto spline = New<Spline>();
  for (const auto& point : points) spline->AddPoint({point.x, 0, point.y});
  for (const auto& [from, to] : connections) spline->ConnectSubway(from, to);
  return spline;
}

// Gives an empty list where no path exists.
std::vector<int> SearchIds(const Ptr<Spline>& spline, int from, int to) {
  std::vector<int> ids;
  for (const auto& waypoint : New<AstarPath>(spline)->GetPath(*(*spline)[from], *(*spline)[to])) ids.push_back(waypoint->id);
  return ids;
}

// From 0 to 3 either through 1 on the straight line, or through 2 at a side.
Ptr<Spline> MakeBypass(float side) { return MakeSpline({{0, 0}, {0, 20}, {side, 20}, {0, 40}}, {{0, 1}, {1, 3}, {0, 2}, {2, 3}}); }

Ptr<WayNode> AddWayNode(glm::vec3 position, const Ptr<WayNode>& from = nullptr) {
  const auto node = SceneObject::Create("Node")->Add<WayNode>();
  node->GetObject().SetPosition(position);
  if (from) from->To.emplace_back(node);
  return node;
}

}  // namespace

TEST(AstarPathTest, BlockedNodesAreAvoidedAsFarAsTheDetourPays) {
  struct Case {
    const char* What;
    float Side;
    bool IsOccupied;
    int ObjectiveBlocks, Through;
  };
  const auto parked = SceneObject::Create("Parked");
  // The direct way is 40 m. With a side of 12 the bypass is 2 × √(20² + 12²) ≈ 46.6 m, about 7 m
  // more. Together the cases place the cost of an occupied node between 7 and 17 m, that of one
  // objective block above 560 m and that of two below 1160 m.
  for (const auto& [what, side, isOccupied, blocks, through] :
       {Case{"free", 5, false, 0, 1}, Case{"a tie goes to the lower id", 0, false, 0, 1}, Case{"occupied, 7 m detour", 12, true, 0, 2},
        Case{"occupied, 17 m detour", 20, true, 0, 1}, Case{"wreck, 560 m detour", 300, false, 1, 2},
        Case{"wreck, 1160 m detour", 600, false, 2, 1}}) {
    const auto spline = MakeBypass(side);
    if (isOccupied) (*spline)[1]->blockedBy = parked;
    (*spline)[1]->blockedByObjective = blocks;
    EXPECT_THAT(SearchIds(spline, 0, 3), ElementsAre(0, through, 3)) << what;
  }
}

TEST(AstarPathTest, OnlyTwoWayConnectionsAreDrivenBackwardsAndOnlyIfThatIsClearlyShorter) {
  // A one-way triangle, searched from 1 to 0: either onward through 2 or back along the 20 m
  // connection. The way back is open only if waypoint 0, where that connection starts, is marked.
  const auto loop = [](float side, bool isTwoWay) {
    const auto spline = MakeSpline({{0, 0}, {0, 20}, {side, 10}}, {{0, 1}, {1, 2}, {2, 0}});
    (*spline)[0]->biDirectionalPoint = isTwoWay;
    return SearchIds(spline, 1, 0);
  };
  EXPECT_THAT(loop(8, false), ElementsAre(1, 2, 0));
  EXPECT_THAT(loop(8, true), ElementsAre(1, 0));     // 25.6 m against 20 m × 1.2
  EXPECT_THAT(loop(6, true), ElementsAre(1, 2, 0));  // 23.3 m
}

TEST(AstarPathTest, UnconnectedEndsGiveAnErrorAndNoPath) {
  FailOnLoggedFaults();
  const auto spline = MakeBypass(5);
  EXPECT_THAT(SearchIds(spline, 1, 1), ElementsAre(1));
  // Declared after the first search, so a message logged there would still fail the test. Waypoint
  // 3 has no connection leading out, so nothing can be reached from it.
  const auto stuck = ExpectLogged("No path on the splines found");
  EXPECT_THAT(SearchIds(spline, 3, 0), ElementsAre());
}

TEST(WaypointGridTest, FindsWhatASearchThroughAllNodesFinds) {
  // A fixed seed repeats the same points in each run, so a failure can be reproduced.
  core::Random::Seed(1);
  const auto anywhere = [](glm::vec3 reach) {
    return reach * glm::vec3(core::Random::Between(-1.f, 1.f), core::Random::Between(-1.f, 1.f), core::Random::Between(-1.f, 1.f));
  };
  // A box, a line and a single point: the last two give the grid no width in some or all
  // directions. Places reach out to 130, so many lie outside the grid.
  for (const glm::vec3 extent : {glm::vec3(100, 5, 60), glm::vec3(0, 0, 80), glm::vec3(0)}) {
    const auto spline = New<Spline>();
    for (int i = 0; i < 90; ++i) spline->AddPoint(anywhere(extent));
    const WaypointGrid grid(spline->waypoints);
    for (int i = 0; i < 200; ++i) {
      const auto place = anywhere(glm::vec3(130));
      const auto distance = [&](const Ptr<Waypoint>& waypoint) { return glm::distance(waypoint->position, place); };
      // With equal distances min returns the first waypoint, so for the 90 coinciding points the
      // grid must settle on the first as well.
      ASSERT_EQ(grid.FindClosestWaypoint(place), std::ranges::min(spline->waypoints, {}, distance));
    }
  }
  EXPECT_FALSE(WaypointGrid({}).FindClosestWaypoint({}));
}

TEST(SplineTest, EditingKeepsCurvesAndTheirWayBack) {
  const auto spline = MakeSpline({{9, 9}, {0, 0}, {10, 10}, {10, 30}}, {{2, 3}});
  spline->Connect({1, 2, {0, 0, 6}, {4, 0, 10}});
  // Taken before the edits. The checks on it below show that the copy shares no changes with the
  // spline.
  const auto original = Spline::CreateSpline(spline);
  const auto quarter = spline->GetPointAtTime(.25f, 1, 0);

  spline->Subdivide(1, 0);
  spline->CleanSpline();  // drops the lone first node, so all ids move down
  ASSERT_EQ(spline->Length(), 4);
  // The curve is halved, so its quarter point is now the middle of the first half. The new
  // waypoint has moved from id 4 to 3, and the way back from there must meet the same point.
  EXPECT_LT(glm::distance(spline->GetPointAtTime(.5f, 0, 0), quarter), 1e-4f);
  EXPECT_LT(glm::distance(spline->GetPointAtTimeReversed(.5f, 3, 0), quarter), 1e-4f);
  EXPECT_FALSE(spline->Equals(*original));

  spline->RemovePointClean(3);
  EXPECT_THAT(SearchIds(spline, 0, 2), ElementsAre(0, 1, 2));
  spline->Merge(0, 1);
  EXPECT_THAT(SearchIds(spline, 0, 1), ElementsAre(0, 1));
  EXPECT_EQ(original->Length(), 4);
}

TEST(SplineWindowTest, JoinsPiecesThatTouchAndBranchesToStopsBesideThem) {
  const auto entry = AddWayNode({0, 0, 0});
  AddWayNode({0, 0, 20}, entry);
  const auto exit = AddWayNode({0, 0, 40}, AddWayNode({.3f, 0, 20}));
  const auto stop = AddWayNode({4, 0, 22});
  // The stop has no links and is inactive, yet it must still become part of the network.
  stop->GetObject().SetActive(false);
  AddWayNode({2, 0, 10})->Path = ShipPathTag;
  const auto streets = SceneObject::Create("Streets");
  streets->Tag = VehiclePathTag;
  const auto spline = streets->Add<SplineWindow>()->GetSpline();

  const auto search = New<AstarPath>(spline);
  const auto in = search->GetPath(*entry->Point, *stop->Point), out = search->GetPath(*stop->Point, *exit->Point);
  ASSERT_EQ(in.size(), 3);
  ASSERT_EQ(out.size(), 3);
  // The branches leave and rejoin the road about 7 m before and after the stop: 22 - 7 = 15 and 22
  // + 7 = 29.
  EXPECT_NEAR(in[1]->position.z, 15, 1.1f);
  EXPECT_NEAR(out[1]->position.z, 29, 1.1f);
  EXPECT_THAT(search->GetPath(*entry->Point, *exit->Point), testing::Not(testing::Contains(stop->Point)));
  // Five vehicle nodes, less one for the pair that touches at z = 20, plus two branch points. The
  // ship node is not counted.
  EXPECT_EQ(spline->Length(), 6);
}

}  // namespace vantor::test
