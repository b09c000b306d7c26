/*
 * Queues events in a running game and reads back which sounds they caused. The sounds appear as
 * children of the object tagged MainCamera, so the names of those children are what a test
 * compares. The upgrade sound is not heard until SystemsInitialized has been raised, which is why
 * the tests of game sounds raise it first.
 */
#include "engine/Scene/World.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Audio/SoundEffectSystem.h"
#include "game/Core/Game.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::audio {
namespace {

using testing::ElementsAre;

class SoundEffectSystemTest : public testing::Test {
 protected:
  SoundEffectSystemTest() {
    camera->Tag = "MainCamera";
    game->AddSystem<SoundEffectSystem>();
    game->StartGame();
  }

  // What is heard after an event.
  template <class... Data>
  std::vector<std::string> Raise(core::EventWith<std::type_identity_t<Data>...> event, Data... data) {
    // Walks a copy of the list, since DestroyNow takes children away from the camera. Sounds of an
    // earlier event are cleared so that only the new ones are counted.
    const auto before = camera->GetChildren();
    for (const auto& sound : before) sound->DestroyNow();
    // Data is deduced from the arguments alone, so a plain enum value can convert to the matching
    // EventWith. The event is only queued here and gets delivered by Update.
    game->EventManager->QueueEvent(event, data...);
    game->Update(0.1f);
    std::vector<std::string> sounds;
    for (const auto& sound : camera->GetChildren()) sounds.push_back(sound->Name);
    return sounds;
  }
  std::vector<std::string> Select(int entityId) {
    auto data = New<selection::SelectionChangedData>();
    data->EntityId = entityId;
    return Raise(selection::SelectionEvent::SelectionChanged, data);
  }
  int MakeConstruction(const std::string& typeId) {
    const int id = game->EntityManager->CreateEntity();
    game->EntityManager->AddComponent<constructions::TypeComponent>(id)->TypeId = typeId;
    return id;
  }

  // Declared before the game, so the camera is there first and outlives it.
  Ptr<SceneObject> camera = SceneObject::Create("Camera");
  Ptr<core::Game> game = New<core::Game>();
};

TEST_F(SoundEffectSystemTest, EventsAreHeardOnceTheHqIsLoaded) {
  EXPECT_THAT(Raise(upgrading::UpgradeEvent::ConstructionUpgraded, 1), ElementsAre());
  // Raised twice on purpose: if the system subscribed again the second time, DEPOT_UPGRADED would
  // be listed twice and ElementsAre would fail.
  Raise(shell::LoadingEvent::SystemsInitialized);
  Raise(shell::LoadingEvent::SystemsInitialized);  // after each operation
  EXPECT_THAT(Raise(upgrading::UpgradeEvent::ConstructionUpgraded, 1), ElementsAre("DEPOT_UPGRADED"));
}

TEST_F(SoundEffectSystemTest, AchievementsAreNoNewsOnTheWayToAVisit) {
  using achievements::AchievementEvent;
  using enum visiting::VisitedPlayerEvent;
  Raise(shell::LoadingEvent::SystemsInitialized);
  EXPECT_THAT(Raise(AchievementEvent::AchievementReached, 1), ElementsAre("ACHIEVEMENT_WON"));
  // Either arrival has to end the silence. The second round starts from the state the first one
  // left behind.
  for (const auto arrival : std::initializer_list<EventWith<>>{Complete, CompleteBackFromVisit}) {
    Raise(visiting::VisitPlayerEvent::VisitingPlayer);
    EXPECT_THAT(Raise(AchievementEvent::AchievementReached, 1), ElementsAre());
    EXPECT_THAT(Raise(AchievementEvent::RewardClaimed, 1), ElementsAre("ACHIEVEMENT_COLLECT"));
    Raise(arrival);
    EXPECT_THAT(Raise(AchievementEvent::AchievementReached, 1), ElementsAre("ACHIEVEMENT_WON"));
  }
}

TEST_F(SoundEffectSystemTest, ConstructionsAnswerWhenTheyAreSelected) {
  Raise(shell::LoadingEvent::SystemsInitialized);
  EXPECT_THAT(Select(0), ElementsAre());
  EXPECT_THAT(Select(MakeConstruction("D_STREET_01")), ElementsAre());
  // One type id is the beginning of the other, so a match by prefix alone would give the golden
  // one the plain sound.
  EXPECT_THAT(Select(MakeConstruction("D_MALKOR_WEIGHT")), ElementsAre("DEPOT_MALKOR_SELECT"));
  EXPECT_THAT(Select(MakeConstruction("D_MALKOR_WEIGHT_GOLD")), ElementsAre("DEPOT_MALKOR_GOLD_SELECT"));

  const int depot = MakeConstruction("B_DEPOT_P_CAR_SW");
  EXPECT_THAT(Select(depot), ElementsAre("DEPOT_STW_SELECT"));
  // The components pile up on one depot, which shows the precedence: demolition drowns the sound
  // of the type, and a build that still has 5 seconds to run drowns both.
  game->EntityManager->AddComponent<demolishing::DemolitionComponent>(depot);
  EXPECT_THAT(Select(depot), ElementsAre("CONSTRUCTION_AREA_START"));
  game->EntityManager->AddComponent<building::BuildComponent>(depot)->FinishedTimestamp = Time::UtcMilliseconds() + 5000;
  EXPECT_THAT(Select(depot), ElementsAre("Tools01"));
}

TEST_F(SoundEffectSystemTest, SurroundingsAreSwitchedTogether) {
  const auto surroundings = SceneObject::Create("AMBIENT_SOUNDS");
  // Only the direct children of AMBIENT_SOUNDS are switched. The gull keeps its own switch and
  // depends on its parent.
  const auto birds = SceneObject::Create("Birds", surroundings), gull = SceneObject::Create("Gull", birds);
  Raise(SoundEffectEvents::SetAmbientSoundsEnabled, false);
  EXPECT_FALSE(birds->IsSwitchedOn());
  EXPECT_TRUE(surroundings->IsSwitchedOn() && gull->IsSwitchedOn());
  Raise(SoundEffectEvents::SetAmbientSoundsEnabled, true);
  EXPECT_TRUE(birds->IsActive());
}

}  // namespace
}  // namespace vantor::audio
