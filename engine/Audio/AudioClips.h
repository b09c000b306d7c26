#pragma once
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/Audio/AudioClip.h"

namespace vantor::engine {

// The sounds below a folder, each named by its path: "SFX/TAP" is SFX/TAP.sound.
class AudioClips {
 public:
  explicit AudioClips(std::filesystem::path folder);

  Ptr<AudioClip> Find(const std::string& name);  // none when there is no such sound
  std::vector<std::string> GetNames() const;

 private:
  std::shared_ptr<const SoundRecipe> Read(const std::string& name);

  std::filesystem::path folder;
  std::map<std::string, std::shared_ptr<const SoundRecipe>> instruments;
  std::map<std::string, Ptr<AudioClip>> clips;
};

}  // namespace vantor::engine
