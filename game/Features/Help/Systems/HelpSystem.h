/*
 * Declares the steps that put the help tree together. Each Create method is handed a HelpContent
 * to build under, so a parent has to exist before what hangs beneath it. The methods that return a
 * HelpContent give back a handle that can serve as the parent in a further call, while those that
 * return void leave the caller nothing to extend.
 */
#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Help/Components/HelpComponents.h"

namespace vantor::backend::constructiontypes {
struct ServerConstructionType;
}

namespace vantor::realtimeoperations {
// A scoped enum has int as its underlying type unless told otherwise, so this declaration is
// enough to pass it by value below.
enum class ObjectivesKind;
}

namespace vantor::help {

// Builds the help as a tree of entities: fixed topics, and the depots and units within the player's reach. A menu shows its entries in
// the order in which they are created.
class HelpSystem : public BackendSystem {
 public:
  struct HelpContent {
    int EntityId = 0;
    // The type needs its help:: prefix because the member takes over the plain name inside this
    // struct.
    Ptr<help::HelpComponent> HelpComponent;
  };

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(HelpSystem, BASE(BackendSystem))

 private:
  using ConstructionType = backend::constructiontypes::ServerConstructionType;
  using Text = const std::string&;

  void OnInit();
  void OnUpdate();

  void CreateGeneralTopics(const HelpContent& menu);
  void CreateEventTopics(const HelpContent& menu);
  void CreateHqTopics(const HelpContent& menu);
  void CreateHelpDepartment(Text prefix, const HelpContent& menu);
  void CreateScreenGuide(Text title, Text picture, Text topicPrefix, char lastLetter, const HelpContent& guide);
  void CreateControlGroup(int number, std::initializer_list<const char*> pictures, const HelpContent& guide);
  void CreateSupportPage(Text name, Text icon, Text windowId, const HelpContent& parent);

  // Text is a reference, so the default windowId binds to a temporary string that lives only until
  // the call ends. Whatever has to last longer must be copied.
  HelpContent CreateHelpMenu(Text title, Text icon, Text windowTitle, const HelpContent& parent, HelpCategory category = HelpCategory::Menu,
                             Text windowId = "");
  void CreateHelpControlItem(Text title, Text description, Text icon, const HelpContent& parent);
  void CreateHelpObjective(realtimeoperations::ObjectivesKind kind, Text title, Text icon, const HelpContent& parent);
  HelpContent CreateHelpConstruction(const ConstructionType& type, const HelpContent& parent);
  void CreateHelpBaseBuildings(Text typeId, const HelpContent& parent);
  void CreateHelpUnit(Text depotTypeId, Text unitTypeId, const HelpContent& parent);
  HelpContent CreateHelpContent(const Ptr<core::Blueprint>& blueprint, HelpCategory category, Text title, Text icon,
                                const HelpContent& parent, Text typeId = "");
  void RemoveTree(int entityId);

  bool IsWithinReach(Text unitTypeId) const;
  std::string GetConstructionIconName(const ConstructionType& type) const;

  Ptr<core::Blueprint> helpBlueprint, constructionBlueprint, unitBlueprint, objectiveBlueprint;
  HelpContent rootContent;
};

}  // namespace vantor::help
