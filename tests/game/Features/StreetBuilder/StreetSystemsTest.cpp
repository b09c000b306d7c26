#include "game/Core/Game.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/StreetBuilder/Systems/StreetBuilderSystem.h"
#include "game/Features/StreetBuilder/Systems/StreetDestroySystem.h"

namespace vantor::streetbuilder {

// The systems on their own; their requests to others are recorded in Events.
struct StreetSystemsTest : ::testing::Test {
  StreetSystemsTest() {
    positioning::PositioningSystem::GridTileUsage = grid;
    game->AddSystem<StreetBuilderSystem>();
    game->AddSystem<StreetDestroySystem>();
    game->StartGame(New<core::AttributeTable>());
    game->EventManager->RegisterListener(core::EventDelegate(recorder.Get(), &Recorder::OnEvent));
  }
  template <class... Data>
  void Send(core::EventWith<std::type_identity_t<Data>...> event, Data... data) {
    game->EventManager->QueueEvent(event, std::move(data)...);
    game->EventManager->ProcessEvents();
  }

  struct Recorder : Object {
    std::vector<core::GameEvent> Events;
    void OnEvent(const core::GameEvent& event) { Events.push_back(event); }
  };
  template <class T>
  std::vector<T> DataOf(EnumValue type) const {
    std::vector<T> data;
    for (const auto& event : recorder->Events)
      if (event.EventType == type) data.push_back(event.EventData.As<T>());
    return data;
  }
  Ptr<Recorder> recorder = New<Recorder>();
  Ptr<core::Game> game = New<core::Game>();
  Ptr<positioning::GridTileUsage> grid = New<positioning::GridTileUsage>(Vector2I(230, 252));
};

TEST_F(StreetSystemsTest, LandIsKeptForAStreetUntilTheServerAnswers) {
  grid->SetTileUsage({143, 121}, 7);
  Send(StreetBuildingEvent::SetHandle, constructions::GridWorldConverter().ToWorldPosition({142, 122}));
  Send(StreetBuildingEvent::OnBuildConfirm);
  const auto requests = DataOf<Ptr<building::BuildConstructionData>>(building::BuildAction::BuildConstruction);
  ASSERT_EQ(requests.size(), 1u);
  EXPECT_EQ(requests[0]->BuildItems.size(), 1u);  // both handles stand on the same tiles
  EXPECT_EQ(requests[0]->Position, Vector2I(141, 121));
  EXPECT_FALSE(grid->IsFree({142, 122}));

  auto answer = New<core::TypeIdData>();
  answer->TypeID = "B_HQ";
  Send(StreetBuildingEvent::APICallRequest, answer);
  EXPECT_FALSE(grid->IsFree({142, 122}));
  answer->TypeID = "D_STREET_01";
  Send(StreetBuildingEvent::APICallRequest, answer);  // refused
  EXPECT_TRUE(grid->IsFree({142, 122}));
  EXPECT_EQ(grid->GetTileUsage({143, 121}), 7);
}

TEST_F(StreetSystemsTest, TheNextStreetIsDrawnWhileTheServerBuildsTheLast) {
  const auto draw = [this](Vector2I place) {
    Send(StreetBuildingEvent::StartStreetBuilding);
    Send(StreetBuildingEvent::SetHandle, constructions::GridWorldConverter().ToWorldPosition(place));
  };
  auto answer = New<core::TypeIdData>();
  answer->TypeID = "D_STREET_01";
  draw({142, 122});
  Send(StreetBuildingEvent::OnBuildConfirm);
  draw({152, 122});
  Send(StreetBuildingEvent::APICallRequest, answer);
  const auto count = [this](EnumValue type) { return std::ranges::count(recorder->Events, type, &core::GameEvent::EventType); };
  EXPECT_EQ(count(StreetBuildingEvent::EndStreetBuilding), 0);
  Send(StreetBuildingEvent::FinishStreetBuilding);
  EXPECT_EQ(count(building::BuildAction::BuildConstruction), 2);
  EXPECT_EQ(count(StreetBuildingEvent::EndStreetBuilding), 1);
}

TEST_F(StreetSystemsTest, AStreetFromAGateIsStillInvalidBeyondTheLand) {
  const auto depot = New<constructions::TypeComponent>();
  depot->TypeId = "B_DEPOT_F_CAR_RW";
  const int depotId = game->EntityManager->CreateEntity();
  game->EntityManager->InitEntity(depotId, {Ptr<core::EntityComponent>(depot)});
  grid->SetTileUsage({142, 122}, depotId);
  grid->SetTileUsage({149, 121}, positioning::GridTileUsage::Blocked);
  Send(StreetBuildingEvent::SetHandle, constructions::GridWorldConverter().ToWorldPosition({142, 122}));
  auto drag = New<positioning::MovePositionData>();
  drag->MoveX4 = {8, 0};
  Send(StreetBuildingEvent::MoveSelectedHandel, drag);
  EXPECT_TRUE(DataOf<bool>(StreetBuildingEvent::StreetInvalid).back());
}

TEST_F(StreetSystemsTest, AFingerMarksStreetsAndTakesTheLastOnesBack) {
  const auto getMarked = [this](std::initializer_list<int> way) {
    Send(StreetDestroyBuilderEvent::MarkStreet, 99);  // nothing is held yet
    Send(StreetDestroyBuilderEvent::StartStreetSelection, *way.begin());
    for (const int street : way) Send(StreetDestroyBuilderEvent::MarkStreet, street);
    Send(StreetDestroyBuilderEvent::DragFinish);
    recorder->Events.clear();
    Send(StreetDestroyBuilderEvent::DestroyConfirm);
    std::vector<int> marked;
    for (const auto& data : DataOf<Ptr<demolishing::DemolishData>>(demolishing::DemolishAction::Demolish)) marked.push_back(data->EntityId);
    return marked;
  };
  using ::testing::ElementsAre;
  EXPECT_THAT(getMarked({1}), ElementsAre(1));
  EXPECT_THAT(getMarked({1, 2, 3}), ElementsAre(1, 2, 3));
  EXPECT_THAT(getMarked({1, 2, 3, 2}), ElementsAre(1, 2));
  EXPECT_THAT(getMarked({1, 2, 3, 2, 1, 4}), ElementsAre(1, 4));
  EXPECT_THAT(getMarked({1, 2, 3, 4, 1, 5}), ElementsAre(1, 2, 3, 4));  // crossing its own path ends the drag
}

}  // namespace vantor::streetbuilder
