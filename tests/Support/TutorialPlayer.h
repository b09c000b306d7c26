#pragma once
#include "game/Features/Tutorial/Events/TutorialStepEvent.h"
#include "tests/Support/GameDriver.h"

namespace vantor::test {

// Plays the tutorial as a newcomer does: reads the supervisor's text, and touches only what an arrow points at.
struct TutorialPlayer {
  static inline std::function<void()> BeforeEachMove;

  // Fails when a sub-step lasts for minutes. Saves a picture before each move if asked to.
  static void PlayUntil(const std::function<bool()>& done, Caller caller = Caller::current());
  static void PlayUntil(tutorial::TutorialStepEvent subStep, Caller caller = Caller::current());
  static void TouchAtRandom();
  static void HoldAndDrag(glm::vec3 from, glm::vec3 to);  // over the ground, as streets are drawn

  static bool IsIn(tutorial::TutorialStepEvent subStep);
  static std::string Describe();  // the running sub-step

 private:
  static bool Act();  // false if there is nothing to do but wait
  static bool IsCameraMoving();
  static bool ActInOperation();
  static bool ActInHq();
  static bool TapPointedControl();
  static bool TapPointedRingButton();
};

}  // namespace vantor::test
