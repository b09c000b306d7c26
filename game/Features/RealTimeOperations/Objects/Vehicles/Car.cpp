/*
 * Runs the upkeep of a vehicle and offers its lights, sounds, room checks and wreck handling to
 * other code. Waking sets up the prototype, which later supplies the heat limit, the room aboard
 * and part of the loaded threshold. In an update the base class acts first, and the bars and
 * badges are then refreshed from the state that it leaves. The blue lights run beside this in one
 * routine per light until they are stopped. A wreck holds waypoints blocked until OnWreckRemoved
 * gives them back.
 */
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/RealTimeOperations/Bars/ProgressbarManager.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/MonitorAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/WaterCannonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Paths/WayNode.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

FIELDS_OF(Car, BASE(BurnableMobileObject), CarFunction, SquadType, SplineTag, WaterCannon, Doors, EquipmentDoors, ExitVehiclePositionsRight,
          ExitVehiclePositionsLeft, RescuedPassengerPositions, KEY(blueLights, "BlueLights"), IsTowable, LiftValue, TowValue,
          KEY(towCarNodes, "TowCarNodes"), WreckedDoorClosed, WreckedDoorOpened)

Car::Car() { Type = ActorType::AT_CAR; }
Car::~Car() = default;

void Car::OnWake() {
  BurnableMobileObject::OnWake();
  InitiatePrototype();
  if (WaterCannon) ResetWaterCannon();
}

// A squad vehicle is set up from its SquadType. Any other car is initialised by the CarType that
// GetPrototype finds, and goes without if there is none.
void Car::InitiatePrototype() {
  if (SquadType != SquadType::SQUAD_NONE)
    SetUnitPrototype(SquadType);
  else if (const auto civil = GetPrototype<CarType>())
    civil->Init(*this);
  CheckNetwork();
}

// This only reports to the log and changes nothing. Of several objects with the tag, just the
// first is examined.
void Car::CheckNetwork() const {
  const auto tagged = World::FindTagged(SplineTag);
  if (tagged.empty())
    Logger(this).LogDebug("{0} not found!", SplineTag);
  else if (!tagged.front()->Get<SplineWindow>())
    Logger(this).LogError("{0} must be have component SplineWindow!", SplineTag);
}

Ptr<CarType> Car::GetPrototype() const { return RequirePrototype<CarType>(*this, "A Car", "a CarType"); }

SquadGroup Car::GetSquadGroup() const { return VantorPrototypeManager::GetSquadGroup(SquadType); }

void Car::SetSpeed(float value) {
  BurnableMobileObject::SetSpeed(value);
  SetAnimatorBool("Drive", value > 0);
}

void Car::EntityUpdate() {
  // Switching EnableUpdate off also halts the base class's update, not just the bars.
  if (!EnableUpdate) return;
  BurnableMobileObject::EntityUpdate();
  if (IsGone()) return;  // its last action removed it
  UpdateBars();
  // This has to follow UpdateBars, which may hand out or give back StatusBar.
  StatusIcon->ProgressbarActive = bool(StatusBar);
}

// --- Lights and sounds

void Car::ActivateBlueLight() {
  constexpr float offsetStep = .05f;  // lets the lights drift apart
  // The flag is set for every car, but only squad vehicles start routines. A repeated call returns
  // here, so no light gets a second routine.
  if (std::exchange(blueLightActive, true) || !IsSquad()) return;
  float offset = 0;
  // The offset grows before it is used: the first light pauses for 1.05 seconds, the second for
  // 1.1.
  for (const auto& light : blueLights)
    if (light) flashes.push_back(StartRoutine(UpdateLight(light, offset += offsetStep)));
}

void Car::DeactivateBlueLight() {
  blueLightActive = false;
  // The routines are stopped before the lights go out, since a running one could switch its light
  // on again. Stopping alone is not enough either, as it may catch a light in the middle of a
  // flash.
  for (const auto& flash : std::exchange(flashes, {}))
    if (flash) flash->Stop();
  for (const auto& light : blueLights)
    if (light) light->SetActive(false);
}

