#pragma once
#include "engine/Core/Object.h"

namespace vantor::core {

// A task that runs for a while in game time and may have a successor: a.Then(b).Then(c).
class GameProcess : public Object {
 public:
  bool Active = false, Dead = false, Paused = false;
  Ptr<GameProcess> Next;  // starts once this one is dead

  virtual void InitProcess() {}
  virtual void Update(float seconds) {}
  void Kill() { Dead = true; }
  void TogglePause() { Paused = !Paused; }
  GameProcess& Then(const Ptr<GameProcess>& next) { return *(Next = next); }
};

class WaitProcess : public GameProcess {
 public:
  explicit WaitProcess(float seconds) : Lifetime(seconds) {}
  float Lifetime, TimeElapsed = 0;

  void Update(float seconds) override;
};

class ProcessManager {
 public:
  void AddProcess(const Ptr<GameProcess>& process);
  void UpdateProcesses(float seconds);

 private:
  std::vector<Ptr<GameProcess>> activeProcesses;
};

}  // namespace vantor::core
