#pragma once
#include "game/Features/AutoMissions/Contexts/AutoMissionContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::automissions {

// Offers to cancel or finish the mission whose units another one needs.
class UnitsInUseContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "UnitsInUse";

  explicit UnitsInUseContext(Ptr<AutoMissionContext> mission = nullptr) : Mission(std::move(mission)) {}

  Ptr<AutoMissionContext> Mission;

  void OnCancel() {
    Mission->OnCancel();
    Close();
  }
  void OnFinish() {
    Mission->OnFinish();
    Close();
  }
  FIELDS(UnitsInUseContext, BASE(GameWindowContext), Mission, OnCancel, OnFinish)
};

}  // namespace vantor::automissions
