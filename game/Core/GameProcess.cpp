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
  for (const auto& process : std::vector(activeProcesses)) {
    if (!process->Dead) {
      if (!process->Paused) process->Update(seconds);
      continue;
    }
    std::erase(activeProcesses, process);
    if (process->Next) AddProcess(std::exchange(process->Next, nullptr));
  }
}

}  // namespace vantor::core
