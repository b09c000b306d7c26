#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"
#include "game/Features/Operations/Contexts/OperationAreaContext.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Shop/Contexts/ShopCategoryContext.h"
#include "game/Features/Shop/Contexts/ShopContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Systems/ShopSystem.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "tests/game/Features/AutoMissions/ErrandFixture.h"

namespace vantor::test {

// What the player does, and how a server may answer. Whatever happens, the shown balance is the server's in the end, and nothing waits.
struct DeedsTest : ErrandFixture {
  static constexpr const char *depot = "B_DEPOT_F_CAR_RW", *street = "D_STREET_01", *tree = "D_TREE_01";
  static inline const Vector2I lawn{165, 115};
  static inline int streetsBefore = 0;

  template <class Data>
  static void SendFor(EventWith<Ptr<Data>> action, const std::string& typeId) {
    const auto data = New<Data>();
    data->EntityId = Find(typeId)->EntityId;
    Send(action, data);
  }
  static void AcceptMessages() {
    GameDriver::Settle();
    while (GameDriver::IsOpen("Information")) Press("Okay");
  }
  // On the map and on the server.
  static bool Are(int count, const std::string& typeId) {
    const auto& constructions = ServerState().Constructions.Constructions;
    return Count(typeId) == count && std::ranges::count_if(constructions, [&](const auto& entry) {
                                       return entry.second.TypeId == typeId && !entry.second.IsInventory;
                                     }) == count;
  }
  static void PlantTree() {
    Choose(tree, 100, lawn);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
    GameDriver::Settle();
  }
  static auto GetStored(const std::string& typeId) { return inventory::InventorySystem::Instance->FindStored(typeId); }
  static void Move(const std::string& typeId, Vector2I place) {
    const auto move = New<positioning::StartPositioningData>();
    move->EntityId = Find(typeId)->EntityId;
    Send(positioning::PositioningAction::StartPositioning, move);
    const auto change = New<positioning::ChangePositionData>();
    change->Position = place;
    Send(positioning::PositioningAction::ChangePosition, change);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
  }
  static void Claim(EventWith<Ptr<automissions::ClaimAutoMissionData>> action) {
    const auto claim = New<automissions::ClaimAutoMissionData>();
    claim->EntityId = Card(ambulanceErrand)->EntityId;
    Send(action, claim);
  }

  GameServer server;
};

// What the server does if it is asked for the same again.
enum class SecondTime { Done, Refused, Same };

struct Deed {
  const char *Name, *Endpoint;
  void (*Prepare)();
  void (*Act)();
  bool (*IsDone)();
  SecondTime Again = SecondTime::Done;

