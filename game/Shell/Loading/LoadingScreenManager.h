#pragma once
#include "game/Shell/EventManagerOperator.h"
#include "game/Shell/Loading/LoadingScreenContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

// The window that covers everything while a scene loads, and shows an operation's briefing and rewards. The Setup methods only prepare it;
// whatever they do not set keeps its last value.
class LoadingScreenManager : public EventManagerOperator {
 public:
  std::string LoadingScreenId;  // the id of its window
  bool ShowLoadingScreenOnStart = false;

  Ptr<LoadingScreenContext> LoadingScreen;
  bool StartWithTutorialMission = false;  // the tutorial begins with an operation

  void ShowLoadingScreen(std::function<void()> onShown = nullptr);
  void HideLoadingScreen();
  void ReturnToHq();                    // from a briefing or a debriefing
  void DelayedHideLoadingScreenCall();  // hides it a second later
  void ShowPlainLoadingScreen();        // nothing but a picture, before the HQ begins to load
  void ReportProgress(float progress);
  void ShowLoadingAgain();               // below an operation's result, which stays until the next scene is ready
  void PausePlay() { pause.emplace(); }  // until it is hidden
  void ResumePlay() { pause.reset(); }
  bool IsShown() const { return bool(GetWindow()); }

  void SetBackgroundLoadingImage(const std::string& picture) { LoadingScreen->LoadingScreenSprite = picture; }
  void SetupForLoadingHQ();
  void SetupForLoadingPlayersHQById(int playerId, std::function<void()> onLoaded, std::function<void()> onFailed = nullptr);
  void SetupForSelectingRealTimeEvent(realtimeoperations::LoadingScreenStartEventContext& startEvent);
  void SetupForStartingRealTimeEvent(realtimeoperations::LoadingScreenStartEventContext& startEvent);
  void SetupForFinishingRealTimeEvent(realtimeoperations::LoadingScreenFinishEventContext& finishEvent);

  void OnWake() override;
  void OnStart() override;
  int GetExecutionOrder() const override { return -50; }
  FIELDS(LoadingScreenManager, BASE(EventManagerOperator), LoadingScreenId, ShowLoadingScreenOnStart)

 private:
  void OnGameStarting(const Ptr<core::Game>& game, const Ptr<core::IAttributeTable>& configuration);
  void OnTouch();
  void OnBackToHq();
  Ptr<Window> GetWindow() const;  // null while it is closed
  void CloseWindow();
  Routine HideLater();

  Ptr<RoutineTask> delayedHide;
  std::optional<Pause> pause;
};

}  // namespace vantor::shell
