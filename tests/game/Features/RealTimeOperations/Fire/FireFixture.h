#pragma once
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "tests/game/Features/RealTimeOperations/Persons/PersonsFixture.h"

namespace vantor::test {

// A bare field with things that burn.
struct FireFixture : PersonsFixture {
  FireFixture() {
    const auto streets = SceneObject::Create("Streets");
    streets->Tag = "VehiclePath";
    streets->Add<SplineWindow>();
  }

  template <class T = BurnableObject>
  static Ptr<T> Put(const std::string& target, glm::vec3 position = {}, const std::map<std::string, std::string>& parameters = {}) {
    return Place("targets/" + target, position, parameters)->Get<T>();
  }
  static FireComponent& Fire(const Ptr<VantorGameObject>& object) { return *object->Get<FireComponent>(); }
  // As an objective does.
  static void SetOnFire(const Ptr<VantorGameObject>& object, float temperatureShare) {
    Fire(object).Shield = 0;
    Fire(object).Temperature = temperatureShare * Fire(object).MaxTemperature;
    Burnable::Of(object)->OnFireObjectiveWasInit();
  }

  static Ptr<Car> Vehicle(const std::string& unitType, glm::vec3 position = {}) {
    return Place("Objects/Vehicle/Vehicle_Squad/" + unitType, position)->Get<Car>();
  }
  static Ptr<Human> Firefighter(EquipmentType tool, glm::vec3 position) {
    const auto firefighter = Person("F_PERS_FWM", position);
    firefighter->ChangeEquipment(tool);
    return firefighter;
  }
  template <class T>
  static bool Accepts(const Ptr<VantorMobileObject>& unit, const Ptr<VantorGameObject>& target) {
    const auto command = New<T>();
    return command->CheckCaller(unit) && command->CheckTarget({command, unit, target});
  }
  template <class T>
  static void Order(const Ptr<VantorMobileObject>& unit, const Ptr<VantorGameObject>& target) {
    ASSERT_TRUE(Accepts<T>(unit, target));
    T().PushActions({nullptr, unit, target});
  }
  static float UntilIdle(const Ptr<VantorMobileObject>& unit) {
    return Until([&] { return !unit->HasAnyActions() || unit->IsCurrentAction<ActionIdle>(); });
  }
};

}  // namespace vantor::test
