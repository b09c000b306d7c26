/*
 * Holds the texts by which cheats are requested, shared by those who send FrameworkEvent::Cheat
 * and by CheatSystem::OnCheat, which looks them up.
 */
#pragma once

namespace vantor::diagnostics {

// The cheats that FrameworkEvent::Cheat names. Unknown ones are ignored.
struct CheatNames {
  // The lookup compares whole strings, including case and spaces: "ResetWorld" has no space, but
  // "Reset Camera" does. Use the constants rather than typing the text.
  static constexpr const char* CheatResetWorld = "ResetWorld";
  static constexpr const char* CheatServerInternalDevelopment = "ServerInternalDevelopment";
  static constexpr const char* CheatServerDevelopment = "ServerDevelopment";
  static constexpr const char* CheatServerStaging = "ServerStaging";
  static constexpr const char* CheatServerLive = "ServerLive";
  static constexpr const char* CheatSkipTutorial = "SkipTutorial";
  // This one queues an event for the tutorial system, whereas SkipTutorial sends the server a
  // sequence of requests and then restarts.
  static constexpr const char* CheatCompleteTutorial = "CompleteTutorial";
  static constexpr const char* CheatResetTutorialProgress = "ResetTutorialProgress";
  static constexpr const char* PerformanceStatistic = "PerformanceStatistic";
  static constexpr const char* CheatFramerateLimiter = "FramerateLimiter";
  static constexpr const char* CheatDisableBorder = "Disable Border";
  static constexpr const char* CheatRestartAppliacation = "Restart Application";
  static constexpr const char* CheatEventSpawnInfoError = "EventSpawnInfoError";
  static constexpr const char* CheatResetCamera = "Reset Camera";
  static constexpr const char* CheatDisableHQAmbientPersons = "Disable HQ Ambient Persons";
};

}  // namespace vantor::diagnostics
