#include <malloc.h>

#include <random>

#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/StreetBuilder/Contexts/StreetsContext.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Shell/WindowRoot.h"
#include "tests/Support/Rummager.h"
#include "tests/stories/HqFixture.h"

namespace vantor::test {

using streetbuilder::StreetBuildingEvent;

// An hour of random play. Now and then the program is killed, and play resumes from the saved state.
struct SoakTest : HqFixture {
  static inline std::minstd_rand chance;

  static int Between(int lowest, int highest) { return std::uniform_int_distribution(lowest, highest)(chance); }
  static Vector2I AnyPlace() { return {Between(140, 190), Between(95, 128)}; }
  static Ptr<ConstructionContext> AnyConstruction() { return Map().Constructions[Between(0, Map().Constructions.GetCount() - 1)]; }

  // --- The player's actions

  static void Collect() {
    for (const auto& construction : Map().Constructions)
      if (construction->HasReward) construction->OnCollectRewards();
  }

  static void PutDown(const ConstructionContext& construction) { TapRingMenu(construction.InvalidPosition ? "Cancel" : "Place"); }

  static void Build() {
    static constexpr std::pair<const char*, int> articles[]{{"B_DEPOT_F_CAR_RW", 400}, {"B_DEPOT_P_CAR_SW", 700}, {"D_PATH_RED_01", 20}};
    const auto& [typeId, price] = articles[Between(0, 2)];
    if (Credits() >= price) PutDown(*Choose(typeId, price, AnyPlace(), static_cast<GridRotation>(Between(0, 3))));
    GameDriver::Step(150);                               // an achievement may come between
    if (Ui::IsShown("ringmenu")) TapRingMenu("Cancel");  // a path offers its next piece
  }

  static void Move() {
    const auto construction = AnyConstruction();
    if (!construction->TypeId.Get().starts_with("B_DEPOT")) return;
    auto data = New<positioning::StartPositioningData>();
    data->EntityId = construction->EntityId;
    data->TypeId = construction->TypeId;
    data->StartPosition = construction->Position;
    data->OpenRingMenu = true;
    Send(positioning::PositioningAction::StartPositioning, data);
    auto place = New<positioning::ChangePositionData>();
    place->Position = AnyPlace();
    Send(positioning::PositioningAction::ChangePosition, place);
    PutDown(*construction);
  }

  static void Select() {
    auto data = New<selection::ChangeSelectionData>();
    data->EntityId = AnyConstruction()->EntityId;
    Send(selection::SelectionAction::ChangeSelection, data);
    GameDriver::Settle();
    Send(selection::SelectionAction::DismissSelection);
  }

  static void Upgrade() {
    Earn(Between(0, 3000), Between(0, 100));  // as from an operation
    const auto construction = AnyConstruction();
    if (!construction->IsUpgradable() || construction->Upgrade->Cost > Credits()) return;
    auto data = New<upgrading::UpgradeConstructionData>();
    data->EntityId = construction->EntityId;
    Send(upgrading::UpgradeAction::UpgradeConstruction, data);
  }

  static void DrawStreet() {
    Ui::Tap("HUD_HQ/Roads");
    Send(StreetBuildingEvent::SetHandle, constructions::GridWorldConverter().ToWorldPosition(AnyPlace()));
    auto data = New<positioning::MovePositionData>();
    data->Move = data->MoveX4 = {2 * Between(-4, 4), 2 * Between(-4, 4)};
    Send(StreetBuildingEvent::MoveSelectedHandel, data);
    Send(StreetBuildingEvent::DeselectHandel);
    GameDriver::Settle();
    const auto& pieces = Root()->Streets->TempStreet;
    if (pieces.GetCount() > 0) TapRingMenu(pieces[0]->InvalidPosition ? "Cancel" : "Place");
    GameDriver::Settle();
    if (GameDriver::Read("UI.IsInStreetBuildMode").As<bool>()) Ui::Tap("HUD_HQ/Roads");
    GameDriver::Settle();
  }

  static void FinishWithEmeralds() {
    for (const auto& construction : Map().Constructions) {
      if (construction->BuildTime <= 0) continue;
      const auto tooLate = ExpectLogged::Maybe("is already built");  // the countdown is shown in whole seconds
      return Send(building::BuildAction::FinishBuild, New<core::EntityIdData>(construction->EntityId));
    }
  }

  static void LookAround() {
    Ui::Drag({Between(300, 900), Between(200, 500)}, {Between(300, 900), Between(200, 500)});
    GameDriver::Step(30);
  }

  static void OpenAScreen() {
    static constexpr const char* buttons[]{"Shop", "Units", "Side/Settings", "Side/Friends", "PlayerBar", "Currencies/Credits/More"};
    Ui::Tap("HUD_HQ/" + std::string(buttons[Between(0, std::size(buttons) - 1)]));
    GameDriver::Settle();
  }