  friend void PrintTo(const Deed& deed, std::ostream* stream) { *stream << deed.Name; }
};
enum class Answer { Late, Throttled, Refused, Lost, Empty, Failed };  // the last comes without anything being done

struct EachDeedTest : DeedsTest, testing::WithParamInterface<std::tuple<Deed, Answer>> {
  static const std::vector<Deed> all;
};

const std::vector<Deed> EachDeedTest::all{
    {"Build", "hq/build", [] {},
     [] {
       Choose(depot, 400, {165, 115}, GridRotation::East);
       Send(BuildingContextMenuEvent::OnBuildConfirm);
     },
     [] { return Count(depot) == 2 && Find(depot)->GetConstructionId() > 0; }},
    {"Collect", "hq/collect", [] { PassTime(3600); }, [] { Find(depot)->OnCollectRewards(); },
     [] { return Server().State.PlayerStatus.Credits > 4000; }, SecondTime::Same},
    {"BuyCredits", "shop/buy", [] {},
     [] { Send(shop::ShopAction::BuyItemWithEMeralds, shop::ShopSystem::Instance->GetShopItemEntityIdByTypeId("VantorCPPERC010")); },
     [] { return Credits() == 5000 && !Root()->RescueBase->Shop->ShopCurrencyCategory->IsWaitingForServer; }},
    {"Upgrade", "hq/upgrade", [] { Earn(10000, 10000); },
     [] { SendFor<upgrading::UpgradeConstructionData>(upgrading::UpgradeAction::UpgradeConstruction, "B_HQ"); },
     [] { return Find("B_HQ")->UpgradeTime > 0; }},
    {"FinishEarly", "hq/finish",
     [] {
       Earn(10000, 10000);
       Upgrade(*Find("B_HQ"));
     },
     [] { SendFor<upgrading::FinishUpgradeData>(upgrading::UpgradeAction::FinishUpgrade, "B_HQ"); },
     [] { return Find("B_HQ")->Level == 2; }},
    {"RemoveStreet", "hq/demolish", [] { streetsBefore = Count(street); },
     [] { SendFor<demolishing::DemolishData>(demolishing::DemolishAction::Demolish, street); },
     [] { return Are(streetsBefore - 1, street); }, SecondTime::Refused},
    {"Move", "hq/move", [] {}, [] { Move(depot, lawn); },
     [] {
       const auto& moved = ServerState().Constructions.Constructions.at(Find(depot)->GetConstructionId());
       return moved.Position == lawn && Find(depot)->Position.Get() == lawn;
     },
     SecondTime::Same},
    {"Store", "hq/stock", [] { PlantTree(); }, [] { Send(inventory::InventoryAction::Store, Find(tree)->EntityId.Get()); },
     [] { return GetStored(tree).Amount == 1 && Are(0, tree); }, SecondTime::Same},
    {"PlaceStored", "hq/place",
     [] {
       PlantTree();
       Send(inventory::InventoryAction::Store, Find(tree)->EntityId.Get());
       GameDriver::Settle();
     },
     [] {
       const auto place = New<inventory::PlaceData>();
       place->EntityId = GetStored(tree).EntityId;
       place->Position = lawn;
       Send(inventory::InventoryAction::Place, place);
     },
     [] { return GetStored(tree).Amount == 0 && Are(1, tree); }, SecondTime::Refused},
    {"SendErrand", "mission/accept", [] { Offer({ambulanceErrand}); },
     [] { Send(AutoMissionAction::Start, Card(ambulanceErrand)->EntityId); },
     [] { return Card(ambulanceErrand)->Running && Card(ambulanceErrand)->IsRunningButtonsInteractable; }, SecondTime::Refused},
    {"CancelErrand", "mission/abort",
     [] {
       Offer({ambulanceErrand});
       SendOut(ambulanceErrand);
     },
     [] { Send(AutoMissionAction::Cancel, Card(ambulanceErrand)->EntityId); }, [] { return Card(ambulanceErrand)->Fullfiled.Get(); },
     SecondTime::Same},
    {"FinishErrand", "mission/claim",
     [] {
       Offer({ambulanceErrand});
       SendOut(ambulanceErrand);
     },
     [] { Claim(AutoMissionAction::CompleteImmediately); }, [] { return !Card(ambulanceErrand) || Card(ambulanceErrand)->Fullfiled; },
     SecondTime::Refused},
    {"DiscardErrand", "mission/ae_lock", [] { Offer({ambulanceErrand}); },
     [] { Send(AutoMissionAction::DeleteStarted, Card(ambulanceErrand)->EntityId); },
     [] { return ServerState().AutoMissions.LockedUntil > 0; }, SecondTime::Refused},
    {"ReplaceErrand", "mission/ae_unlock",
     [] {
       Offer({ambulanceErrand});
       Send(AutoMissionAction::DeleteStarted, Card(ambulanceErrand)->EntityId);
       GameDriver::Settle();
     },
     [] { Send(AutoMissionAction::DeleteFinishedImmediately, Card(ambulanceErrand)->EntityId); }, [] { return !Card(ambulanceErrand); }}};

TEST_P(EachDeedTest, EndsInExactlyOneWay) {
  const auto& [deed, answer] = GetParam();
  const bool isLost = answer == Answer::Lost || answer == Answer::Empty;
  const auto provoked = ExpectLogged::Maybe(answer == Answer::Refused ? "refused to" : answer == Answer::Empty ? "Server |" : "Code:50");
  deed.Prepare();
  AcceptMessages();
  server.Endpoints.clear();
  if (answer == Answer::Late) server.FramesToAnswer = 90;
  if (answer == Answer::Throttled) server.RefusalCode = "THROTTLED";
  if (answer == Answer::Refused) server.RefusalCode = "UNHEARD_OF";
  if (answer == Answer::Throttled || answer == Answer::Refused) server.RefuseNext = {deed.Endpoint};
  if (answer == Answer::Empty) server.LostAnswer = {.Body = "{}"};
  if (isLost) server.LoseNextAnswer = {deed.Endpoint};
  if (answer == Answer::Failed) server.NextAnswers = {{"do/batch", {.Status = 500}}, {deed.Endpoint, {.Status = 500}}};
  deed.Act();

  if (answer == Answer::Failed) {
    GameDriver::Until([&] { return !server.NextAnswers.contains(deed.Endpoint); }, 600);
    server.NextAnswers.clear();
  }
  if (answer == Answer::Refused) {
    GameDriver::Until([] { return Ui::IsShown("Information"); }, 300);
    GameDriver::Settle();
    EXPECT_THAT(GameDriver::Read("Text", "Information").As<std::string>(), testing::StartsWith("Error.Refused"));
    AcceptMessages();
    EXPECT_FALSE(deed.IsDone());
    EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
    deed.Act();
  }
  if (isLost && deed.Again != SecondTime::Same) {
    GameDriver::Until([] { return Ui::IsShown("FatalError"); }, 600);
    GameDriver::Settle();
    const Ref<GameRootContext> oldGame = Root();
    Ui::Tap("Okay");
    GameDriver::Until([&] { return !oldGame; });
    GameDriver::ReachHq();
  }
  GameDriver::Until(deed.IsDone, 600);
  GameDriver::Until([] { return !GameDriver::IsOpen("WaitingForServer"); }, 600);
  server.FramesToAnswer = 1;
  GameDriver::Settle();
  const bool isRepeated = answer == Answer::Throttled || answer == Answer::Refused || (isLost && deed.Again != SecondTime::Done);
  EXPECT_EQ(std::ranges::count(server.Endpoints, deed.Endpoint), isRepeated ? 2 : 1);
  EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
  EXPECT_EQ(Emeralds(), Server().State.PlayerStatus.EMeralds);
  EXPECT_FALSE(GameDriver::IsOpen("WaitingForServer"));
}

TEST_F(DeedsTest, WhatAnotherDeviceHasDoneIsExplained) {
  struct Case {
    std::string Deed, Code, Reason;
  };
  const std::vector<Case> cases{{"BuyCredits", "4", "Shop.LockReason.TooMuchCredits"},
                                {"RemoveStreet", "1", "Error.DoneElsewhere"},
                                {"Move", "1", "Error.DoneElsewhere"},
                                {"PlaceStored", "1", "Error.DoneElsewhere"},
                                {"DiscardErrand", "2", "Error.DoneElsewhere"}};
  for (const auto& [name, code, reason] : cases) {
    SCOPED_TRACE(name);
    const auto& deed = *std::ranges::find(EachDeedTest::all, name, &Deed::Name);
    deed.Prepare();
    AcceptMessages();
    server.RefusalCode = code;
    server.RefuseNext = {deed.Endpoint};
    deed.Act();
    GameDriver::Until([] { return GameDriver::IsOpen("Information"); }, 300);
    GameDriver::Settle();
    EXPECT_EQ(GameDriver::Read("Text", "Information"), Value(reason));
    AcceptMessages();
  }
}

TEST_F(DeedsTest, WhatAnotherDeviceHasPlacedStandsThere) {
  PlantTree();
  Send(inventory::InventoryAction::Store, Find(tree)->EntityId.Get());
  GameDriver::Settle();
  auto& constructions = ServerState().Constructions.Constructions;
  auto& onServer = std::ranges::find(constructions, tree, [](const auto& entry) { return entry.second.TypeId; })->second;
  onServer.IsInventory = false;
  onServer.Position = {171, 115};
  const auto place = New<inventory::PlaceData>();
  place->EntityId = GetStored(tree).EntityId;
  place->Position = lawn;
  Send(inventory::InventoryAction::Place, place);
  AcceptMessages();
  EXPECT_TRUE(Are(1, tree));
  EXPECT_EQ(Find(tree)->Position.Get(), Vector2I(171, 115));
  EXPECT_EQ(GetStored(tree).Amount, 0);
}

static std::string NameOf(const testing::TestParamInfo<std::tuple<Deed, Answer>>& info) {
  const char* const answers[] = {"Late", "Throttled", "Refused", "Lost", "Empty", "Failed"};
  return std::string(std::get<Deed>(info.param).Name) + answers[static_cast<int>(std::get<Answer>(info.param))];
}

TEST_F(DeedsTest, WhatIsConfirmedTwiceIsBoughtTwiceOrPaidOnce) {
  Earn(20000, 10000);
  Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  GameDriver::Settle();
  server.FramesToAnswer = 90;
  const auto flights = shop::ShopSystem::Instance->GetShopItemEntityIdByTypeId("S_CAR_LH_5");
  const auto upgrade = New<upgrading::UpgradeConstructionData>();
  upgrade->EntityId = Find("B_HQ")->EntityId;
  for (int i = 0; i < 2; ++i) {
    const auto purchase = New<currency::CheckBalanceData>(), payment = New<currency::CheckBalanceData>();
    purchase->EmeraldsCost = 5;
    purchase->Action = NewEvent(shop::ShopAction::BuyItemWithEMeralds, flights);
    Send(currency::CurrencyAction::CheckBalance, purchase);
    payment->CreditsCost = 2000;
    payment->Action = NewEvent(upgrading::UpgradeAction::UpgradeConstruction, upgrade);
    Send(currency::CurrencyAction::CheckBalance, payment);
  }
  GameDriver::Until([] { return Find("B_HQ")->UpgradeTime > 0; }, 600);
  server.FramesToAnswer = 1;
  GameDriver::Settle();
  EXPECT_EQ(std::ranges::count(server.Endpoints, "shop/buy"), 2);
  EXPECT_EQ(std::ranges::count(server.Endpoints, "hq/upgrade"), 1);
  EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
  EXPECT_EQ(Emeralds(), Server().State.PlayerStatus.EMeralds);
}

TEST_F(DeedsTest, WhoPaysForWhatHasJustEndedKeepsHisEmeralds) {
  Earn(10000, 10000);
  Upgrade(*Find("B_HQ"));
  AcceptMessages();
  const int emeralds = Emeralds();
  server.RefusalCode = backend::constructions::FinishedAlready;
  server.RefuseNext = {"hq/finish"};
  SendFor<upgrading::FinishUpgradeData>(upgrading::UpgradeAction::FinishUpgrade, "B_HQ");
  GameDriver::Until([this] { return server.RefuseNext.empty(); }, 60);
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
  EXPECT_EQ(Emeralds(), emeralds);
  PassTime(static_cast<int>(Find("B_HQ")->UpgradeTime) + 1);
  GameDriver::Until([] { return Find("B_HQ")->Level == 2; }, 60);
}

TEST_F(DeedsTest, WhoHasBoughtSomethingBuysOnBeforeTheServerAnswers) {
  server.FramesToAnswer = 1'000'000;
  for (const Vector2I place : {lawn, Vector2I(170, 115)}) {
    EXPECT_TRUE(Ui::Find("HUD_HQ/Shop")->IsUsable());
    Choose(tree, 100 + 10 * Count(tree), place);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
  }
  Move(depot, {165, 121});
  EXPECT_EQ(Count(tree), 2);
  server.FramesToAnswer = 1;
  GameDriver::Until([] { return Are(2, tree); });
  GameDriver::Settle();
  EXPECT_EQ(Credits(), ServerState().PlayerStatus.Credits);
}

TEST_F(DeedsTest, ALostPurchaseCostsNoneThatCameAfterIt) {
  const auto provoked = ExpectLogged("Timeout");
  server.Http.Break("POST /hq/build", HttpServer::Fault::Silence);
  for (int i = 0; i < 3; ++i) {
    Choose(tree, 100 + 10 * i, lawn + Vector2I(2 * i, 0));
    Send(BuildingContextMenuEvent::OnBuildConfirm);
    Send(BuildingContextMenuEvent::OnBuildAbort);
    GameDriver::Step(30);
  }
  GameDriver::Until([] { return Ui::IsShown("FatalError"); }, 3000);
  GameDriver::Settle();
  const Ref<GameRootContext> oldGame = Root();
  Ui::Tap("Okay");
  GameDriver::Until([&] { return !oldGame; });
  GameDriver::ReachHq();
  EXPECT_TRUE(Are(2, tree));
}

TEST_F(DeedsTest, WhatIsPutAwayLeavesTheMapAtOnce) {
  PlantTree();
  server.FramesToAnswer = 1'000'000;
  Send(inventory::InventoryAction::Store, Find(tree)->EntityId.Get());
  EXPECT_EQ(Count(tree), 0);
}

// If the server keeps it on the map, it is there once, and not in stock.
TEST_F(DeedsTest, WhatIsPutAwayCanBePlacedAgainAtOnce) {
  PlantTree();
  server.RefusalCode = "1";
  for (const bool isRefused : {false, true}) {
    server.FramesToAnswer = 1'000'000;
    if (isRefused) server.RefuseNext = {"hq/stock"};
    Send(inventory::InventoryAction::Store, Find(tree)->EntityId.Get());
    const auto place = New<inventory::PlaceData>();
    place->EntityId = GetStored(tree).EntityId;
    place->Position = lawn;
    Send(inventory::InventoryAction::Place, place);
    server.FramesToAnswer = 1;
    AcceptMessages();
    EXPECT_TRUE(Are(1, tree)) << isRefused;
    EXPECT_EQ(GetStored(tree).Amount, 0) << isRefused;
  }
}

TEST_F(DeedsTest, AFalseAlarmIsPaidAlsoIfTheServerIsBusy) {
  const auto& areas = Root()->RescueBase->RealTimeOperations->Areas;
  const auto area = std::ranges::find_if(areas, [](const auto& candidate) { return !candidate->Events.IsEmpty(); });
  ASSERT_NE(area, areas.end());
  const int emeralds = Emeralds();
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"mission/skip"};
  Send(operations::RealTimeOperationAction::FastAlarmEvent, (*area)->Events[0]->EntityId);
  GameDriver::Until([=] { return Emeralds() == emeralds - 1; }, 400);
}

