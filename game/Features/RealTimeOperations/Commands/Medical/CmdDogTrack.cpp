#include "game/Features/RealTimeOperations/Commands/Medical/CmdDogTrack.h"

#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionTrack.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

bool ArePersonsMissing() {
  return std::ranges::any_of(VantorEnviroment::Current().MissingPersonList, [](const auto& spot) { return spot && spot->HidesSomebody(); });
}

}  // namespace

bool CmdDogTrack::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return Command::CheckCaller(caller) && caller->Get<RescueDogComponent>();
}

Obstacle CmdDogTrack::FindObstacle(const CommandContext& context) const {
  const auto dog = context.caller->Get<RescueDogComponent>();
  if (!dog || dog->Tasty != RescueDogComponent::Treat::None)
    return Obstacle::Unsuitable;  // a search may have ended since the order was chosen
  const auto spot = As<MissingPersonComponent>(context.target);
  if (!spot || !spot->IsMissing() || !ArePersonsMissing()) return Obstacle::Unsuitable;
  return spot->IsSearchInProgress() || spot->IgnoredBySquad ? Obstacle::Taken : Obstacle::None;
}

void CmdDogTrack::PushActions(const CommandContext& context) const {
  const auto dog = As<Human>(context.caller);
  const auto spot = As<MissingPersonComponent>(context.target);
  dog->ClearActions();
  const auto handler = dog->Get<RescueDogComponent>()->DogOwner.Lock();
  AudioUtils::OnPlay3DSound(&handler->GetObject(), "dog_send");
  handler->SetAnimatorTrigger("SendDog");

  dog->Queue<ActionGoto>()->Init(spot->SearchingPosition ? spot->SearchingPosition->GetPosition() : spot->GetPosition());
  dog->Queue<ActionTrack>()->Init(spot);
  if (spot->MissingObject) GameSession::Report(OperationHook::OnCmdTrack, dog, spot->MissingObject);
}

}  // namespace vantor::realtimeoperations
