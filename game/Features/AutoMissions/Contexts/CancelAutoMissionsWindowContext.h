#pragma once
#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::automissions {

// Pauses an operation while the player frees the units that it needs, and closes by itself once they are back.
class CancelAutoMissionsWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "CancelAutoMissions";

  CancelAutoMissionsWindowContext() { IsFullscreen = HasUpdate = true; }

  Ptr<CancelAutoMissionsContext> AutoMissions;

  void Init(const Ptr<CancelAutoMissionsContext>& missions, const Ptr<RequestedUnitItemsData>& request);
  void Update(float seconds) override;
  void OnClose();
  FIELDS(CancelAutoMissionsWindowContext, BASE(GameWindowContext), AutoMissions, OnClose)
};

}  // namespace vantor::automissions
