#pragma once
#include "engine/Binding/Context.h"

namespace vantor::operations {

class RealTimeOperationsContext;

// An entry of the developers' list: an event with one of its event groups, or a difficulty for one.
struct DebugOperationContext : Context {
  Ref<RealTimeOperationsContext> Map;
  Property<std::string> DebugOperationText;
  int EntityId = 0;
  int EventGroupId = 0;
  std::optional<int> Strength;  // only on the second level

  void OnDebugOperation();
  FIELDS(DebugOperationContext, BASE(Context), DebugOperationText, OnDebugOperation)
};

}  // namespace vantor::operations
