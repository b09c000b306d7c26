#pragma once
#include <strings.h>

#include <string>

namespace vantor::engine {

// Orders names that are the same in any letter case: header fields, channels.
struct IgnoreCase {
  bool operator()(const std::string& a, const std::string& b) const { return strcasecmp(a.c_str(), b.c_str()) < 0; }
};

}  // namespace vantor::engine
