#pragma once
#include "engine/Audio/Mute.h"
#include "game/Shell/EventManagerOperator.h"
#include "game/Shell/Loading/LoadingScreenContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

// The window that covers everything while a scene loads, and shows an operation's briefing and rewards.
class LoadingScreenManager : public EventManagerOperator {
 public:
  std::string LoadingScreenId;                       // the id of its window
  std::string ContextType = "LoadingScreenContext";  // the class of the window's model
  bool ShowLoadingScreenOnStart = false;

  Ptr<LoadingScreenContext> LoadingScreen;
  bool StartWithTutorialMission = false;  // the tutorial begins with an operation

  void ShowLoadingScreen(std::function<void()> onShown = nullptr);
  void HideLoadingScreen();
  void ReturnToHq();                    // from a briefing or a debriefing
  void DelayedHideLoadingScreenCall();  // hides it a second later
  void ShowPlainLoadingScreen();        // nothing but a picture, before the HQ begins to load
  void ReportProgress(float progress);
  void FinishLoading();                  // now the player may go on
  void ShowLoadingAgain();               // below an operation's result, which stays until the next scene is ready
  void PausePlay() { pause.emplace(); }  // until it is hidden
  void ResumePlay() { pause.reset(); }
  void MuteScene() { mute.emplace(AudioChannelType::Sound); }  // until it is hidden
  bool IsShown() const { return bool(GetWindow()); }

  void SetupForLoadingHQ();
  void SetupForLoadingPlayersHQById(int playerId, std::function<void()> onLoaded, std::function<void()> onFailed = nullptr);

  void OnWake() override;
  void OnStart() override;
  int GetExecutionOrder() const override { return -50; }
  FIELDS(LoadingScreenManager, BASE(EventManagerOperator), LoadingScreenId, ContextType, ShowLoadingScreenOnStart)

 private:
  void OnGameStarting(const Ptr<core::Game>& game, const Ptr<core::IAttributeTable>& configuration);
  Ptr<Window> GetWindow() const;  // null while it is closed
  void CloseWindow();
  Routine HideLater();

  Ptr<RoutineTask> delayedHide;
  std::optional<Pause> pause;
  std::optional<Mute> mute;
};

}  // namespace vantor::shell
