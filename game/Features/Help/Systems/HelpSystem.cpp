#include "game/Features/Help/Systems/HelpSystem.h"

#include "engine/Core/TextFormat.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/RealTimeOperations/RealTimeEventTypeUtil.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "game/Core/Blueprint.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Help/Events/HelpEvents.h"
#include "game/Features/RealTimeOperations/Data/OperationTypes.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/UI/SpriteNameConversion.h"

namespace vantor::help {

using backend::realtimeoperations::RealTimeEventType;
using backend::realtimeoperations::RealTimeEventTypeUtil;
using constructions::TypeComponent;
using realtimeoperations::ObjectivesKind;
using ui::SpriteNameConversion;

static const std::string icons = "Icons/Help/", objectivePictures = "Help/Sprites/Objectives/";

template <class... Components>
static Ptr<core::Blueprint> MakeBlueprint(const Ptr<core::Blueprint>& parent) {
  auto blueprint = New<core::Blueprint>();
  blueprint->Parent = parent;
  blueprint->AddComponentTypes<Components...>();
  return blueprint;
}

void HelpSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(HelpAction::InitHelp, &HelpSystem::OnInit);
  Listen(HelpAction::UpdateHelp, &HelpSystem::OnUpdate);
  Listen(visiting::VisitedPlayerEvent::CompleteBackFromVisit, &HelpSystem::OnUpdate);  // the HQ was rebuilt piece by piece
  Listen(hqlevel::HqLevelEvent::LevelChanged, &HelpSystem::OnUpdate);                  // more is within reach
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &HelpSystem::OnUpdate);        // and looks different
  helpBlueprint = MakeBlueprint<HelpComponent>(nullptr);
  constructionBlueprint = MakeBlueprint<TypeComponent, HelpConstructionComponent>(helpBlueprint);
  unitBlueprint = MakeBlueprint<TypeComponent, HelpUnitComponent>(helpBlueprint);
  objectiveBlueprint = MakeBlueprint<TypeComponent>(helpBlueprint);
}

// Loading builds the first tree.
void HelpSystem::OnUpdate() {
  if (rootContent.HelpComponent) OnInit();
}

// --- The tree

void HelpSystem::OnInit() {
  if (rootContent.HelpComponent) RemoveTree(rootContent.EntityId);
  rootContent = CreateHelpMenu("Root", "", "", {});
  int number = 0;
  const auto nextMenu = [&](HelpCategory category) {
    const auto title = Format("Vantor_HELP_MAINMENU_CATEGORY_0{0}", ++number);
    return CreateHelpMenu(title, icons + Format("icon_category_0{0}", number), title, rootContent, category);
  };
  CreateGeneralTopics(nextMenu(HelpCategory::Menu));
  CreateEventTopics(nextMenu(HelpCategory::Menu));
  CreateHqTopics(nextMenu(HelpCategory::Menu));
  for (const char* prefix : {"F_", "R_", "P_", "T_"}) CreateHelpDepartment(prefix, nextMenu(HelpCategory::Department));
  EventManager->QueueEvent(HelpEvent::HelpInitialized, rootContent.EntityId);
}

void HelpSystem::CreateGeneralTopics(const HelpContent& menu) {
  const auto createGuide = [&](Text title, Text icon, HelpCategory category, Text windowId) {
    return CreateHelpMenu(title, icons + icon, title, menu, category, windowId);
  };
  const auto play = createGuide("Vantor_HELP_CONTROL_CATEGORY_01", "icon_control_category_01", HelpCategory::PlayScreen, "HelpPlayScreen");
  CreateScreenGuide("Vantor_HELP_GAMESCREEN_TITEL", "hud_hq", "Vantor_HELP_GAMESCREEN__TOPIC_", 'N', play);
  CreateScreenGuide("Vantor_HELP_MISSIONSSCREEN_TITEL", "hud_mission", "Vantor_HELP_MISSIONSSCREEN_TOPIC_", 'L', play);
  CreateScreenGuide("Vantor_HELP_OTHERBASE_TITEL", "hud_hq_visiting", "Vantor_HELP_OTHERBASE_TOPIC_", 'E', play);

  const auto mission =
      createGuide("Vantor_HELP_CONTROL_CATEGORY_04", "icon_control_category_06", HelpCategory::MissionScreen, "HelpMissionScreen");
  CreateScreenGuide("Vantor_HELP_EVENTINFO_TITEL", "rte_start", "Vantor_HELP_EVENTINFO_TOPIC_", 'J', mission);
  CreateScreenGuide("Vantor_HELP_EVENTFINISHED_TITEL", "rte_finish", "Vantor_HELP_EVENTFINISHED_TOPIC_", 'H', mission);

  const auto controls =
      createGuide("Vantor_HELP_CONTROL_CATEGORY_03", "icon_control_category_02", HelpCategory::ControlScreen, "HelpControl");
  CreateControlGroup(1, {"scrolling", "zooming"}, controls);
  CreateControlGroup(2, {"selection", "ringmenu", "selecttarget", "actioninprogress"}, controls);
  CreateControlGroup(3, {"tools", "gettools", "selectaction"}, controls);

  CreateSupportPage("League", "icon_control_category_03", "HelpLeague", menu);
  CreateSupportPage("Booster", "icon_control_category_04", "HelpBooster", menu);
  CreateSupportPage("Syndicate", "icon_control_category_05", "HelpSyndicate", menu);
  CreateSupportPage("PlayerAccount", "icon_control_category_07", "HelpPlayerAccount", menu);
  CreateSupportPage("Paragonlevel", "icon_control_category_09", "HelpParagonlevel", menu);
}

