#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Features/Conditions/Systems/ConditionSystem.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "tests/game/Features/Player/PlayerFixture.h"

namespace vantor::conditions {

using constructions::ConstructionEvent;
using player::PlayerAction;
using ::testing::Contains;
using ::testing::Not;

class ConditionSystemTest : public test::PlayerFixture {
 protected:
  ConditionSystemTest() {
    Start<ConditionSystem, player::PlayerStatusSystem>();
    Send(PlayerAction::Init);
  }

  template <class Component = ConditionComponent>
  Ptr<Component> State(const std::string& type, int target) {
    const auto blueprint = New<core::Blueprint>();
    blueprint->AddComponentTypes<Component>();
    const auto values = New<core::AttributeTable>(core::AttributeTable{{"ConditionComponent.ConditionType", type},
                                                                       {"ConditionComponent.TargetValue", target},
                                                                       {"ConstructionLevelConditionComponent.TypeId", "B_HQ"}});
    return game->EntityManager->GetComponent<Component>(game->EntityManager->CreateEntity(blueprint, values));
  }
  void Count(const std::string& counters) {
    backend->Answers["user/counters"] = counters;
    Send(PlayerAction::UpdateAfterRTE);
  }
  int Place(const std::string& typeId, int level, bool isTemporary = false) {
    const int entity = game->EntityManager->CreateEntity();
    game->EntityManager->AddComponent<constructions::TypeComponent>(entity)->TypeId = typeId;
    game->EntityManager->AddComponent<upgrading::ConstructionLevelComponent>(entity)->Level = level;
    game->EntityManager->AddComponent<inventory::StorableComponent>(entity)->CanBeStored = true;
    auto data = New<constructions::ConstructionAddedData>();
    data->EntityId = entity;
    data->IsTemporary = isTemporary;
    Send(ConstructionEvent::ConstructionAdded, data);
    return entity;
  }
};

TEST_F(ConditionSystemTest, TellsOfProgressAndOfWhatIsReachedOrLost) {
  const auto fires = State("counter.burns", 10);
  EXPECT_FLOAT_EQ(fires->Progress, 0.7f);
  Count(R"({"counter.burns": 10})");
  EXPECT_THAT(recorder->Events, Contains("ConditionEvent.Fulfilled"));
  EXPECT_EQ(fires->CurrentValue, 10);
  Count(R"({"counter.burns": 10})");
  EXPECT_THAT(recorder->Events, Not(Contains("ConditionEvent.ProgressChanged")));
  Count(R"({"counter.burns": 9})");
  EXPECT_THAT(recorder->Events, Contains("ConditionEvent.NotFulfilled"));
}

TEST_F(ConditionSystemTest, KnowsEveryTypeThatAchievementsAreMadeOf) {
  backend->User->Values["max_op"] = "150";
  const std::pair<const char*, std::optional<int>> cases[] = {{"player.player_level", -1},
                                                              {"player.hq_level", -1},
                                                              {"counter.cr_gained", -1},
                                                              {"counter.burns", 7},
                                                              {"counter.fallow_accessed", 0},
                                                              {"counter.depots_built", 0},
                                                              {"counter.max_league_op", 30},
                                                              {"counter.achievement_points", std::nullopt},
                                                              {"", std::nullopt}};
  for (const auto& [type, value] : cases) EXPECT_EQ(ConditionSystem::Instance->CheckCondition(type), value) << type;
}

TEST_F(ConditionSystemTest, StoresTheMostPointsOfAllSeasons) {
  const auto points = State("counter.max_league_op", 100);
  EXPECT_EQ(points->CurrentValue, 30);
  EXPECT_EQ(backend->User->Values["max_op"], "30");
  Count(R"({"counter.op_points": 95, "player.league_op": 120})");
  EXPECT_EQ(backend->User->Values["max_op"], "120");
  Count(R"({"counter.op_points": 96, "player.league_op": 1})");
  EXPECT_EQ(points->CurrentValue, 120);
  EXPECT_EQ(backend->User->Values["max_op"], "120");
}

TEST_F(ConditionSystemTest, CountsWhatStandsOnTheMap) {
  const auto headquarters = State<ConstructionLevelConditionComponent>("player.hq_level", 4);
  const auto decorations = State("counter.max_decorations_placed", 2);
  Place("B_HQ", 3);
  EXPECT_EQ(headquarters->CurrentValue, 3);
  Place("D_TREE_01", 1);
  Place("D_TREE_01", 1, true);
  Place("D_ANTENNA_01", 1);
  EXPECT_EQ(decorations->CurrentValue, 1);
  Send(visiting::VisitPlayerEvent::VisitingPlayer);
  EXPECT_EQ(decorations->CurrentValue, 0);
}

TEST_F(ConditionSystemTest, TheServerDecidesWhetherEnoughCreditsWereGained) {
  const auto credits = State<GainedCreditsConditionComponent>("counter.cr_gained", 1200);
  Get<player::CountersComponent>()->GainedCredits = 1300;
  backend->Answers["user/counters"] = R"({"counter.cr_gained": 1100})";
  EXPECT_THAT(Send(currency::CurrencyEvent::GainedCreditsChanged, int(player::PlayerEntity::Id)),
              Not(Contains("ConditionEvent.Fulfilled")));
  EXPECT_EQ(credits->CurrentValue, 1100);
  EXPECT_EQ(Get<player::CountersComponent>()->GainedCredits, 1100);
}

}  // namespace vantor::conditions
