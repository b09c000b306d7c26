#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"

#include "engine/Physics/Collider.h"
#include "engine/Scene/Time.h"
#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Constructions/Bindings/DepotVehicleSpawnPoint.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/AirplaneComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/UnitTemplates.h"

namespace vantor::constructions {

namespace {

// A vehicle as it looks when driving to an operation. Its path follower is never started.
Ptr<SceneObject> CreateDepartingVehicle(const std::string& unitTypeId) {
  const auto vehicle = realtimeoperations::InstantiateUnit(unitTypeId);
  if (!vehicle) {
    Logger<AutoMissionRetractLogic>().LogError("There is no Prefab with the name: {0}.", unitTypeId);
    return nullptr;
  }
  if (const auto box = vehicle->Get<Collider>()) box->SetEnabled(false);
  if (const auto car = vehicle->Get<realtimeoperations::Car>()) car->ActivateBlueLight();
  if (const auto helicopter = vehicle->Get<realtimeoperations::HelicopterComponent>()) helicopter->SetOnGround(false);
  if (const auto plane = vehicle->Get<realtimeoperations::AirplaneComponent>()) plane->DisabledMesh->SetActive(true);
  return vehicle;
}

}  // namespace

void AutoMissionRetractLogic::Send(const SceneObject& depot, const std::string& unitTypeId, int count, const std::vector<glm::vec3>& lane) {
  auto spawnPoints = depot.GetAllBelow<DepotVehicleSpawnPoint>(true);
  std::erase_if(spawnPoints, [](const auto& spawnPoint) { return !spawnPoint->IsVehicleActive(); });
  if (spawnPoints.empty()) return;
  if (lane.empty()) Logger<AutoMissionRetractLogic>().LogError("The lane is to short.");

  const bool shareOnePlace = std::ssize(spawnPoints) < count;
  if (!shareOnePlace) std::ranges::reverse(spawnPoints);  // the first places are those that stay occupied
  for (int i = 0; i < count; ++i) {
    const auto vehicle = CreateDepartingVehicle(unitTypeId);
    if (!vehicle) return;
    const auto logic = vehicle->Add<AutoMissionRetractLogic>();
    logic->path = lane;
    logic->StartRoutine(logic->SpawnUnit(spawnPoints[shareOnePlace ? 0 : i], static_cast<float>(i), shareOnePlace && i + 1 < count));
  }
}

void AutoMissionRetractLogic::RemoveAll() {
  for (const auto& logic : World::FindAll<AutoMissionRetractLogic>()) logic->GetObject().Destroy();
}

Routine AutoMissionRetractLogic::SpawnUnit(Ref<DepotVehicleSpawnPoint> spawnPoint, float timeTillSpawn, bool isFollowed) {
  constexpr glm::vec3 outOfSight{0, 800, 0};
  constexpr float straightOn = 4;  // metres before the first turn
  auto& vehicle = GetObject();
  const auto exit = spawnPoint->GetVehicleExitPoint();
  vehicle.SetRotation(spawnPoint->GetObject().GetRotation());
  vehicle.SetLocalScale(spawnPoint->GetObject().GetLocalScale());
  vehicle.SetPosition(outOfSight);
  if (!path.empty()) path.insert(path.begin(), exit + vehicle.GetForward() * straightOn);
  co_await Seconds(timeTillSpawn);

  vehicle.SetPosition(exit);
  if (const auto car = vehicle.Get<realtimeoperations::Car>()) car->playSirenAudio();
  if (spawnPoint) spawnPoint->DestroyCurrentVehicle();
  if (spawnPoint && isFollowed) spawnPoint->ForceSpawnVehicle();
  isDriving = true;
}

void AutoMissionRetractLogic::OnUpdate() {
  constexpr float keptToTheRight = 1, reach = 3, lingeringTime = 1;
  if (!isDriving) return;
  if (path.empty()) {
    secondsAtEnd += Time::FrameTime();
    if (secondsAtEnd >= lingeringTime) GetObject().Destroy();
    return;
  }
  const auto target = path.front() + GetObject().GetRight() * keptToTheRight;
  DriveTowards(target);
  if (glm::distance(GetObject().GetPosition(), target) <= reach) path.erase(path.begin());
}

void AutoMissionRetractLogic::DriveTowards(glm::vec3 target) {
  constexpr float maxMoveSpeed = 18.05f, acceleration = 9, rotationSpeed = 12.5f;
  const float seconds = Time::FrameTime();
  auto& vehicle = GetObject();
  const auto heading = vehicle.GetRotation();
  vehicle.LookAt(target);
  vehicle.SetRotation(glm::slerp(heading, vehicle.GetRotation(), std::min(1.f, rotationSpeed * seconds)));
  moveSpeed = std::min(maxMoveSpeed, moveSpeed + acceleration * seconds);
  vehicle.SetPosition(vehicle.GetPosition() + vehicle.GetForward() * moveSpeed * seconds);
}

}  // namespace vantor::constructions
