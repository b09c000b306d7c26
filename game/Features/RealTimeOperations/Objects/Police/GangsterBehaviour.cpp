#include "game/Features/RealTimeOperations/Objects/Police/GangsterBehaviour.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

void GangsterBehaviour::OnStart() { self = GetObject().Get<Human>(); }

std::vector<Ptr<Human>> GangsterBehaviour::GetPersonsInRange(float radius) const {
  constexpr float defaultRadius = 4;
  auto persons = VantorEnviroment::Current().GetHumansInCircle(self->GetPosition(), radius > 0 ? radius : defaultRadius);
  std::erase_if(persons, [](const Ptr<Human>& person) {
    return !person->IsVisible() || person->HumanTyp == VantorHumanTyp::EHT_GANGSTER || person->Get<GangsterComponent>();
  });
  return persons;
}

}  // namespace vantor::realtimeoperations
