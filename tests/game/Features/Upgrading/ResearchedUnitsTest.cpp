#include "game/Core/Game.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "tests/Support/Story.h"

namespace vantor::test {

struct ResearchedUnitsTest : Story {
  // An upgrade of three levels, each with a speed of ten times its number.
  static int AddUpgrade(const std::string& typeId, const Ptr<research::UpgradeComponent>& upgrade) {
    auto& entities = *shell::GameBehaviour::Instance->GetGame()->EntityManager;
    upgrade->TypeId = typeId;
    for (upgrade->MaxLevel = 0; upgrade->MaxLevel < 3;) {
      const auto level = entities.AddComponent<research::UpgradeLevelComponent>(upgrade->Levels.emplace_back(entities.CreateEntity()));
      level->Level = ++upgrade->MaxLevel;
      level->UnitSettings = New<backend::research::ServerUnitSettings>();
      for (const char* key : {"Movespeed", "VitalEnergy", "VitalDrain", "PatientLoadTime"}) {
        auto& setting = level->UnitSettings->Settings.emplace_back();
        setting.Key = key;
        setting.Value = 10 * level->Level;
      }
    }
    const int entityId = entities.CreateEntity();
    entities.AddComponent(entityId, upgrade);
    return entityId;
  }
  static float SpeedOf(std::string_view typeId) {
    return realtimeoperations::GameSession::Instance().PrototypeManager->Load(realtimeoperations::ActorType::AT_UNDEFINED, typeId)->Speed;
  }
};

TEST_F(ResearchedUnitsTest, AVehicleAndItsCrewGetTheValuesOfTheLevelReached) {
  const auto ambulance = New<research::UpgradeComponent>();
  ambulance->ChildId = AddUpgrade("R_PERS_SAN", New<research::UpgradeComponent>());
  const auto data = New<research::UpgradeFinishedData>();
  data->EntityId = AddUpgrade("R_CAR_RW", ambulance);

  for (const auto [nextLevel, speed] : {std::pair(1, 10), {3, 20}, {9, 30}}) {
    ambulance->NextLevel = nextLevel;
    Events()->FireImmediately(research::ResearchEvent::UpgradeUpdate, data);
    EXPECT_EQ(SpeedOf("R_CAR_RW"), speed);
    EXPECT_EQ(SpeedOf("R_PERS_SAN"), speed);
  }
}

}  // namespace vantor::test
