#pragma once
#include <strings.h>

#include <string>

namespace vantor::engine {

// Case-insensitive ordering, for header fields and channel names.
struct IgnoreCase {
  bool operator()(const std::string& a, const std::string& b) const { return strcasecmp(a.c_str(), b.c_str()) < 0; }
};

}  // namespace vantor::engine
