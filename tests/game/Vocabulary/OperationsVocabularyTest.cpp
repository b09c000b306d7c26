#include "game/Features/Cutscene/Events/CutsceneEvent.h"
#include "game/Features/RealTimeOperations/Actions/ActionTypes.h"
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Commands/CommandContext.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Commands/CommandType.h"
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"
#include "game/Features/RealTimeOperations/Data/OperationTypes.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"
#include "game/Features/RealTimeOperations/Data/VantorPrototypeNames.h"
#include "game/Features/RealTimeOperations/Data/VoiceFeedbackType.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"
#include "game/Features/RealTimeOperations/Events/BehaviourEvents.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/Scalings/Events/ScalingEvents.h"
#include "game/Features/Trigger/Components/TriggerExpressionComponent.h"
#include "game/Features/Trigger/Data/TriggerData.h"
#include "game/Features/Trigger/Events/TriggerOperationEvents.h"

namespace vantor::realtimeoperations {

TEST(OperationsVocabularyTest, CommandsAreListedInTheRingMenusOrder) {
  int previous = -1;
  for (const auto& info : CommandInfo::All()) EXPECT_GT(static_cast<int>(info.Type), std::exchange(previous, static_cast<int>(info.Type)));

  EXPECT_TRUE(CommandInfo::Find(CommandType::CMD_HEAL_PERSON)->NeedsTarget);
  EXPECT_FALSE(CommandInfo::Find(CommandType::CMD_DEKONTERMINE));
}

TEST(OperationsVocabularyTest, EachUnitTypeHasItsDepartment) {
  EXPECT_EQ(VantorPrototypeGroupPrefixes::IndexOf("P_"), 2);
  EXPECT_EQ(VantorPrototypeGroupPrefixes::IndexOf("S_"), -1);

  for (const auto vehicle : VantorPrototypeSort::entrance) {
    const auto has = [&](const auto& units) { return std::count(units.begin(), units.end(), vehicle); };
    EXPECT_EQ(has(VantorPrototypeGroups::UnitsF) + has(VantorPrototypeGroups::UnitsP) + has(VantorPrototypeGroups::UnitsR) +
                  has(VantorPrototypeGroups::UnitsT),
              1)
        << ToName(vehicle);
  }
}

}  // namespace vantor::realtimeoperations
