#pragma once
#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::automissions {

// The window with all missions, and the selected one in detail.
class AutoMissionOverviewWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "AutoMissionOverview";

  AutoMissionOverviewWindowContext() { IsFullscreen = true; }

  Ptr<AutoMissionsContext> AutoMissions;

  void Init(const Ptr<AutoMissionsContext>& missions);
  void OnClose();
  FIELDS(AutoMissionOverviewWindowContext, BASE(GameWindowContext), AutoMissions, OnClose)
};

}  // namespace vantor::automissions
