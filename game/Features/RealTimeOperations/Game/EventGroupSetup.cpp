#include "game/Features/RealTimeOperations/Game/EventGroupSetup.h"

#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Game/MapAssembly.h"
#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/NonActiveObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/AmbientAnimation.h"
#include "game/Features/RealTimeOperations/Objects/Persons/AmbientPersonPlaceHolder.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Shell/Quality/QualityManager.h"

namespace vantor::realtimeoperations {

namespace {

template <class... Areas>
void SetAreasActive(const SceneObject& group, bool active) {
  const auto set = [&](const auto& areas) {
    for (const auto& area : areas) area->GetObject().SetActive(active);
  };
  (set(group.GetAllBelow<Areas>(true)), ...);
}

void SetGameLogicAreasActive(const SceneObject& group, bool active) {
  SetAreasActive<GaperTargetArea, ShipRescueArea, HelicopterRescueArea>(group, active);
}

bool IsPossibleTarget(const Ptr<VantorBaseObject>& object) {
  using enum VantorHumanTyp;
  if (const auto car = As<Car>(object)) return car->CarFunction == VantorCarFunction::ECF_WRECK || car->IsSquad();
  if (const auto person = As<Human>(object))
    return person->HumanTyp == EHT_GAFFER || person->HumanTyp == EHT_GANGSTER || person->HumanTyp == EHT_INJURED || person->IsSquad();
  return As<ShatterObject>(object) || As<MissingPersonComponent>(object);
}

void PlaceAmbientPerson(const Ptr<SceneObject>& person, const Ptr<SceneObject>& parent) {
  person->SetActive(true);
  person->SetParent(parent);
  if (const auto placeHolder = person->Get<AmbientPersonPlaceHolder>()) placeHolder->Instantiate();
}

// Keeps the object's fire component and those of the burnables below it. Returns it, or null.
Ptr<FireComponent> KeepFireSource(const Ptr<VantorBaseObject>& object) {
  const auto fire = object ? object->Get<FireComponent>() : nullptr;
  if (!fire) return nullptr;
  fire->SelfDestruction = false;
  if (const auto burnable = As<BurnableObject>(object))
    for (const auto& child : burnable->GetChildrenBurnableObjects()) KeepFireSource(child.Lock());
  return fire;
}

Ptr<FireComponent> KeepFireSource(const std::string& id) {
  const auto& objects = VantorEnviroment::Current().AllLoadedObjects;
  return objects.contains(id) ? KeepFireSource(objects.at(id).Lock()) : nullptr;
}

}  // namespace

EventGroupSetup::EventGroupSetup(bool isConvertedMap) : isConvertedMap(isConvertedMap), keepsAllFireSources(isConvertedMap) {}

EventGroupSetup::~EventGroupSetup() = default;

// The objectives show their own targets again when they start.
void EventGroupSetup::HideUnusedEventTargets() {
  std::vector<Ptr<SceneObject>> hidden;
  for (const auto& object : VantorEnviroment::Current().BaseObjectList) {
    if (!object) continue;
    if (IsPossibleTarget(object)) hidden.push_back(&object->GetObject());
    for (const auto& part : object->AdditionalEventObject)
      if (part) hidden.push_back(part);
  }
  for (const auto& object : hidden) object->SetActive(false);
}

bool EventGroupSetup::InitEventGroup(const std::string& name, const std::string& objectiveId) {
  const auto group = MapAssembly::FindEventGroup(name);
  if (!group) return false;
  if (!mainGroup) {
    mainGroup = &group->GetObject();
    for (const auto& each : World::FindAll<EventGroup>()) SetGameLogicAreasActive(each->GetObject(), false);
  }

  auto& object = group->GetObject();
  SetGameLogicAreasActive(object, true);
  InitAmbientPersons(object);
  if (!isConvertedMap && !ActivateFireComponents(object, objectiveId)) keepsAllFireSources = true;
  return true;
}

void EventGroupSetup::InitAmbientPersons(SceneObject& group) const {
  const auto persons = World::FindObject(MapAssembly::AmbientPersonsName);
  const auto decoration = group.GetBelow<DecorationGroup>();
  if (!persons || !decoration || shell::QualityManager::GetLevel() != shell::QualityLevel::High) return;
  for (const auto& person : std::vector(persons->GetChildren()))
    if (const auto identity = person->Get<HirachyInformation>(); identity && std::ranges::count(decoration->IdList, identity->id) > 0)
      PlaceAmbientPerson(person, &group);
}

// False if the group does not say which objects may burn.
bool EventGroupSetup::ActivateFireComponents(const SceneObject& group, const std::string& objectiveId) {
  const auto lists = group.GetBelow<BurningTargetGroup>();
  if (!lists) return false;
  const auto list = std::ranges::find(lists->BurnableTagets, objectiveId, &BurningTargetGroup::BurningTargets::Objective_Id);
  if (list == lists->BurnableTagets.end()) {
    Logger(this).LogError("Editor | Burning Targets not found, '{0}' does not exist.", objectiveId);
    return false;
  }
  for (const auto& id : list->IdList) KeepFireSource(id);
  for (const auto& trigger : list->TriggerBurningTargets)
    for (const auto& id : trigger.IdList)
      if (const auto fire = KeepFireSource(id)) {
        fire->IsCoolable = false;
        triggerFireComponents[trigger.Trigger_Id].push_back(fire);
      }
  return true;
}

void EventGroupSetup::DestroyUnclaimed() {
  const auto persons = World::FindObject(MapAssembly::AmbientPersonsName);
  if (!persons)
    Logger(this).LogError("Missing AMBIENT PERSONS object.");
  else if (isConvertedMap)
    for (const auto& person : std::vector(persons->GetChildren())) PlaceAmbientPerson(person, nullptr);
  else
    persons->DestroyNow();

  if (keepsAllFireSources) return;
  for (const auto& fire : World::FindAll<FireComponent>())
    if (fire->SelfDestruction) fire->Destroy();
}

void EventGroupSetup::LetBystandersReact(const std::vector<Ptr<Objective>>& objectives) const {
  using enum ObjectivesKind;
  constexpr ObjectivesKind dangers[] = {ObjectFire, Gangster, Terrorist, BombAircraft, BombTerrorist, DefectGas};
  constexpr float safeDistance = 25;
  const auto bystanders = GetMainGroup()->FindBelow("Bystanders");
  if (!bystanders) return;
  for (const auto& person : bystanders->GetAllBelow<AmbientAnimation>()) {
    const auto place = person->GetObject().GetPosition();
    std::optional<glm::vec3> nearest;
    bool isInDanger = false;
    for (const auto& objective : objectives)
      for (const auto& target : objective->CurrentTargetObjects) {
        if (!target) continue;
        const auto sight = target->GetPosition();
        if (!nearest || glm::distance(place, sight) < glm::distance(place, *nearest)) nearest = sight;
        isInDanger |= std::ranges::count(dangers, objective->GetDefinition()) > 0 && glm::distance(place, sight) < safeDistance;
      }
    if (isInDanger)
      person->GetObject().Destroy();
    else if (nearest)
      person->Watch(*nearest);
  }
}

void EventGroupSetup::UpdateConsequences(const std::vector<Ptr<Objective>>& objectives) const {
  std::set<std::string> open;
  for (const auto& objective : objectives)
    for (const auto& target : objective->CurrentTargetObjects)
      if (target) open.insert(target->Name);
  for (const auto& consequence : GetMainGroup()->GetAllBelow<Consequence>(true))
    if (!consequence->Target.empty()) consequence->GetObject().SetActive(open.contains(consequence->Target) != consequence->IsRemedy);
}

void EventGroupSetup::MakeFireComponentsCoolableForTrigger(const std::string& triggerId) const {
  if (!triggerFireComponents.contains(triggerId)) return;
  for (const auto& fire : triggerFireComponents.at(triggerId))
    if (fire) fire->IsCoolable = true;
}

void EventGroupSetup::InitEventGroupWaypoints(const std::string& name, const Spline& spline) {
  for (const auto& waypoint : spline)
    for (const auto& change : waypoint->eventCategories) {
      if (change.eventGroup != name) continue;
      if (change.remove)
        std::erase(waypoint->categories, change.category);
      else
        waypoint->categories.push_back(change.category);
    }
}

Ptr<NonActiveObject> EventGroupSetup::FindNonActiveObject(const std::string& objectName, const std::string& groupName) {
  for (const auto& group : World::FindAll<EventGroup>())
    if (group->Name == groupName)
      for (const auto& object : group->GetObject().GetAllBelow<NonActiveObject>())
        if (object->Name == objectName) return object;
  return nullptr;
}

void EventGroupSetup::ActivateOrDeactivateObject(const ObjectiveTarget& target) {
  const auto object = FindNonActiveObject(target.TargetName, target.UsedEventGroup);
  if (!object) return Logger<EventGroupSetup>().LogError("{0} event object not found.", target.TargetName);
  const auto values = TargetValues(target).GetTexts("Active");
  if (!values.empty()) object->SetPosition();
  object->HideOnStart = std::ranges::count(values, "False") > 0;
}

void EventGroupSetup::ActivatePersonDecoration(const ObjectiveTarget& target) {
  const auto group = MapAssembly::FindEventGroup(target.UsedEventGroup);
  const auto person = EventTargets::Find(*group->GetObject().GetRoot(), target.UsedEventGroup, target.TargetName);
  if (!person) return Logger<EventGroupSetup>().LogError("Editor | '{0}' event object not found.", target.TargetName);
  EventTargets::ReplacePlaceHolder(person->GetObject());
  EventTargets::ShowWithAncestors(person->GetObject());
}

Ptr<SceneObject> EventGroupSetup::GetMainGroup() const { return mainGroup; }

void EventGroupSetup::InitCivilPaths() const {
  if (const auto paths = GetMainGroup()->FindBelow("Civil Splines"))
    for (const auto& window : paths->GetAllBelow<SplineWindow>()) window->Init();
}

}  // namespace vantor::realtimeoperations
