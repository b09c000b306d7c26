#pragma once
#include "engine/Audio/SoundLayerReader.h"

namespace vantor::engine {

// Reads a recipe in the form that content/sounds/README.md describes. An error names the file and the line.
SoundRecipe ReadSoundRecipe(std::string_view text, const std::string& file, const InstrumentFinder& findInstrument);

}  // namespace vantor::engine
