#pragma once
#include "game/Core/GameProcess.h"
#include "game/Core/GameSystem.h"

namespace vantor::core {

// The systems of a game in their start order, which is also the order of their updates and their shutdown.
class SystemManager {
 public:
  void AddSystem(const Ptr<GameSystem>& system);
  template <class T>
  Ptr<T> GetSystem() const {  // by exact class; throws if there is none
    return As<T>(GetSystem(typeid(T)));
  }
  const std::vector<Ptr<GameSystem>>& GetSystems() const { return systems; }

  void Init(const Ptr<IAttributeTable>& configuration);
  void Update(float seconds);
  void LateUpdate(float seconds);
  void RemoveAllSystems();  // an exception is logged and does not stop the shutdown

 private:
  Ptr<GameSystem> Find(const std::type_info& type) const;
  Ptr<GameSystem> GetSystem(const std::type_info& type) const;

  std::vector<Ptr<GameSystem>> systems;
};

// One run of the game: its events, entities and systems, and the step that drives them.
class Game : public Object {
 public:
  static inline Ref<Game> Current;  // the one that is played

  Game();

  Ptr<core::EventManager> EventManager = New<core::EventManager>();
  Ptr<core::EntityManager> EntityManager = New<core::EntityManager>(EventManager);
  core::SystemManager SystemManager;
  core::ProcessManager ProcessManager;
  float UpdatePeriod = 0;  // the fixed step length; with 0, each frame is one step

  void SetBlueprintManager(Ptr<IBlueprintManager> manager);
  const Ptr<IBlueprintManager>& GetBlueprintManager() const { return EntityManager->BlueprintManager; }
  bool IsRunning() const { return running; }
  float GetTimeElapsed() const { return timeElapsed; }

  template <class T>
  Ptr<T> AddSystem() {
    auto system = New<T>();
    AddSystem(system);
    return system;
  }
  void AddSystem(const Ptr<GameSystem>& system);
  // Initialises the added systems. Events raised meanwhile wait for the first step.
  void StartGame(const Ptr<IAttributeTable>& configuration = nullptr);
  void Update(float seconds);  // runs one frame; an exception aborts the step and propagates
  void PauseGame();
  void ResumeGame();
  void DestroyGame();

 private:
  void Step(float seconds);

  bool running = false;
  float timeElapsed = 0, accumulatedTime = 0;
};

}  // namespace vantor::core
