/*
 * Checks the service that changes and reads the buildings on the map, and the inventory that
 * shares its data. Changes are compared by the text of their requests, and reading is tested with
 * good, stored and broken answers. Buildings marked is_inventory do not appear on the map but in
 * the inventory, next to the shop's items.
 */
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/Inventory/IBackendInventory.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::constructions;

struct ConstructionsTest : testing::Test {
  Ptr<RecordedBackend> backend = New<RecordedBackend>();
  Ptr<IBackendConstructions> service = backend->Constructions;
};

static Ptr<building::BuildItemData> CreateBuildItem(Vector2I position, GridRotation rotation) {
  auto item = New<building::BuildItemData>();
  item->Position = position;
  item->Rotation = rotation;
  return item;
}

TEST_F(ConstructionsTest, SendsEveryChangeOfTheMap) {
  backend->Answers = {{"hq/build", R"({"items": [{"new_id": 5, "build_time": 0}], "new_id": 5, "cr_paid": 70})"},
                      {"hq/move", "true"},
                      {"hq/upgrade", R"({"new_level": 3, "build_time": 90})"},
                      {"hq/finish", R"({"building_level": 1, "ConstructionId": 99})"},
                      {"hq/demolish", "false"}};
  Answer<Ptr<BuildResponseData>> built;
  // Several items are sent along as a JSON list of x, y and direction. The depot below has none,
  // so its request carries no json.
  service->Build("D_STREET_01", {130, 110}, GridRotation::North,
                 {CreateBuildItem({130, 110}, GridRotation::North), CreateBuildItem({131, 110}, GridRotation::East)}, false, built, {});
  EXPECT_EQ(built->BuildItems.at(0).ConstructionId, 5);
  EXPECT_EQ(built->CreditsPaid, 70);
  // Paying with emeralds adds use_emeralds=1, and otherwise the parameter is left out. The
  // negative coordinate is sent as it is.
  service->Build("B_DEPOT_F_CAR_LB", {130, -1}, GridRotation::West, {}, true, {}, {});
  service->Move(7, {1, 2}, GridRotation::South, {}, {});
  service->Upgrade(7, false, {}, {});
  service->Demolish(7, true, {}, {});
  Answer<Ptr<FinishBuildResponseData>> finished;
  service->FinishBuild(17, finished, {});
  // The id is the one that was asked for, not the 99 in the answer.
  EXPECT_EQ(finished->ConstructionId, 17);

  const std::vector<std::string> expected{R"(hq/build identifier=D_STREET_01 x=130 y=110 r=n json=[[130,110,"n"],[131,110,"e"]])",
                                          "hq/build identifier=B_DEPOT_F_CAR_LB x=130 y=-1 r=w use_emeralds=1",
                                          "hq/move item_id=7 x=1 y=2 r=s",
                                          "hq/upgrade item_id=7",
                                          "hq/demolish item_id=7 use_emeralds=1",
                                          "hq/finish item_id=17"};
  EXPECT_EQ(backend->Requests, expected);
}

TEST_F(ConstructionsTest, ReadsTheBuildingsOnTheMapAndKeepsTheAnswer) {
  backend->Answers["hq/get"] = R"({"Items": [
    {"Id": 1, "Slug": "B_HQ", "building_level": 2, "pos_x": 140, "pos_y": 120, "eta": 90, "scheduled_action": null},
    {"Id": 2, "Slug": "B_DEPOT_F_CAR_LB", "Rotation": "w", "scheduled_action": "bulldoze", "is_inventory": 0},
    {"Id": 3, "Slug": "D_TREE", "is_inventory": 1}]})";
  Answer<Ptr<FindAllResponseData>> found;
  service->FindAll(found, {}, true);
  // Building 3 is in the inventory and therefore not on the map. The result is looked up by id,
  // not by position in the list.
  ASSERT_EQ(found->Constructions.size(), 2u);
  const auto hq = found->Constructions.at(1);
  EXPECT_EQ(hq->TypeId, "B_HQ");
  EXPECT_EQ(hq->Position, Vector2I(140, 120));
  // No rotation was given, and South is the default.
  EXPECT_EQ(hq->Rotation, GridRotation::South);
  EXPECT_EQ(hq->BuildTime, 90);
  // A scheduled_action of null means that nothing is planned, while bulldoze sets the flag on
  // building 2.
  EXPECT_FALSE(hq->Demolishing);
  EXPECT_TRUE(found->Constructions.at(2)->Demolishing);

  backend->Answers["hq/get"] = R"({"Items": []})";
  // The last argument allows the kept answer to be used, so the server's empty list goes unnoticed
  // until the call with false.
  service->FindAll(found, {}, true);
  EXPECT_EQ(found->Constructions.size(), 2u);
  service->FindAll(found, {}, false);
  EXPECT_TRUE(found->Constructions.empty());
}

