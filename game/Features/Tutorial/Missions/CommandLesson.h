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
  Ref<rto::VantorGameObject> Target;  // null where any will do, or none is needed
  HintId SelectHint, CommandHint;     // shown before and after the ring menu is opened
  std::optional<Tool> Equipment;

  // The orders that several operations ask for.
  static CommandLesson Treat(Ref<rto::VantorGameObject> patient = {}, HintId selectHint = HintId::TutorialStep01_TUT_006);
  static CommandLesson Carry(Ref<rto::VantorGameObject> patient = {}, HintId selectHint = HintId::TutorialStep01_TUT_006_C);
  static CommandLesson SendPatient();
  static CommandLesson Tow(Ref<rto::VantorGameObject> wreck = {});
  static CommandLesson Hose(Ref<rto::VantorGameObject> fire = {});
  static CommandLesson Shears();
};

}  // namespace vantor::tutorial
