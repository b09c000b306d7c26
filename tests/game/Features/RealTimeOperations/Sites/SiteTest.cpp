#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Navigation/Navigation.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "game/Core/Localization.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/ReservedPosition.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/AstarPath.h"
#include "game/Features/RealTimeOperations/Paths/Course.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/content/ServerData.h"

namespace vantor::test {

// Starts each event and checks, without playing it, that its site has what the units will need.
class SiteTest : public testing::TestWithParam<std::string> {
 protected:
  using Category = realtimeoperations::WayPointCategories;
  using Kind = realtimeoperations::ObjectivesKind;
  using Target = realtimeoperations::VantorBaseObject;
  using Footprint = realtimeoperations::Footprint;

  static constexpr float WaterRange = 25, ArmsReach = 3, Clearance = 4;

  void SetUp() override {
    for (const auto& mission : content::LoadServerData("missions"))
      if (mission.at("identifier") == GetParam()) {
        units = content::Ids(mission.at("forces"));
        mostVehicles = mission.at("max_vehicle");
      }
    GameDriver::StartOperation(GetParam(), 1);
    GameDriver::Step(45);  // until the injured lie and the flames burn
    GameDriver::Picture("site_" + GetParam());
  }

  static realtimeoperations::WaypointList Stops(std::string_view network, Category category) {
    return realtimeoperations::SplineWindow::FindTagged(network)->GetSpline()->GetWaypoints(category);
  }

  static float Distance(glm::vec3 place, const Target& target) {
    const auto box = target.Get<BoxCollider>();
    return glm::distance(place, box ? box->GetBounds().ClosestPoint(place) : target.GetPosition());
  }

  static void ExpectConnected(std::string_view network, size_t homes) {
    SCOPED_TRACE(network);
    const auto entries = Stops(network, Category::MAP_ENTRY), exits = Stops(network, Category::MAP_EXIT);
    ASSERT_FALSE(entries.empty() || exits.empty());
    EXPECT_GE(Stops(network, Category::HOME_POSITION).size(), homes);
    const auto ways = realtimeoperations::SplineWindow::FindTagged(network)->GetSpline();
    const auto search = New<realtimeoperations::AstarPath>(ways);
    for (const auto& stop : *ways) {
      if (stop->categories.empty()) continue;
      EXPECT_FALSE(search->GetPath(*entries[0], *stop).empty()) << Value(stop->position).ToText();
      EXPECT_FALSE(search->GetPath(*stop, *exits[0]).empty()) << Value(stop->position).ToText();
    }
  }

  // Vehicles know no obstacles, so a stop or the branch to it must not lie in one, nor a stop on a home.
  static void ExpectClearStops() {
    const auto& ways = *realtimeoperations::SplineWindow::FindTagged(realtimeoperations::VehiclePathTag)->GetSpline();
    for (const auto& stop : ways) {
      if (stop->categories.empty() || stop->Is(Category::MAP_ENTRY) || stop->Is(Category::MAP_EXIT)) continue;
      if (stop->Is(Category::CRANE) || stop->Is(Category::DLF_POSITION) || stop->Is(Category::EXTINGUISH))
        for (const auto& home : Stops(realtimeoperations::VehiclePathTag, Category::HOME_POSITION))
          EXPECT_GT(glm::distance(stop->position, home->position), Clearance) << "the stop " << Value(stop->position).ToText();
      for (const float part : {0.f, .2f, .4f, .6f, .8f}) {
        const auto point = ways.GetPointAtTimeReversed(part, stop->id, 0);
        EXPECT_TRUE(Navigation::FindNearestPoint(point, 1))
            << "the way to " << ToName(stop->categories[0]) << " " << Value(stop->position).ToText() << " at " << Value(point).ToText();
      }
    }
  }

  // Whether one of the event's units stops there.
  bool IsUsed(const realtimeoperations::Waypoint& stop) const {
    static const std::multimap<Category, std::string> users{{Category::EXTINGUISH, "F_CAR_TL"},
                                                            {Category::EXTINGUISH, "F_CAR_LB"},
                                                            {Category::DLF_POSITION, "F_CAR_DL"},
                                                            {Category::CRANE, "T_CAR_KF"},
                                                            {Category::TD_TT_TOW_POSITION, "T_CAR_AW"}};
    if (stop.categories.empty() || stop.Is(Category::MAP_ENTRY) || stop.Is(Category::MAP_EXIT)) return false;
    const auto [first, last] = users.equal_range(stop.categories[0]);
    return first == last || std::any_of(first, last, [&](const auto& user) { return units.contains(user.second); });
  }

