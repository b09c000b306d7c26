#pragma once
#include "engine/Core/Value.h"

namespace vantor::engine {

// The conversions that bindings apply to a context's values.
bool ToBool(const Value& value);      // true for a non-zero number, a non-empty string or a non-null object
double ToNumber(const Value& value);  // true is 1; a string is parsed
// Converts a value to the type of another, provided both are bools, numbers or strings.
Value ConvertLike(const Value& value, const Value& other);
// Formats values with a pattern: "{0} / {1:N0}". An empty pattern gives the first value as text.
std::string FormatValues(const std::string& pattern, const std::vector<Value>& values);

}  // namespace vantor::engine
