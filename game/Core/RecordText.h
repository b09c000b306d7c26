#pragma once
#include <initializer_list>

#include "engine/Core/Value.h"

namespace vantor::core {

// How event data tells the log what it holds: RecordText({{"Id", EntityId}, {"IsValid", IsValid}}) gives "Id: 12, IsValid: True".
std::string RecordText(std::initializer_list<std::pair<const char*, Value>> values);

}  // namespace vantor::core
