#include "game/Features/RealTimeOperations/Commands/Medical/CmdDogTastyRetreat.h"

#include "engine/Core/Rotation.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionEatTasty.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"

namespace vantor::realtimeoperations {

bool CmdDogTastyRetreat::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return Command::CheckCaller(caller) && caller->Get<RescueDogComponent>();
}

Obstacle CmdDogTastyRetreat::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  const auto dog = caller->Get<RescueDogComponent>();
  if (!dog || dog->Tasty != RescueDogComponent::Treat::Earned) return Obstacle::Unsuitable;
  const auto walk = As<ActionGoto>(caller->GetCurrentAction());
  return walk && walk->LeadsTo(As<Human>(caller)->ConnectedCarHomePosition) ? Obstacle::Unsuitable : Obstacle::None;
}

void CmdDogTastyRetreat::PushActions(const CommandContext& context) const {
  const auto dog = As<Human>(context.caller);
  dog->ClearActions();
  const auto team = dog->Get<RescueDogComponent>();
  team->Tasty = RescueDogComponent::Treat::OnItsWay;  // after the clearing, since a cancelled walk takes the treat back
  team->DogOwner->SetAnimatorTrigger("CallDog");

  const auto toHandler = team->DogOwner->GetPosition() - dog->ConnectedCarHomePosition;
  dog->Queue<ActionGoto>()->InitRetreat(dog->ConnectedCarHomePosition, HeadingAlong(toHandler));
  dog->Queue<ActionEatTasty>();
}

}  // namespace vantor::realtimeoperations
