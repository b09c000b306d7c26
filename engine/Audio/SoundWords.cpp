/*
 * Splits recipe text into words and turns single words into checked numbers, pitches and glides.
 * The pieces are views, so the text must outlive them. Numbers pass through one range check, and
 * bad input ends in std::invalid_argument, which callers can extend with a position.
 */
#include "engine/Audio/SoundWords.h"

#include <cmath>
#include <stdexcept>

#include "engine/Core/TextValue.h"

namespace vantor::engine {

SoundWords SplitWords(std::string_view text) {
  SoundWords words;
  // The carriage return counts as space, so lines with Windows endings read the same.
  constexpr std::string_view space = " \t\r";
  for (size_t start = text.find_first_not_of(space); start != text.npos; start = text.find_first_not_of(space)) {
    text.remove_prefix(start);
    words.push_back(text.substr(0, text.find_first_of(space)));
    text.remove_prefix(words.back().size());
  }
  return words;
}

// Keeps empty pieces and returns at least one: "a||b" split at the bar gives "a", "" and "b".
std::vector<std::string_view> SplitAt(char separator, std::string_view text) {
  std::vector<std::string_view> pieces;
  for (size_t end = text.find(separator); end != text.npos; end = text.find(separator)) {
    pieces.push_back(text.substr(0, end));
    text.remove_prefix(end + 1);
  }
  pieces.push_back(text);
  return pieces;
}

std::string_view TakeWord(SoundWords& words) {
  if (words.empty()) throw std::invalid_argument("a value is missing");
  const std::string_view word = words.front();
  words.pop_front();
  return word;
}

static float ReadNumber(std::string_view word) {
  const auto value = ParseNumber<float>(word);
  // NaN has to be stopped here, since it would pass both comparisons in InRange.
  if (!value || !std::isfinite(*value)) throw std::invalid_argument("\"" + std::string(word) + "\" is not a number");
  return *value;
}

// Both limits are allowed values.
float InRange(std::string_view word, float lowest, float highest) {
  const float value = ReadNumber(word);
  if (value < lowest || value > highest) throw std::invalid_argument("\"" + std::string(word) + "\" is out of range");
  return value;
}

float Duration(std::string_view word) { return InRange(word, 0, 600); }
float Decibels(std::string_view word) { return InRange(word, -90, 24); }

static bool IsNote(std::string_view word) {
  return word.size() >= 2 && word.size() <= 3 && word[0] >= 'A' && word[0] <= 'G' && word.back() >= '0' && word.back() <= '8' &&
         (word.size() == 2 || word[1] == '#' || word[1] == 'b');
}

float Frequency(std::string_view word) {
  // Whatever is not written like a note is read as Hertz. The lower limit keeps the logarithm
  // defined.
  if (!IsNote(word)) return std::log2(InRange(word, 0.1f, 20000));
  // Indexed from A, while octaves count from C.
  constexpr int stepsAboveC[] = {9, 11, 0, 2, 4, 5, 7};
  const int accidental = word.size() == 2 ? 0 : word[1] == '#' ? 1 : -1;
  // C4 gives 0 + 0 + 0 - 9 = -9 steps, and Bb2 gives -24 + 11 - 1 - 9 = -23. An octave is 1 in
  // log2, so a step is 1/12.
  const int stepsAboveA4 = (word.back() - '4') * 12 + stepsAboveC[word[0] - 'A'] + accidental - 9;
  return std::log2(440.0f) + stepsAboveA4 / 12.0f;
}

Glide ReadGlide(std::string_view word, float (*readPoint)(std::string_view)) {
  Glide glide;
  // "C4>C5" gives two points, a word without ">" just one.
  for (std::string_view point : SplitAt('>', word)) glide.Points.push_back(readPoint(point));
  return glide;
}

}  // namespace vantor::engine
