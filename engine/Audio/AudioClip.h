#pragma once
#include <memory>
#include <string>

#include "engine/Audio/SoundRecipe.h"
#include "engine/Core/Object.h"

namespace vantor::engine {

// A sound that can be played. Its length is known without rendering it.
class AudioClip : public Object {
 public:
  explicit AudioClip(std::shared_ptr<const SoundRecipe> recipe) : recipe(std::move(recipe)) {}

  // "SFX/TAP" is content/sounds/SFX/TAP.sound; null if there is no such file.
  static Ptr<AudioClip> Find(const std::string& name);

  float GetLength() const { return recipe->Length; }  // seconds
  const std::shared_ptr<const SoundRecipe>& GetRecipe() const { return recipe; }

 private:
  std::shared_ptr<const SoundRecipe> recipe;
};

}  // namespace vantor::engine
