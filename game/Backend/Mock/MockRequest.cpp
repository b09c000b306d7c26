/*
 * Finds request fields by name and converts their text, with each getter building on the simpler
 * one: GetInt on GetNumber, that on GetText, and that on Find.
 */
#include "game/Backend/Mock/MockRequest.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/Mock/MockRefusal.h"

namespace vantor::backend::mock {

// If a name occurs twice, the first field counts. The pointer leads into the request's fields and
// is valid only as long as they are.
const std::string* MockRequest::Find(const std::string& name) const {
  const auto field = std::ranges::find(fields, name, &HttpFields::value_type::first);
  return field == fields.end() ? nullptr : &field->second;
}

std::string MockRequest::GetText(const std::string& name) const {
  const auto* text = Find(name);
  return text ? *text : "";
}

std::vector<std::string> MockRequest::GetList(const std::string& name) const {
  const auto text = GetText(name);
  return text.empty() ? std::vector<std::string>() : Split(text, ',');
}

int64_t MockRequest::GetNumber(const std::string& name) const {
  const auto text = GetText(name);
  const auto number = ParseNumber<int64_t>(text);
  if (!text.empty() && !number) throw MockRefusal("INVALID_REQUEST", "'", name, "' is no number: ", text);
  return number.value_or(0);
}

int MockRequest::GetInt(const std::string& name) const {
  const auto number = GetNumber(name);
  // Casting back and forth reveals lost digits: 3000000000 would become -1294967296 in a 32-bit
  // int, which differs, so it is refused.
  if (number != static_cast<int>(number)) throw MockRefusal("INVALID_REQUEST", "'", name, "' is out of range: ", number);
  return static_cast<int>(number);
}

}  // namespace vantor::backend::mock
