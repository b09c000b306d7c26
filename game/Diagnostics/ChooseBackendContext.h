/*
 * Collects a server address or an operation from a developer and acts on it. The two backend
 * buttons meet in RestartOn, which records the choice in StartOptions and restarts the game, while
 * OnStartEvent queues an operation in the running game and closes the window.
 */
#pragma once
#include "game/Backend/LinkedServer.h"
#include "game/Core/StartOptions.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::diagnostics {

// Lets a developer restart the game offline or on a game server.
class ChooseBackendContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "ChooseBackend";

  Property<std::string> Address{StartOptions::Current().Server};
  Property<std::string> Operation{"001_E 1"};  // and its difficulty, which may be left out

  void OnUseMockBackend() { RestartOn(""); }
  // An address without a lower-case scheme in front is ignored, and the window stays open.
  void OnUseServerBackend() {
    if (Address.Get().starts_with("https://") || Address.Get().starts_with("http://")) RestartOn(Address);
  }
  void OnStartEvent() {
    // The default text yields "start 001_E 1".
    GetEventManager()->QueueEvent(operations::RealTimeOperationAction::StartRealTimeOperationAtLevel, "start " + Operation.Get());
    Close();
  }
  FIELDS(ChooseBackendContext, BASE(GameWindowContext), Address, Operation, OnUseMockBackend, OnUseServerBackend, OnStartEvent)

 private:
  static void RestartOn(const std::string& server) {
    // Both steps come before the restart, so that the new run finds the choice; an empty server
    // means offline.
    backend::LinkedServer::Forget();
    StartOptions::Current().Server = server;
    shell::SceneManager::Instance->RestartGame();
  }
};

}  // namespace vantor::diagnostics
