#include "engine/Binding/Property.h"

namespace vantor::engine {

template class Property<bool>;
template class Property<int>;
template class Property<float>;
template class Property<std::string>;

}  // namespace vantor::engine
