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
#include "game/Core/Systems.h"

namespace vantor::audio {

void Register() {
  Types::Register<AudioMixerBehavior, CooldownSoundComponent, FadeClipOnEvent, FadeClipOnSceneChange, FadeInComponent,
                  FadeOutClipOnSceneChange, FadeOutComponent, FadingAudioSource, LocalizationSoundComponent, PlayClipOnClick,
                  PlayClipOnEnable, RandomPitchComponent>();
  Systems::Register<MusicSystem, SoundEffectSystem>();
}

}  // namespace vantor::audio
