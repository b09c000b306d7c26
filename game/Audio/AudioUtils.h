#pragma once
#include "game/Audio/AudioSourceObject.h"

namespace vantor::audio {

// Plays sounds by name: AudioUtils::OnPlaySound("TAP"). Returns null if the sound is cooling down or cannot be heard.
class AudioUtils {
 public:
  static Ptr<AudioSourceObject> OnPlaySound(const std::string& soundName);  // at the main camera: equally loud everywhere
  static Ptr<AudioSourceObject> OnPlay3DSound(const Ptr<SceneObject>& parent, const std::string& soundName);
  static void FadeAndDestroy(const Ptr<AudioSourceObject>& audioSourceObject);  // accepts null
};

}  // namespace vantor::audio

namespace vantor {
using audio::AudioUtils;
}
