#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::audio {

// Chooses what its object's source says: in the player's language, with the voice of the unit that it stands on.
class LocalizationSoundComponent : public Behaviour {
 public:
  // The takes of one speaker.
  struct AudioClips : Object {
    std::vector<std::string> AudioClipArray;
    FIELDS(AudioClips, AudioClipArray)
  };
  std::vector<AudioClips> DE_Clip, EN_Clip, ES_Clip, FR_Clip;  // English also speaks for languages without lines

  void OnWake() override;
  FIELDS(LocalizationSoundComponent, BASE(Behaviour), DE_Clip, EN_Clip, ES_Clip, FR_Clip)

 private:
  const std::vector<AudioClips>& GetUsedAudioClips() const;
  size_t GetVariation(size_t speakers) const;
};

}  // namespace vantor::audio
