#include "game/Features/RealTimeOperations/Commands/CmdGoto.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

bool CmdGoto::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  const auto person = As<Human>(caller);
  return person && !person->IsInjured();
}

}  // namespace vantor::realtimeoperations
