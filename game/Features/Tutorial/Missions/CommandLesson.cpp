#include "game/Features/Tutorial/Missions/CommandLesson.h"

namespace vantor::tutorial {

using rto::CommandType;
using rto::EquipmentType;
using rto::SquadType;

CommandLesson CommandLesson::Treat(Ref<rto::VantorGameObject> patient, HintId selectHint) {
  return {SquadType::SQUAD_DOCTOR, CommandType::CMD_HEAL_PERSON, patient, selectHint, HintId::TutorialStep01_TUT_006_A};
}

CommandLesson CommandLesson::Carry(Ref<rto::VantorGameObject> patient, HintId selectHint) {
  return {SquadType::SQUAD_PARAMEDICS, CommandType::CMD_LOAD_PERSON, patient, selectHint, HintId::TutorialStep01_TUT_007};
}

CommandLesson CommandLesson::SendPatient() {
  return {SquadType::SQUAD_RTW, CommandType::CMD_SENDPATIENT, {}, HintId::TutorialStep01_TUT_007_A, HintId::TutorialStep01_TUT_007_A};
}

CommandLesson CommandLesson::Tow(Ref<rto::VantorGameObject> wreck) {
  return {SquadType::SQUAD_TOWCAR, CommandType::CMD_TOWCAR, wreck, HintId::TutorialStep05_TUT_031_E, HintId::TutorialStep05_TUT_031_E};
}

CommandLesson CommandLesson::Hose(Ref<rto::VantorGameObject> fire) {
  const Tool hose{EquipmentType::EQUIP_FIREHOSE, CommandType::CMD_EQUIP_HOSE, HintId::TutorialStep03_TUT_016_C};
  return {SquadType::SQUAD_FIREFIGHTER, CommandType::CMD_EXTINGUISH_HOSE, fire, hose.FetchHint, HintId::TutorialStep03_TUT_016_D, hose};
}

CommandLesson CommandLesson::Shears() {
  const Tool shears{EquipmentType::EQUIP_SHEARS, CommandType::CMD_EQUIP_SHEARS, HintId::CutWreck_TUT_01};
  return {SquadType::SQUAD_FIREFIGHTER, CommandType::CMD_USESHEARS, {}, shears.FetchHint, HintId::CutWreck_TUT_02, shears};
}

}  // namespace vantor::tutorial
