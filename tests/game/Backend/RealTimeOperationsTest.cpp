#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Shell/GameBehaviour.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::realtimeoperations;
using player::Counter;
using vantor::realtimeoperations::MedalType;

struct RealTimeOperationsTest : testing::Test {
  Ptr<RecordedBackend> backend = New<RecordedBackend>();
  Ptr<IBackendRealTimeOperations> service = backend->RealTimeOperations;
};

TEST_F(RealTimeOperationsTest, FindsWhatIsOfferedOnEachMap) {
  backend->Game->Values = {{"objectives",
                            R"([{"identifier": "O1", "event_group": [{"target_name": "Highway_Junction"}],
            "targets": [{"target_name": "t", "target_type": "Car", "target_state": ["Drown", "Injured", "what"]},
                                                                               {"target_type": "car"}]}])"},
                           {"missions", R"([
    {"identifier": "101_E", "mission_name": "101_E_T", "objectives": ["O1"], "mission_type": "event",
     "event_type": "Defuse", "map_names": ["converted_map02_highway", "nowhere", "converted_pvp01"],
     "forces": [{"identifier": "F_CAR_LF", "number_of_units": 2}], "min_forces": [{"identifier": "F_CAR_LF", "min_number_of_units": 0}],
     "event_rewards": [{"Level": "gold", "Type": "coins", "Amount": 5}, {"Type": "op", "Amount": "7"}],
     "medals": [{"level": "gold", "max_time": 120}], "looseCondition": [{"valueID": "MAX_PERSON_DIED", "value": 1}]},
    {"identifier": "M1", "mission_type": "Event", "map_names": ["converted_map02_highway"],
     "event_rewards": [{"Level": "all", "Type": "coins", "Amount": 3}, {"Level": "platin", "Type": "exp", "Amount": 4}, {"Level": "silver", "Type": "coins", "Amount": 9}]}])"}};
  backend->User->Values = {{"area_events", R"([{"AreaIdentifier": 1, "Events": [{"EventIdentifier": "101_E", "EventDifficulty": 0}]}])"},
                           {"event_best_times", R"({"E1": 59.5})"},
                           {"last_ten_played", R"(["E1"])"}};
  Answer<Ptr<backend::realtimeoperations::FindAllResponseData>> found;
  service->FindAll(found, {});
  ASSERT_EQ(found->Areas.size(), 10u);
  EXPECT_EQ(found->Areas[0]->AreaName, "converted_map01_village_new");
  EXPECT_TRUE(found->Areas[0]->Mission->TierRewards.empty());

  ASSERT_EQ(found->Areas[1]->Events.size(), 1u);
  ASSERT_EQ(found->Areas[8]->Events.size(), 1u);
  const auto event = found->Areas[1]->Events[0];
  EXPECT_EQ(event->ServerId, "101_E");
  EXPECT_EQ(event->MapName, "converted_map02_highway");
  EXPECT_EQ(event->EventType, RealTimeEventType::TerrorBomb);
  EXPECT_EQ(event->Reward->Credits, 5);
  EXPECT_EQ(event->Reward->OperationPoints, 7);
  EXPECT_EQ(event->UnitsPreset, std::vector<std::string>({"F_CAR_LF", "F_CAR_LF"}));
  EXPECT_TRUE(event->NeededUnits.empty());
  EXPECT_EQ(event->BonusTimeGold, 120);
  EXPECT_EQ(event->BonusTimeDiamond, 5);
  EXPECT_EQ(event->LooseConditions.at("MAX_PERSON_DIED"), 1);

  const auto mission = found->Areas[1]->Mission;
  EXPECT_EQ(mission->ServerId, "M1");
  std::vector<int> credits;
  for (const auto& tier : mission->TierRewards) credits.push_back(tier.Credits + tier.Experience);
  EXPECT_EQ(credits, std::vector({3, 9, 3}));

  const auto& targets = found->Objectives.at(0)->Targets;
  EXPECT_EQ(targets[0]->Type, TargetTypes::Car);
  EXPECT_EQ(targets[0]->TargetStates, std::vector({TargetStates::Drowning, TargetStates::Injured, TargetStates::None}));
  EXPECT_EQ(targets[1]->Type, TargetTypes::Person);
  EXPECT_EQ(targets[1]->TargetStates, std::vector({TargetStates::None}));

  EXPECT_EQ(found->AreaEvents.at(0)->Events.at(0).EventDifficulty, 1);
  EXPECT_EQ(found->EventBestTimes.at("E1"), 59.5f);
  EXPECT_EQ(found->LastTenPlayedEvents.size(), 1u);
  EXPECT_TRUE(found->LastTenSpawnedEvents.empty());
}

