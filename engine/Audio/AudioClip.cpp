#include "engine/Audio/AudioClip.h"

#include "engine/Audio/SoundRecipeReader.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

static std::shared_ptr<const SoundRecipe> FindInstrument(const std::string& name) {
  const auto clip = AudioClip::Find("Instruments/" + name);
  return clip ? clip->GetRecipe() : nullptr;
}

Ptr<AudioClip> AudioClip::Find(const std::string& name) {
  static std::map<std::string, Ptr<AudioClip>> clips;
  const auto [entry, isNew] = clips.try_emplace(name);
  Ptr<AudioClip>& clip = entry->second;
  const std::string path = "sounds/" + name + ".sound";
  if (!isNew || !Resources::Exists(path)) return clip;  // an instrument that refers to itself gets null
  return clip = New<AudioClip>(std::make_shared<SoundRecipe>(ReadSoundRecipe(*Resources::Read(path), path, FindInstrument)));
}

}  // namespace vantor::engine
