#pragma once
#include "game/Features/EducationCenter/Contexts/EducationCenterContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::educationcenter {

// Offers a film, and the emeralds for having seen it.
class EducationCenterWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "EducationCenter";
  Ptr<EducationCenterContext> EducationCenter;

  void OnPlay() {
    Close();  // it reopens after the film
    EducationCenter->PlayVideo();
  }
  void OnGetReward() { EducationCenter->GetReward(); }
  void OnClose() {
    EducationCenter->GetReward();
    Close();
  }
  FIELDS(EducationCenterWindowContext, BASE(GameWindowContext), EducationCenter, OnPlay, OnGetReward, OnClose)
};

}  // namespace vantor::educationcenter
