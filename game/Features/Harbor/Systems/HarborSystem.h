#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::harbor {

// Places the old harbor in the HQ's scene on request.
class HarborSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(HarborSystem, BASE(GameSystem))

 private:
  void OnShow();
};

}  // namespace vantor::harbor