TEST_F(RealTimeOperationsTest, WhatOnlyANewerClientCanPlayStaysStored) {
  const std::string operation = R"({"mission_type": "event", "mission_name": "101_E_T", "map_names": ["converted_map02_highway"], )";
  const std::string missions = "[" + operation + R"("identifier": "101_E", "objectives": ["Known"]},)" + operation +
                               R"("identifier": "002_E", "objectives": ["Moved"]},)" + operation + R"("identifier": "999_E"}])";
  const char* const stored = R"([{"AreaIdentifier": 1, "Events": [{"EventIdentifier": "999_E"}, {"EventIdentifier": "101_E"},
                                                                  {"EventIdentifier": "002_E"}, {"EventIdentifier": "retired"}]}])";
  backend->Game->Values["objectives"] = R"([
    {"identifier": "Known", "event_group": [{"target_name": "Highway_Junction"}], "targets": [{"target_state": ["Burning"]}]},
    {"identifier": "Moved", "event_group": [{"target_name": "Village_Square"}], "targets": [{"target_state": ["Burning"]}]}])";
  const auto list = [](const std::vector<ServerRealTimeAreaEvent::EventValues>& events) {
    std::string ids;
    for (const auto& event : events) ids += event.EventIdentifier + " ";
    return ids;
  };
  for (const auto& [table, seen] : std::map<std::string, std::string>{{missions, "101_E retired "}, {"[]", ""}}) {
    backend->Game->Values["missions"] = table;
    backend->User->Values["area_events"] = stored;
    Answer<Ptr<backend::realtimeoperations::FindAllResponseData>> found;
    service->FindAll(found, {});
    EXPECT_EQ(list(found->AreaEvents.at(0)->Events), seen);
    found->AreaEvents[0]->Events.clear();
    service->SaveAreaEvents(found->AreaEvents, {}, {});
    service->FindAll(found, {});
    EXPECT_EQ(list(found->AreaEvents.at(0)->Events), "");
    backend->Game->Values["missions"] = "[{}]";
    service->FindAll(found, {});
    EXPECT_EQ(list(found->AreaEvents.at(0)->Events), table == missions ? "999_E 002_E " : "999_E 101_E 002_E retired ");
  }
}

TEST_F(RealTimeOperationsTest, TellsOfMissingAndBrokenCatalogues) {
  Answer<Ptr<backend::realtimeoperations::FindAllResponseData>> found;
  service->FindAll(found, found.GetError());
  EXPECT_TRUE(found.Value);
  EXPECT_EQ(backend->Errors, std::vector(2, backend::MessageErrorCodes::BACKEND_GET_REGISTRY));

  backend->Game->IsBroken = backend->User->IsBroken = true;
  int errors = 0;
  found.Value.reset();
  service->FindAll(found, [&](const auto&) { ++errors; });
  EXPECT_FALSE(found.Value);
  EXPECT_EQ(errors, 1);
}

