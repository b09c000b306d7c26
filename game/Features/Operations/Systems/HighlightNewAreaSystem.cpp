#include "game/Features/Operations/Systems/HighlightNewAreaSystem.h"

#include "game/Features/Operations/Contexts/OperationAreaContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"

namespace vantor::operations {

void HighlightNewAreaSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(RealTimeOperationEvent::HighlightNewArea, &HighlightNewAreaSystem::OnHighlightNewArea);
}

void HighlightNewAreaSystem::OnHighlightNewArea(const Ptr<OperationAreaContext>& area) {
  if (area) area->IsActive = true;
}

}  // namespace vantor::operations
