/*
 * Reads the input as JSON into an object with many kinds of field and writes that object out
 * again, so one input exercises both directions.
 */
#include "engine/Core/Json.h"

#include <nlohmann/json.hpp>

#include "tests/Fuzzing/Input.h"

namespace vantor::test {

ENUM(Colour, Red, Green)

// Has a field of every kind that an answer can fill.
struct Everything : Object {
  bool Flag = false;
  int Count = 0;
  int64_t Time = 0;
  float Share = 0;
  double Sum = 0;
  std::string Name;
  Colour Shade = Colour::Red;
  glm::vec2 Place{0};
  Value Any;
  std::optional<int> Limit;
  std::vector<std::string> Names;
  // Here the keys of the JSON object must be converted to an enum, not just the values.
  std::map<Colour, int> Shades;
  // Parts hold the same type, so the input can nest objects within objects.
  std::map<std::string, Ptr<Everything>> Parts;
  FIELDS(Everything, Flag, Count, Time, Share, Sum, Name, Shade, Place, Any, Limit, Names, Shades, Parts)
};

void TakeInput(std::string_view text) {
  const auto json = ParseJson(text);
  WriteJson(*FromJson<Everything>(json)).dump();
}

}  // namespace vantor::test
