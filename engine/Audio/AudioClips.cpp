#include "engine/Audio/AudioClips.h"

#include <fstream>
#include <sstream>

#include "engine/Audio/SoundRecipeReader.h"

namespace vantor::engine {

AudioClips::AudioClips(std::filesystem::path folder) : folder(std::move(folder)) {}

Ptr<AudioClip> AudioClips::Find(const std::string& name) {
  Ptr<AudioClip>& clip = clips[name];
  if (!clip)
    if (auto recipe = Read(name)) clip = New<AudioClip>(name, std::move(recipe));
  return clip;
}

std::vector<std::string> AudioClips::GetNames() const {
  std::vector<std::string> names;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    if (entry.path().extension() == ".sound")
      names.push_back(std::filesystem::relative(entry.path(), folder).replace_extension().generic_string());
  std::sort(names.begin(), names.end());
  return names;
}

std::shared_ptr<const SoundRecipe> AudioClips::Read(const std::string& name) {
  const std::filesystem::path path = folder / (name + ".sound");
  std::ifstream file(path);
  if (!file) return nullptr;
  std::stringstream text;
  text << file.rdbuf();
  const auto findInstrument = [this](const std::string& instrument) {
    std::shared_ptr<const SoundRecipe>& recipe = instruments[instrument];
    if (!recipe) recipe = Read("Instruments/" + instrument);
    return recipe;
  };
  return std::make_shared<SoundRecipe>(ReadSoundRecipe(text.str(), path.string(), findInstrument));
}

}  // namespace vantor::engine
