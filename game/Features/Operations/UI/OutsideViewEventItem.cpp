/*
 * Signs an event's marker in and out at the manager found above it, so that the manager can hint
 * at events out of view.
 */
#include "game/Features/Operations/UI/OutsideViewEventItem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/UI/OutsideViewEventsAreaManager.h"

namespace vantor::operations {

FIELDS_OF(OutsideViewEventItem, BASE(Behaviour), areaManager)

void OutsideViewEventItem::OnEnable() {
  if (!areaManager) areaManager = GetObject().GetInParents<OutsideViewEventsAreaManager>();
  if (areaManager) areaManager->Register(this);
}

void OutsideViewEventItem::OnStart() {
  if (!areaManager) Logger(this).LogWarning("No area manager to handle outside view hints set!");
}

void OutsideViewEventItem::OnDisable() {
  // Without this the manager would go on counting a disabled marker as an event.
  if (areaManager) areaManager->Unregister(this);
}

}  // namespace vantor::operations
