#pragma once
#include <chrono>

#include "game/Core/EventManager.h"

namespace vantor::shell {

// Work for a feature: one event starts it, and the other reports that it is done.
struct LoadingStep {
  EventWith<> StartEvent;
  EnumValue LoadedEvent;
  std::string Text;
};

// An ordered list of steps that features carry out one after the other. An end event that arrives before its step has started is ignored.
class LoadingSequence : public Object {
 public:
  explicit LoadingSequence(std::vector<LoadingStep> steps) : totalLoadingSteps(int(steps.size())), loadingSteps(std::move(steps)) {}

  virtual void Init(const Ptr<core::EventManager>& eventManager);
  void Start();
  int GetTotalLoadingSteps() const { return totalLoadingSteps; }  // including skipped ones
  const LoadingStep* GetCurrentStep() const { return isLoading ? &loadingSteps[size_t(currentLoadingStepIndex)] : nullptr; }

 protected:
  virtual void Finish() = 0;  // announces the end

  // Leaves out the steps that a developer listed, each by its start event: "CurrencyAction.InitBalance".
  void RemoveSkippedSteps();

  Ptr<core::EventManager> EventManager;

 private:
  void StartLoadingStep(int index);
  void OnLoadingStep(const core::GameEvent& event);

  int totalLoadingSteps;
  std::vector<LoadingStep> loadingSteps;
  int currentLoadingStepIndex = 0;
  std::chrono::steady_clock::time_point stepStartedAt;
  bool isLoading = false;
};

}  // namespace vantor::shell
