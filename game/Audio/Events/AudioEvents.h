#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::audio {

ENUM(SoundEffectEvents, PlacedDecorationObject, PlayerLevelUp, UnitUpgradeFinished, SetAmbientSoundsEnabled)

ENUM(MusicEvents, StartActionMusic, StopActionMusic, StartWinJingle, StartLoseJingle)

CARRIES(SoundEffectEvents::SetAmbientSoundsEnabled, bool)

CARRIES(MusicEvents::StartActionMusic, bool)  // true for the tense music

}  // namespace vantor::audio
