#pragma once
#include <string>

namespace vantor::test {

// Lets a person look at a test. Both need a display, and do nothing unless the environment asks for them.
struct Screen {
  static void FollowIfWatched();              // VANTOR_WATCH=1: a window shows every frame
  static void Save(const std::string& name);  // VANTOR_PICTURES=FOLDER: draws this frame into FOLDER/NAME.png
};

}  // namespace vantor::test
