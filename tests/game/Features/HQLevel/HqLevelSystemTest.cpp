/*
 * Follows the headquarters level from construction and upgrade events to the backend and to
 * CurrentHqLevelData. The fixture fills the backend's values, starts the system and sends
 * InitHqLevel; Place then acts as the map by creating an entity and announcing it. The level is
 * read back from the backend, which also derives the credit limit from it.
 */
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/HQLevel/Systems/HqLevelSystem.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "tests/game/Features/Player/PlayerFixture.h"

namespace vantor::hqlevel {

using constructions::ConstructionEvent;
using ::testing::Contains;

struct HqLevelSystemTest : test::PlayerFixture {
  HqLevelSystemTest() {
    // One value for each level from 1 on: level 2 gives 200.
    backend->Game->Values["hqlevels"] = R"([{"var_name": "TOTAL_MAX_CREDITS", "var_values": ["100", "200", "300", "400"]}])";
    // Makes B_HQ the type that counts, so B_DEV at level 4 leaves the level at 0.
    backend->Game->Values["settings"] = R"({"general": {"hq_identifier": "B_HQ"}})";
    backend->ConstructionTypes->Init({}, {});
    Start<HqLevelSystem>();
    Send(HqLevelEvent::InitHqLevel);
  }
  // The event carries only the entity's id, so type and level must be on the entity before it is
  // sent.
  int Place(const std::string& typeId, int level) {
    const int entity = game->EntityManager->CreateEntity();
    game->EntityManager->AddComponent<constructions::TypeComponent>(entity)->TypeId = typeId;
    game->EntityManager->AddComponent<upgrading::ConstructionLevelComponent>(entity)->Level = level;
    auto data = New<constructions::ConstructionAddedData>();
    data->EntityId = entity;
    Send(ConstructionEvent::ConstructionAdded, data);
    return entity;
  }
};

TEST_F(HqLevelSystemTest, FollowsThePlayersOwnHqOnly) {
  Place("B_DEV", 4);
  EXPECT_EQ(backend->HqLevel->GetCurrentHQLevel(), 0);
  const int own = Place("B_HQ", 2);
  EXPECT_THAT(recorder->Events, Contains("HqLevelEvent.LevelChanged"));
  EXPECT_EQ(CurrentHqLevelData::GetInstance().CurrentHqLevel, 2);
  EXPECT_EQ(backend->HqLevel->GetTotalMaxCredits(), 200);

  // During a visit the map changes hands: one headquarters goes and another of level 4 comes, yet
  // the player's own level has to stay 2.
  visiting::Visit::IsOn = true;
  auto removed = New<constructions::ConstructionRemovedData>();
  removed->EntityId = own;
  Send(ConstructionEvent::ConstructionRemoved, removed);
  Place("B_HQ", 4);
  EXPECT_EQ(backend->HqLevel->GetCurrentHQLevel(), 2);

  visiting::Visit::IsOn = false;
  const int home = Place("B_HQ", 2);
  // The component is raised first, as the event names only the entity and not its new level.
  game->EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(home)->Level = 3;
  Send(upgrading::UpgradeEvent::ConstructionUpgraded, home);
  EXPECT_EQ(backend->HqLevel->GetCurrentHQLevel(), 3);
}

}  // namespace vantor::hqlevel
