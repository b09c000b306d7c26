#pragma once
#include "engine/Core/FieldsInSource.h"
#include "engine/Scene/Behaviour.h"

namespace vantor::operations {

class OutsideViewEventsAreaManager;

// Registers an event's marker with its area's manager while it is enabled.
class OutsideViewEventItem : public Behaviour {
 public:
  Ref<OutsideViewEventsAreaManager> areaManager;  // the nearest one above, unless set

  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  FIELDS_IN_SOURCE(OutsideViewEventItem)
};

}  // namespace vantor::operations
