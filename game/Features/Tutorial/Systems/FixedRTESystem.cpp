#include "game/Features/Tutorial/Systems/FixedRTESystem.h"

#include "game/Backend/IBackendRegistry.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::tutorial {

using backend::MessageErrorCodes;
using backend::playerstatus::FixedRTEResponseData;

static constexpr const char* fixedEventsKey = "fixed_rte";
static constexpr const char* FixedRTEPool[] = {"001_E", "004_E", "292_E", "229_E", "002_E"};
static constexpr int fixedEventCount = std::size(FixedRTEPool);
static constexpr int eventsAtOnce = 4;
static_assert(eventsAtOnce <= fixedEventCount);

void FixedRTESystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(FixedRTESystemEvent::LoadFixedRTEStatus, &FixedRTESystem::OnLoadStatus);
  Listen(FixedRTESystemEvent::StartFixedEventPhase, &FixedRTESystem::OnStartFixedEventPhase);
  Listen(FixedRTESystemEvent::SkipFixedEventPhase, &FixedRTESystem::SkipFixedRTESystem);
  Listen(operations::RealTimeOperationAction::RequestNewEvent, &FixedRTESystem::OnRequestNewEvent);
  Listen(operations::RealTimeOperationAction::RequestPaidNewEvent, &FixedRTESystem::OnRequestNewEvent);
}

void FixedRTESystem::OnLoadStatus() {
  Backend->UserRegistry->GetOrDefault<FixedRTEResponseData>(fixedEventsKey, Then(&FixedRTESystem::OnStatusLoaded),
                                                            Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void FixedRTESystem::OnStatusLoaded(const FixedRTEResponseData& status) {
  nextFixedRTEIndex = std::max(status.NextFixedRTEIndex, 0);
  TutorialState::IsFixedRTESystemActive = status.IsFixedRTESystemActive && nextFixedRTEIndex < fixedEventCount;
  Logger(this).LogInfo("Fixed RTE status loaded.");
  EventManager->QueueEvent(FixedRTESystemEvent::FixedRTEStatusLoaded);
}

void FixedRTESystem::OnStartFixedEventPhase() {
  TutorialState::IsFixedRTESystemActive = true;
  nextFixedRTEIndex = eventsAtOnce;
  SaveProgress();
  for (int index = 0; index < eventsAtOnce; ++index) Request(index);
}

void FixedRTESystem::OnRequestNewEvent() {
  if (!TutorialState::IsFixedRTESystemActive) return;
  Request(nextFixedRTEIndex++);
  SaveProgress();
}

void FixedRTESystem::SkipFixedRTESystem() {
  TutorialState::IsFixedRTESystemActive = false;
  nextFixedRTEIndex = 0;
  SaveProgress();
}

void FixedRTESystem::Request(int index) {
  EventManager->FireImmediately(operations::RealTimeOperationEvent::RequestTutorialEvent, std::string(FixedRTEPool[index]));
}

void FixedRTESystem::SaveProgress() {
  if (nextFixedRTEIndex >= fixedEventCount) TutorialState::IsFixedRTESystemActive = false;
  FixedRTEResponseData status;
  status.IsFixedRTESystemActive = TutorialState::IsFixedRTESystemActive;
  status.NextFixedRTEIndex = nextFixedRTEIndex;
  Backend->UserRegistry->Put(fixedEventsKey, status);
}

}  // namespace vantor::tutorial
