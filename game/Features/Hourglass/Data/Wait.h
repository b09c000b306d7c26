#pragma once
#include <functional>

#include "engine/Core/Object.h"

namespace vantor::hourglass {

// Holds the player up while it exists, because whatever he could do next needs an answer of the server: the hourglass covers the screen,
// and says after some seconds what takes so long. A Deed holds one if its Meanwhile says so.
class Wait : public Object {
 public:
  // Whoever only looks something up says how to do without it. The player is then offered to give up, and the answer must change nothing.
  explicit Wait(std::function<void()> onGivenUp = nullptr);
  ~Wait() override;

  static bool IsOn();
  static bool MayGiveUp();  // whether everybody can do without his answer
  static void GiveUp();

 private:
  std::function<void()> onGivenUp;
};

}  // namespace vantor::hourglass
