#pragma once
#include "game/Core/Logging/Log.h"
#include "game/Shell/Quality/QualitySetting.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::diagnostics {

// The developer window: diagnostics and switches for the running game.
class DeveloperWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Performance";

  DeveloperWindowContext();

  Property<LogLevel> LogLevel;  // for loggers created from now on
  Property<shell::QualityLevel> QualityLevel;
  Property<std::string> QualityInfo;
  void NextLogLevel();
  void NextQualityLevel();
  void DumpEntities();   // writes all entities and their components to "entities.txt" in the persistent data
  void DumpInstances();  // and how many components came and went since the last time to "instances.rtf"
  void AddCredits(int amount);
  void AddEmeralds(int amount);
  void AddExperience(int amount);
  void OpenCheats();
  FIELDS(DeveloperWindowContext, BASE(GameWindowContext), LogLevel, QualityLevel, QualityInfo, NextLogLevel, NextQualityLevel, DumpEntities,
         DumpInstances, AddCredits, AddEmeralds, AddExperience, OpenCheats)
};

}  // namespace vantor::diagnostics
