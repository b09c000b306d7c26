#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"

#include "engine/Core/TextFormat.h"
#include "engine/Core/XmlFile.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Prototypes/AircraftPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/PrototypeResearch.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/Research/Components/ResearchComponents.h"

namespace vantor::realtimeoperations {

namespace {

const std::map<SquadType, VantorPrototypeNames>& GetAlternativePrototypeNames() {
  using enum SquadType;
  using enum VantorPrototypeNames;
  static const std::map<SquadType, VantorPrototypeNames> names{{SQUAD_POLICEMAN, P_PERS_POL}, {SQUAD_FIREFIGHTER, F_PERS_FWM},
                                                               {SQUAD_DOCTOR, R_PERS_DOC},    {SQUAD_PARAMEDICS, R_PERS_SAN},
                                                               {SQUAD_ENGINEER, T_PERS_ING},  {SQUAD_SEK, P_PERS_SEK},
                                                               {SQUAD_DOG, R_PERS_DOG},       {SQUAD_RW, F_CAR_RW},
                                                               {SQUAD_TLF, F_CAR_TL},         {SQUAD_DLF, F_CAR_DL},
                                                               {SQUAD_NAW, R_CAR_NA},         {SQUAD_TOWCAR, T_CAR_AW},
                                                               {SQUAD_RTW, R_CAR_RW},         {SQUAD_CRANE, T_CAR_KF},
                                                               {SQUAD_EN, T_CAR_IG},          {SQUAD_LB, F_CAR_LB},
                                                               {SQUAD_RB, R_CAR_RB},          {SQUAD_BH, T_CAR_BH},
                                                               {SQUAD_LF, F_CAR_LF},          {SQUAD_SEKT, P_CAR_SEK},
                                                               {SQUAD_RDT, R_CAR_SH},         {SQUAD_HELI_MD, S_CAR_RH},
                                                               {SQUAD_HELI_FD, S_CAR_LH},     {SQUAD_STW, P_CAR_SW}};
  return names;
}

template <class... Classes>
Ptr<VantorBaseObjectType> CreateOneOf(std::string_view className) {
  for (const auto* type : {&TypeOf<Classes>()...})
    if (type->Name == className) return As<VantorBaseObjectType>(type->Create());
  return nullptr;
}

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
  for (const auto& [unitTypeId, level] : upgradeLevels) LoadPrototypeUpgrades(unitTypeId, level);
}

void VantorPrototypeManager::LoadListing(const std::string& fileName, ActorType category) {
  const XmlFile file("Prototypes/" + fileName + ".xml");
  auto& dictionary = prototypes[category];
  for (const auto element : file.GetRoot().children()) {
    const auto prototype = CreatePrototype(element.name());
    if (!prototype) file.Fail(element, std::string("there is no prototype class called ") + element.name());
    file.Fill(element, *prototype);

    const auto add = [&](const std::string& name) {
      if (dictionary.emplace(name, prototype).second) return;
      const auto message = Format("{0} prototype duplicate name. Category {1}.", prototype->Name, ToName(category));
      Logger<VantorPrototypeManager>().LogError(message);
      file.Fail(element, message);
    };
    add(prototype->Name);
    if (SquadType type{}; FromName(prototype->Name, type))
      if (const auto unitTypeId = GetAlternativePrototypeName(type)) add(prototype->Slug = ToName(*unitTypeId));
  }
}

const VantorPrototypeManager::Dictionary* VantorPrototypeManager::GetSortedDictionary(ActorType category) const {
  const auto found = prototypes.find(category);
  return found == prototypes.end() ? nullptr : &found->second;
}

Ptr<VantorBaseObjectType> VantorPrototypeManager::Load(ActorType category, std::string_view name) const {
  if (category == ActorType::AT_VEGETATION || category == ActorType::AT_OPENABLE_OBJECT) category = ActorType::AT_OBJECT;
  if (category != ActorType::AT_UNDEFINED && !prototypes.contains(category))
    Logger<VantorPrototypeManager>().LogError("Missing prototyp dictionary. ({0},{1})", ToName(category), name);
  for (const auto& [type, dictionary] : prototypes)
    if (const auto found = dictionary.find(name); found != dictionary.end() && (category == type || category == ActorType::AT_UNDEFINED))
      return found->second;
  return nullptr;
}

void VantorPrototypeManager::LoadPrototypeUpgrades(const std::string& unitTypeId,
                                                   const Ptr<research::UpgradeLevelComponent>& upgradeLevel) {
  const auto& names = GetAlternativePrototypeNames();
  const auto unit = std::ranges::find(names, unitTypeId, [](const auto& entry) { return ToName(entry.second); });
  if (unit == names.end()) return;
  const auto prototype = Load(ActorType::AT_UNDEFINED, ToName(unit->first));
  if (!prototype || !prototype->IsSquad() || prototype->GetActorType() == ActorType::AT_AIRCRAFT) return;

  upgradeLevels[unitTypeId] = upgradeLevel;
  prototype->Level = upgradeLevel->Level;
  prototype->DisplayLevel = upgradeLevel->DisplayLevel;
  if (prototype->GetSquadType() == unit->first) ApplyResearch(*prototype, *upgradeLevel->UnitSettings);
}

std::optional<VantorPrototypeNames> VantorPrototypeManager::GetAlternativePrototypeName(SquadType type) {
  const auto& names = GetAlternativePrototypeNames();
  const auto found = names.find(type);
  return found == names.end() ? std::nullopt : std::optional(found->second);
}

SquadGroup VantorPrototypeManager::GetSquadGroup(SquadType type) {
  const auto unitTypeId = GetAlternativePrototypeName(type);
  const auto isIn = [&](const auto& units) { return std::ranges::count(units, unitTypeId) > 0; };
  if (isIn(VantorPrototypeGroups::UnitsF)) return SquadGroup::SG_FIREDEPARTMENT;
  if (isIn(VantorPrototypeGroups::UnitsP)) return SquadGroup::SG_POLICEDEPARTMENT;
  if (isIn(VantorPrototypeGroups::UnitsR)) return SquadGroup::SG_MEDICDEPARTMENT;
  if (isIn(VantorPrototypeGroups::UnitsT)) return SquadGroup::SG_TECHNICALDEPARTMENT;
  return SquadGroup::SG_DEFAULT;
}

}  // namespace vantor::realtimeoperations
