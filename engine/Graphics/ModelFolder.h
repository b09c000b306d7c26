#pragma once
#include <filesystem>
#include <glm/glm.hpp>

#include "engine/Core/Errors.h"
#include "engine/Graphics/ModelSlots.h"

namespace vantor::engine {

struct ModelLine {
  int Number = 0;
  std::string Kind;
  std::vector<std::string> Words;
  ModelSlots Options;

  static ModelLine Parse(const std::string& text, int number = 0);
};

struct ModelText {
  std::filesystem::path File;
  int Number = 0;        // the line number at which it begins
  bool IsPiece = false;  // only usable inside other models
  std::string Base;      // for an alias, the model whose slots it fills
  ModelSlots Slots;      // default values
  std::vector<ModelLine> Lines;
};

// The parsed models, colours and themes of a folder; its README.md describes the format.
struct ModelFolder {
  std::map<std::string, ModelText> Models;
  std::map<std::string, glm::vec3> Colours;
  std::map<std::string, ModelSlots> Themes;

  static ModelFolder Read(const std::filesystem::path& folder);
  void ReadFile(const std::filesystem::path& file);
};

FormatError ModelError(const std::filesystem::path& file, int line, const std::string& message);

}  // namespace vantor::engine
