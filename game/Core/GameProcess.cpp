#include "game/Core/GameProcess.h"

namespace vantor::core {

void WaitProcess::Update(float seconds) {
  TimeElapsed += seconds;
  if (TimeElapsed >= Lifetime) Kill();
}

void ProcessManager::AddProcess(const Ptr<GameProcess>& process) {
  process->InitProcess();
  activeProcesses.push_back(process);
  process->Active = true;
}

// A dead process is removed in the next update, which also starts its successor.
void ProcessManager::UpdateProcesses(float seconds) {
  std::vector<Ptr<GameProcess>> dead;
  for (size_t i = 0; i < activeProcesses.size(); ++i) {  // includes those that an update adds
    const auto process = activeProcesses[i];
    if (process->Dead)
      dead.push_back(process);
    else if (!process->Paused)
      process->Update(seconds);
  }
  for (const auto& process : dead) {
    std::erase(activeProcesses, process);
    if (process->Next) AddProcess(std::exchange(process->Next, nullptr));
  }
}

}  // namespace vantor::core
