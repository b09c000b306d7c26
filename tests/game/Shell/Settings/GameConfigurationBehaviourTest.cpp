#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Resources.h"
#include "game/Core/Register.h"
#include "game/Core/Serialization/BinarySerializer.h"
#include "game/Core/Serialization/BlueprintData.h"
#include "game/Shell/Settings/GameConfigurationBehaviour.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::shell {

TEST(GameConfigurationBehaviourTest, GathersBlueprintsOfAllFiles) {
  core::Register();
  TemporaryFolder folder;
  Files files(folder.Path);
  files.Write("Configuration/GameConfiguration.xml",
              "<AttributeTable><Attribute keyType='System.String' valueType='System.Int32'><Key>Level</Key><Value>3</Value></Attribute>"
              "</AttributeTable>");
  files.Write("blueprints/a.xml",
              "<BlueprintManager><Entry><Id>small</Id><Blueprint><ParentId>large</ParentId></Blueprint></Entry></BlueprintManager>");
  files.Write("blueprints/b.xml", "<BlueprintManager><Entry>");
  core::BlueprintManager large;
  large.AddBlueprint("large", New<core::Blueprint>());
  files.Write("blueprints/c.bytes", core::BinarySerializer::Serialize(core::data::Describe(large)));
  Resources::SetRoot(folder.Path);

  std::vector<std::string> errors;
  const ConsoleSink sink([&](ConsoleLevel, std::string_view line) { errors.emplace_back(line); });
  const auto behaviour = New<GameConfigurationBehaviour>();
  behaviour->BlueprintAssetsFolder = "blueprints";
  SceneObject::Create("Configuration")->Add(Ptr<Behaviour>(behaviour));

  EXPECT_EQ(behaviour->GetConfiguration()->GetValue("Level"), 3);
  const auto& blueprints = *behaviour->BlueprintManager;
  EXPECT_EQ(blueprints.GetBlueprint("small")->Parent, blueprints.GetBlueprint("large"));
  EXPECT_THAT(errors, testing::ElementsAre(testing::HasSubstr("blueprints/b.xml")));
}

}  // namespace vantor::shell
