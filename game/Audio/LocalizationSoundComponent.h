#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::audio {

// Chooses the clip for its object's source: in the player's language and in the voice of the unit it is attached to.
class LocalizationSoundComponent : public Behaviour {
 public:
  // The takes of one speaker.
  struct AudioClips : Object {
    std::vector<std::string> AudioClipArray;
    FIELDS(AudioClips, AudioClipArray)
  };
  std::vector<AudioClips> DE_Clip, EN_Clip, ES_Clip, FR_Clip;  // English is the fallback for other languages

  void OnWake() override;
  FIELDS(LocalizationSoundComponent, BASE(Behaviour), DE_Clip, EN_Clip, ES_Clip, FR_Clip)

 private:
  const std::vector<AudioClips>& GetUsedAudioClips() const;
  size_t GetVariation(size_t speakers) const;
};

}  // namespace vantor::audio
