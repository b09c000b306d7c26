#include "game/Features/RealTimeOperations/Commands/Medical/CmdDogTastyRetreat.h"

#include "game/Features/RealTimeOperations/Actions/Medical/ActionEatTasty.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

bool CmdDogTastyRetreat::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return Command::CheckCaller(caller) && As<Human>(caller)->DogOwner;
}

bool CmdDogTastyRetreat::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  const auto dog = As<Human>(caller);
  if (!dog || !dog->dogWantsTasty || dog->dogGetsTasty) return false;
  const auto walk = As<ActionGoto>(dog->GetCurrentAction());
  return !walk || !walk->LeadsTo(dog->ConnectedCarHomePosition);
}

bool CmdDogTastyRetreat::PushActions(const CommandContext& context) const {
  const auto dog = As<Human>(context.caller);
  if (!dog) return false;
  dog->ClearActions();
  dog->dogWantsTasty = dog->dogGetsTasty = true;  // after the clearing, since a cancelled walk takes the treat back
  dog->DogOwner->SetAnimatorTrigger("CallDog");

  const auto toHandler = dog->DogOwner->GetPosition() - dog->ConnectedCarHomePosition;
  dog->Queue<ActionGoto>()->InitRetreat(dog->ConnectedCarHomePosition,
                                        glm::angleAxis(std::atan2(toHandler.x, toHandler.z), glm::vec3(0, 1, 0)));
  dog->Queue<ActionEatTasty>();
  return true;
}

}  // namespace vantor::realtimeoperations
