#pragma once
#include "engine/Binding/Context.h"

namespace vantor::operations {

struct ObjectiveIconContext : Context {
  Property<std::string> Name, SpriteName, SpriteNameOpMap;
  FIELDS(ObjectiveIconContext, BASE(Context), Name, SpriteName, SpriteNameOpMap)
};

// An objective as the map lists it, with the commands that serve it.
struct OperationObjectiveContext : Context {
  Property<std::string> Name;  // a text key
  Collection<Ptr<ObjectiveIconContext>> SpriteList;
  FIELDS(OperationObjectiveContext, BASE(Context), Name, SpriteList)
};

}  // namespace vantor::operations
