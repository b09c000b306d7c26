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
  Ptr<AudioClip>& clip = clips[name];
  const std::string path = "sounds/" + name + ".sound";
  if (clip || !Resources::Exists(path)) return clip;
  return clip = New<AudioClip>(std::make_shared<SoundRecipe>(ReadSoundRecipe(*Resources::Read(path), path, FindInstrument)));
}

}  // namespace vantor::engine
