#pragma once
#include "game/Audio/AudioSourceObject.h"
#include "game/Audio/Events/AudioEvents.h"

namespace vantor::audio {

// Plays sounds by name: AudioUtils::OnPlaySound("TAP"). Returns null if the sound is cooling down or cannot be heard.
class AudioUtils {
 public:
  static Ptr<AudioSourceObject> OnPlaySound(const std::string& soundName);  // at the main camera: equally loud everywhere
  static Ptr<AudioSourceObject> OnPlay3DSound(const Ptr<SceneObject>& parent, const std::string& soundName);
  static void FadeAndDestroy(const Ptr<AudioSourceObject>& audioSourceObject);  // accepts null

  // Mutes either channel for a while: OnMuteOrUnmuteMusicChannel({AudioChannelType::Sound, true}).
  static void OnMuteOrUnmuteMusicChannel(const MuteChannelData& muteData) { MuteOrUnmuteAction(muteData); }
  static inline Event<const MuteChannelData&> MuteOrUnmuteAction;
};

}  // namespace vantor::audio

namespace vantor {
using audio::AudioUtils;
}
