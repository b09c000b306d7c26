#pragma once

#include "engine/Core/FieldsInSource.h"
#include "game/Features/LevelUpInfo/Contexts/QueuedWindowContext.h"

namespace vantor::dailyscore {

class DailyScoreContext;

// The window of the daily score. The news of the start wait until it closes.
class DailyScoreWindowContext : public levelupinfo::QueuedWindowContext {
 public:
  static constexpr const char* SceneId = "DailyScore";

  DailyScoreWindowContext();
  explicit DailyScoreWindowContext(Ptr<dailyscore::DailyScoreContext> days);
  ~DailyScoreWindowContext() override;

  Ptr<dailyscore::DailyScoreContext> DailyScoreContext;

  std::string GetWindowId() const override { return SceneId; }
  void OnClose();
  FIELDS_IN_SOURCE(DailyScoreWindowContext)
};

}  // namespace vantor::dailyscore
