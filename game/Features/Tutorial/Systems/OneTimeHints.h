#pragma once
#include "game/Features/Tutorial/Data/TutorialHints.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::tutorial {

class OneTimeHintSystem;

// What the chief explains when the player first meets it.
struct OneTimeHint {
  using Rule = bool (*)(const OneTimeHintSystem& hints);

  OneTimeHintId Id;
  OneTimeHintEvents Encounter;
  const char* Text;
  const char* Screen = "";  // the window on which it is useful; empty for all
  bool IsLarge = true;
  int Priority = 50;          // the lowest comes first
  Rule IsNews = nullptr;      // if that depends on more than whether it was given
  Rule IsOutdated = nullptr;  // the player has done it meanwhile
  Rule IsUseful = nullptr;    // at this moment
  void (*ShowPlace)(const OneTimeHintSystem& hints) = nullptr;
  bool IsLesson = false;       // the tutorial itself explains it
  std::string_view Subject;    // hints that say the same
  EventWith<bool> Arrow{};     // at the button that it is about, once it was read
  const char* Gift = nullptr;  // a shop item that comes with it

  static const std::vector<OneTimeHint>& GetAll();
};

}  // namespace vantor::tutorial
