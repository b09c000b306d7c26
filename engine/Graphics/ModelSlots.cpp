/*
 * Reads the words, numbers and sizes in a model description, using a map of named slots. Choose
 * picks one entry from a list of alternatives, and Resolve repeats that from slot to slot until
 * the word names no slot. Number adds up the terms of a sum; ValueOf looks up the names in it and
 * passes what they resolve to back to Number. Text that can't be read as a sum or footprint throws
 * a FormatError.
 */
#include "engine/Graphics/ModelSlots.h"

#include <algorithm>
#include <charconv>

#include "engine/Core/Errors.h"
#include "engine/Core/TextValue.h"

namespace vantor::engine {

std::string ModelSlots::Choose(const std::string& text) const {
  auto numberOf = [&](const char* slot) { return contains(slot) ? std::max(ParseNumber<int>(at(slot)).value_or(0), 0) : 0; };
  // Levels count from 1: an unset level takes the first entry, and level 5 of "hut>house>palace"
  // is clamped to 3, the palace.
  if (std::vector<std::string> steps = Split(text, '>'); steps.size() > 1)
    return steps[std::clamp<size_t>(numberOf("level"), 1, steps.size()) - 1];
  std::vector<std::string> choices = Split(text, '|');
  // Variants count from 0 and wrap around: variant 4 of three choices gives 4 % 3 = 1, the second.
  return choices.size() > 1 ? choices[numberOf("variant") % choices.size()] : text;
}

std::string ModelSlots::Resolve(const std::string& text) const {
  std::string word = Choose(text);
  // A chain without repeats passes through at most size() slots, so one lookup more is enough to
  // reach its end.
  for (size_t steps = 0; steps <= size(); ++steps) {  // a slot may refer to another slot
    auto slot = find(word);
    if (slot == end()) return word;
    word = Choose(slot->second);
    // A slot whose value is its own name stands for itself and is not a circle.
    if (word == slot->first) return word;
  }
  throw FormatError("slots lead in a circle: " + word);
}

float ModelSlots::Number(const std::string& sum) const {
  float total = 0;
  const char *term = sum.data(), *last = term + sum.size();
  do {
    // The value stays 1 if the term has no digits, so "W" means 1W. For a footprint 6 tiles wide,
    // ".5W-1" is .5 * 12 - 1 = 5.
    float sign = *term == '-' ? -1 : 1, value = 1;
    if (*term == '-' || *term == '+') ++term;
    const char* name = std::from_chars(term, last, value).ptr;
    const char* next = std::find_if(name, last, [](char letter) { return letter == '-' || letter == '+'; });
    // Nothing was consumed, as in an empty sum or after the last sign of "2-".
    if (next == term) throw FormatError("not a number: " + sum);
    total += sign * value * (next == name ? 1 : ValueOf({name, next}));
    term = next;
  } while (term != last);
  return total;
}

std::vector<float> ModelSlots::Numbers(const std::string& list) const {
  std::vector<float> numbers;
  for (const std::string& part : Split(list, ',')) numbers.push_back(Number(part));
  return numbers;
}

float ModelSlots::ValueOf(const std::string& name) const {
  if (name == "W" || name == "D") {
    if (!contains("footprint")) throw FormatError(name + " needs a footprint");
    return TileSize * float(name == "W" ? GetFootprint().x : GetFootprint().y);
  }
  if (!contains(name)) throw FormatError("not a number: " + name);
  return Number(Resolve(name));
}

glm::ivec2 ModelSlots::GetFootprint() const {
  if (!contains("footprint")) return {0, 0};
  const std::string& text = at("footprint");
  glm::ivec2 tiles{0};
  const char* last = text.data() + text.size();
  const char* middle = std::from_chars(text.data(), last, tiles.x).ptr;
  // A number that can't be read leaves its 0 in tiles and so fails the test for at least 1, as in
  // "6x".
  if (middle == last || *middle != 'x' || std::from_chars(middle + 1, last, tiles.y).ptr != last || tiles.x < 1 || tiles.y < 1)
    throw FormatError("not a footprint: " + text);
  return tiles;
}

}  // namespace vantor::engine
