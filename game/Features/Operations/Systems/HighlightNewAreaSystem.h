#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::operations {

class OperationAreaContext;

// Switches on the highlight of a newly unlocked area.
class HighlightNewAreaSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(HighlightNewAreaSystem, BASE(GameSystem))

 private:
  void OnHighlightNewArea(const Ptr<OperationAreaContext>& area);
};

}  // namespace vantor::operations
