#pragma once
#include "engine/Binding/Collection.h"
#include "engine/Binding/Property.h"
#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

// A screen's model. Widgets bind to its properties and collections and call its methods, all by the names in its FIELDS. A child context is
// a Ptr or a Property<Ptr<…>>; paths such as "Player.Name" work through both.
class Context : public Object {
 public:
  FIELDS(Context)
};

}  // namespace vantor::engine
