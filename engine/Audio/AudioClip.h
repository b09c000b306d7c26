#pragma once
#include <future>
#include <memory>
#include <string>

#include "engine/Audio/SoundRenderer.h"

namespace vantor::engine {

// A sound that can be played. Its length is known at once; its samples are made in the background when they are first needed.
class AudioClip {
 public:
  AudioClip(std::string name, std::shared_ptr<const SoundRecipe> recipe);

  const std::string& GetName() const { return name; }
  float GetLength() const { return recipe->Length; }  // seconds
  const SoundRecipe& GetRecipe() const { return *recipe; }

  const Samples* FindSamples();  // none while they are still being made

 private:
  std::string name;
  std::shared_ptr<const SoundRecipe> recipe;
  std::shared_future<Samples> samples;
};

}  // namespace vantor::engine
