#include "game/Features/RealTimeOperations/Objects/Police/ReservedPosition.h"

#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

static bool IsNearFire(glm::vec3 place, const VantorEnviroment::GameObjects& burning) {
  return std::ranges::any_of(burning, [&](const Ptr<VantorGameObject>& object) {
    const auto fire = object->Get<FireComponent>();
    return fire && glm::distance(object->GetPosition(), place) <= fire->BurnPersonRadius;
  });
}

Ptr<Human> ReservedPosition::GetReservingHuman() const {
  return reservedBy && reservedBy->ReservedPosition == this ? reservedBy.Lock() : nullptr;
}

bool ReservedPosition::IsFree(const Ptr<Human>& person) const {
  const auto holder = GetReservingHuman();
  return !holder || holder == person;
}

bool ReservedPosition::Register(const Ptr<Human>& person) {
  if (!IsFree(person)) return false;
  person->ReservedPosition = this;
  reservedBy = person;
  return true;
}

void ReservedPosition::Unregister(const Ptr<Human>& person) {
  if (!person || reservedBy != person.Get()) return;
  if (person->ReservedPosition == this) person->ReservedPosition = nullptr;
  reservedBy = nullptr;
}

Ptr<ReservedPosition> ReservedPosition::FindCoverPositionForSEK(const Ptr<Human>& target, const Ptr<Human>& caller) {
  const auto gangster = target->Get<GangsterComponent>();
  if (!gangster) return nullptr;
  auto covers = gangster->CoverPositions;
  std::erase_if(covers, [&](const Ref<ReservedPosition>& cover) { return !cover || !cover->IsFree(caller); });
  if (covers.empty()) return nullptr;

  const auto burning = VantorEnviroment::Current().GetBurningObjects();
  return std::ranges::min(covers, {}, [&](const Ref<ReservedPosition>& cover) {
    return std::pair(IsNearFire(cover->GetPosition(), burning), glm::distance(cover->GetPosition(), caller->GetPosition()));
  });
}

bool ReservedPosition::NewCoverPositionForSEK(const Ptr<Human>& target, const Ptr<Human>& caller) {
  const auto gangster = target->Get<GangsterComponent>();
  return gangster && std::ranges::count(gangster->CoverPositions, caller->ReservedPosition) == 0;
}

}  // namespace vantor::realtimeoperations
