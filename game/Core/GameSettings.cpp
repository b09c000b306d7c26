/*
 * Fills a settings object from the XML file named after its runtime class and reports success as a
 * bool.
 */
#include "game/Core/GameSettings.h"

#include "engine/Core/XmlFile.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

bool GameSettings::Load(GameSettings& settings) {
  const auto& name = settings.GetType().Name;
  // Only a FormatError becomes false; other exceptions reach the caller.
  try {
    const XmlFile file("settings/" + name + ".xml");
    file.Fill(file.GetRoot(), settings);
    return true;
  } catch (const FormatError& error) {
    Logger<GameSettings>().LogError("Could not load '{0}' settings at '{1}': {2}", name, name, error.what());
    return false;
  }
}

}  // namespace vantor::core