TEST_F(DeedsTest, ABoughtOperationIsThereThoughTheProgramDiesOnceItIsPaid) {
  Send(tutorial::FixedRTESystemEvent::SkipFixedEventPhase);
  const auto countEvents = [] { return operations::RealTimeOperationSystem::Instance->GetCurrentEventCount(); };
  const int events = countEvents(), emeralds = Emeralds();
  Events()->QueueEvent(operations::RealTimeOperationAction::RequestPaidNewEvent, 2);
  GameDriver::Until([=] { return ServerState().PlayerStatus.EMeralds == emeralds - 2; });
  ComeBackAfter(0);
  EXPECT_EQ(countEvents(), events + 1);
}

TEST_F(DeedsTest, NobodyPaysForAnOperationThatCannotCome) {
  const ExpectLogged nothingToChoose("No allowed event found");
  Send(tutorial::FixedRTESystemEvent::SkipFixedEventPhase);
  operations::RealTimeOperationSystem::Instance->AreaEvents.clear();
  const int emeralds = Emeralds();
  const auto payment = New<currency::CheckBalanceData>();
  payment->EmeraldsCost = 2;
  payment->Action = core::NewEvent(operations::RealTimeOperationAction::RequestPaidNewEvent, payment->EmeraldsCost);
  Send(currency::CurrencyAction::CheckBalance, payment);
  GameDriver::Step(60);
  EXPECT_EQ(Emeralds(), emeralds);
  EXPECT_EQ(ServerState().PlayerStatus.EMeralds, emeralds);
}

