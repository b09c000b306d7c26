/*
 * Reads model definitions from text files into maps of models, colours and themes. Each line is
 * split into a kind, plain words and options, and ReadFile then files it by its kind. Part lines
 * are stored unchecked, and names are looked up when a model is built, so a file may use what
 * another one defines.
 */
#include "engine/Graphics/ModelFolder.h"

#include <fstream>
#include <sstream>

#include "engine/Core/TextValue.h"

namespace vantor::engine {

FormatError ModelError(const std::filesystem::path& file, int line, const std::string& message) {
  return FormatError(file.string() + ":" + std::to_string(line) + ": " + message);
}

ModelLine ModelLine::Parse(const std::string& text, int number) {
  ModelLine line{number};
  // A semicolon starts a comment; without one, the whole text is kept.
  std::istringstream words(text.substr(0, text.find(';')));
  words >> line.Kind;
  for (std::string word; words >> word;) {
    auto equals = word.find('=');
    // A lone "=" counts as a word, which the alias form relies on. Otherwise the first equals sign
    // splits the word: "a=b=c" sets a to "b=c".
    if (equals == std::string::npos || equals == 0) {
      line.Words.push_back(word);
    } else {
      line.Options[word.substr(0, equals)] = word.substr(equals + 1);
    }
  }
  return line;
}

void ModelFolder::ReadFile(const std::filesystem::path& file) {
  std::ifstream stream(file);
  if (!stream) throw ModelError(file, 0, "cannot be read");
  // Starts as null for each file, so parts cannot continue a model from another one.
  ModelText* model = nullptr;
  int number = 0;
  for (std::string text; std::getline(stream, text);) {
    ModelLine line = ModelLine::Parse(text, ++number);
    if (line.Kind.empty()) continue;
    auto expect = [&](bool isRight, const char* form) {
      if (!isRight) throw ModelError(file, number, std::string("expected: ") + form);
    };
    if (line.Kind == "colour") {
      expect(line.Words.size() == 2, "colour NAME #rrggbb");
      Colours[line.Words[0]] = FromText<glm::vec3>(line.Words[1]);
    } else if (line.Kind == "theme") {
      expect(line.Words.size() == 1, "theme NAME slot=value ...");
      Themes[line.Words[0]] = line.Options;
    } else if (line.Kind == "model" || line.Kind == "piece") {
      // "model NAME = OTHER slot=value" is the other model with its slots filled.
      bool isAlias = line.Words.size() == 3 && line.Words[1] == "=";
      expect(line.Words.size() == 1 || isAlias, "model NAME slot=value ..., or: model NAME = OTHER slot=value ...");
      bool isPiece = line.Kind == "piece";
      auto [place, isNew] = Models.insert({line.Words[0], {file, number, isPiece, isAlias ? line.Words[2] : "", line.Options}});
      if (!isNew) throw ModelError(file, number, "there already is a model " + line.Words[0] + " in " + place->second.File.string());
      // Map elements stay where they are when others are added, so the pointer remains valid.
      model = &place->second;
      // The alias needs no options here: its slots are stored with the model and pass down to the
      // base when it is built.
      if (isAlias) model->Lines.push_back({number, "use", {line.Words[2], "0", "0", "0"}});
    } else {
      expect(model, "a model before its parts");
      model->Lines.push_back(std::move(line));
    }
  }
}

ModelFolder ModelFolder::Read(const std::filesystem::path& folder) {
  ModelFolder result;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    if (entry.path().extension() == ".txt") result.ReadFile(entry.path());
  return result;
}

}  // namespace vantor::engine
