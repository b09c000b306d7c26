#pragma once
#include "engine/Core/FieldsInSource.h"
#include "engine/Scene/Behaviour.h"

namespace vantor::operations {

class OutsideViewEventsAreaManager;

// Makes an event's marker known to its area's manager for as long as it is enabled.
class OutsideViewEventItem : public Behaviour {
 public:
  Ref<OutsideViewEventsAreaManager> areaManager;  // the nearest one above, unless set

  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  FIELDS_IN_SOURCE(OutsideViewEventItem)
};

}  // namespace vantor::operations
