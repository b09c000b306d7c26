#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

#include "engine/Graphics/Camera.h"
#include "engine/Physics/Physics.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Bars/CoverIconsManager.h"
#include "game/Features/RealTimeOperations/Data/Layer.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Markers/MissingPersonArea.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Vegetation.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Aircraft.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

namespace {

template <class T>
void AddOnce(std::vector<Ref<T>>& list, const Ptr<T>& item) {
  if (item && std::ranges::find(list, item.Get(), &Ref<T>::Get) == list.end()) list.emplace_back(item);
}

template <class T>
void AddAs(std::vector<Ref<T>>& list, const Ptr<VantorBaseObject>& object) {
  if (const auto typed = As<T>(object))
    list.emplace_back(typed);
  else
    Logger<VantorEnviroment>().LogError("Wrong object type! {0}", object->Name);
}

// An object that is being destroyed already reads as null.
template <class T>
void RemoveFrom(std::vector<Ref<T>>& list, const Ptr<VantorBaseObject>& object) {
  std::erase_if(list, [&](const Ref<T>& entry) { return !entry || entry.Get() == object.Get(); });
}

std::optional<Layer> ChooseLayer(const VantorBaseObject& object) {
  switch (object.Type) {
    case ActorType::AT_HUMAN:
      return object.IsSquad() ? Layer::Squad : Layer::Selectable;
    case ActorType::AT_CAR:
      return object.IsSquad() ? Layer::Squad : Layer::Car;
    case ActorType::AT_HOUSE:
      return Layer::Building;
    case ActorType::AT_OBJECT:
    case ActorType::AT_OPENABLE_OBJECT:
      return Layer::Selectable;
    case ActorType::AT_VEGETATION:
      return Layer::Vegetation;
    case ActorType::AT_AIRCRAFT:
      return Layer::Squad;
    default:
      return std::nullopt;
  }
}

bool IsCovered(const VantorGameObject& unit, const Camera& camera, uint32_t coverLayers) {
  if (!unit.IsSquad() || !unit.BecameVisible || unit.IsCurrentAction<ActionGoto>()) return false;
  constexpr glm::vec3 toMiddle(0, 1, 0);
  const auto eye = camera.GetObject().GetPosition(), way = unit.GetPosition() + toMiddle - eye;
  return Physics::CastRay({eye, glm::normalize(way)}, glm::length(way), {.Layers = coverLayers, .Triggers = false}).has_value();
}

}  // namespace

VantorEnviroment& VantorEnviroment::Current() { return *GameSession::Instance().Environment; }

// --- Registration

void VantorEnviroment::AddActor(const Ptr<VantorBaseObject>& object) {
  if (object->ID != VantorBaseObject::NoID) Logger(this).LogError("Actor {0} has already ID {1}.", object->Name, object->ID);
  object->ID = nextActorID++;
  BaseObjectList.emplace_back(object);
  if (const auto info = object->Get<HirachyInformation>()) AllLoadedObjects.try_emplace(info->id, object);
  if (const auto area = object->Get<MissingPersonArea>())
    for (const auto& spot : area->GetMissingPersonComponents()) AddOnce(MissingPersonList, spot);
  AddToTypedLists(object);
  if (const auto layer = ChooseLayer(*object)) object->GetObject().SetLayer(LayerNumber(*layer));
}

void VantorEnviroment::AddToTypedLists(const Ptr<VantorBaseObject>& object) {
  switch (object->Type) {
    case ActorType::AT_HUMAN:
      return AddAs(HumanList, object);
    case ActorType::AT_CAR:
      return AddAs(CarList, object);
    case ActorType::AT_HOUSE:
      AddOnce(WindowPersonList, object->Get<HouseRescuePersonComponent>());
      return AddAs(HouseList, object);
    case ActorType::AT_OBJECT:
      if (object->Get<DefectComponent>()) AddOnce(DefectObjects, As<SimpleObject>(object));
      if (const auto simple = As<SimpleObject>(object); simple && simple->IsHydrant()) AddHydrant(simple);
      AddOnce(BombList, As<Bomb>(object));
      return AddAs(ObjectList, object);
    case ActorType::AT_OPENABLE_OBJECT:
      return AddAs(OpenableObjectList, object);
    case ActorType::AT_VEGETATION:
      return AddAs(VegetationList, object);
    case ActorType::AT_AIRCRAFT:
      return AddAs(AircraftList, object);
    default:
      return;
  }
}