  // In the last metres before its stop, a vehicle has no room to steer round anything.
  void ExpectNothingWhereVehiclesStop(std::string_view network, glm::vec3 size, int lastMetres) const {
    constexpr float heeded = 4.2f;  // no vehicle takes a stop while somebody lies so near to it
    const auto& ways = *realtimeoperations::SplineWindow::FindTagged(network)->GetSpline();
    for (const auto& stop : ways) {
      if (!IsUsed(*stop)) continue;
      const realtimeoperations::Course course(ways, {ways[stop->reversedWays.front()], stop}, Footprint::OfBox({}, {0, 0, 1}, size));
      for (int station = course.GetLastStation() - lastMetres; station <= course.GetLastStation(); ++station)
        for (const auto& thing : Navigation::FindThings())
          EXPECT_EQ(course.GetFootprint(float(station)).GetOverlap(Footprint::OfBox(thing)), 0)
              << "the stop " << Value(stop->position).ToText() << " and what stands at " << Value(thing.Place.Position).ToText();
      const auto parked = course.GetFootprint(float(course.GetLastStation()));
      for (const auto& person : realtimeoperations::VantorEnviroment::Current().HumanList) {
        if (!person->IsInjured() || glm::distance(stop->position, person->GetPosition()) < heeded) continue;
        const auto body = Footprint::OfBox(person->GetPosition(), person->GetObject().GetForward(), {1.4f, 0, 2.6f});
        EXPECT_EQ(parked.GetOverlap(body), 0) << "the stop " << Value(stop->position).ToText() << " and " << person->Name;
      }
    }
  }

  // Whoever is behind a tree can be neither seen nor touched. Wider models are whole lots, and mostly air.
  static void ExpectInView(const std::vector<glm::vec3>& places) {
    constexpr float tall = 2.5f, wide = 8, step = .5f, reach = 10;
    for (const auto& model : World::FindAll<Model>()) {
      const auto bounds = model->GetBounds();
      const auto size = bounds.Size();
      if (size.y < tall || std::max(size.x, size.z) > wide || model->GetObject().GetInParents<Target>()) continue;
      const auto hides = [&](glm::vec3 place) {
        for (float ahead = 1; ahead < reach; ahead += step)
          if (bounds.Contains(place - Camera::GetMain()->GetObject().GetForward() * ahead)) return true;
        return false;
      };
      for (const auto place : places)
        EXPECT_FALSE(hides(place)) << model->GetModelName() << " at " << Value(bounds.Centre()).ToText() << " hides "
                                   << Value(place).ToText();
    }
  }

  // The tow truck turns its ramp to the wreck, and needs that much room.
  static void ExpectRoomForTowing(realtimeoperations::Car& wreck) {
    for (const auto& stop : wreck.GetTowCarNodes()) {
      const auto forward = glm::normalize(stop->position - wreck.GetPosition()), right = glm::cross(glm::vec3(0, 1, 0), forward);
      auto neighbours = Stops(realtimeoperations::VehiclePathTag, Category::HOME_POSITION);
      for (const auto& other : realtimeoperations::VantorEnviroment::Current().TowCarList)
        if (other != &wreck) std::ranges::copy(other->GetTowCarNodes(), std::back_inserter(neighbours));
      for (const float along : {-3.f, 0.f, 3.f}) {
        const auto point = stop->position + forward * along;
        ASSERT_TRUE(Navigation::FindNearestPoint(point - right, .5f) && Navigation::FindNearestPoint(point + right, .5f)) << along;
        for (const auto& other : neighbours) ASSERT_GT(glm::distance(point, other->position), Clearance) << Value(other->position).ToText();
      }
    }
  }

  // A crane swings its load towards the storage place without changing its reach, and must not set it down on a patient.
  static void ExpectRoomForLoads() {
    const auto cranes = Stops(realtimeoperations::VehiclePathTag, Category::CRANE);
    const auto onMap = [](glm::vec3 place) { return glm::vec2(place.x, place.z); };
    const auto& environment = realtimeoperations::VantorEnviroment::Current();
    for (const auto& load : environment.LiftableObjects) {
      if (!load->StoragePosition) continue;
      const auto stop = realtimeoperations::Spline::GetNearestWaypoint(cranes, load->GetPosition());
      ASSERT_TRUE(stop) << load->Name;
      const auto crane = onMap(stop->position);
      const float reach = glm::distance(crane, onMap(load->GetPosition()));
      const auto place = crane + glm::normalize(onMap(load->StoragePosition->GetPosition()) - crane) * reach;
      for (const auto& person : environment.HumanList)
        if (person->IsInjured())
          EXPECT_GT(glm::distance(place, onMap(person->GetPosition())), ArmsReach) << load->Name << " on " << person->Name;
    }
  }

