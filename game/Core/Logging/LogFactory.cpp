/*
 * Determines the level at which a class's logger starts. ReadLevel begins with the stored global
 * level and, in development builds, lets entries from a preferences file override it by class name
 * or namespace pattern. The file is parsed once into a map that all later lookups share, so edits
 * to it take effect at the next launch.
 */
#include "game/Core/Logging/LogFactory.h"

#include "engine/Core/TextValue.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"

namespace vantor::core {

static const std::string preferencesFile = "LoggingPrefs.txt";
static const std::string preference = "GlobalLogLevel";

LogLevel LogFactory::GetGlobalLogLevel() { return static_cast<LogLevel>(Preferences::Get(preference, static_cast<int>(LogLevel::Error))); }

// Reaches only loggers created afterwards, as existing ones have already copied their level.
void LogFactory::SetGlobalLogLevel(LogLevel level) { Preferences::Set(preference, static_cast<int>(level)); }

// "vantor.shop.ShopSystem"
static std::string FullName(const std::type_info& type) { return ReplaceAll(FullTypeName(type), "::", "."); }

// Reports through Console, because creating a logger here would call ReadLevel again while its
// static entries are still being initialised.
static std::map<std::string, std::string> ReadPreferences() {
  std::map<std::string, std::string> entries;
  try {
    const auto text = Files::Persistent().Read(preferencesFile);
    const auto path = (Files::Persistent().GetRoot() / preferencesFile).string();
    Console::Print((text ? "Logger preferences file loaded (" : "Creating logger preferences file (") + path + ")");
    for (const auto& line : Split(text.value_or(""), '\n')) {
      const auto parts = Split(line, ':');
      // The third part has to be present but its content is not used. If a name occurs twice, the
      // later line wins.
      if (parts.size() == 3)
        entries[parts[0]] = parts[1];
      else if (!line.empty())
        Console::Warn(path + " has a line without a name, a level and a type: " + line);
    }
    if (!text)  // leave an example to start from
      Files::Persistent().Write(preferencesFile, FullName(typeid(LogFactory)) + ".Level : 4 : System.Int32\n");
  } catch (const std::exception& error) {  // logging works without it
    Console::Warn("Could not read logging preferences file at " + preferencesFile + " " + error.what());
  }
  return entries;
}

LogLevel LogFactory::ReadLevel(const std::type_info& type) {
  auto level = GetGlobalLogLevel();
  // Other builds stop here, so they neither read nor create the file.
  if (!Device::Current().IsDevelopmentBuild) return level;

  const auto name = FullName(type);
  std::vector<std::string> keys = {"*"};
  for (auto dot = name.find('.'); dot != name.npos; dot = name.find('.', dot + 1)) keys.push_back(name.substr(0, dot + 1) + "*");
  keys.push_back(TypeName(type));
  keys.push_back(name);
  static const auto entries = ReadPreferences();
  // Goes from the general to the specific key without stopping, so the last match decides. A
  // number that is no LogLevel, such as 7, leaves the level found so far.
  for (const auto& key : keys)
    if (const auto entry = entries.find(key + ".Level"); entry != entries.end())
      for (const auto possible : ValuesOf<LogLevel>())
        if (entry->second == std::to_string(static_cast<int>(possible))) level = possible;
  return level;
}

}  // namespace vantor::core