TEST_F(DeedsTest, AnOlderBalanceTakesNothingBack) {
  PassTime(3600);
  server.FramesToAnswer = 60;
  Events()->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  Events()->QueueEvent(player::PlayerAction::UpdateCreditsAndExperience, New<currency::UpdateBalanceData>());
  GameDriver::Step(10);  // asked, but not answered
  Find(depot)->OnCollectRewards();
  for (int frame = 0, highest = Credits(); frame < 600; ++frame) {
    GameDriver::Step();
    ASSERT_GE(Credits(), highest) << frame;
    highest = Credits();
  }
  EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
}

TEST_F(DeedsTest, ABalanceThatIsAskedForBeforeAPaidDeedBeginsIsTooHigh) {
  Earn(20000, 10000);
  Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  GameDriver::Settle();
  const int credits = Credits();
  const auto upgrade = New<upgrading::UpgradeConstructionData>();
  upgrade->EntityId = Find("B_HQ")->EntityId;
  const auto payment = New<currency::CheckBalanceData>();
  payment->CreditsCost = 2000;
  payment->Action = NewEvent(upgrading::UpgradeAction::UpgradeConstruction, upgrade);
  Events()->QueueEvent(currency::CurrencyAction::CheckBalance, payment);
  Events()->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  server.FramesToAnswer = 9;
  for (int frame = 0; frame < 200; ++frame) {
    GameDriver::Step();
    ASSERT_EQ(Credits(), credits - 2000) << frame;
  }
}

