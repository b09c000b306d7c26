#include "game/Features/RealTimeOperations/Actions/Medical/ActionCancelLoadPerson.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::realtimeoperations {

ActionCancelLoadPerson::ActionCancelLoadPerson(const Ptr<ActionLoadPerson>& actionLoadPerson, ActionInsertMode mode)
    : ActionLoadPerson(actionLoadPerson->Owner, mode) {
  using enum Vantor_LOAD_PATIENT_STATE;
  const auto state = actionLoadPerson->LoadPatientState;
  Target = actionLoadPerson->Target;
  LoadPatientState = state == GO_DOWN || state == TREAT ? GO_UP : state;
}

void ActionCancelLoadPerson::StartAction() { ReturnDONE = LoadPatientState == Vantor_LOAD_PATIENT_STATE::NONE; }

}  // namespace vantor::realtimeoperations
