#pragma once
#include "engine/Core/Value.h"

namespace vantor::engine {

// How bindings read whatever a context offers.
bool ToBool(const Value& value);      // a number that is not 0, a text that is not empty, an object that is there
double ToNumber(const Value& value);  // true is 1, a text is read
// The value in the type of another one, as far as both are bools, numbers or texts.
Value ConvertLike(const Value& value, const Value& other);
// Puts values into a pattern: "{0} / {1:N0}". Without a pattern it is the first one's text.
std::string FormatValues(const std::string& pattern, const std::vector<Value>& values);

}  // namespace vantor::engine
