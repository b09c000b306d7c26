#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Locking/Systems/LockSystem.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "tests/game/Features/Player/PlayerFixture.h"

namespace vantor::locking {

using constructions::ConstructionEvent;
using player::PlayerEvent;
using ::testing::Contains;

struct LockSystemTest : test::PlayerFixture {
  LockSystemTest() {
    Start<player::PlayerStatusSystem, LockSystem>();
    Send(player::PlayerAction::Init);
  }
  // Something that is locked until the condition holds.
  template <class Condition>
  Ptr<LockableComponent> Lock(const Ptr<Condition>& condition) {
    auto lockable = New<LockableComponent>();
    game->EntityManager->InitEntity(game->EntityManager->CreateEntity(), {lockable, condition});
    return lockable;
  }
  template <class T>
  Ptr<T> Add(int entityId) {
    return game->EntityManager->AddComponent<T>(entityId);
  }
  int Place(const std::string& typeId, int level, bool isTemporary = false) {
    const int entity = game->EntityManager->CreateEntity();
    Add<constructions::TypeComponent>(entity)->TypeId = typeId;
    Add<upgrading::ConstructionLevelComponent>(entity)->Level = level;
    auto data = New<constructions::ConstructionAddedData>();
    data->EntityId = entity;
    data->IsTemporary = isTemporary;
    Send(ConstructionEvent::ConstructionAdded, data);
    return entity;
  }
  int GetPlayer() const { return player::PlayerEntity::Id; }
};

TEST_F(LockSystemTest, LevelsOfOwnConstructionsOpenLocks) {
  const auto condition = New<LockedByConstructionLevelComponent>();
  condition->ConstructionTypeId = "B_HQ";
  condition->RequiredLevel = 2;
  const auto lockable = Lock(condition);
  EXPECT_TRUE(lockable->IsLocked);

  visiting::Visit::IsOn = true;
  Place("B_HQ", 5);
  visiting::Visit::IsOn = false;
  const int hq = Place("B_HQ", 1);
  EXPECT_TRUE(lockable->IsLocked);

  game->EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(hq)->Level = 2;
  EXPECT_THAT(Send(upgrading::UpgradeEvent::ConstructionUpgraded, hq), Contains("LockEvent.Unlocked"));
  Place("B_HQ", 0, true);  // the player only tries where it could stand
  Place("B_HQ", 1);
  EXPECT_FALSE(lockable->IsLocked) << "a second, lower one takes nothing away";
}

TEST_F(LockSystemTest, ThePlayersLevelAndDeedsOpenLocks) {
  const auto level = New<LockedByPlayerLevelComponent>();
  level->RequiredLevel = 3;
  const auto byLevel = Lock(level);
  const auto deeds = New<LockedByObjectiveCountComponent>();
  deeds->RequiredObjectiveType = "burns";
  deeds->RequiredObjectiveCount = 10;
  const auto byDeeds = Lock(deeds);
  EXPECT_TRUE(byLevel->IsLocked && byDeeds->IsLocked);

  SetAccount(0, 0, 0, 0, 3);
  Send(player::PlayerAction::UpdateExperience);
  EXPECT_FALSE(byLevel->IsLocked);
  Get<player::CountersComponent>()->SetCounter(player::Counter::ExtinguishedFires, 10);
  Send(PlayerEvent::CountersChanged, GetPlayer());
  EXPECT_FALSE(byDeeds->IsLocked);
}

TEST_F(LockSystemTest, UnitsCountOnceTheirDepotHasAStreet) {
  const auto team = New<RescueTeamRequirement>();
  team->TypeId = "F_CAR_RW";
  team->Count = 2;
  const auto condition = New<LockedByRescueTeamsComponent>();
  condition->RequiredRescueTeams = {team};
  const auto lockable = Lock(condition);
  EXPECT_TRUE(lockable->IsLocked);

  const int depot = Place("B_DEPOT_F_CAR_RW", 1);
  Add<units::UnitProviderComponent>(depot)->UnitTypeId = team->TypeId;
  const auto exit = Add<constructions::ExitComponent>(depot);
  exit->HasAnExit = true;
  Get<units::AvailableUnitsComponent>()->ExistingUnits[team->TypeId].owned = 2;
  EXPECT_THAT(Send(units::UnitEvent::AvailableUnitsChanged, GetPlayer()), Contains("LockEvent.LockConditionsUpdated"));
  EXPECT_TRUE(lockable->IsLocked);
  EXPECT_TRUE(condition->GetRequireRescueTeamsFullfilled());
  const auto setOwned = [&](int count) {
    Get<units::AvailableUnitsComponent>()->ExistingUnits[team->TypeId].owned = count;
    Send(units::UnitEvent::AvailableUnitsChanged, GetPlayer());
  };
  setOwned(1);
  EXPECT_FALSE(condition->GetRequireRescueTeamsFullfilled());
  setOwned(2);

  exit->IsConnectedToExit = exit->IsConnectedToStreet = true;
  Send(building::BuildEvent::StreetConnectionChanged, depot);
  EXPECT_FALSE(lockable->IsLocked);
}

TEST_F(LockSystemTest, WonOperationsOpenLocks) {
  const int operation = game->EntityManager->CreateEntity();
  Add<shop::ItemViewComponent>(operation)->Name = "Mission.Farm";
  const auto score = Add<operations::MissionHighscoreComponent>(operation);
  score->Outcome = operations::MissionOutcome::Victory;
  const auto required = New<OperationRequirement>();
  required->OperationName = "Mission.Farm";
  const auto condition = New<LockedByOperationsComponent>();
  condition->RequiredOperations = {required};
  const auto lockable = Lock(condition);
  EXPECT_TRUE(lockable->IsLocked);

  score->Outcome = operations::MissionOutcome::Bronze;
  Send(operations::RealTimeOperationEvent::OperationFinished);
  EXPECT_FALSE(lockable->IsLocked);
}

TEST(LockComponentsTest, TeamsAreListedAsPlayersKnowThem) {
  LockedByRescueTeamsComponent condition;
  for (const char* type : {"X_CAR", "F_CAR_LB", "F_CAR_RW", "F_CAR_LF"}) {
    const auto team = New<RescueTeamRequirement>();
    team->TypeId = type;
    condition.RequiredRescueTeams.push_back(team);
  }
  condition.sortRescueTeams();
  std::string order;
  for (const auto& team : condition.RequiredRescueTeams) order += team->TypeId + " ";
  EXPECT_EQ(order, "F_CAR_LF F_CAR_RW F_CAR_LB X_CAR ");
}

}  // namespace vantor::locking
