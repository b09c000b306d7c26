#include "game/Audio/Register.h"

#include "game/Audio/AudioMixerBehavior.h"
#include "game/Audio/CooldownSoundComponent.h"
#include "game/Audio/FadeClipOnEvent.h"
#include "game/Audio/FadeClipOnSceneChange.h"
#include "game/Audio/FadeComponents.h"
#include "game/Audio/LocalizationSoundComponent.h"
#include "game/Audio/MusicSystem.h"
#include "game/Audio/PlayClipOnClick.h"
#include "game/Audio/PlayClipOnEnable.h"
#include "game/Audio/RandomPitchComponent.h"
#include "game/Audio/SoundEffectSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::audio {

void Register() {
  Types::Register<AudioMixerBehavior>();
  Types::Register<CooldownSoundComponent>();
  Types::Register<FadeClipOnEvent>();
  Types::Register<FadeClipOnSceneChange>();
  Types::Register<FadeInComponent>();
  Types::Register<FadeOutClipOnSceneChange>();
  Types::Register<FadeOutComponent>();
  Types::Register<FadingAudioSource>();
  Types::Register<LocalizationSoundComponent>();
  Types::Register<PlayClipOnClick>();
  Types::Register<PlayClipOnEnable>();
  Types::Register<RandomPitchComponent>();
  shell::Systems::Register<MusicSystem>();
  shell::Systems::Register<SoundEffectSystem>();
}

}  // namespace vantor::audio
