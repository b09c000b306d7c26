/*
 * Gathers the registration functions of the feature's folders behind one call, so that a caller
 * needs only Register. Folders below Objects, such as Equipment and Lifting, stand in the same
 * list as top-level ones such as Markers and UI. A new folder takes part once its header is
 * included and its function is called here.
 */
#include "game/Features/RealTimeOperations/Register.h"

#include "game/Features/RealTimeOperations/Markers/Register.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/Register.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Register.h"
#include "game/Features/RealTimeOperations/Objects/Lifting/Register.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Register.h"
#include "game/Features/RealTimeOperations/Objects/Police/Register.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Register.h"
#include "game/Features/RealTimeOperations/Paths/Register.h"
#include "game/Features/RealTimeOperations/Session/Register.h"
#include "game/Features/RealTimeOperations/UI/Register.h"
#include "game/Features/RealTimeOperations/WaterJet/Register.h"

namespace vantor::realtimeoperations {

void Register() {
  // One call for each folder, in alphabetical order.
  RegisterEquipment();
  // Belongs to Objects/Fire and is sorted by that folder's name.
  RegisterFireObjects();
  RegisterLifting();
  RegisterMarkers();
  RegisterPaths();
  RegisterPersons();
  RegisterPolice();
  RegisterSession();
  RegisterUI();
  RegisterVehicles();
  RegisterWaterJet();
}

}  // namespace vantor::realtimeoperations
