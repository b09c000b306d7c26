#pragma once
#include "game/Core/Logging/LogFactory.h"

namespace vantor::realtimeoperations {

// The object's prototype as this class, or null after logging an error. Both names come with their articles: "A House", "a HouseType".
template <class Type, class Owner>
Ptr<Type> RequirePrototype(const Owner& object, std::string_view objectClass, std::string_view typeClass) {
  const auto prototype = As<Type>(object.Prototype);
  if (!prototype)
    Logger<Owner>().LogError("Editor | {0} '{1}' in '{2}' has a Prototype which isn't {3}", objectClass, object.Name, object.GetName(),
                             typeClass);
  return prototype;
}

}  // namespace vantor::realtimeoperations
