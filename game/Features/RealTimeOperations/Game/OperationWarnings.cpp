#include "game/Features/RealTimeOperations/Game/OperationWarnings.h"

#include "game/Core/EventManager.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

using Limits = hints::HintContext;
using Objects = VantorEnviroment::GameObjects;

struct Warning {
  const char *Icon, *Text;
  size_t Count;       // so many objects make it a danger, unless the event has a limit
  float BlockedTime;  // seconds
  std::function<Objects(const VantorEnviroment&)> Find;
  OperationLooseCondition Limit = OperationLooseCondition::NONE;

  bool HasLimit(const std::map<std::string, int>& limits) const { return limits.contains(ToName(Limit)); }

  // While there is still time to act. Where the first one loses the operation, there is nothing to count.
  size_t GetCount(const std::map<std::string, int>& limits) const {
    const auto limit = limits.find(ToName(Limit));
    if (limit == limits.end()) return Count;
    return limit->second == 1 ? std::numeric_limits<size_t>::max() : limit->second - std::max(1, limit->second / 4);
  }
};

// Those to whom a unit is already on its way need no warning.
template <class T>
auto In(std::vector<Ref<T>> VantorEnviroment::* list, bool (*isInDanger)(const T&)) {
  return [=](const VantorEnviroment& scene) {
    Objects found;
    for (const auto& each : scene.*list)
      if (each && !each->IgnoredBySquad && isInDanger(*each)) found.emplace_back(each.Get());
    return found;
  };
}

auto Injured(bool areDead, bool onlySquad) {
  return [=](const VantorEnviroment& scene) {
    Objects found;
    for (const auto& person : scene.GetInjuredPersons())
      if (As<Human>(person)->IsDead() == areDead && (!onlySquad || person->IsSquad())) found.emplace_back(person);
    return found;
  };
}

bool IsDying(const Human& person) {
  const auto& health = *person.GetHealthComponent();
  const float percent = health.VitalEnergy / health.GetMaxVitalEnergy() * 100;
  return health.IsInjured && !health.IsDead && !person.IsDrowning() && percent <= Limits::InjuredWarningPercent;
}

// The dying for whom this is the next obstacle on a doctor's way.
auto Dying(Obstacle obstacle) {
  return [=](const VantorEnviroment& scene) {
    const auto treat = GameSession::Instance().GameCommandManager->GetCommandByType(CommandType::CMD_HEAL_PERSON);
    Objects found;
    for (const auto& person : scene.HumanList) {
      if (!person || !IsDying(*person)) continue;
      const auto doctor = scene.GetClosestSquad(person->GetPosition(), ActorType::AT_HUMAN, SquadType::SQUAD_DOCTOR, true);
      if (treat->FindObstacle({treat, doctor, person}) == obstacle) found.emplace_back(person.Get());
    }
    return found;
  };
}

// A doctor can do nothing for them, and a boat takes a while to come.
bool IsAboutToDrown(const Human& person) {
  constexpr float secondsForBoat = 30;
  const auto& health = *person.GetHealthComponent();
  const float secondsLeft = health.VitalEnergy / health.GetMaxVitalEnergy() * health.GetHealthDropTime();
  return health.IsInjured && !health.IsDead && person.IsDrowning() && secondsLeft <= secondsForBoat;
}

// The shields are against fire and against attacks.
bool IsShieldDown(const Human& person, float percent) {
  const auto& health = *person.GetHealthComponent();
  return !health.IsInjured && health.GetThreatenedShield() / HealthComponent::MAX_SHIELD * 100 <= percent;
}

bool IsGaperInDanger(const Human& person) {
  return person.HumanTyp == VantorHumanTyp::EHT_GAFFER && IsShieldDown(person, Limits::GaperShieldWarningPercent);
}

bool IsCrewInDanger(const Human& person) { return person.IsSquad() && IsShieldDown(person, Limits::SquadShieldWarningPercent); }

bool IsWreckAblaze(const Car& car) {
  const auto fire = car.CarFunction == VantorCarFunction::ECF_WRECK ? car.Get<FireComponent>() : nullptr;
  return fire && fire->IsBurning() && fire->GetTemperatureShare() * 100 >= Limits::CarWreckWarningPercent;
}