Routine Car::UpdateLight(Ref<SceneObject> light, float offset) {
  constexpr float pause = 1, flash = .1f;
  // The loop has no end of its own and runs until DeactivateBlueLight stops the routine.
  for (;;) {
    light->SetActive(false);
    co_await Seconds(pause + offset);
    light->SetActive(true);
    co_await Seconds(flash);
  }
}

void Car::playSirenAudio() {
  using enum realtimeoperations::SquadType;
  static const std::map<SquadGroup, std::string> sirens{{SquadGroup::SG_POLICEDEPARTMENT, "TOVIK_SIREN_POLICE_01"},
                                                        {SquadGroup::SG_MEDICDEPARTMENT, "TOVIK_SIREN_RESCUE_01"},
                                                        {SquadGroup::SG_TECHNICALDEPARTMENT, "TOVIK_SIREN_TEC_01"},
                                                        {SquadGroup::SG_FIREDEPARTMENT, "TOVIK_SIREN_FIREFIGHTERS_01"}};
  // These four types stay silent even when their squad group has a siren.
  const bool isOffTheRoad = SquadType == SQUAD_LB || SquadType == SQUAD_RB || SquadType == SQUAD_LF || SquadType == SQUAD_BH;
  const auto siren = sirens.find(GetSquadGroup());
  if (isOffTheRoad || siren == sirens.end()) return;
  // The sound's name is the group's base name followed by the siren setting from the options.
  AudioUtils::OnPlay3DSound(&GetObject(), siren->second + options::OptionsStorage::GetSirenSounds());
}

void Car::playOpenDoorAudio() {
  AudioUtils::OnPlay3DSound(&GetObject(), core::Random::Chance(.5f) ? "TOVIK_VEHICLEDOOR_OPEN_01" : "TOVIK_VEHICLEDOOR_OPEN_02");
}

void Car::playCloseDoorAudio() {
  AudioUtils::OnPlay3DSound(&GetObject(), core::Random::Chance(.5f) ? "TOVIK_VEHICLEDOOR_CLOSE_01" : "TOVIK_VEHICLEDOOR_CLOSE_02");
}

void Car::ResetWaterCannon() {
  if (WaterCannon) {
    WaterCannon->RotateMonitor = true;
    WaterCannon->target = nullptr;
  }
  // The emission belongs to a separate component, so it is stopped even if WaterCannon is not set.
  if (const auto cannon = Get<WaterCannonComponent>()) cannon->StopEmission();
}

// --- Room aboard

bool Car::isFullForCriminals() const {
  const auto prototype = GetPrototype<ArrestSquadCarType>();
  // A vehicle without an ArrestSquadCarType counts as full. With MaxCriminals at 2, it is full
  // from the second criminal on.
  return !prototype || std::ssize(CriminalList) >= prototype->MaxCriminals;
}

bool Car::noDrowningHumans() { return VantorEnviroment::Current().GetNumberOfDrowningPersons() == 0; }

bool Car::noFreeTerrorists() { return VantorEnviroment::Current().GetNumberOfFreeGangster(GangsterTyp::TERRORIST) == 0; }

// --- Bars and badges

void Car::UpdateBars() {
  const auto prototype = GetPrototype();
  if (!prototype) return;
  // A vehicle that is out of view gives its bars back, unless the scene is stopped. The badges are
  // not refreshed on this path.
  if (!BecameVisible && !GameSession::StopRealTimeScene()) return RemoveBars();
  UpdateHeatBar(*prototype);
  UpdateActionBar();
  UpdateLoadedIcons();
}

void Car::RemoveBars() {
  for (auto* bar : {&StatusBar, &ActionBar})
    if (*bar) ProgressbarManager::Current().MakeProgressBarAvailable(*bar);
}

void Car::UpdateHeatBar(const CarType& prototype) {
  auto& bars = ProgressbarManager::Current();
  const auto fire = GetFireComponent();
  // The bar shows only above zero and up to the maximum inclusive. With a maximum of 100, a
  // temperature of 100 still has a bar, while 101 gives it back.
  if (fire && IsBurning() && fire->Temperature > 0 && fire->Temperature <= prototype.GetMaxTemperature())
    bars.UpdateBars(fire->Temperature, prototype.GetMaxTemperature(), StatusBar, this, ProgressType::PB_Temperature);
  else
    bars.MakeProgressBarAvailable(StatusBar);
}