TEST_F(ConstructionsTest, ReportsAnswersThatItCannotRead) {
  // An unknown direction, an object in place of the list, an id that is text, a list in place of
  // the object, and null. One unreadable entry spoils the whole answer.
  for (const auto* answer :
       {R"({"Items": [{"Id": 1, "Rotation": "x"}]})", R"({"Items": {"Id": 1}})", R"({"Items": [{"Id": "one"}]})", "[]", "null"}) {
    backend->Answers["hq/get"] = answer;
    // A new answer for each round, so that an error from the round before cannot pass for this
    // one.
    Answer<Ptr<FindAllResponseData>> found;
    service->FindAll(found, found.GetError(), false);
    EXPECT_FALSE(found.Value) << answer;
    EXPECT_EQ(found.Code, "#1") << answer;
  }
}

TEST_F(ConstructionsTest, TheInventoryJoinsStoredBuildingsAndShopItems) {
  backend->Answers = {
      {"hq/get", R"({"Items": [{"Id": 1, "Slug": "B_HQ"}, {"Id": 3, "Slug": "D_TREE", "is_inventory": 1, "building_level": 2}]})"},
      {"shop/items", R"([{"item_id": 8, "source_identifier": "BOOSTER", "available": 4}])"},
      {"shop/launch", R"({"expires_seconds": 60, "available": 3})"},
      {"hq/place", "false"}};
  using namespace backend::inventory;
  Answer<Ptr<GetAllItemsResponseData>> all;
  backend->Inventory->GetAllItems(all, {});
  ASSERT_EQ(all->Items.size(), 2u);
  // Stored buildings come before shop items, and the HQ is left out because it stands on the map.
  EXPECT_EQ(all->Items[0]->TypeId, "D_TREE");
  EXPECT_EQ(all->Items[0]->Level, 2);
  EXPECT_EQ(all->Items[1]->TypeId, "BOOSTER");
  EXPECT_EQ(all->Items[1]->Available, 4);

  Answer<Ptr<ConsumeItemResponseData>> consumed;
  backend->Inventory->ConsumeItem(42, consumed, {});
  // The server's answer does not repeat the id, so the service fills it in from the call.
  EXPECT_EQ(consumed->ItemId, 42);
  Answer<Ptr<PlaceConstructionResponseData>> placed;
  backend->Inventory->PlaceConstruction(3, {4, 5}, GridRotation::East, placed, {});
  // The answer to hq/place is just false, and it still counts as placed. The id again comes from
  // the call.
  EXPECT_EQ(placed->ConstructionId, 3);
  EXPECT_EQ(backend->Requests.back(), "hq/place item_id=3 x=4 y=5 r=e");

  // The stored buildings could still be read, but without the shop's list the call reports an
  // error.
  backend->Answers.erase("shop/items");
  Answer<Ptr<GetAllItemsResponseData>> refused;
  backend->Inventory->GetAllItems(refused, refused.GetError());
  EXPECT_FALSE(refused.Code.empty());
}

}  // namespace vantor::test
