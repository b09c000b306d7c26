#pragma once
#include <memory>
#include <string>

#include "engine/Audio/SoundRecipe.h"
#include "engine/Core/Object.h"

namespace vantor::engine {

// A sound that can be played. Its length is known without rendering it.
class AudioClip : public Object {
 public:
  AudioClip(std::string name, std::shared_ptr<const SoundRecipe> recipe) : name(std::move(name)), recipe(std::move(recipe)) {}

  const std::string& GetName() const { return name; }
  float GetLength() const { return recipe->Length; }  // seconds
  const std::shared_ptr<const SoundRecipe>& GetRecipe() const { return recipe; }

 private:
  std::string name;
  std::shared_ptr<const SoundRecipe> recipe;
};

}  // namespace vantor::engine
