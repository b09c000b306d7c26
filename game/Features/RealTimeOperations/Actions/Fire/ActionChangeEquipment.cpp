#include "game/Features/RealTimeOperations/Actions/Fire/ActionChangeEquipment.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float ChangeSeconds = 0.5f;  // the special forces need none
}

void ActionChangeEquipment::Init(EquipmentType equipment) { Equipment = equipment; }

void ActionChangeEquipment::Init(EquipmentType equipment, const Ptr<Car>& vehicleWithDoor) {
  Equipment = equipment;
  VehicleWithDoor = vehicleWithDoor;
}

ActionResult ActionChangeEquipment::UpdateAction(float) {
  if (IsFirstUpdate()) return AR_CONTINUE;
  const auto person = GetOwner<Human>();
  if (!person) {
    Logger(this).LogError("Owner isn't a person.");
    return AR_DONE;
  }
  if (person->GetSquadType() != SquadType::SQUAD_SEK && timeActive <= ChangeSeconds) return AR_CONTINUE;

  person->ChangeEquipment(Equipment);
  if (Equipment == EquipmentType::EQUIP_SHEARS) AudioUtils::OnPlay3DSound(&person->GetObject(), "TOVIK_FIREFIGHTER_SCISSORS_01");
  if (const auto operation = GameSession::Instance().Operation) operation->OnChangeEquipment(Equipment);
  return AR_DONE;
}

// The vehicle's animator counts the persons at its door. An action that is cancelled before it starts was never counted.
void ActionChangeEquipment::SetEquipping(bool equipping) {
  if (std::exchange(isEquipping, equipping) == equipping) return;
  if (const auto person = GetOwner<Human>()) person->SetAnimatorBool("Equipping", equipping);
  if (!VehicleWithDoor) return;
  VehicleWithDoor->SetAnimatorInteger("UsingDoor", VehicleWithDoor->GetAnimatorInteger("UsingDoor") + (equipping ? 1 : -1));
  AudioUtils::OnPlay3DSound(&Owner->GetObject(), equipping ? "TOVIK_VEHICLEDOOR_EQU_OPEN" : "TOVIK_VEHICLEDOOR_EQU_CLOSE");
}

}  // namespace vantor::realtimeoperations
