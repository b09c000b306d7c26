#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Core/Blueprint.h"

namespace vantor::shell {

// The game's configuration and blueprints, as designers write them: XML, or the binary form of the same.
class GameConfigurationBehaviour : public Behaviour {
 public:
  std::string ConfigurationFilePath = "Configuration/GameConfiguration";
  std::string BlueprintAssetsFolder;
  Ptr<core::BlueprintManager> BlueprintManager;

  // Loaded at first use. Each game starts with a copy.
  const Ptr<core::AttributeTable>& GetConfiguration();

  void OnEnable() override;
  FIELDS(GameConfigurationBehaviour, BASE(Behaviour), ConfigurationFilePath, BlueprintAssetsFolder)

 private:
  Ptr<core::AttributeTable> configuration;
};

}  // namespace vantor::shell
