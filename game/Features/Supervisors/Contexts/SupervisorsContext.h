#pragma once
#include <optional>

#include "engine/Scene/Pause.h"
#include "game/Core/GameEvent.h"
#include "game/Shell/Announcements.h"
#include "game/Shell/GameContext.h"

namespace vantor::supervisors {

// The figure that talks to the player.
class SupervisorsContext : public GameContext {
 public:
  Property<std::string> HintText;
  Property<bool> ShowActiveSupervisors, ShowActiveSupervisorsSmall;
  Property<bool> SkipEnabled;
  Property<bool> CanBePutAway;  // the small figure; what the tutorial says stays until it is done
  Property<bool> RTERunning, XmasSupervisor, FirstStartAfterAccountUpdate;

  void OnClickSupervisorBig();
  void OnClickSupervisorSmall();
  void Update(float seconds) override;
  FIELDS(SupervisorsContext, BASE(GameContext), HintText, ShowActiveSupervisors, ShowActiveSupervisorsSmall, SkipEnabled, CanBePutAway,
         RTERunning, XmasSupervisor, FirstStartAfterAccountUpdate, OnClickSupervisorBig, OnClickSupervisorSmall)

 protected:
  void SetEventListeners() override;

 private:
  void OnShowHint(const core::GameEvent& event);
  void OnShowHintSmall(const core::GameEvent& event);
  void OnShowHintSmallWithAutoSkip(const core::GameEvent& event);
  void OnDismissHint(const core::GameEvent& event);
  void Show(bool big, bool small);
  void SetText(const core::GameEvent& event);
  void OnEnableSkipHint() { SkipEnabled = true; }
  void OnFirstStartAfterUpdate() { FirstStartAfterAccountUpdate = true; }
  void OnOperationStarted();
  void OnOperationFinished();

  std::optional<Pause> pause;  // reading costs no time: nothing else can be done meanwhile
  std::optional<Announcements::Silence> silence;
  float secondsUntilSkip = 0;  // real ones, since play rests
  float secondsUntilEnd = 0;   // until a small hint leaves by itself; 0 if it doesn't
};

}  // namespace vantor::supervisors
