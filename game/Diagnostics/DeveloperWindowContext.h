#pragma once
#include "game/Core/Logging/Log.h"
#include "game/Shell/Quality/QualitySetting.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::diagnostics {

// What developers look at and turn while the game runs.
class DeveloperWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Performance";

  DeveloperWindowContext();

  Property<LogLevel> LogLevel;  // of what is made from now on
  Property<shell::QualityLevel> QualityLevel;
  void NextLogLevel();
  void NextQualityLevel();
  void DumpEntities();  // into "entities.txt" of the persistent data: each with its components
  void AddCredits(int amount);
  void AddEmeralds(int amount);
  void AddExperience(int amount);
  void OpenCheats();
  FIELDS(DeveloperWindowContext, BASE(GameWindowContext), LogLevel, QualityLevel, NextLogLevel, NextQualityLevel, DumpEntities, AddCredits,
         AddEmeralds, AddExperience, OpenCheats)
};

}  // namespace vantor::diagnostics
