#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

#include "engine/Audio/AudioDevice.h"
#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Physics/Physics.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Bars/CoverIconsManager.h"
#include "game/Features/RealTimeOperations/Commands/Command.h"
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

// Rises from 0 to 1 and falls back in two units of time.
float PingPong(double time) { return static_cast<float>(1 - std::abs(std::fmod(time, 2) - 1)); }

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
           AllLoadedObjects, HighlightedObjects);
}

// --- Highlights

void VantorEnviroment::SetHighlightUpdateInfos(const Ptr<Command>& command, const Ptr<VantorMobileObject>& caller, HighlightType type) {
  highlightedCommand = command;
  highlightCaller = caller;
  highlightType = type;
}

void VantorEnviroment::AddHighlightObjects(const Ptr<VantorGameObject>& object) { AddOnce(HighlightedObjects, object); }

bool VantorEnviroment::IsHighlighted(const VantorGameObject& object) const {
  return std::ranges::find(HighlightedObjects, &object, &Ref<VantorGameObject>::Get) != HighlightedObjects.end();
}

void VantorEnviroment::CleanHighlightObjects() {
  for (const auto& object : std::exchange(HighlightedObjects, {})) {
    if (!object) continue;
    object->HighlightCommand = nullptr;
    UpdateHighlightColor(*object, glm::vec4(0));
  }
}

void VantorEnviroment::CleanHighlightList() {
  SetHighlightUpdateInfos(nullptr, nullptr, HighlightType::None);
  CleanHighlightObjects();
}

void VantorEnviroment::ResetHighlight() {
  if (highlightCaller && highlightedCommand) return HighlightCommandTargets();
  if (highlightType != HighlightType::SpecialRescueHeli && highlightType != HighlightType::SpecialFireHeli) return;
  CleanHighlightObjects();
  const auto& awaiting = GameSession::Instance().SpecialForceTargets;
  for (const auto& target : highlightType == HighlightType::SpecialFireHeli ? GetBurningObjects() : GetTransportableTargetForRescueHeli())
    if (!target->BlockedBySpecialForce && std::ranges::count(awaiting, Ref(target)) == 0) AddHighlightObjects(target);
}

void VantorEnviroment::HighlightCommandTargets() {
  CleanHighlightObjects();
  for (const auto& object : GetPossibleTargets()) {
    if (!highlightedCommand->DoCheckTarget({highlightedCommand, highlightCaller, object})) continue;
    AddHighlightObjects(object);
    object->HighlightCommand = highlightedCommand;
  }
}

Ptr<VantorGameObject> VantorEnviroment::GetSelectedHighlightObject() const { return selectedObject; }

void VantorEnviroment::SetSelectedHighlightObject(const Ptr<VantorGameObject>& object) {
  CleanSelectedHighlight();
  selectedObject = object;
  pingPongTime = 0;
}

void VantorEnviroment::CleanSelectedHighlight() {
  if (selectedObject) UpdateHighlightColor(*selectedObject, glm::vec4(0));
}

void VantorEnviroment::UpdateHighlightColor(const VantorGameObject& object, glm::vec4 colour) {
  for (const auto& model : object.Renderers)
    if (model) model->Highlight = colour;
}

// Neither pulse fades out completely, so that it shows from its first frame on.
void VantorEnviroment::UpdateHighlight() {
  constexpr glm::vec3 selectedColour(.12f, 1, .12f), targetColour(0, .4f, 1);
  constexpr float faintest = .3f, strongest = .75f, selectedPulseSeconds = 1;
  const auto pulse = [](glm::vec3 colour, double time) { return glm::vec4(colour, std::lerp(faintest, strongest, PingPong(time))); };

  if (selectedObject) {
    UpdateHighlightColor(*selectedObject, pulse(selectedColour, 4 * pingPongTime));
    if (pingPongTime > selectedPulseSeconds) SetSelectedHighlightObject(nullptr);
    pingPongTime += Time::UnscaledFrameTime();  // the chief may stop play meanwhile
  }
  for (const auto& object : HighlightedObjects)
    if (object) UpdateHighlightColor(*object, pulse(targetColour, Time::Now()));
}

// --- Each frame

void VantorEnviroment::UpdateFireSound() {
  if (Time::GetScale() == 0) return;
  const int fires = std::exchange(VisibleFireObjectCount, 0);
  if (fires == 0) return StopFireSound();

  static const std::array<std::string, 3> sounds = {"TOVIK_AMBIENT_FIRE_01", "TOVIK_AMBIENT_FIRE_02", "TOVIK_AMBIENT_FIRE_03"};
  const std::string& sound = sounds[fires <= 3 ? 0 : fires <= 8 ? 1 : 2];
  if (sound != fireSoundName) StopFireSound();
  fireSoundName = sound;
  if (fireSound) return;
  for (const auto& name : sounds) AudioDevice::Get().Prepare("RTO/" + name);  // a growing fire must not fall silent
  fireSound = AudioUtils::OnPlaySound(sound);
}

void VantorEnviroment::StopFireSound() { AudioUtils::FadeAndDestroy(std::exchange(fireSound, nullptr)); }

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