void VantorEnviroment::RemoveActor(const Ptr<VantorBaseObject>& object) {
  if (!object) return Logger(this).LogError("Can not remove Object from list.");
  if (object->ID == VantorBaseObject::NoID)
    Logger(this).LogError("Can't remove actor {0} because it isn't in objects lists.", object->Name);
  if (object->Type == ActorType::AT_PATH || object->Type == ActorType::AT_LIQUID)
    Logger(this).LogError("There is no list for this object type '{0}'.", ToName(object->Type));

  const auto removeFromAll = [&](auto&... lists) { (RemoveFrom(lists, object), ...); };
  removeFromAll(BaseObjectList, HumanList, CarList, AircraftList, HouseList, VegetationList, ObjectList, HydrantList, OpenableObjectList);
  object->ID = VantorBaseObject::NoID;
}

void VantorEnviroment::AddHydrant(const Ptr<SimpleObject>& hydrant) { AddOnce(HydrantList, hydrant); }

void VantorEnviroment::AddWreck(const Ptr<Car>& wreck) { AddOnce(TowCarList, wreck); }

void VantorEnviroment::AddLiftable(const Ptr<VantorGameObject>& load) { AddOnce(LiftableObjects, load); }

void VantorEnviroment::RegisterInactiveHuman(const Ptr<Human>& person, bool isInactive) {
  if (isInactive)
    AddOnce(InactiveHumanList, person);
  else
    RemoveFrom(InactiveHumanList, person);
}

void VantorEnviroment::Clear() {
  const auto clearAll = [](auto&... lists) { (lists.clear(), ...); };
  clearAll(BaseObjectList, HumanList, CarList, AircraftList, HouseList, VegetationList, ObjectList, HydrantList, OpenableObjectList,
           InactiveHumanList, GaperList, TowCarList, LiftableObjects, DefectObjects, BombList, WindowPersonList, MissingPersonList,
           AllLoadedObjects);
}

// --- Each frame

// A person may leave the list during its update.
void VantorEnviroment::UpdateInactiveHumans(float timeElapsed) {
  for (size_t i = 0; i < InactiveHumanList.size(); ++i)
    if (const auto person = InactiveHumanList[i].Lock()) person->UpdateWhenInactive(timeElapsed);
}

// --- The scene

bool VantorEnviroment::IsTargetOnScreen(const Ptr<VantorBaseObject>& target) {
  const auto camera = Camera::GetMain();
  const auto point = target && camera ? camera->ToScreen(target->GetPosition()) : std::nullopt;
  return point && glm::clamp(glm::vec2(*point), glm::vec2(0), Widgets::GetScreenSize()) == glm::vec2(*point);
}

Ptr<VantorGameObject> VantorEnviroment::GetObjectInEventGroup(const std::string& eventGroupName, const std::string& objectName) {
  for (const auto& group : World::FindAll<EventGroup>()) {
    if (group->Name != eventGroupName) continue;
    for (const auto& object : group->GetObject().GetAllBelow<VantorGameObject>())
      if (object->Name == objectName || object->GetName() == objectName) return object;
  }
  return nullptr;
}

void VantorEnviroment::CheckIfSquadObjectisCovered() const {
  auto& icons = *GameSession::Instance().RealTimeCoverIconsManager;
  icons.ResetIcons();
  const auto camera = Camera::GetMain();
  if (!camera) return;
  const auto check = [&](const auto& units, uint32_t coverLayers) {
    for (const auto& unit : units)
      if (unit && icons.HasFreeIcon() && IsCovered(*unit, *camera, coverLayers))
        icons.SetCoverIcon(unit->GetObject(), "Icon_" + unit->Prototype->Slug);
  };
  check(HumanList, LayerMask({Layer::Building, Layer::Vegetation}));
  check(CarList, LayerMask({Layer::Building}));
}

}  // namespace vantor::realtimeoperations
