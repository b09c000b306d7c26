#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"

#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"

namespace vantor::constructions {

void AutoMissionRetractLogic::Send(const std::string& unitTypeId, int count, const std::vector<glm::vec3>& path) {
  if (path.size() < 2) return;
  for (int i = 0; i < count; ++i) {
    const auto vehicle = SceneObject::Create(unitTypeId);
    vehicle->SetPosition(path.front());
    vehicle->LookAt(path[1]);
    const auto model = vehicle->Add<Model>();
    model->SetModelName(unitTypeId);
    model->SetEnabled(false);
    const auto logic = vehicle->Add<AutoMissionRetractLogic>();
    logic->Path.assign(path.begin() + 1, path.end());
    logic->TimeTillSpawn = static_cast<float>(i);
  }
}

void AutoMissionRetractLogic::OnUpdate() {
  TimeTillSpawn -= Time::FrameTime();
  if (TimeTillSpawn > 0) return;
  if (Path.empty()) return GetObject().Destroy();
  GetObject().Get<Model>()->SetEnabled(true);
  constexpr float keptToTheRight = 1, reach = 3;
  const auto target = Path.front() + GetObject().GetRight() * keptToTheRight;
  DriveTowards(target);
  if (glm::distance(GetObject().GetPosition(), target) <= reach) Path.erase(Path.begin());
}

void AutoMissionRetractLogic::DriveTowards(glm::vec3 target) {
  constexpr float maxMoveSpeed = 18, acceleration = 9, rotationSpeed = 12.5f;
  const float seconds = Time::FrameTime();
  auto& vehicle = GetObject();
  const auto heading = vehicle.GetRotation();
  vehicle.LookAt(target);
  vehicle.SetRotation(glm::slerp(heading, vehicle.GetRotation(), std::min(1.f, rotationSpeed * seconds)));
  moveSpeed = std::min(maxMoveSpeed, moveSpeed + acceleration * seconds);
  vehicle.SetPosition(vehicle.GetPosition() + vehicle.GetForward() * moveSpeed * seconds);
}

}  // namespace vantor::constructions