void HelpSystem::CreateEventTopics(const HelpContent& menu) {
  static constexpr struct {
    ObjectivesKind Kind;
    const char *Name, *Picture;
  } topics[] = {{ObjectivesKind::BuildingFire, "FIREFIGHTING", "FIREFIGHTING_TOPIC_01"},
                {ObjectivesKind::Injured, "TREATINJURED", "TREATINJURED_TOPIC_01"},
                {ObjectivesKind::RescueWreck, "CUTWRECKS", "CUTWRECKS_TOPIC_01"},
                {ObjectivesKind::TowCar, "WRECKS", "WRECKS_TOPIC_01"},
                {ObjectivesKind::Gangster, "UNARMEDCRIMINALS", "UNARMEDCRIMINALS_TOPIC_01"},
                {ObjectivesKind::Gaper, "SENDAWAYGAPER", "SENDAWAYGAPER_TOPIC_01"},
                {ObjectivesKind::Burried, "LIFTOBJECT", "LIFTOBJECT_TOPIC_02"},
                {ObjectivesKind::Defect, "DEFECT", "DEFECT_TOPIC_01"},
                {ObjectivesKind::Bomb, "DEFUSE", "DEFUSE_TOPIC_01"},
                {ObjectivesKind::RescueDrowningPerson, "RESCUEDROWNING", "RESCUEDROWNING_TOPIC_01"},
                {ObjectivesKind::BHRescue, "BHRescue", "BHRESCUE_TOPIC_01"},
                {ObjectivesKind::Terrorist, "ARMEDCRIMINALS", "ARMEDCRIMINALS_TOPIC_01"},
                {ObjectivesKind::MissingPerson, "MISSINGPERSON", "MISSINGPERSON_TOPIC_01"}};

  CreateHelpMenu("Help.Icons.Title", objectivePictures + "Vantor_ICONS_TOPIC_01_PICTURE_01", "Help.Icons.Title", menu, HelpCategory::Event,
                 "HelpIcons");
  const bool hasMissingPersons = RealTimeEventTypeUtil::IsShowable(RealTimeEventType::PersonLost);
  for (const auto& [kind, name, picture] : topics)
    if (kind != ObjectivesKind::MissingPerson || hasMissingPersons)
      CreateHelpObjective(kind, Format("Vantor_{0}_TITEL", name), objectivePictures + Format("Vantor_{0}_PICTURE_01", picture), menu);
}

void HelpSystem::CreateHqTopics(const HelpContent& menu) {
  CreateHelpBaseBuildings(Backend->ConstructionTypes->GetHeadquarterTypeId(), menu);
  CreateHelpBaseBuildings(Backend->ConstructionTypes->GetResearchTypeId(), menu);
  CreateSupportPage("HQ.Street", "icon_construction_category_01", "HelpStreets", menu);
  CreateSupportPage("Resources", "icon_construction_category_02", "HelpCredits", menu);
  CreateSupportPage("Antennas", "icon_construction_category_03", "HelpAntennas", menu);
  CreateSupportPage("Statue", "icon_construction_category_04", "HelpStatues", menu);
  CreateSupportPage("Oktoberfestzelt", "icon_construction_category_08", "HelpOktoberfestzelt", menu);
}

void HelpSystem::CreateHelpDepartment(Text prefix, const HelpContent& menu) {
  const auto depotPrefix = Backend->ConstructionTypes->GetDepotTypeIdPrefix() + prefix;
  for (const auto& type : Backend->ConstructionTypes->GetConstructionTypes()) {
    if (!type->TypeId.starts_with(depotPrefix) || !IsWithinReach(type->UnitTypeId)) continue;
    const auto figures = EntityManager->GetComponent<HelpConstructionComponent>(CreateHelpConstruction(*type, menu).EntityId);
    figures->MaxCreditsBuffer = type->GetCreditsBuffer(0);
    figures->CreditsPerHour = type->GetCreditsPerHour(0);
  }
  for (const auto& type : Backend->Research->GetUpgradeTypes())
    if (type->TypeId.starts_with(prefix) && IsWithinReach(type->TypeId))
      for (const auto& unit : type->Units) CreateHelpUnit(type->RequiredConstructionTypeId, unit, menu);
}

void HelpSystem::CreateScreenGuide(Text title, Text picture, Text topicPrefix, char lastLetter, const HelpContent& guide) {
  const auto page = CreateHelpMenu(title, icons + "Helpscreens/GameScreen/vantor_helpscreen_" + picture, "", guide);
  for (char letter = 'A'; letter <= lastLetter; ++letter)
    CreateHelpControlItem(topicPrefix + letter, topicPrefix + letter + "_DESCRIPTION", "", page);
}

