#pragma once
#include <functional>

#include "engine/Audio/SoundWords.h"

namespace vantor::engine {

// Finds an instrument's recipe by name; null if there is no such instrument.
using InstrumentFinder = std::function<std::shared_ptr<const SoundRecipe>(const std::string& name)>;

// Parses one layer: "bell E6 at 0.1 level -6".
SoundLayer ReadSoundLayer(SoundWords& words, const InstrumentFinder& findInstrument);

}  // namespace vantor::engine
