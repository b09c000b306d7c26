#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/Operations/Contexts/OperationAreaContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"

namespace vantor::operations {

// Switches on the highlight of a newly unlocked area.
class HighlightNewAreaSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override {
    GameSystem::Init(configuration);
    Listen(RealTimeOperationEvent::HighlightNewArea, &HighlightNewAreaSystem::OnHighlightNewArea);
  }
  FIELDS(HighlightNewAreaSystem, BASE(GameSystem))

 private:
  void OnHighlightNewArea(const Ptr<OperationAreaContext>& area) {
    if (area) area->IsActive = true;
  }
};

}  // namespace vantor::operations
