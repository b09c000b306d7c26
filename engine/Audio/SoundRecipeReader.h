#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/Audio/SoundRecipe.h"

namespace vantor::engine {

// Finds the recipe that plays under an instrument's name; none when there is no such instrument.
using InstrumentFinder = std::function<std::shared_ptr<const SoundRecipe>(const std::string& name)>;

// Reads a recipe in the form that content/sounds/README.md describes. An error names the file and the line.
SoundRecipe ReadSoundRecipe(std::string_view text, const std::string& file, const InstrumentFinder& findInstrument);

}  // namespace vantor::engine
