#pragma once

#include "engine/Core/FieldsInSource.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::dailyscore {

class DailyScoreContext;

// The window of the daily score. The news of the start wait until it closes.
class DailyScoreWindowContext : public GameWindowContext {
 public:
  static constexpr const char* SceneId = "DailyScore";

  DailyScoreWindowContext();
  explicit DailyScoreWindowContext(Ptr<dailyscore::DailyScoreContext> days);
  ~DailyScoreWindowContext() override;

  Ptr<dailyscore::DailyScoreContext> DailyScoreContext;

  void OnClose();
  FIELDS_IN_SOURCE(DailyScoreWindowContext)
};

}  // namespace vantor::dailyscore
