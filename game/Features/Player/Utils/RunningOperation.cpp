/*
 * Derives the state of the operation from the loading system's flag and the timer's context, and
 * can freeze the game's time.
 */
#include "game/Features/Player/Utils/RunningOperation.h"

#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingSystem.h"

namespace vantor::player {

bool RunningOperation::IsLoaded() { return shell::LoadingSystem::IsRTELoaded; }

bool RunningOperation::IsTimerStanding() {
  // The flag is tested first, so the timer is read only in a loaded operation.
  return IsLoaded() && !shell::GameContextBehaviour::Instance->GetGameRootContext()->RealTime->Running;
}

void RunningOperation::Pause() {
  if (IsLoaded()) Time::SetScale(0);
}

}  // namespace vantor::player
