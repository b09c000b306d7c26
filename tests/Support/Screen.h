#pragma once
#include <glm/glm.hpp>
#include <string>

namespace vantor::test {

// Lets a person watch a test. Both functions need a display, and do nothing unless enabled in the environment.
struct Screen {
  static constexpr glm::vec2 Formats[] = {{1280, 960}, {1280, 720}, {1600, 720}};  // 4:3, 16:9 and 20:9 in virtual pixels

  static void SetUp();  // before the game starts. VANTOR_WATCH=1: a window shows every frame
  // VANTOR_PICTURES=FOLDER: draws this frame into FOLDER/NAME.png; with VANTOR_FORMATS=1 also into NAME-WIDTHxHEIGHT.png in each format.
  // VANTOR_PICTURES_OF=PREFIX leaves out the pictures with other names.
  static void Save(const std::string& name);
};

}  // namespace vantor::test