  // Low things are mostly flowers and the like, with room between them.
  static void ExpectNothingOn(const realtimeoperations::Human& patient) {
    constexpr float tall = 1;
    const auto body = Footprint::OfBox(patient.GetPosition(), patient.GetObject().GetForward(), {.5f, 0, 1.8f});
    for (const auto& thing : Navigation::FindThings(&patient.GetObject()))
      if (thing.Size.y > tall) EXPECT_EQ(body.GetOverlap(Footprint::OfBox(thing)), 0) << patient.Name;
  }

  // Units take cover, fetch water and repair where they don't kneel on a patient.
  static void ExpectRoomForUnits(const realtimeoperations::Human& patient) {
    constexpr float room = 1.8f;
    const auto expectRoomAt = [&](glm::vec3 place, std::string_view user) {
      EXPECT_GT(glm::distance(patient.GetPosition(), place), room) << patient.Name << " and " << user << " at " << Value(place).ToText();
    };
    for (const auto& cover : World::FindAll<realtimeoperations::ReservedPosition>(true)) expectRoomAt(cover->GetPosition(), "the cover");
    for (const auto& object : World::FindAll<realtimeoperations::SimpleObject>())
      if (object->ActorPosition) expectRoomAt(object->ActorPosition->GetPosition(), "who works on " + object->Name);
  }

  // An officer stays there for the whole fight, and is not to stand in a car.
  static void ExpectNothingAtCovers() {
    for (const auto& cover : World::FindAll<realtimeoperations::ReservedPosition>(true)) {
      const auto officer = Footprint::OfBox(cover->GetPosition(), cover->GetObject().GetForward(), {.6f, 0, .6f});
      for (const auto& thing : Navigation::FindThings())
        EXPECT_EQ(officer.GetOverlap(Footprint::OfBox(thing)), 0)
            << "the cover " << Value(cover->GetPosition()).ToText() << " and what stands at " << Value(thing.Place.Position).ToText();
    }
  }

  // The driver of a wreck is treated beside it, and not between the wheels of the next one.
  static void ExpectRoomForTheFreed(const realtimeoperations::Car& wreck) {
    constexpr float tall = 1;
    for (const auto& place : wreck.RescuedPassengerPositions) {
      const auto room = Footprint::OfBox(place->GetPosition(), place->GetForward(), {2, 0, 2.8f});
      for (const auto& thing : Navigation::FindThings(&wreck.GetObject()))
        if (thing.Size.y > tall)
          EXPECT_EQ(room.GetOverlap(Footprint::OfBox(thing)), 0)
              << wreck.Name << " and what stands at " << Value(thing.Place.Position).ToText();
    }
  }

  // Those who treat a found person and carry him away kneel on either side of him.
  static void ExpectRoomAtSearchSpots() {
    constexpr float reach = .5f, aside = .8f;
    for (const auto& spot : realtimeoperations::VantorEnviroment::Current().MissingPersonList) {
      if (!spot) continue;  // of a site that is not played
      for (const float side : {-aside, aside})
        EXPECT_TRUE(Navigation::FindNearestPoint(spot->GetObject().ToWorld({side, 0, -.5f}), reach))
            << Value(spot->GetPosition()).ToText() << " at " << side;
    }
  }

  static void ExpectFootpaths(const Target& target) {
    const auto object = target.Get<realtimeoperations::SimpleObject>();
    const auto goal = object && object->ActorPosition ? object->ActorPosition->GetPosition() : target.GetPosition();
    for (const auto& home : Stops(realtimeoperations::VehiclePathTag, Category::HOME_POSITION)) {
      const auto path = Navigation::FindPath(home->position, goal);
      ASSERT_FALSE(path.Corners.empty()) << "from " << Value(home->position).ToText();
      ASSERT_LT(Distance(path.Corners.back(), target), ArmsReach) << "from " << Value(home->position).ToText();
    }
  }

  // Whoever the player will be told to send must be among the event's units. Firefighters cut the fences that bar the way.
  void ExpectHelpFor(realtimeoperations::Human& patient) const {
    using realtimeoperations::Obstacle;
    static const std::map<Obstacle, std::string> help{{Obstacle::None, "R_CAR_NA"},
                                                      {Obstacle::NoWay, "F_CAR_RW"},
                                                      {Obstacle::Rubble, "T_CAR_KF"},
                                                      {Obstacle::Water, "R_CAR_RB"},
                                                      {Obstacle::Height, "T_CAR_BH"}};
    const auto treat =
        realtimeoperations::GameSession::Instance().GameCommandManager->GetCommandByType(realtimeoperations::CommandType::CMD_HEAL_PERSON);
    const auto obstacle = treat->FindObstacle({treat, nullptr, &patient});
    ASSERT_TRUE(help.contains(obstacle)) << patient.Name << ": " << ToName(obstacle);
    EXPECT_TRUE(units.contains(help.at(obstacle))) << patient.Name << " needs " << help.at(obstacle);
    if (obstacle == Obstacle::None) ExpectNothingOn(patient);
    ExpectRoomForUnits(patient);
  }

