/*
 * Gives a scripted mission its tools: it calls in units, seats persons in vehicles, holds vehicles
 * back, and keeps the script's timers and objectives. Points from objectives flow through
 * SetObjectiveValue and CalcObjectiveProgress into calcPoints, which SetOperationResult evaluates
 * at the end. The best medal is requested from the player's registry when the operation data
 * arrive, and written back when a successful run beats it.
 */
#include "game/Features/RealTimeOperations/Missions/MissionBase.h"

#include "engine/Scene/World.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Core/EventManager.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/Fire/HoseCommand.h"
#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/TargetGlow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

static void GetIn(const Ptr<Human>& person, const Ptr<Car>& vehicle) {
  // Checked before the actions are cleared, so a person who has no vehicle to enter, or already
  // sits in one, carries on undisturbed.
  if (!vehicle || person->GetTransporter()) return;
  person->ClearActions();
  vehicle->LoadPassenger(person);
}

std::string MissionBase::GetMedalKey() const { return "mission_medal_" + OperationData->ServerId; }

void MissionBase::SetOperationData(Ptr<operations::OperationData> data) {
  // The base gets the data first, because GetMedalKey reads the server id from OperationData.
  RealTimeEvent::SetOperationData(std::move(data));
  const auto backend = GetBackend();
  backend->UserRegistry->GetOrDefault<MedalType>(GetMedalKey(), Guarded(this, [this](MedalType medal) { calcPoints.Best.medal = medal; }),
                                                 backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_INDEX));
}

void MissionBase::SendIn(const std::string& unitType) {
  GetEventManager()->QueueEvent(operations::RealTimeOperationEvent::UnitCalledIn, unitType);
}

void MissionBase::CreateAllVehiclesOnPath() {
  CreateFireTruckOnPath();
  CreateRescueVehicleOnPath();
  CreateRTWOnPath();
  CreateTurntableLadderVehicleOnPath();
  CreateTowCarOnPath();
}

void MissionBase::LoadAllPersonsInVehicles() {
  for (const auto& unit : VantorEnviroment::Current().GetAllSquads(ActorType::AT_HUMAN)) {
    const auto person = As<Human>(unit);
    GetIn(person, person->ConnectedCar.Lock());
  }
}

void MissionBase::LoadInCar(const std::string& personName, VantorHumanTyp type) {
  const auto persons = World::FindAll<Human>(true);
  // Name and type must both match, and the first match is taken.
  const auto person = std::ranges::find_if(persons, [&](const auto& each) { return each->Name == personName && each->HumanTyp == type; });
  const auto& vehicles = VantorEnviroment::Current().CarList;
  if (person == persons.end() || vehicles.empty()) return;
  EventTargets::ReplacePlaceHolder((*person)->GetObject());
  const auto getDistance = [&](const auto& vehicle) { return glm::distance(vehicle->GetPosition(), (*person)->GetPosition()); };
  GetIn(*person, std::ranges::min(vehicles, {}, getDistance).Lock());
}

void MissionBase::BlockAndFlashMobileAfterStart(const Ptr<VantorMobileObject>& unit) {
  unit->BlockCommands = true;
  TargetGlow::Current().Flash(unit);
}

Ptr<VantorMobileObject> MissionBase::FindandResetCar() {
  for (const auto& vehicle : VantorEnviroment::Current().GetAllSquads(ActorType::AT_CAR)) {
    // A held vehicle that still has actions is passed over, so one that is driving in is not
    // released before it has finished.
    if (!vehicle->BlockCommands || vehicle->HasAnyActions()) continue;
    vehicle->BlockCommands = false;
    return vehicle;
  }
  return nullptr;
}

void MissionBase::ConnectHydrant() {
  const auto& scene = VantorEnviroment::Current();
  const auto fires = scene.GetBurningObjects();
  for (const auto& unit : scene.GetAllSquads(ActorType::AT_HUMAN)) {
    const auto firefighter = As<Human>(unit);
    // Whoever already has a hydrant is left out, so the method can be called again each time
    // another firefighter takes a hose.
    if (firefighter->Equipment != EquipmentType::EQUIP_FIREHOSE || firefighter->AttachedHydrant) continue;
    for (const auto& fire : fires) {
      const auto hydrant = scene.GetFreeHydrant(firefighter, fire);
      if (!hydrant) continue;
      HoseCommand::QueueWayToHydrant(firefighter, hydrant);
      // One hydrant is enough: the first fire that yields a free one decides, and the remaining
      // fires are not tried.
      break;
    }
  }
}

void MissionBase::SetOperationResult(OperationResult result) {
  const auto isDead = [](const auto& person) { return person && person->IsDead(); };
  // Must be set before CalcGameResult, which turns it into the bonus. Null entries do not count as
  // dead, and an empty list counts as all survived.
  calcPoints.allSurvived = std::ranges::none_of(VantorEnviroment::Current().HumanList, isDead);
  const auto score = CalcGameResult(result == OperationResult::MR_SUCCESS);
  Logger(this).LogInfo("{0} points, {1}", score.totalPoints, ToName(score.achievedMedal));
  // An equal medal also counts as achieved before, so only a better one is stored.
  if (score.succeeded && !score.medalWasAchievedBefore) GetBackend()->UserRegistry->Put(GetMedalKey(), score.achievedMedal);
  RealTimeEvent::SetOperationResult(result);
}

int MissionBase::AddMissionTimer(float waitTime) {
  const int id = nextTimerID++;
  TimerList.try_emplace(id, id, waitTime, this);
  return id;
}

void MissionBase::RemoveTimer(int id) {
  // The timer stays in the map and is only made invalid, so a script can remove one from within
  // OnTimer while it walks through TimerList.
  if (const auto timer = TimerList.find(id); timer != TimerList.end()) timer->second.Invalidate();
}

bool MissionBase::IsTimerValid(int id) const { return TimerList.contains(id) && TimerList.at(id).IsValid(); }

// Returns the id by which the script later reports progress. Ids in use are skipped: if the list
// holds 1 and 2, the first objective added here gets 3.
int MissionBase::AddMissionObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind, std::string localizedStringKey, float bonusTime,
                                     int bonus, int timeBonus) {
  while (Objectives.contains(nextObjectiveID)) ++nextObjectiveID;  // the server's objectives share the list
  const auto objective = New<MissionObjective>(std::move(definition), kind);
  objective->ObjectiveID = nextObjectiveID++;
  objective->localizedStringKey = std::move(localizedStringKey);
  objective->BonusTime = bonusTime;
  objective->BonusPoints = bonus;
  objective->BonusTimePoints = timeBonus;
  Objectives[objective->ObjectiveID] = objective;
  return objective->ObjectiveID;
}

void MissionBase::SetObjectiveValue(int id, int value) {
  const auto objective = GetObjectiveByIndex(id);
  if (!objective) return;
  // Decided before CalcObjectiveProgress, which reads the flag when it awards the points. If the
  // target is reached at or after BonusTime, only BonusPoints are earned.
  if (value >= objective->GetCurrentTarget() && OperationTime < objective->BonusTime) objective->AchievedWithTimeBonus = true;
  CalcObjectiveProgress(*objective);
}

void MissionBase::CalcObjectiveProgress(MissionObjective& objective) {
  // Values may keep coming in after the goal is reached; AchievedBonus makes sure that the points
  // are added once.
  if (objective.AchievedBonus || !objective.ObjectiveIsAchieved) return;
  objective.AchievedBonus = true;
  calcPoints.AddPoints(objective.BonusPoints, objective.AchievedWithTimeBonus ? objective.BonusTimePoints : 0);
}

}  // namespace vantor::realtimeoperations
