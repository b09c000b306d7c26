#include "engine/Storage/Device.h"

#include <sys/utsname.h>
#include <unistd.h>

#include <fstream>
#include <nlohmann/json.hpp>
#include <thread>

#include "engine/Core/Console.h"
#include "engine/Core/Json.h"
#include "engine/Core/TextValue.h"
#include "engine/Storage/Files.h"

namespace vantor::engine {

static std::string FirstLine(const char* file) {
  std::string line;
  std::getline(std::ifstream(file), line);
  return line;
}

static int ReadMegahertz() {
  if (const auto kilohertz = FirstLine("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq"); !kilohertz.empty())
    return ParseNumber<int>(kilohertz).value_or(0) / 1000;
  std::ifstream processors("/proc/cpuinfo");
  for (std::string line; std::getline(processors, line);)
    if (line.starts_with("cpu MHz")) return ParseNumber<float>(line.substr(line.find(':') + 1)).value_or(0);
  return 2000;  // a typical value if the machine reports none
}

static SystemLanguage ReadLanguage() {
  for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"})
    if (const char* locale = std::getenv(name); locale && *locale) return LanguageOfLocale(locale);
  return SystemLanguage::Unknown;
}

static Device ReadDevice() {
  utsname system;
  uname(&system);
  Device device;
  device.Platform = system.sysname;
  device.Model = FirstLine("/sys/class/dmi/id/product_name");
  if (device.Model.empty()) device.Model = system.machine;
  device.MemoryMegabytes = sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024;
  device.ProcessorCount = std::thread::hardware_concurrency();
  device.ProcessorMegahertz = ReadMegahertz();
  device.Language = ReadLanguage();

  device.ApplicationVersion = VANTOR_VERSION;

  try {
    if (const auto settings = Files::Persistent().Read("device.json")) ReadJson(ParseJson(*settings), device);
  } catch (const std::exception& error) {
    Console::Warn("device.json: " + std::string(error.what()));
  }
  return device;
}

Device& Device::Current() {
  static Device device = ReadDevice();
  return device;
}

}  // namespace vantor::engine
