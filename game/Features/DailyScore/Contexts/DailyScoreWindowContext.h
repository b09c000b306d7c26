#pragma once

#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::dailyscore {

// The window of the daily score. The news of the start wait until it closes.
class DailyScoreWindowContext : public GameWindowContext {
 public:
  static constexpr const char* SceneId = "DailyScore";

  explicit DailyScoreWindowContext(Ptr<dailyscore::DailyScoreContext> days = New<dailyscore::DailyScoreContext>())
      : DailyScoreContext(std::move(days)) {
    IsFullscreen = true;
  }

  Ptr<dailyscore::DailyScoreContext> DailyScoreContext;

  void OnClose() {
    GetEventManager()->QueueEvent(infoscreen::InfoScreenEvent::OpenInfoScreen, infoscreen::ScreenType::Start);
    Close(false);
  }
  FIELDS(DailyScoreWindowContext, BASE(GameWindowContext), DailyScoreContext, OnClose)
};

}  // namespace vantor::dailyscore
