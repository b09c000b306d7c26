/*
 * Runs a game's systems, events, processes and entities in one fixed order per step. SystemManager
 * holds the systems in the order they were added and calls them by index; Game owns it, hands each
 * new system the shared managers and queues framework events about its own state. A frame enters
 * through Update, which splits it into steps, and Step moves data from the systems through the
 * event queue to entity cleanup and late updates. The blueprint manager should be set before
 * systems are added, because each takes its pointer at that moment.
 */
#include "game/Core/Game.h"

#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

// --- Systems

Ptr<GameSystem> SystemManager::Find(const std::type_info& type) const {
  // Compares the exact runtime class, so a base class does not find a system of a derived class,
  // and both can be added side by side.
  for (const auto& system : systems)
    if (typeid(*system) == type) return system;
  return nullptr;
}

void SystemManager::AddSystem(const Ptr<GameSystem>& system) {
  if (!system) throw ArgumentNullError("system");
  if (Find(typeid(*system))) throw ArgumentError("A system of type " + TypeName(typeid(*system)) + " has already been added.", "system");
  systems.push_back(system);
}

Ptr<GameSystem> SystemManager::GetSystem(const std::type_info& type) const {
  if (auto system = Find(type)) return system;
  throw ArgumentError("A system of type " + TypeName(type) + " has never been added.", "systemType");
}

// Systems added during the loop are included in it.
void SystemManager::Init(const Ptr<IAttributeTable>& configuration) {
  // Copies the pointer first: an Init that adds a system can reallocate the vector, which would
  // invalidate a reference into it.
  for (size_t i = 0; i < systems.size(); ++i) Ptr(systems[i])->Init(configuration);
}
void SystemManager::Update(float seconds) {
  ErrorCollector errors;
  for (size_t i = 0; i < systems.size(); ++i) errors.Run([&] { systems[i]->UpdateSystem(seconds); });
  errors.Finish();
}
void SystemManager::LateUpdate(float seconds) {
  ErrorCollector errors;
  for (size_t i = 0; i < systems.size(); ++i) errors.Run([&] { systems[i]->LateUpdate(seconds); });
  errors.Finish();
}

void SystemManager::RemoveAllSystems() {
  for (const auto& system : systems) {
    try {
      system->DeInit();
    } catch (const std::exception& error) {
      Logger<SystemManager>().LogError(error.what());
    }
  }
  systems.clear();
}

// --- The game

Game::Game() = default;

void Game::SetBlueprintManager(Ptr<IBlueprintManager> manager) { EntityManager->BlueprintManager = std::move(manager); }

void Game::AddSystem(const Ptr<GameSystem>& system) {
  SystemManager.AddSystem(system);
  // The event only waits in the queue here, so the managers below are set before a listener can
  // receive the system.
  EventManager->QueueEvent(FrameworkEvent::SystemAdded, system);
  system->EntityManager = EntityManager;
  system->BlueprintManager = GetBlueprintManager();
  system->EventManager = EventManager;
}

void Game::StartGame(const Ptr<IAttributeTable>& configuration) {
  SystemManager.Init(configuration);
  running = true;
  EventManager->QueueEvent(FrameworkEvent::GameStarted);
}

void Game::Update(float seconds) {
  if (!running) return;
  if (UpdatePeriod > 0) {
    // Carries the remainder over to the next frame. With a period of 0.25, a frame of 0.625 runs
    // two steps and leaves 0.125; a next frame of 0.125 then completes a third step.
    for (accumulatedTime += seconds; accumulatedTime >= UpdatePeriod; accumulatedTime -= UpdatePeriod) Step(UpdatePeriod);
  } else {
    Step(seconds);
  }
  // Adds the whole frame, so this time can be ahead of the fixed steps by the remainder still
  // accumulated.
  timeElapsed += seconds;
}

// A system whose every update fails must not keep events from the others.
void Game::Step(float seconds) {
  ErrorCollector errors;
  errors.Run([&] { SystemManager.Update(seconds); });
  EventManager->ProcessEvents(seconds);
  ProcessManager.UpdateProcesses(seconds);
  EventManager->ProcessEvents();  // events caused by the delayed ones can still read removed entities
  EntityManager->CleanUpEntities();
  EventManager->ProcessEvents();
  // Runs at least once, and again after each pass that had events to process. A LateUpdate that
  // queues an event on every call would keep the step from ending.
  do errors.Run([&] { SystemManager.LateUpdate(seconds); });
  while (EventManager->ProcessEvents() > 0);
  errors.Finish();
}

void Game::PauseGame() {
  if (!running) return;
  running = false;
  EventManager->QueueEvent(FrameworkEvent::GamePaused);
  // Processed at once, because Update returns early while the game is paused and no step would
  // deliver the event.
  EventManager->ProcessEvents();
}

void Game::ResumeGame() {
  if (running) return;
  running = true;
  EventManager->QueueEvent(FrameworkEvent::GameResumed);
}

void Game::DestroyGame() {
  if (EventManager->GetEventCount() > 0 && Logger(this).Level >= LogLevel::Debug) EventManager->DumpEventQueue();
  // Pending events and listeners go first, so nothing queued before reaches a handler during the
  // teardown. The systems' DeInit comes last and can't count on listeners still being registered.
  EventManager->ClearEventQueue();
  EventManager->RemoveAllListeners();
  EntityManager->RemoveEntities();
  SystemManager.RemoveAllSystems();
}

}  // namespace vantor::core