void HelpSystem::CreateControlGroup(int number, std::initializer_list<const char*> pictures, const HelpContent& guide) {
  const auto key = Format("Vantor_HELP_CONTROL_TOPIC_0{0}", number);
  const auto group = CreateHelpMenu(key, "", "", guide);
  for (char digit = '1'; const char* picture : pictures) {
    CreateHelpControlItem(key + "_TITEL_0" + digit, key + "_DESCRIPTION_0" + digit,
                          icons + "Helpscreens/Control/vantor_helpscreen_" + picture, group);
    ++digit;
  }
}

void HelpSystem::CreateSupportPage(Text name, Text icon, Text windowId, const HelpContent& parent) {
  const auto title = "Help." + name + ".Title";
  CreateHelpMenu(title, icons + icon, title, parent, HelpCategory::Various, windowId);
}

// --- Entries

HelpSystem::HelpContent HelpSystem::CreateHelpMenu(Text title, Text icon, Text windowTitle, const HelpContent& parent,
                                                   HelpCategory category, Text windowId) {
  auto menu = CreateHelpContent(helpBlueprint, category, title, icon, parent);
  menu.HelpComponent->WindowTitle = windowTitle;
  menu.HelpComponent->WindowId = windowId;
  return menu;
}

void HelpSystem::CreateHelpControlItem(Text title, Text description, Text icon, const HelpContent& parent) {
  CreateHelpContent(helpBlueprint, HelpCategory::Control, title, icon, parent).HelpComponent->Description = description;
}

void HelpSystem::CreateHelpObjective(ObjectivesKind kind, Text title, Text icon, const HelpContent& parent) {
  CreateHelpContent(objectiveBlueprint, HelpCategory::Event, title, icon, parent, std::string(ToName(kind))).HelpComponent->WindowId =
      "HelpEvent";
}

HelpSystem::HelpContent HelpSystem::CreateHelpConstruction(const ConstructionType& type, const HelpContent& parent) {
  return CreateHelpContent(constructionBlueprint, HelpCategory::Construction, Format("Building.{0}.Name", type.TypeId),
                           GetConstructionIconName(type), parent, type.TypeId);
}

void HelpSystem::CreateHelpBaseBuildings(Text typeId, const HelpContent& parent) {
  if (const auto type = Backend->ConstructionTypes->GetConstructionType(typeId))
    CreateHelpConstruction(*type, parent).HelpComponent->WindowId = "HelpBaseBuildings";
}

void HelpSystem::CreateHelpUnit(Text depotTypeId, Text unitTypeId, const HelpContent& parent) {
  const auto category = Backend->ConstructionTypes->GetConstructionForUnit(unitTypeId) ? HelpCategory::Unit : HelpCategory::Personnel;
  const auto entry = CreateHelpContent(unitBlueprint, category, "Unit." + unitTypeId, "Icons/Squad/Icon_" + unitTypeId, parent, unitTypeId);
  EntityManager->GetComponent<HelpUnitComponent>(entry.EntityId)->Depot = depotTypeId;
}

HelpSystem::HelpContent HelpSystem::CreateHelpContent(const Ptr<core::Blueprint>& blueprint, HelpCategory category, Text title, Text icon,
                                                      const HelpContent& parent, Text typeId) {
  const auto attributes = New<core::AttributeTable>();
  attributes->SetValue("HelpComponent.Category", category);
  attributes->SetValue("HelpComponent.Title", title);
  attributes->SetValue("HelpComponent.Icon", icon);
  attributes->SetValue("TypeComponent.TypeId", typeId);
  const int entityId = EntityManager->CreateEntity(blueprint, attributes);
  if (parent.HelpComponent) parent.HelpComponent->Children.push_back(entityId);
  return {entityId, EntityManager->GetComponent<HelpComponent>(entityId)};
}

// Open windows keep the pages that they already have.
void HelpSystem::RemoveTree(int entityId) {
  for (const int child : EntityManager->GetComponent<HelpComponent>(entityId)->Children) RemoveTree(child);
  EntityManager->RemoveEntity(entityId);
}

// --- What the server knows

bool HelpSystem::IsWithinReach(Text unitTypeId) const {
  const auto depot = Backend->ConstructionTypes->GetConstructionForUnit(unitTypeId);
  const int reach = std::min(shell::GameBehaviour::Instance->GetMaxHQLevel(), Backend->HqLevel->GetCurrentHQLevel() + 1);
  return depot && !depot->Levels.empty() && depot->Levels.front().RequiredConstructionLevel <= reach;
}

// At the level of the player's own.
std::string HelpSystem::GetConstructionIconName(const ConstructionType& type) const {
  const auto* owned = constructions::ConstructionSystem::Instance->GetConstruction(type.TypeId);
  return SpriteNameConversion::BuildingTypeIdToSpriteName(type.TypeId,
                                                          owned ? constructions::GetLevel(*EntityManager, owned->EntityId) : 1);
}

}  // namespace vantor::help
