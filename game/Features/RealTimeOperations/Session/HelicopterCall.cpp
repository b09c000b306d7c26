#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterKind.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

bool FightsFire(const std::string& helicopter) { return helicopter == HelicopterKind::Fire.UnitType; }

VantorEnviroment::GameObjects GetCandidates(const std::string& helicopter) {
  const auto& scene = VantorEnviroment::Current();
  if (FightsFire(helicopter)) return scene.GetBurningObjects();
  VantorEnviroment::GameObjects persons;
  for (const auto& person : scene.HumanList)
    if (person) persons.emplace_back(person.Get());
  return persons;
}

Obstacle FindObstacleToExtinguish(const VantorGameObject& target) { return target.IsBurning() ? Obstacle::None : Obstacle::Unsuitable; }

// Who is healthy needs no hospital, but a way down.
Obstacle FindObstacleToRescue(const Ptr<Human>& person) {
  if (!person || person->IsDead()) return Obstacle::Unsuitable;
  const auto& health = *person->GetHealthComponent();
  if (person->IsDrowning()) return Obstacle::Water;
  if (health.IsBurried) return Obstacle::Rubble;
  if (!health.IsInjured && !health.CheckedByDoc) return person->IsBHRescueReady ? Obstacle::Height : Obstacle::Unsuitable;
  return person->CarriedByUnit || person->GetTransporter() ? Obstacle::Taken : Obstacle::None;
}

}  // namespace

Obstacle HelicopterCall::FindObstacle(const std::string& helicopter, const Ptr<VantorGameObject>& target) {
  const auto obstacle = FightsFire(helicopter) ? FindObstacleToExtinguish(*target) : FindObstacleToRescue(As<Human>(target));
  const bool isAwaitingOne = std::ranges::count(GameSession::Instance().SpecialForceTargets, Ref(target)) > 0;
  return obstacle == Obstacle::None && (target->BlockedBySpecialForce || isAwaitingOne) ? Obstacle::Taken : obstacle;
}

Obstacle HelicopterCall::FindLeastObstacle(const std::string& helicopter) {
  auto least = Obstacle::Unsuitable;
  for (const auto& target : GetCandidates(helicopter)) least = std::min(least, FindObstacle(helicopter, target));
  return least;
}

std::vector<Ptr<VantorGameObject>> HelicopterCall::FindTargets(const std::string& helicopter) {
  auto targets = GetCandidates(helicopter);
  std::erase_if(targets, [&](const auto& target) { return FindObstacle(helicopter, target) != Obstacle::None; });
  return targets;
}

std::string HelicopterCall::Explain(const std::string& helicopter, Obstacle obstacle) {
  return GetText(obstacle, "Order.Needs." + helicopter);
}

}  // namespace vantor::realtimeoperations
