#include "game/Features/RealTimeOperations/Session/GameSession.h"

#include "game/Core/EventManager.h"
#include "game/Core/PerGame.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Bars/CoverIconsManager.h"
#include "game/Features/RealTimeOperations/Bars/PersonMarks.h"
#include "game/Features/RealTimeOperations/Bars/ProgressbarManager.h"
#include "game/Features/RealTimeOperations/Bars/SelectionRings.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireParticleManager.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/SceneSounds.h"
#include "game/Features/RealTimeOperations/Session/TargetGlow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Shell/Loading/LoadingSystem.h"

namespace vantor::realtimeoperations {

static PerGame<Ptr<GameSession>> currentSession;

GameSession& GameSession::Instance() {
  if (!currentSession) currentSession = New<GameSession>();
  return *currentSession;
}

GameSession::GameSession()
    : PrototypeManager(New<VantorPrototypeManager>()),
      FireParticleManager(New<realtimeoperations::FireParticleManager>()),
      Environment(New<VantorEnviroment>()),
      GameCommandManager(New<CommandManager>()),
      PendingOrder(New<realtimeoperations::PendingOrder>()),
      TargetGlow(New<realtimeoperations::TargetGlow>()),
      SceneSounds(New<realtimeoperations::SceneSounds>()),
      RealTimeProgressbarManager(New<ProgressbarManager>()),
      RealTimeCoverIconsManager(New<CoverIconsManager>()) {}

GameSession::~GameSession() = default;

bool GameSession::IsInRealTimeOperationMap() {
  return CurrentOperation::Phase >= OperationPhase::Loading || shell::LoadingSystem::IsRTELoaded;
}

void GameSession::OnInitOperation() {
  RealTimeProgressbarManager->Init();
  RealTimeCoverIconsManager->Init();
  SceneObject::Create("SelectionRings")->Add<SelectionRings>();
}

void GameSession::OnFinishOperation() {
  if (const auto finished = std::exchange(Operation, nullptr)) finished->Destroy();
  CurrentOperation::Phase = OperationPhase::None;
  NumberOfOtherSpawns = 0;
  RealTimeProgressbarManager->Destroy();
  RealTimeCoverIconsManager->Destroy();
  SelectedObject = nullptr;
  SpecialForceTargets.clear();
  PendingOrder->End();
  SceneSounds->StopFireSound();
  PrototypeManager->Init();  // objectives have written into the prototypes
}

void GameSession::Deselect() {
  SelectedObject = nullptr;
  PendingOrder->End();
  if (Operation) Operation->GetEventManager()->QueueEvent(operations::RealTimeOperationEvent::ClearSelection);
}

void GameSession::Update(float timeElapsed) {
  if (StopRealTimeScene()) return;
  TargetGlow->Update();
  SceneSounds->Update();
  Environment->UpdateInactiveHumans(timeElapsed);
  PersonMarks::Update(*Environment);
  RealTimeCoverIconsManager->Update(timeElapsed);
}

void GameSession::Report(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target) {
  if (const auto operation = Instance().Operation) operation->OnReport(hook, unit, target);
}

}  // namespace vantor::realtimeoperations