// A bomb that is found later is not among them: the trigger script that brings it tells of it.
const std::vector<Warning>& GetWarnings() {
  using Scene = VantorEnviroment;
  static const std::vector<Warning> warnings = {
      {"icon/fire", "Operation.Warning.Fire", Limits::FireOutOfControlCount, Limits::FireOutOfControlBlockedTime, &Scene::GetBurningObjects,
       OperationLooseCondition::MAX_BURNING_OBJECTS},
      {"icon/heart-broken", "Operation.Warning.Died", Limits::MaxPersonDiedCount, 0, Injured(true, false),
       OperationLooseCondition::MAX_PERSON_DIED},
      {"icon/ambulance", "Operation.Warning.Injured", Limits::MaxPersonInjuredCount, 0, Injured(false, false)},
      {"icon/account-alert", "Operation.Warning.SquadInjured", Limits::MaxSquadInjuredCount, 0, Injured(false, true),
       OperationLooseCondition::MAX_SQUAD_INJURED},
      {"icon/shield", "Operation.Warning.SquadInDanger", 1, Limits::SquadShieldWarningBlockedTime, In(&Scene::HumanList, IsCrewInDanger)},
      {"icon/heart-pulse", "Operation.Warning.Dying", 1, Limits::InjuredWarningBlockedTime, Dying(Obstacle::None)},
      {"icon/heart-pulse", "Operation.Warning.DyingUnderRubble", 1, Limits::InjuredWarningBlockedTime, Dying(Obstacle::Rubble)},
      {"icon/heart-pulse", "Operation.Warning.DyingOutOfReach", 1, Limits::InjuredWarningBlockedTime, Dying(Obstacle::Height)},
      {"icon/heart-pulse", "Operation.Warning.DyingWithoutWay", 1, Limits::InjuredWarningBlockedTime, Dying(Obstacle::NoWay)},
      {"icon/eye", "Operation.Warning.Gaper", 1, Limits::GaperShieldWarningBlockedTime, In(&Scene::HumanList, IsGaperInDanger)},
      {"icon/car", "Operation.Warning.Wreck", 1, Limits::CarWreckWarningBlockedTime, In(&Scene::CarList, IsWreckAblaze)},
      {"icon/flash", "Operation.Warning.Defect", 1, Limits::DefectWarningBlockedTime,
       In<SimpleObject>(&Scene::DefectObjects, [](const SimpleObject& object) { return object.IsDefect() && !object.IsBurning(); })},
      {"icon/swim", "Operation.Warning.Drowning", 1, Limits::DrowningWarningBlockedTime,
       In<Human>(&Scene::HumanList, [](const Human& person) { return person.IsDrowning() && !person.IsDead(); })},
      {"icon/swim", "Operation.Warning.AboutToDrown", 1, Limits::DrowningWarningBlockedTime, In(&Scene::HumanList, IsAboutToDrown)},
  };
  return warnings;
}

bool Contains(const auto& objects, const VantorGameObject* object) {
  return std::ranges::any_of(objects, [=](const auto& each) { return each.Get() == object; });
}

}  // namespace

void OperationWarnings::Update(core::EventManager& events, const std::map<std::string, int>& limits, float timeElapsed) {
  constexpr float secondsBetweenLooks = 1;
  timeSinceLook += timeElapsed;
  if (hasLooked && timeSinceLook < secondsBetweenLooks) return;
  timeSinceLook = 0;
  for (const auto& warning : GetWarnings()) {
    const size_t count = warning.GetCount(limits);
    const auto found = warning.Find(VantorEnviroment::Current());
    const auto known = std::exchange(endangered[warning.Text], {found.begin(), found.end()});
    const bool isDanger = found.size() >= count;
    const auto isNew = [&](const auto& object) { return !Contains(known, object.Get()); };
    const auto news = std::ranges::find_if(found, isNew);
    const bool isWorse = count == 1 || known.size() < count;         // one more of many is no news
    const bool isBriefed = !hasLooked && !warning.HasLimit(limits);  // the briefing tells what there is, but not how close to a limit
    if (isDanger && isWorse && !isBriefed && news != found.end()) {
      const auto hint = New<hints::ShowHintData>();
      hint->HintIcon = warning.Icon;
      hint->HintText = warning.Text;
      hint->HintTargetObject = &(*news)->GetObject();
      hint->HintBlockedTime = warning.BlockedTime;
      events.QueueEvent(hints::HintAction::ShowHint, hint);
    }

    // Comes last, or the hint of whoever is safe would be passed on to the one whom the new hint is about.
    const auto isSafe = [&](const auto& object) { return !Contains(found, object.Get()); };
    if (std::ranges::none_of(known, isSafe)) continue;
    const auto update = New<hints::HintTargetsData>();
    update->HintText = warning.Text;
    if (isDanger)
      for (const auto& object : found) update->Targets.emplace_back(&object->GetObject());
    events.QueueEvent(hints::HintAction::UpdateHintTargets, update);
  }
  hasLooked = true;
}

}  // namespace vantor::realtimeoperations
