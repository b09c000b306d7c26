#pragma once
#include "engine/Core/TypeInfo.h"
#include "engine/Storage/SystemLanguage.h"

namespace vantor::engine {

// What the game knows of the machine and of its own build. The file "device.json" in the persistent data replaces single figures, to see
// how the game treats another device: {"MemoryMegabytes": 1000}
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
  bool IsDevelopmentBuild = false;  // offers the developers' tools

  FIELDS(Device, Platform, Model, MemoryMegabytes, ProcessorCount, ProcessorMegahertz, LargestTexture, Language, ApplicationVersion,
         IsDevelopmentBuild)
};

}  // namespace vantor::engine
