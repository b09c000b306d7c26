#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Shop/Contexts/ShopCategoryContext.h"
#include "game/Features/Shop/Contexts/ShopContext.h"
#include "tests/Support/TestContent.h"
#include "tests/stories/HqFixture.h"

namespace vantor::test {

// The server offers what only newer clients have, and the player has used some of it on another device. Each screen is proofread: what this
// client doesn't know would show its bare key.
struct NewerServerStoryTest : HqFixture {
  static constexpr const char *Depot = "B_DEPOT_F_CAR_NEWER", *Vehicle = "F_CAR_NEWER", *Tree = "D_TREE_NEWER", *Operation = "999_E",
                              *Errand = "TITLE_AE_NEWER";

  static void AddCopy(nlohmann::json& rows, size_t source, const std::function<void(nlohmann::json&)>& change) {
    auto copy = rows.at(source);
    change(copy);
    rows.push_back(std::move(copy));
  }
  static size_t FindBuilding(const nlohmann::json& buildings, const std::string& id) {
    return std::ranges::find(buildings, id, [](const auto& row) { return row["base_data"]["identifier"].template get<std::string>(); }) -
           buildings.begin();
  }

  NewerServerStoryTest() {
    content.Edit("buildings", [](auto& rows) {
      AddCopy(rows, FindBuilding(rows, "B_DEPOT_F_CAR_RW"), [](auto& row) {
        row["base_data"]["identifier"] = Depot;
        row["base_data"]["depot_vehicle_identifier"] = Vehicle;
      });
      AddCopy(rows, FindBuilding(rows, "D_TREE_01"), [](auto& row) { row["base_data"]["identifier"] = Tree; });
    });
    const auto rename = [](const std::string& id) { return [=](auto& row) { row["identifier"] = id; }; };
    for (const auto* table : {"vehicles", "forces"}) content.Edit(table, [&](auto& rows) { AddCopy(rows, 0, rename(Vehicle)); });
    content.Edit("autoevents", [&](auto& rows) { AddCopy(rows, 0, rename(Errand)); });
    content.Edit("boosters", [&](auto& rows) {
      AddCopy(rows, 0, rename("EXP_300P_60M"));
      AddCopy(rows, 0, rename("NEWER"));
      rows[1].erase("cost_em");
      rows[2].erase("booster_factor");
    });
    content.Edit("credits", [](auto& rows) { rows[0].erase("cr_p"); });
    content.Edit("achievements", [&](auto& rows) { AddCopy(rows, 0, [](auto& row) { row["identifier"] = row["group_id"] = "NEWER"; }); });
    content.Edit("missions", [&](auto& rows) {
      const auto regular = std::ranges::find(rows, "001_E", [](const auto& row) { return row["identifier"].template get<std::string>(); });
      AddCopy(rows, regular - rows.begin(), [](auto& row) {
        row["identifier"] = Operation;
        row["mission_name"] = "999_E_T";
      });
    });
    content.Edit("newplayer", [](auto& player) {
      player["constructions"].push_back({{"identifier", Depot}, {"x_coordinate", 165}, {"y_coordinate", 113}, {"rotation", "e"}});
      player["constructions"].push_back({{"identifier", Tree}, {"x_coordinate", 160}, {"y_coordinate", 120}, {"rotation", "e"}});
      player["registry"]["area_events"][0]["Events"][0]["EventIdentifier"] = Operation;
    });
    content.Edit("neighbours", [](auto& neighbours) {
      for (auto& construction : neighbours["constructions"])
        if (construction["identifier"] == "D_FOUNTAIN_01") construction["identifier"] = Tree;
    });
  }

  static const auto& Errands() { return Root()->RescueBase->AutoMissions->Missions; }
  static bool Offers(const shop::ShopCategoryContext& category, const std::string& id) { return bool(category.GetItem(id)); }
  static std::string ListOffers(const std::string& tab, const Ptr<shop::ShopCategoryContext>& category) {
    PressHud("HUD_HQ/Shop");
    Press("Overview/Categories/" + tab);
    std::string ids;
    for (const auto& offer : category->Items) ids += offer->TypeId + " ";
    Ui::Press("Escape");
    GameDriver::Settle();
    return ids;
  }

  TestContent content;
};

TEST_F(NewerServerStoryTest, OnlyWhatThisClientKnowsIsOfferedAndTheRestStaysOnTheMap) {
  const auto& shop = *Root()->RescueBase->Shop;
  EXPECT_TRUE(Offers(*shop.ShopBuildingCategory, "B_DEPOT_P_CAR_SW"));
  EXPECT_FALSE(Offers(*shop.ShopBuildingCategory, Depot));
  EXPECT_FALSE(Offers(*shop.ShopDecorationCategory, Tree));
  EXPECT_TRUE(Offers(*shop.ShopConsumableCategory, "EXP_300P_60M"));
  EXPECT_FALSE(Offers(*shop.ShopConsumableCategory, "NEWER"));
  EXPECT_EQ(ListOffers("Currency", shop.ShopCurrencyCategory).find("VantorCPPERC010"), std::string::npos) << "it gives nothing";
  EXPECT_THAT(ListOffers("Consumables", shop.ShopConsumableCategory), testing::StartsWith("EXP_150P_60M EXP_300P_60M EXP_150P_720M"))
      << "one has no price, another no effect";

  for (const std::string newer : {Depot, Tree}) {
    ASSERT_TRUE(Find(newer));
    Tap(*Find(newer));
    GameDriver::Picture("newer-" + newer);
    EXPECT_THROW(TapRingMenu("Put away"), KeyNotFoundError) << "the inventory could not show it";
    TapRingMenu("Info");
    GameDriver::Picture("newer-info-" + newer);
    Ui::Press("Escape");
    GameDriver::Settle();
  }

  auto& errand = Server().State.AutoMissions.Errands[7];
  errand.TypeId = Errand;
  errand.StartedAt = Server().GetSeconds();
  GameDriver::Restart();
  GameDriver::ReachHq();
  for (const auto* button : {"Side/Achievements", "HUD_HQ/Operations", "HUD_HQ/Errands"}) {
    PressHud(button);
    GameDriver::Picture("newer" + std::string(button).substr(std::string(button).find('/') + 1));
    Ui::Press("Escape");
    GameDriver::Settle();
  }
  EXPECT_GT(Root()->RescueBase->Achievements->Achievements.GetCount(), 20);

  const auto findErrand = [] { return std::ranges::find(Errands(), Errand, [](const auto& card) { return card->TypeId.Get(); }); };
  ASSERT_NE(findErrand(), Errands().end());
  ASSERT_TRUE((*findErrand())->Running);
  Send(automissions::AutoMissionAction::Cancel, (*findErrand())->EntityId);
  GameDriver::Settle();
  EXPECT_EQ(findErrand(), Errands().end()) << "this client can't send it out again";

  Visit(102);
  GameDriver::Proofread();
  GoHome();
  EXPECT_TRUE(Find(Depot));
}

}  // namespace vantor::test
