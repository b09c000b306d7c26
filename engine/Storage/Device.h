#pragma once
#include "engine/Core/TypeInfo.h"
#include "engine/Storage/SystemLanguage.h"

namespace vantor::engine {

// Information about the machine and the build. A "device.json" in the persistent data overrides individual values, to test how the game
// treats another device: {"MemoryMegabytes": 1000}
struct Device : Object {
  static Device& Current();

  std::string Platform;
  std::string Model;
  int MemoryMegabytes = 0;
  int ProcessorCount = 0;
  int ProcessorMegahertz = 0;
  int LargestTexture = 8192;
  SystemLanguage Language = SystemLanguage::Unknown;
  std::string ApplicationVersion;
  bool IsDevelopmentBuild = false;  // enables the developer tools

  FIELDS(Device, Platform, Model, MemoryMegabytes, ProcessorCount, ProcessorMegahertz, LargestTexture, Language, ApplicationVersion,
         IsDevelopmentBuild)
};

}  // namespace vantor::engine
