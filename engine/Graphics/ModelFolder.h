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
  int Number = 0;        // of its first line
  bool IsPiece = false;  // only of use inside other models
  std::string Base;      // the model that this one only fills the slots of
  ModelSlots Slots;      // what stands for them unless the model's user says otherwise
  std::vector<ModelLine> Lines;
};

// All models, colours and themes of a folder as they are written; its README.md describes the format.
struct ModelFolder {
  std::map<std::string, ModelText> Models;
  std::map<std::string, glm::vec3> Colours;
  std::map<std::string, ModelSlots> Themes;

  static ModelFolder Read(const std::filesystem::path& folder);
  void ReadFile(const std::filesystem::path& file);
};

FormatError ModelError(const std::filesystem::path& file, int line, const std::string& message);

}  // namespace vantor::engine
