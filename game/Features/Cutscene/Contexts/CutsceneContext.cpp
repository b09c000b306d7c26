#include "game/Features/Cutscene/Contexts/CutsceneContext.h"

#include "engine/Scene/World.h"
#include "game/Camera/CameraMarkers.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Cutscene/Events/CutsceneEvent.h"
#include "game/Features/Cutscene/Steps/CutsceneElement.h"
#include "game/Features/Operations/Events/OperationEvents.h"

namespace vantor::cutscene {

// While a cutscene runs the camera may leave the event's area, and no fog hides what lies beyond.
static void SetBoardersActive(bool active) {
  if (const auto mover = World::Find<camera::EasedMovementBehaviour>())
    for (const auto& bounds : {mover->HardBounds, mover->SoftBounds})
      if (bounds) bounds->SetEnabled(active);
  for (const auto& fog : World::FindAll<camera::BorderFogBehaviour>())
    for (const auto& child : fog->GetObject().GetChildren()) child->SetActive(active);
}

CutsceneContext::CutsceneContext() = default;

CutsceneContext::~CutsceneContext() = default;

void CutsceneContext::SetEventListeners() {
  Listen(CutsceneEvent::CutsceneElementFinished, &CutsceneContext::OnElementFinished);
  Listen(operations::RealTimeOperationEvent::OperationShowResult, &CutsceneContext::OnOperationOver);
}

void CutsceneContext::Init(const Ptr<realtimeoperations::OperationBase>& operation) {
  IsRunning = false;
  cutsceneElements.clear();
  const auto& missionId = operation->OperationData->ServerId;
  const auto all = World::FindAll<CutsceneData>();
  const auto data = std::ranges::find(all, missionId, [](const auto& each) { return each->missionId; });
  if (data == all.end()) return;

  cutsceneElements = (*data)->cutsceneElements;
  if (cutsceneElements.empty())
    for (const auto& element : (*data)->GetObject().GetAllBelow<CutsceneElement>()) cutsceneElements.push_back(element);
  std::erase_if(cutsceneElements, [](const auto& element) { return !element || !element->IsActive(); });
  if (cutsceneElements.empty()) Logger(this).LogError("No Cuscene Elements for {0} found in CutsceneData.", missionId);
  for (const auto& element : cutsceneElements) element->Init(operation);
}

void CutsceneContext::Start() {
  std::erase(cutsceneElements, nullptr);  // left over from an earlier map
  if (!IsInitialized()) return EventManager->QueueEvent(CutsceneEvent::CutsceneFinished);
  IsRunning = true;
  runningCutsceneElements = cutsceneElements;
  isStartAnnounced = false;
  SetBoardersActive(false);
  for (const auto& element : cutsceneElements) element->StartCutscene();
}

void CutsceneContext::Update(float seconds) {
  GameContext::Update(seconds);
  const bool isPlaying = IsRunning && seconds > 0;
  if (isPlaying && !std::exchange(isStartAnnounced, true)) EventManager->QueueEvent(CutsceneEvent::CutsceneStarted);
  // Whatever makes it rest, such as the loading screen or a message, needs the player's tap.
  if (isPlaying != bool(block)) block = isPlaying ? input::Block::Begin(EventManager) : nullptr;
}

// Developers can end an operation in the middle of its cutscene.
void CutsceneContext::OnOperationOver() {
  IsRunning = false;
  block = nullptr;
}

void CutsceneContext::OnElementFinished(const Ptr<CutsceneElement>& element) {
  std::erase(runningCutsceneElements, Ref(element));
  if (!IsRunning || !runningCutsceneElements.empty()) return;
  IsRunning = false;
  EventManager->QueueEvent(CutsceneEvent::CutsceneFinished, Ptr(this));
  SetBoardersActive(true);
  for (const auto& each : cutsceneElements) each->OnCutscneFinished();
}

}  // namespace vantor::cutscene
