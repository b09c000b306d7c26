#include "game/Features/RealTimeOperations/Register.h"

#include "game/Features/RealTimeOperations/Markers/Register.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Register.h"
#include "game/Features/RealTimeOperations/Objects/Police/Register.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Register.h"
#include "game/Features/RealTimeOperations/Paths/Register.h"
#include "game/Features/RealTimeOperations/Session/Register.h"

namespace vantor::realtimeoperations {

void Register() {
  // One call for each folder, in alphabetical order.
  RegisterMarkers();
  RegisterPaths();
  RegisterPersons();
  RegisterPolice();
  RegisterSession();
}

}  // namespace vantor::realtimeoperations
