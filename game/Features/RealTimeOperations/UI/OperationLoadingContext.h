#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/Loading/LoadingScreenContext.h"

namespace vantor::realtimeoperations {

class LoadingScreenFinishEventContext;
class LoadingScreenStartEventContext;

// The game's loading screen, with what it shows of operations.
class OperationLoadingContext : public shell::LoadingScreenContext {
 public:
  static constexpr int MaxRepeat = 1;  // how many paid repeats of an operation are allowed

  static OperationLoadingContext& Get();
  OperationLoadingContext();
  ~OperationLoadingContext() override;

  Event<> Replay, REPReplay;  // the player's choices

  Property<Ptr<LoadingScreenStartEventContext>> StartEvent;
  Property<Ptr<LoadingScreenFinishEventContext>> FinishEvent;
  Property<bool> LoadingTouchHandlerActive;  // touching it begins the operation
  Property<bool> BackToHQArrowActive;
  Property<int> RepeatNumber{1};
  Property<bool> ShowRepeatButton{true}, ShowReplayButton{true};

  void ShowBriefing(Ptr<LoadingScreenStartEventContext> briefing);  // over the map, where the event was chosen
  void ShowStart(Ptr<LoadingScreenStartEventContext> briefing);     // while its operation loads
  // While the HQ loads behind it. The picture shows how the operation ended.
  void ShowResult(Ptr<LoadingScreenFinishEventContext> debriefing, const std::string& picture);

  void SetRepeatNumber(int number);
  void UpdateShowRepeatButton();
  void OnTouch();
  void OnReplay() { Replay(); }
  void OnREPReplay() { REPReplay(); }
  void OnBackToHQ();
  FIELDS_IN_SOURCE(OperationLoadingContext)
};

}  // namespace vantor::realtimeoperations
