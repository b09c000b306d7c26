#pragma once
#include <deque>
#include <string_view>

#include "engine/Audio/SoundRecipe.h"

namespace vantor::engine {

// The words of one recipe line. Parsers consume them from the front and throw std::invalid_argument on bad input.
using SoundWords = std::deque<std::string_view>;

SoundWords SplitWords(std::string_view text);
std::vector<std::string_view> SplitAt(char separator, std::string_view text);

std::string_view TakeWord(SoundWords& words);

// Parsers for single words:
float InRange(std::string_view word, float lowest, float highest);
float Duration(std::string_view word);
float Decibels(std::string_view word);
float Frequency(std::string_view word);  // "A4", "F#3", "Bb2" or Hertz, as log2
Glide ReadGlide(std::string_view word, float (*readPoint)(std::string_view));

}  // namespace vantor::engine
