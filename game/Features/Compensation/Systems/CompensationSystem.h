#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::compensation {

// After technical problems the operators announce a gift. Each player gets it once, with the next loading of the HQ.
class CompensationSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(CompensationSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void Check(int64_t lastAnnouncement);
  void RewardBonusVerticopters(int count);
  std::string GetCompensationMessage(int verticopters) const;
  std::string GetSetting(const char* key) const;  // empty if it is missing or not a string
};

}  // namespace vantor::compensation
