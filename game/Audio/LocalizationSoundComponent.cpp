#include "game/Audio/LocalizationSoundComponent.h"

#include "engine/Audio/AudioSource.h"
#include "game/Audio/VoiceOwner.h"
#include "game/Core/Localization.h"
#include "game/Core/Random.h"

namespace vantor::audio {

void LocalizationSoundComponent::OnWake() {
  const auto source = GetObject().Get<AudioSource>();
  const auto& speakers = GetUsedAudioClips();
  const size_t speaker = GetVariation(speakers.size());
  if (!source || speaker >= speakers.size() || speakers[speaker].AudioClipArray.empty()) return;
  source->Clip = core::Random::Item(speakers[speaker].AudioClipArray);
}

const std::vector<LocalizationSoundComponent::AudioClips>& LocalizationSoundComponent::GetUsedAudioClips() const {
  const std::string& language = Localization::GetLanguage();
  const auto& clips = language == "German" ? DE_Clip : language == "Spanish" ? ES_Clip : language == "French" ? FR_Clip : EN_Clip;
  return clips.empty() ? EN_Clip : clips;
}

size_t LocalizationSoundComponent::GetVariation(size_t speakers) const {
  for (auto object = Ptr(&GetObject()); object; object = object->GetParent())
    for (const auto& behaviour : object->GetBehaviours())
      if (auto* owner = dynamic_cast<VoiceOwner*>(behaviour.Get())) {
        if (owner->voiceVariation < 0) owner->voiceVariation = core::Random::Between(0, std::max(1, int(speakers)));
        return owner->voiceVariation;
      }
  return 0;
}

}  // namespace vantor::audio
