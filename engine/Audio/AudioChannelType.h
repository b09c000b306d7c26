#pragma once
#include "engine/Core/Enum.h"

namespace vantor::engine {

ENUM(AudioChannelType, Sound, Music)

}  // namespace vantor::engine