TEST_F(RealTimeOperationsTest, PlaysAnOperation) {
  backend->PlayerId = 7;
  backend->Answers = {{"mission/accept", R"({"game_id": 12, "typ": 3})"},
                      {"mission/call", R"({"new_units": {"F_CAR_LF": 1}, "valid_from": 40})"},
                      {"mission/complete_event", R"({"cr": 10, "medal": "gold"})"}};
  backend->User->Values = {{"counters", R"({"Newer": "1 km", "SuccessfulOperations": 4})"},
                           {"finished_events", R"({"Brawl": 1, "Newer": [2]})"}};
  Answer<Ptr<StartResponseData>> started;
  service->Start("E1", RealTimeOperationType::Event, 2, started, {});
  EXPECT_EQ(started->ServerId, 12);
  Answer<Ptr<UnitCallInResponseData>> called;
  service->UnitCallIn(12, "F_CAR_LF", false, called, {});
  EXPECT_EQ(called->NewUnits.at("F_CAR_LF"), 1);
  EXPECT_EQ(called->CreditsPaid, 40);
  service->PresetUnitCallIn(12, true, {}, {});

  auto result = New<ServerOperationResult>();
  result->UsedTime = 59.9f;
  result->FinishedEventType = RealTimeEventType::Brawl;
  result->Counters = {{Counter::ExtinguishedFires, 3}, {Counter::SuccessfulOperations, 1}};
  Answer<Ptr<MissionCompleteResponseData>> finished;
  service->Finish(12, result, finished, {});
  EXPECT_EQ(finished->AchievedMedal, "gold");
  EXPECT_EQ(backend->User->Values.at("counters"), R"({"Newer":"1 km","SuccessfulOperations":5})");
  EXPECT_EQ(backend->User->Values.at("finished_events"), R"({"Brawl":2,"Newer":[2]})");

  const std::vector<std::string> expected{"mission/accept identifier=E1 type=event difficulty=2",
                                          "mission/call game_id=12 identifier=F_CAR_LF mode=manual units=1 use_emeralds=0",
                                          "mission/call game_id=12 mode=auto use_emeralds=1",
                                          "mission/complete_event game_id=12 time_spent=59 exp_bonus=0 burns=3"};
  EXPECT_EQ(backend->Requests, expected);
}

TEST_F(RealTimeOperationsTest, ReadsMedalsAndCounters) {
  backend->Answers = {{"mission/medals", R"({"E1": "gold", "E2": "Gold"})"},
                      {"mission/rte_counters", R"({"E1": "12", "E2": 3, "E3": "many"})"}};
  Answer<Ptr<GetMedalsResponseData>> medals;
  service->GetMedals({"E1", "E2"}, medals, {});
  EXPECT_EQ(medals->Medals.at("E1").Medal, MedalType::MEDAL_GOLD);
  EXPECT_EQ(medals->Medals.at("E2").Medal, MedalType::MEDAL_NONE);
  Answer<Ptr<RTECountersResponseData>> counters;
  service->GetRTECounters({}, counters, {});
  EXPECT_EQ(counters->Counters, (std::map<std::string, int>{{"E1", 12}, {"E2", 3}, {"E3", 0}}));
  EXPECT_EQ(backend->Requests, std::vector<std::string>({"mission/medals identifiers=E1,E2", "mission/rte_counters identifiers="}));
}

TEST_F(RealTimeOperationsTest, StatisticsListWhatWasWonBesideTheUsualTypes) {
  backend->User->Values["finished_events"] = R"({"Brawl": 2, "Defuse": 5, "Avalanche": 1})";
  Answer<Ptr<FindFinishedEventsResponseData>> finished;
  service->FindFinishedEvents(backend->PlayerId, finished, {});
  std::map<RealTimeEventType, int> counts;
  for (const auto& type : finished->FinishedEventTypes) counts[type->Type] = type->Count;
  EXPECT_EQ(counts.size(), 21);
  EXPECT_EQ(counts[RealTimeEventType::Brawl], 2);
  EXPECT_EQ(counts[RealTimeEventType::Avalanche], 1);
  EXPECT_FALSE(counts.contains(RealTimeEventType::Defuse));
}

}  // namespace vantor::test
