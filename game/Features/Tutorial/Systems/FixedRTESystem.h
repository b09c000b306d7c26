#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/PlayerStatus/PlayerRegistryData.h"

namespace vantor::tutorial {

// Hands out the first events after the tutorial in a fixed order; the operation map picks none of its own meanwhile.
class FixedRTESystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(FixedRTESystem, BASE(BackendSystem))

 private:
  void OnLoadStatus();
  void OnStatusLoaded(const backend::playerstatus::FixedRTEResponseData& status);
  void OnStartFixedEventPhase();
  void OnRequestNewEvent();
  void SkipFixedRTESystem();
  void Request(int index);
  void SaveProgress();

  int nextFixedRTEIndex = 0;
};

}  // namespace vantor::tutorial
