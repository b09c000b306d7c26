/*
 * Drives a simulated lorry down a straight lane past a fixed obstacle and checks where its
 * footprints lie. The fixture builds the lane, and Drive collects one footprint per station, so a
 * test can look at the whole trip and not only its end.
 */
#include <gtest/gtest.h>

#include "game/Features/RealTimeOperations/Paths/Course.h"
#include "game/Features/RealTimeOperations/Paths/NetworkBuilder.h"

namespace vantor::test {

using namespace realtimeoperations;

// A lorry on 60 m of lane along z.
class CourseTest : public testing::Test {
 protected:
  CourseTest() {
    NetworkBuilder builder;
    builder.AddLane({{0, 0, 0}, {0, 0, 25}, {0, 0, 60}}, false);
    lane = builder.Finish();
  }

  // Plans again at every station, as a driver does, and returns the places that it passes.
  std::vector<Footprint> Drive(const WaypointList& path, const Footprint& obstacle) const {
    Course course(*lane, path, {.HalfWidth = 1.25f, .HalfLength = 3.7f});
    std::vector<Footprint> places;
    for (int station = 0; station <= course.GetLastStation(); ++station) {
      // The plan for a station comes before its footprint is read, so each place reflects the
      // latest plan. The callback ignores its argument: the obstacle stands still.
      course.Plan(station, [&](int) { return std::vector{obstacle}; });
      places.push_back(course.GetFootprint(float(station)));
    }
    return places;
  }

  Ptr<Spline> lane;
};

TEST_F(CourseTest, PassesAWreckOnTheSideOfTheRoadAndReturnsToThePath) {
  const Footprint wreck{.Centre = {0, 30}, .Forward = {.6f, .8f}, .HalfWidth = 1, .HalfLength = 2.2f};
  // Both directions expect x below -3 at station 30, so the passing side belongs to the lane, not
  // to the direction of travel.
  const auto along = lane->waypoints, against = WaypointList(along.rbegin(), along.rend());
  for (const auto& path : {along, against}) {
    const auto places = Drive(path, wreck);
    for (const auto& place : places) EXPECT_EQ(place.GetOverlap(wreck), 0) << place.Centre.y;
    EXPECT_LT(places[30].Centre.x, -3) << "the other lane lies to the left of this one's direction";
    EXPECT_EQ(places[10].Centre.x, 0);
    EXPECT_LT(glm::distance(places.back().Centre, Footprint::OnGround(path.back()->position)), .01f);
  }
}

TEST_F(CourseTest, EndsOnItsStopWhateverStandsThere) {
  // The wall is 40 m wide, which leaves no way round.
  const Footprint wall{.Centre = {0, 30}, .HalfWidth = 20, .HalfLength = 1}, onTheStop{.Centre = {0, 58}, .HalfWidth = 1, .HalfLength = 2};
  for (const auto& obstacle : {wall, onTheStop}) EXPECT_EQ(Drive(lane->waypoints, obstacle).back().Centre.x, 0);
}

}  // namespace vantor::test
