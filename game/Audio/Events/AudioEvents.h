#pragma once
#include "engine/Audio/AudioChannelType.h"
#include "engine/Audio/AudioChannelType.h"
#include "game/Core/Vectors.h"

namespace vantor::audio {

ENUM(SoundEffectEvents, PlacedDecorationObject, PlayerLevelUp, UnitUpgradeFinished,
     SetAmbientSoundsEnabled)  // bool

ENUM(MusicEvents,
     StartActionMusic,  // bool: the tense music
     StopActionMusic, StartWinJingle, StartLoseJingle)

// Mutes a channel, or gives it back its stored volume.
struct MuteChannelData {
  AudioChannelType ChannelType;
  bool Mute;
};

}  // namespace vantor::audio