TEST_F(DeedsTest, APriceIsTakenWhenItIsConfirmedAndCorrectedIfNothingWasToBePaid) {
  const int emeralds = Emeralds();
  server.FramesToAnswer = 60;
  currency::ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.BuyCredits.Description", "ConfirmEmeraldsAction.BuyCredits.Title", [] { return 3; },
      core::NewEvent(currency::CurrencyAction::CancelUseEmeralds));
  GameDriver::Step(30);
  Ui::Tap("Pay");
  GameDriver::Step(5);
  EXPECT_EQ(Emeralds(), emeralds - 3);
  GameDriver::Until([=] { return Emeralds() == emeralds; }, 300);
}

TEST_F(DeedsTest, AnEmptyAnswerIsNoBalance) {
  const auto provoked = ExpectLogged::Maybe("");
  const int credits = Credits();
  server.NextAnswers["do/batch"] = {.Body = R"({"success": true, "data": [{"success": true, "data": {}}, {"success": true, "data": {}}]})"};
  Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  GameDriver::Until([this] { return server.NextAnswers.empty(); });
  GameDriver::Step(10);
  EXPECT_EQ(Credits(), credits);
}

INSTANTIATE_TEST_SUITE_P(, EachDeedTest,
                         testing::Combine(testing::ValuesIn(EachDeedTest::all),
                                          testing::Values(Answer::Late, Answer::Throttled, Answer::Refused, Answer::Lost, Answer::Empty)),
                         NameOf);

static std::vector<Deed> GetAllDoneOnlyOnce() {
  auto deeds = EachDeedTest::all;
  std::erase_if(deeds, [](const Deed& deed) { return deed.Again == SecondTime::Done; });
  return deeds;
}

INSTANTIATE_TEST_SUITE_P(OnlyOnce, EachDeedTest, testing::Combine(testing::ValuesIn(GetAllDoneOnlyOnce()), testing::Values(Answer::Failed)),
                         NameOf);

}  // namespace vantor::test
