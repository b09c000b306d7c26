#pragma once
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/Ui.h"

namespace vantor::test {

// Plays the whole game without a window, on the offline server, as fast as the machine can. Its clock runs with the frames, and chance
// goes the same way every time. Ui plays with the widgets. With VANTOR_TEST_SERVER in the environment it plays on a GameServer instead.
// From Start on, a logged error or warning fails the test; see ExpectLogged.
struct GameDriver {
  static void Start();    // the program, up to its first frame
  static void ReachHq();  // until the player can use it
  static void Restart();  // as the game does it by itself
  static void Kill();     // the program stores nothing more; Start begins with what was stored

  // Operations. If the program does not run yet, StartOperation starts it with a player who has every depot and ample credits.
  static void StoreRichPlayer();
  static void StartOperation(const std::string& id, int difficulty = 1);  // until its clock runs
  static void BeginLoadedOperation();                                     // waits for the briefing's "tap to start", and taps
  static void ReachDebriefing();                                          // of a decided operation, until its buttons can be used
  static void LeaveOperation();                                           // through the debriefing to the HQ

  // A player whose tutorial stands at this main step (from 0) and sub-step, with the depots of the earlier steps. Call it before Start.
  static void StoreTutorialPlayer(int step = 0, int subStep = 0);

  static void Step(int frames = 1);
  // Steps until it holds; fails when that takes too long.
  static void Until(const std::function<bool()>& condition, int mostFrames = 3000, Caller caller = Caller::current());
  // Steps until windows have opened or closed, animations have ended and the camera rests.
  static void Settle();
  // Proofreads the screen, and saves it as NAME.png if VANTOR_PICTURES in the environment names a folder. See Screen.
  static void Picture(const std::string& name);
  static void Proofread();  // whatever TextCheck finds fails the test

  static void TapGround(glm::vec3 place);
  // What screens show of this path: "Player.Level" from the root context, or from a window's own.
  static Value Read(const std::string& path, std::string_view windowId = "");

 private:
  static void BeginOnce();
};

}  // namespace vantor::test
