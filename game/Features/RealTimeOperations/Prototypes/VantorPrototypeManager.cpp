/*
 * Reads the XML listings into one dictionary per category, creates each prototype from the class
 * name of its element, and writes the known research into the units. Init reads the listings
 * first, because the research goes into the prototypes themselves. LoadPrototypeUpgrades finds a
 * unit's prototype through Load and remembers the level in upgradeLevels, from which the next Init
 * applies it again. After an Init, callers need to call Load again, since pointers from before
 * don't lead to the new prototypes.
 */
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"

#include "engine/Core/TextFormat.h"
#include "engine/Core/XmlFile.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Prototypes/AircraftPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/PrototypeResearch.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::realtimeoperations {

namespace {

template <class... Classes>
Ptr<VantorBaseObjectType> CreateOneOf(std::string_view className) {
  for (const auto* type : {&TypeOf<Classes>()...})
    if (type->Name == className) return As<VantorBaseObjectType>(type->Create());
  return nullptr;
}

// An XML element can name only a class listed here. SquadVehicle and GangsterType, for example,
// serve as bases and can't be created from XML.
Ptr<VantorBaseObjectType> CreatePrototype(std::string_view className) {
  return CreateOneOf<ObjectType, BurnableType, HouseType, ShatterType, VegetationType, HydrantType, EBoxType, BombType,
                     OpenableContainerType, HumanType, Squad, Firefighter, Policeman, SEK, Paramedics, Doctor, RescueDog, Engineer,
                     TerroristType, ThugType, GaperType, CarType, FireDepartment_TLF, FireDepartment_LB, FireDepartment_Tank,
                     FireDepartment_RW, FireDepartment_RV, FireDepartment_DLF, FireDepartment_Decon, FireDepartment_LF,
                     MedicalDepartment_NAW, MedicalDepartment_RTW, MedicalDepartment_RB, MedicalDepartment_RDT, MedicalDepartment_WWF,
                     MedicalDepartment_Boat_Transporter, MedicalDepartment_Boat_Transporter_Empty, PoliceDepartment_STW,
                     PoliceDepartment_SEKT, TechnicalDepartment_TT, TechnicalDepartment_CRANE, TechnicalDepartment_BH,
                     TechnicalDepartment_ING, AircraftType, FireDepartment_HELI, MedicalDepartment_HELI>(className);
}

}  // namespace

VantorPrototypeManager::VantorPrototypeManager() { Init(); }

VantorPrototypeManager::~VantorPrototypeManager() = default;

void VantorPrototypeManager::Init() {
  prototypes.clear();
  LoadListing("Person", ActorType::AT_HUMAN);
  LoadListing("Vehicle", ActorType::AT_CAR);
  LoadListing("Aircraft", ActorType::AT_AIRCRAFT);
  LoadListing("Building", ActorType::AT_HOUSE);
  LoadListing("Object", ActorType::AT_OBJECT);
  // LoadPrototypeUpgrades assigns to the map that is walked here. The key is already present, so
  // nothing is inserted and the loop stays valid.
  for (const auto& [unitTypeId, level] : upgradeLevels) LoadPrototypeUpgrades(unitTypeId, level);
}

void VantorPrototypeManager::LoadListing(const std::string& fileName, ActorType category) {
  const XmlFile file("Prototypes/" + fileName + ".xml");
  auto& dictionary = prototypes[category];
  for (const auto element : file.GetRoot().children()) {
    const auto prototype = CreatePrototype(element.name());
    // Fail must not return, since the next line dereferences the prototype.
    if (!prototype) file.Fail(element, std::string("CreatePrototype lists no class called ") + element.name());
    file.Fill(element, *prototype);

    const auto add = [&](const std::string& name) {
      if (dictionary.emplace(name, prototype).second) return;
      const auto message = Format("{0} prototype duplicate name. Category {1}.", prototype->Name, ToName(category));
      Logger<VantorPrototypeManager>().LogError(message);
      file.Fail(element, message);
    };
    add(prototype->Name);
    // A name that is also a SquadType gets a second key, the unit's id, for the same prototype.
    // GetSortedDictionary therefore holds such a unit twice, and an id equal to a name already in
    // the category fails as a duplicate.
    if (SquadType type{}; FromName(prototype->Name, type))
      if (const auto* unit = units::UnitTypes::Find(type)) add(prototype->Slug = unit->Id);
  }
}

const VantorPrototypeManager::Dictionary* VantorPrototypeManager::GetSortedDictionary(ActorType category) const {
  const auto found = prototypes.find(category);
  return found == prototypes.end() ? nullptr : &found->second;
}

Ptr<VantorBaseObjectType> VantorPrototypeManager::Load(ActorType category, std::string_view name) const {
  if (category == ActorType::AT_VEGETATION || category == ActorType::AT_OPENABLE_OBJECT) category = ActorType::AT_OBJECT;
  // This only logs: the loop below then matches no category and the result is null.
  if (category != ActorType::AT_UNDEFINED && !prototypes.contains(category))
    Logger<VantorPrototypeManager>().LogError("Missing prototyp dictionary. ({0},{1})", ToName(category), name);
  // Names are unique only within a category. With AT_UNDEFINED the first hit in the order of
  // ActorType wins.
  for (const auto& [type, dictionary] : prototypes)
    if (const auto found = dictionary.find(name); found != dictionary.end() && (category == type || category == ActorType::AT_UNDEFINED))
      return found->second;
  return nullptr;
}

void VantorPrototypeManager::LoadPrototypeUpgrades(const std::string& unitTypeId,
                                                   const Ptr<research::UpgradeLevelComponent>& upgradeLevel) {
  const auto* unit = units::UnitTypes::Find(unitTypeId);
  if (!unit) return;
  const auto prototype = Load(ActorType::AT_UNDEFINED, ToName(unit->Squad));
  // Aircraft and prototypes without a squad type leave before the level is stored, so Init doesn't
  // try them again.
  if (!prototype || !prototype->IsSquad() || prototype->GetActorType() == ActorType::AT_AIRCRAFT) return;

  upgradeLevels[unitTypeId] = upgradeLevel;
  prototype->Level = upgradeLevel->Level;
  prototype->DisplayLevel = upgradeLevel->DisplayLevel;
  // The prototype was found by its name, but its squad type comes from its class. If the two
  // differ, it gets the levels without the values.
  if (prototype->GetSquadType() == unit->Squad) ApplyResearch(*prototype, *upgradeLevel->UnitSettings);
}

SquadGroup VantorPrototypeManager::GetSquadGroup(SquadType type) {
  const auto* unit = units::UnitTypes::Find(type);
  return unit ? unit->Department : SquadGroup::SG_DEFAULT;
}

}  // namespace vantor::realtimeoperations
