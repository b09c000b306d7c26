#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Camera/Events/CameraEvents.h"
#include "game/Features/AutoMissions/Components/AutoMissionComponents.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Compensation/Events/CompensationEvent.h"
#include "game/Features/Conditions/Components/ConditionComponents.h"
#include "game/Features/Conditions/Events/ConditionEvents.h"
#include "game/Features/ConstructionAreas/Components/PlayerConstructionAreasComponent.h"
#include "game/Features/ConstructionAreas/Events/ConstructionAreaEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/GridCellAnchor.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/Ground/Events/GroundEvents.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Harbor/Events/HarborEvent.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Locking/Events/LockEvents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/Operations/Data/RealTimeData.h"
#include "game/Features/Operations/Data/RealTimeServerEventData.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Data/Counter.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Positioning/Data/GridRotation.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RescueBase/Events/ServerDisplayEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor {

TEST(HqVocabularyTest, ComponentsAreFilledFromTables) {
  const auto tiles = New<List<Vector2I>>(std::initializer_list<Vector2I>{{0, 0}, {5, 3}});
  const AttributeTable table{{"ShapeComponent.Tiles", tiles}, {"DemolitionComponentTYPCost", 7}, {"ConditionComponent.TargetValue", 9}};

  constructions::ShapeComponent shape;
  InitFromAttributeTable(shape, table);
  EXPECT_EQ(shape.GetWidth(), 5);
  EXPECT_EQ(shape.GetHeight(), 3);

  demolishing::DemolitionComponent demolition;
  InitFromAttributeTable(demolition, table);
  EXPECT_EQ(demolition.TYPCost, 7);

  conditions::ConstructionLevelConditionComponent condition;
  InitFromAttributeTable(condition, table);
  EXPECT_EQ(condition.TargetValue, 9);
}

TEST(HqVocabularyTest, StatisticsShowCounters) {
  std::vector<int> hidden;
  for (auto counter : ValuesOf<player::Counter>())
    if (!IsShowable(counter)) hidden.push_back(static_cast<int>(counter));
  EXPECT_THAT(hidden, ::testing::ElementsAre(0, 0, 0, 23, 24, 25, 26, 27));
}

}  // namespace vantor
