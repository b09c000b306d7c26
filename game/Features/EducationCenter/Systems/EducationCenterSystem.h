#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::educationcenter {

// Decides which education center stands at the HQ, and asks the server for its films and their rewards.
class EducationCenterSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(EducationCenterSystem, BASE(BackendSystem))

 private:
  void OnCenterAppear(int playerLevel);
  int GetRequiredLevel(const std::string& size) const;  // "Small" or "Big"

  void OnGetEducationInfos();
  void OnSaveAdvertisingWatched(bool watched);
  void OnClaimAdReward();
  void OnEMeraldsCredited(int emeralds);

  std::optional<std::string> ownCenter;  // its model; nullopt until the player's HQ was shown
};

}  // namespace vantor::educationcenter