  static void AnswerTheDoor() {
    Input::Feed({.Notices = {WindowNotice::Paused}});
    GameDriver::Step();
    PassTime(Between(1, 200));
    Input::Feed({.Notices = {WindowNotice::Resumed}});
  }

  static void CloseWindows() {
    for (int i = 0; i < 30 && (Ui::IsShown("Dialog") || Ui::IsShown("Close")); ++i) {
      Ui::Press("Escape");
      GameDriver::Settle();
    }
  }

  // --- What must hold meanwhile

  static std::vector<std::string> ListOnServer() {
    const Ptr<backend::IBackend> backend = GetBackend();
    const auto& server = *As<backend::mock::MockBackend>(backend)->GetServer();
    server.Constructions->FinishTimers();  // as when it is asked
    const auto& player = server.State.PlayerStatus;
    std::vector<std::string> lines = {Format("{0} credits", player.Credits), Format("{0} emeralds", player.EMeralds)};
    for (const auto& [id, owned] : server.State.Constructions.Constructions)
      if (!owned.IsInventory) lines.push_back(Describe(id, owned.TypeId, owned.Level, owned.Position, owned.Rotation));
    std::ranges::sort(lines);
    return lines;
  }

  // The client's timers end up to a second after the server's.
  static void ExpectTheSameOnServer() {
    for (int i = 0; i < 60 && ListPossessions() != ListOnServer(); ++i) GameDriver::Step();
    EXPECT_THAT(Differences(ListPossessions(), ListOnServer()), testing::IsEmpty());
  }
  // Closed windows are kept for the next time, once each.
  static size_t CountObjects() {
    return std::ranges::count_if(World::FindAll<Behaviour>(true), [](const auto& behaviour) {
      const auto window = behaviour->GetObject().template GetInParents<shell::WindowRoot>();
      return !window || window->GetObject().IsActive();
    });
  }

  static constexpr std::pair<const char*, void (*)()> Deeds[]{
      {"Collect", Collect},
      {"Build", Build},
      {"Build", Build},
      {"Move", Move},
      {"Upgrade", Upgrade},
      {"FinishWithEmeralds", FinishWithEmeralds},
      {"DrawStreet", DrawStreet},
      {"Select", Select},
      {"LookAround", LookAround},
      {"OpenAScreen", OpenAScreen},
      {"AnswerTheDoor", AnswerTheDoor},
  };
};

TEST_F(SoakTest, AnHourOfPlayLosesAndLeaksNothing) {
  chance.seed(1 + GTEST_FLAG_GET(random_seed));  // --gtest_random_seed=N plays another hour
  size_t memory = 0;                             // what a killed game leaves behind: data that is loaded only once
  const auto end = Time::UtcMilliseconds() + 3'600'000;
  for (int i = 1; Time::UtcMilliseconds() < end && !HasFailure(); ++i) {
    const auto& [name, deed] = Deeds[Between(0, std::size(Deeds) - 1)];
    SCOPED_TRACE(Format("{0}: {1}", i, name));
    deed();
    PassTime(Between(1, 40));
    CloseWindows();
    GameDriver::Until([] { return !GameDriver::Read("Block.BlockEverything").As<bool>(); }, 90);
    ExpectTheSameOnServer();
    if (i % 20 > 0) continue;

    const auto possessions = ListPossessions();
    const auto objects = CountObjects();
    GameDriver::Kill();
    const size_t left = mallinfo2().uordblks;
    if (i == 40) memory = left;
    if (i > 40) {
      EXPECT_LE(left, memory + memory / 10);  // both are 0 where a tool watches the memory
    }
    Enter();
    EXPECT_THAT(Differences(ListPossessions(), possessions), testing::IsEmpty());
    constexpr size_t leeway = 50;
    EXPECT_LT(objects, CountObjects() + leeway);
  }
}

struct RummagingSoakTest : SoakTest {
  void SetUp() override {
    GameDriver::StoreRichPlayer();
    Enter();
  }
};

TEST_F(RummagingSoakTest, NoButtonLosesAnythingOrLeadsIntoADeadEnd) {
  chance.seed(1 + GTEST_FLAG_GET(random_seed));
  Rummager player(chance);
  for (int round = 1; round <= 40 && !HasFailure(); ++round) {
    SCOPED_TRACE(round);
    player.Rummage(Between(5, 30));
    if (World::HasQuit() || Between(0, 5) == 0) {
      GameDriver::Kill();
      GameDriver::Start();
    } else if (Between(0, 2) == 0) {
      GameDriver::PutAside(Between(1, 600));
    }
    player.ReturnToHq();
    PassTime(Between(1, 900));
    player.ReturnToHq();
    ExpectTheSameOnServer();
  }
}

}  // namespace vantor::test
