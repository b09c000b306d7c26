#include "game/Features/Operations/Systems/RealTimeEventMusicSystem.h"

#include "game/Audio/Events/AudioEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::operations {

static constexpr float musicUpdateTime = 1;
// Open targets: calm up to the first, tense above the second. In between the music stays as it is.
static constexpr int musicLowObjectives = 3;
static constexpr int musicHighObjectives = 4;

void RealTimeEventMusicSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(RealTimeOperationEvent::OperationStarted, &RealTimeEventMusicSystem::OnOperationStarted);
}

void RealTimeEventMusicSystem::UpdateSystem(float seconds) {
  const auto operation = realtimeoperations::GameSession::Instance().Operation;
  if (!operation || !operation->IsOperationTimerRunning()) return;  // the jingle plays to its end
  if ((updateTimer += seconds) <= musicUpdateTime) return;
  updateTimer -= musicUpdateTime;
  const int open = operation->CountOpenTargets();
  if (isActionHigh ? open <= musicLowObjectives : open > musicHighObjectives) Play(!isActionHigh);
}

void RealTimeEventMusicSystem::OnOperationStarted() { Play(false); }

void RealTimeEventMusicSystem::Play(bool isHigh) {
  isActionHigh = isHigh;
  EventManager->QueueEvent(audio::MusicEvents::StartActionMusic, isHigh);
}

}  // namespace vantor::operations
