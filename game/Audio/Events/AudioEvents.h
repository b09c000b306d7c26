#pragma once
#include "engine/Audio/AudioChannelType.h"
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::audio {

ENUM(SoundEffectEvents, PlacedDecorationObject, PlayerLevelUp, UnitUpgradeFinished, SetAmbientSoundsEnabled)

ENUM(MusicEvents, StartActionMusic, StopActionMusic, StartWinJingle, StartLoseJingle)

// Mutes a channel, or restores its stored volume.
struct MuteChannelData {
  AudioChannelType ChannelType;
  bool Mute;
};

CARRIES(SoundEffectEvents::SetAmbientSoundsEnabled, bool)

CARRIES(MusicEvents::StartActionMusic, bool)  // true for the tense music

}  // namespace vantor::audio