  void ExpectWater(const Target& fire) const {
    const auto reaches = [&](const auto& stop) { return Distance(stop->position, fire) < WaterRange; };
    const auto feeds = [&](const auto& hydrant) { return Distance(hydrant->GetPosition(), fire) < WaterRange; };
    if (units.contains("F_CAR_RW")) EXPECT_TRUE(std::ranges::any_of(realtimeoperations::VantorEnviroment::Current().HydrantList, feeds));
    if (units.contains("F_CAR_TL"))
      EXPECT_TRUE(std::ranges::any_of(Stops(realtimeoperations::VehiclePathTag, Category::EXTINGUISH), reaches));
    if (units.contains("F_CAR_LB")) EXPECT_TRUE(std::ranges::any_of(Stops(realtimeoperations::ShipPathTag, Category::EXTINGUISH), reaches));
  }

  std::set<std::string> units;
  size_t mostVehicles = 0;
};

TEST_P(SiteTest, HasWhatTheEventNeeds) {
  const auto operation = realtimeoperations::GameSession::Instance().Operation;
  using enum realtimeoperations::OperationPhase;
  ASSERT_TRUE(realtimeoperations::CurrentOperation::IsWithin(Opening, Playing));  // the very first opens with a cutscene
  ExpectConnected(realtimeoperations::VehiclePathTag, mostVehicles);
  ExpectClearStops();
  ExpectNothingWhereVehiclesStop(realtimeoperations::VehiclePathTag, {2.5f, 0, 7.4f}, 0);
  std::vector<glm::vec3> places;
  for (const auto& home : Stops(realtimeoperations::VehiclePathTag, Category::HOME_POSITION)) places.push_back(home->position);
  for (const auto& person : realtimeoperations::VantorEnviroment::Current().HumanList)
    if (person->IsInjured() && !person->GetHealthComponent()->IsBurried) places.push_back(person->GetPosition());
  ExpectInView(places);
  ExpectRoomForLoads();
  ExpectNothingAtCovers();
  ExpectRoomAtSearchSpots();
  for (const auto& wreck : realtimeoperations::VantorEnviroment::Current().TowCarList)
    if (wreck && wreck->GetPassengerCount() > 0) ExpectRoomForTheFreed(*wreck);
  for (const auto& person : realtimeoperations::VantorEnviroment::Current().HumanList)
    if (person->IsInjured()) ExpectHelpFor(*person);
  if (units.contains("R_CAR_RB") || units.contains("F_CAR_LB")) {
    ExpectConnected(realtimeoperations::ShipPathTag, 4);
    ExpectNothingWhereVehiclesStop(realtimeoperations::ShipPathTag, {2.6f, 0, 5.8f}, 3);
  }
  if (units.contains("T_CAR_BH")) ExpectConnected(realtimeoperations::HelicopterPathTag, 2);

  GameDriver::Until([&] {
    return operation->GetObjectives().front()->GetCurrentTarget() > 0 || operation->OperationData->ServerId != TutorialState::MissionName01;
  });
  const auto getTask = [](std::string_view name) { return core::Localization::Get("Objective." + std::string(name)); };
  std::map<std::string, int> announced;  // by the briefing
  for (const auto& row : operations::OperationUtils::GetStartEventObjectiveContexts(*operation->OperationData))
    announced[getTask(row->Name.Get())] = row->Count;
  const bool isFencedIn = operation->ContainsObjective(Kind::CutFence);
  for (const auto& objective : operation->GetObjectives()) {
    const auto task = getTask(ToName(objective->GetDefinition()));
    EXPECT_EQ(objective->GetCurrentTarget(), announced[task]) << task;
    for (const auto& target : objective->CurrentTargetObjects) {
      SCOPED_TRACE(target->Name);
      const auto kind = objective->GetDefinition();
      const bool isAshore = Navigation::FindNearestPoint(target->GetPosition(), 2) || target->GetPosition().y == 0;
      if (isAshore && kind != Kind::RescueDrowningPerson && (!isFencedIn || kind == Kind::CutFence)) ExpectFootpaths(*target.Lock());
      if (kind == Kind::TowCar) ExpectRoomForTowing(*As<realtimeoperations::Car>(target));
      if (kind == Kind::ObjectFire) ExpectWater(*target.Lock());
      EXPECT_TRUE(OperationPlayer::BringIntoView(target->GetPosition()));
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Events, SiteTest, testing::ValuesIn(content::Ids(content::LoadServerData("missions"))),
                         [](const auto& event) { return event.param; });

}  // namespace vantor::test
