/*
 * Compiles the descriptions of common field types once. The header declares the same list as
 * extern, so both lists must match: an entry missing here leaves its users with an unresolved
 * symbol when linking.
 */
#include "engine/Core/ValueType.h"

namespace vantor::engine {

template const ValueType& ValueTypeOf<bool>();
template const ValueType& ValueTypeOf<int>();
template const ValueType& ValueTypeOf<int64_t>();
template const ValueType& ValueTypeOf<float>();
template const ValueType& ValueTypeOf<std::string>();
template const ValueType& ValueTypeOf<glm::vec2>();
template const ValueType& ValueTypeOf<glm::vec3>();
template const ValueType& ValueTypeOf<Value>();
template const ValueType& ValueTypeOf<std::vector<int>>();
template const ValueType& ValueTypeOf<std::vector<float>>();
template const ValueType& ValueTypeOf<std::vector<std::string>>();
template const ValueType& ValueTypeOf<std::map<std::string, int>>();

}  // namespace vantor::engine
