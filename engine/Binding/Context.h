#pragma once
#include "engine/Binding/Collection.h"
#include "engine/Binding/Property.h"
#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

// A screen's model: widgets bind to its properties and collections and call its methods, all by the names in its FIELDS.
// A context inside of it is a Ptr or a Property<Ptr<…>>; paths lead through both: "Player.Name".
class Context : public Object {
 public:
  FIELDS(Context)
};

}  // namespace vantor::engine
