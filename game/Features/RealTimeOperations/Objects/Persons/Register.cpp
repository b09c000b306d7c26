#include "game/Features/RealTimeOperations/Objects/Persons/Register.h"

#include "game/Features/RealTimeOperations/Objects/Persons/AmbientAnimation.h"
#include "game/Features/RealTimeOperations/Objects/Persons/AmbientPersonPlaceHolder.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/FollowJoint.h"
#include "game/Features/RealTimeOperations/Objects/Persons/GaperComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HealthComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HumanPlaceHolder.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/WalkingCivilists.h"

namespace vantor::realtimeoperations {

void RegisterPersons() {
  Types::Register<AmbientAnimation, AmbientPersonPlaceHolder, DefectComponent, FollowJoint, GaperComponent, HealthComponent, Human,
                  HumanPlaceHolder, MissingPersonComponent, RescueDogComponent, WalkingCivilists>();
}

}  // namespace vantor::realtimeoperations