void Car::UpdateActionBar() {
  const auto action = GetCurrentAction();
  if (!action) return;
  auto& bars = ProgressbarManager::Current();
  if (!action->TimeConsuming) return bars.MakeProgressBarAvailable(ActionBar);
  const auto progress = action->GetProgress();
  // Progress is rounded to whole percents, so .456 becomes .46. An action without a progress value
  // counts as 0, and has_value tells the bar about the difference.
  const float wholePercent = std::nearbyint(progress.value_or(0) * 100) / 100;
  bars.UpdateBars(wholePercent, ActionBar, progress.has_value(), this, ProgressType::PB_Action);
}

// The number of persons aboard, crew included, at which the vehicle asks to be sent away.
int Car::GetLoadedThreshold() const {
  // The order of the checks matters, as the first match decides. A SQUAD_RB asks at 1 person once
  // nobody is drowning, otherwise at 2. An ambulance with a crew of 2 and room for 1 patient asks
  // at 3.
  constexpr int usual = 2;
  if (SquadType == SquadType::SQUAD_RB) return noDrowningHumans() ? 1 : usual;
  if (const auto ambulance = GetPrototype<MedicalDepartment_RTW>()) return ambulance->CrewAmount + ambulance->MaxPatients;
  if (SquadType != SquadType::SQUAD_SEKT) return usual;
  const auto prototype = GetPrototype<ArrestSquadCarType>();
  // While terrorists are still free, the vehicle waits until it holds MaxCriminals persons.
  // Without any, or without the prototype, one person is enough.
  return prototype && !noFreeTerrorists() ? prototype->MaxCriminals : 1;
}

void Car::UpdateLoadedIcons() {
  using enum realtimeoperations::SquadType;
  // The check for more than zero keeps an empty vehicle from counting as loaded if its prototype
  // yields a threshold of 0.
  const bool isLoaded = !HasAnyActions() && GetPassengerCount() > 0 && GetPassengerCount() >= GetLoadedThreshold();
  auto& icons = *StatusIcon;
  icons.ShowPersonLoaded = isLoaded && SquadType == SQUAD_RTW;
  icons.ShowGangsterLoaded = isLoaded && (SquadType == SQUAD_STW || SquadType == SQUAD_SEKT);
  icons.ShowBoatLoaded = isLoaded && SquadType == SQUAD_RB;
  icons.UpdateIcons();
}

// --- Wrecks

WaypointList Car::GetTowCarNodes() const {
  // The stops are copied, so appending the nodes' points does not make towWaypoints grow with each
  // call. Stops from AddTowCarNode come first, and unset nodes or points are skipped.
  auto stops = towWaypoints;
  for (const auto& node : towCarNodes)
    if (node && node->Point) stops.push_back(node->Point);
  return stops;
}

void Car::OnObjectiveCarWreckWasInit() {
  VantorEnviroment::Current().AddWreck(this);
  // The hint is queued only for a wreck with somebody inside.
  if (GetPassengerCount() > 0 && EventManager) EventManager->QueueEvent(tutorial::OneTimeHintEvents::RescuePersonInWrack);
}

void Car::SetWreckedCarDoorState(bool open) {
  if (WreckedDoorOpened) WreckedDoorOpened->SetActive(open);
  if (WreckedDoorClosed) WreckedDoorClosed->SetActive(!open);
}

void Car::OnWreckRemoved() {
  std::erase(VantorEnviroment::Current().TowCarList, this);
  // BlockedNodes is emptied in the same step, so a second call cannot lower the counters again.
  UnblockNodes(std::exchange(BlockedNodes, {}));
}

void Car::UnblockNodes(const WaypointList& nodes) {
  // This is a counter, not a flag: a waypoint blocked by two wrecks goes from 2 to 1 when the
  // first is removed. Each call must match an earlier increment, and no entry may be null.
  for (const auto& node : nodes) --node->blockedByObjective;
}

}  // namespace vantor::realtimeoperations
