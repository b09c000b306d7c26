/*
 * Loads the configuration table and the blueprints from resources, each as XML or binary.
 * GetConfiguration may be called before OnEnable; whichever comes first loads the table, and later
 * calls reuse it. OnEnable then fills BlueprintManager once.
 */
#include "game/Shell/Settings/GameConfigurationBehaviour.h"

#include "engine/Storage/Resources.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Serialization/BinaryDeserializer.h"
#include "game/Core/Serialization/BlueprintData.h"
#include "game/Core/Serialization/XmlSerializer.h"

namespace vantor::shell {

// Content that begins with '<' is XML, and anything else, even empty content, is read as binary.
// The root name matters only for XML.
template <class T>
static T ReadData(const std::string& rootName, const std::string& content) {
  return content.starts_with('<') ? core::XmlSerializer::Deserialize<T>(rootName, content)
                                  : core::BinaryDeserializer::Deserialize<T>(content);
}

const Ptr<core::AttributeTable>& GameConfigurationBehaviour::GetConfiguration() {
  if (configuration) return configuration;
  Logger<GameConfigurationBehaviour>().LogInfo("Loading game configuration from resources at {0}", ConfigurationFilePath);
  // A broken file throws an error that names its path, while a missing one gives a warning and an
  // empty table. That table is kept, so the warning comes once.
  if (const auto content = Resources::Read(ConfigurationFilePath)) try {
      return configuration = ReadData<Ptr<core::AttributeTable>>("AttributeTable", *content);
    } catch (const Error& error) {
      throw FormatError(ConfigurationFilePath + ": " + error.what());
    }
  Logger<GameConfigurationBehaviour>().LogWarning("No configuration file at {0}", ConfigurationFilePath);
  return configuration = New<core::AttributeTable>();
}

// Unreadable files are skipped; a duplicate blueprint or an unknown parent is an error.
static Ptr<core::BlueprintManager> LoadBlueprints(const std::string& folder) {
  auto blueprints = New<core::BlueprintManager>();
  for (const auto& file : Resources::List(folder)) {
    // Stays empty if reading fails, so the loop below adds nothing for that file.
    core::data::Blueprints described;
    try {
      described = ReadData<core::data::Blueprints>("BlueprintManager", *Resources::Read(file));
    } catch (const Error& error) {
      Logger<GameConfigurationBehaviour>().LogError("Exception deserializing blueprint xml '{0}': {1}", file, error.what());
    }
    // Outside the try, so that a duplicate is not logged as an unreadable file and passed over.
    for (const auto& [id, blueprint] : described) blueprints->AddBlueprint(id, blueprint->Create());
  }
  // Only after all files are read, as a parent may be in a later one.
  for (const auto& [id, blueprint] : blueprints->GetBlueprints()) ResolveParent(*blueprint, *blueprints);
  return blueprints;
}

void GameConfigurationBehaviour::OnEnable() {
  GetConfiguration();
  if (BlueprintManager) return;
  BlueprintManager = BlueprintAssetsFolder.empty() ? New<core::BlueprintManager>() : LoadBlueprints(BlueprintAssetsFolder);
  Logger<GameConfigurationBehaviour>().LogInfo("{0} blueprint(s) loaded.", BlueprintManager->GetBlueprints().size());
}

}  // namespace vantor::shell
