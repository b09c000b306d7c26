#include "engine/Core/Errors.h"

namespace vantor::engine {

static std::string Join(const std::vector<std::string>& messages) {
  std::string text;
  for (const auto& message : messages) text += (text.empty() ? "" : "\n") + message;
  return text;
}

AggregateError::AggregateError(std::vector<std::string> messages) : Error(Join(messages)), Messages(std::move(messages)) {}

}  // namespace vantor::engine
