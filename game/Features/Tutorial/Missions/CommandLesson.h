#pragma once
#include "game/Features/RealTimeOperations/Commands/CommandType.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor::realtimeoperations {
class VantorGameObject;
}

namespace vantor::tutorial {

namespace rto = realtimeoperations;

// One order that the player learns to give: tap the unit, pick the command in its ring menu, tap the target.
struct CommandLesson {
  // Equipment that the unit has to fetch first.
  struct Tool {
    rto::EquipmentType Type;
    rto::CommandType FetchCommand;
    HintId FetchHint;
  };

  rto::SquadType Unit;
  rto::CommandType Command;
  Ref<rto::VantorGameObject> Target;  // null for a command that needs none
  HintId SelectHint, CommandHint;     // while the ring menu is closed, and from then on
  std::optional<Tool> Equipment;
};

}  // namespace vantor::tutorial
