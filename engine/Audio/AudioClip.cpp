#include "engine/Audio/AudioClip.h"

namespace vantor::engine {

AudioClip::AudioClip(std::string name, std::shared_ptr<const SoundRecipe> recipe) : name(std::move(name)), recipe(std::move(recipe)) {}

const Samples* AudioClip::FindSamples() {
  if (!samples.valid()) samples = std::async(std::launch::async, [recipe = recipe] { return RenderSound(*recipe); });
  return samples.wait_for(std::chrono::seconds(0)) == std::future_status::ready ? &samples.get() : nullptr;
}

}  // namespace vantor::engine
