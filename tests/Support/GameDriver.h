#pragma once
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/Ui.h"

namespace vantor::test {

// Plays the whole game without a window, on the offline server, as fast as possible. Its clock advances with the frames, and random numbers
// are seeded the same way every time. Use Ui to operate the widgets. With VANTOR_TEST_SERVER in the environment it plays on a GameServer
// instead. From Start on, a logged error or warning fails the test; see ExpectLogged.
struct GameDriver {
  static void Start();    // starts the program and runs its first frame
  static void ReachHq();  // runs until the HQ is usable
  static void Restart();  // restarts the way the game itself does
  static void Kill();     // simulates a crash: nothing more is saved, and Start resumes from what was

  static void PutAside(int64_t seconds);  // in the background; after a long time the game starts again

  // Operations. If the program does not run yet, StartOperation starts it with a player who has every depot and ample credits.
  static void StoreRichPlayer(int researchLevel = 1);
  static void StartOperation(const std::string& id, int difficulty = 1);  // runs until its clock starts
  static void BeginLoadedOperation();                                     // waits for the briefing's "tap to start", and taps
  static void ReachDebriefing();                                          // for a decided operation; runs until the buttons are usable
  static void LeaveOperation();                                           // through the debriefing to the HQ

  // A player whose tutorial stands at this main step (from 0) and sub-step, with the depots of the earlier steps. Call it before Start.
  static void StoreTutorialPlayer(int step = 0, int subStep = 0);

  static void Step(int frames = 1);
  // Steps until the condition holds; fails if that takes too long.
  static void Until(const std::function<bool()>& condition, int mostFrames = 3000, Caller caller = Caller::current());
  // Steps until the server has answered, windows have opened or closed, animations have ended and the camera rests.
  static void Settle();
  // Proofreads the screen, and saves it as NAME.png if VANTOR_PICTURES in the environment names a folder. See Screen.
  static void Picture(const std::string& name);
  static void Proofread();  // whatever TextCheck finds fails the test

  static bool IsOpen(std::string_view windowId);
  static std::string ListWindows();        // for failure messages
  static void MoveClock(int64_t seconds);  // without playing a frame

  static void TapGround(glm::vec3 place);
  // The value that screens would show for this path, such as "Player.Level", from the root context or a window's own.
  static Value Read(const std::string& path, std::string_view windowId = "");

 private:
  static void BeginOnce();
};

}  // namespace vantor::test
