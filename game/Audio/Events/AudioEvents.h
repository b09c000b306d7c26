#pragma once
#include "game/Core/Vectors.h"

namespace vantor::audio {

ENUM(SoundEffectEvents, PlacedDecorationObject, PlayerLevelUp, UnitUpgradeFinished,
     SetAmbientSoundsEnabled)  // bool

ENUM(MusicEvents,
     StartActionMusic,  // bool: the tense music
     StopActionMusic, StartWinJingle, StartLoseJingle)

ENUM(AudioChannelType, Sound, Music)

// Mutes a channel, or gives it back its stored volume.
struct MuteChannelData : Object {
  AudioChannelType ChannelType = AudioChannelType::Sound;
  bool Mute = false;
};

}  // namespace vantor::audio
