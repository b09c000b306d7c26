#include "game/Features/RealTimeOperations/Session/SelectionManagement.h"

#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Input/Input.h"
#include "engine/Physics/Physics.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/EventManager.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionHeal.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Data/Layer.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/TargetGlow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/SquadVoices.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

namespace {

using Hits = std::vector<ColliderHit>;

// A wide finger meets things sooner than a thin one. So that both can be compared, the distances are those of the points that it touches.
Hits CastTap(const Camera& camera, glm::vec2 screenPoint, float radius) {
  constexpr float reach = 1500;
  const auto view = camera.RayThrough(screenPoint);
  const Ray path{view.At(radius), view.Direction};
  const auto layers = LayerMask({Layer::Selectable, Layer::Building, Layer::Car, Layer::Squad, Layer::Vegetation});
  const QueryFilter filter{.Layers = layers, .Triggers = false};
  auto hits = radius > 0 ? Physics::CastSphereAll(radius, path, reach, filter) : Physics::CastRayAll(path, reach, filter);
  for (auto& hit : hits) hit.Distance = glm::dot(hit.Point - view.Origin, view.Direction);
  return hits;
}

// Keeps the hits with the highest rank.
template <class Rank>
void KeepBest(Hits& hits, Rank rank) {
  if (hits.empty()) return;
  const auto best = rank(std::ranges::max(hits, {}, rank));
  std::erase_if(hits, [&](const ColliderHit& hit) { return rank(hit) < best; });
}

bool IsHighlightedTarget(const ColliderHit& hit) {
  const auto object = hit.GetObject().Get<VantorGameObject>();
  return object && PendingOrder::Current().IsTarget(*object);
}

// The nearest one that is drawn there. Some reach far beyond their colliders, like the boom of a barrier.
Ptr<VantorGameObject> FindHighlightedTarget(const Ray& ray) {
  Ptr<VantorGameObject> found;
  float nearest = std::numeric_limits<float>::max();
  for (const auto& target : PendingOrder::Current().GetTargets()) {
    if (!target || As<Human>(target)) continue;  // people fit their colliders in every pose
    for (const auto& model : target->Renderers) {
      const auto distance = model && model->IsActive() ? model->Intersect(ray) : std::nullopt;
      if (!distance || *distance >= nearest) continue;
      nearest = *distance;
      found = target;
    }
  }
  return found;
}

bool IsSelectableUnit(const Ptr<VantorMobileObject>& object) { return object && object->IsSquad() && object->IsSelectable; }

// Units near the finger take precedence over other objects, ordered by how urgently they need an order.
enum class TapPriority { NoUnit, ParkedVehicle, NothingToDo, IsBusy, AwaitsOrder, ReadyToLeave };

TapPriority GetTapPriority(const ColliderHit& hit) {
  const auto unit = hit.GetObject().Get<VantorMobileObject>();
  if (!IsSelectableUnit(unit)) return TapPriority::NoUnit;
  const auto order = GameSession::Instance().GameCommandManager->GetAvailableCommands(unit)->FindOrder();
  if (!order) return As<Car>(unit) ? TapPriority::ParkedVehicle : TapPriority::NothingToDo;
  const bool sendsAway = order->Type == CommandType::CMD_SEND_ARRESTED || order->Type == CommandType::CMD_SENDPATIENT;
  const bool hasRoomLeft = unit->GetSquadType() == SquadType::SQUAD_SEKT && !unit->StatusIcon->ShowGangsterLoaded;
  return sendsAway && !hasRoomLeft ? TapPriority::ReadyToLeave : unit->AwaitsOrder() ? TapPriority::AwaitsOrder : TapPriority::IsBusy;
}

// The unit right under the finger is meant, whatever those beside and behind it are waiting for. A parked vehicle has nothing to do,
// though, and its crew is small: there the finger may have missed somebody who stands in front.
void KeepUnitUnderFinger(Hits& hits, Hits underFinger) {
  constexpr float sameDepth = .3f;  // people may stand in one another
  std::erase_if(underFinger, [](const ColliderHit& hit) { return !IsSelectableUnit(hit.GetObject().Get<VantorMobileObject>()); });
  if (underFinger.empty()) return;
  const float deepest = underFinger.front().Distance + sameDepth;
  const bool isParked = GetTapPriority(underFinger.front()) == TapPriority::ParkedVehicle;
  KeepBest(hits, [&](const ColliderHit& hit) {
    if (isParked && hit.Distance <= deepest && IsSelectableUnit(hit.GetObject().Get<Human>())) return true;
    return std::ranges::any_of(underFinger, [&](const auto& each) { return each.Collider == hit.Collider && each.Distance <= deepest; });
  });
}

// The hits come nearest first.
void KeepFrontHouse(Hits& hits) {
  const int buildings = LayerNumber(Layer::Building);
  const auto houses = std::ranges::stable_partition(hits, [&](const ColliderHit& hit) { return hit.GetObject().GetLayer() != buildings; });
  if (!houses.empty()) hits.erase(houses.begin() + 1, houses.end());
}

bool IsTask(const Ptr<VantorGameObject>& object) {
  if (const auto spot = As<MissingPersonComponent>(object)) return spot->IsMissing();  // the target is the person whom one of them hides
  return std::ranges::any_of(GameSession::Instance().Operation->GetObjectives(), [&](const auto& each) { return each->IsOpen(object); });
}

// Why the order that waits for its target can't be given for this one. Nothing is wrong with a tap on what doesn't even look like a target.
std::string FindMistake(const Ptr<VantorGameObject>& tapped) {
  const auto& order = PendingOrder::Current();
  const auto& command = order.GetCommand();
  const auto obstacle = command ? command->FindObstacle({command, GameSession::Instance().SelectedObject, tapped})
                                : HelicopterCall::FindObstacle(order.GetHelicopter(), tapped);
  const auto isSimilar = [&](const auto& target) { return target && target->Type == tapped->Type; };
  if (obstacle == Obstacle::Unsuitable && !IsTask(tapped) && std::ranges::none_of(order.GetTargets(), isSimilar)) return "";
  return command ? command->Explain(obstacle) : HelicopterCall::Explain(order.GetHelicopter(), obstacle);
}

// Why the selected unit, which awaits an order, does nothing about a task.
std::string FindMistake(const Ptr<VantorMobileObject>& unit, const Ptr<VantorGameObject>& task) {
  auto commands = GameSession::Instance().GameCommandManager->GetAvailableCommandsBySquadType(unit->GetSquadType());
  std::erase_if(commands, [](const auto& command) { return !command->GetInfo().NeedsTarget; });
  const auto getObstacle = [&](const auto& command) { return command->FindObstacle({command, unit, task}); };
  const auto nearest = std::ranges::min_element(commands, {}, getObstacle);
  const auto obstacle = nearest == commands.end() ? Obstacle::Unsuitable : getObstacle(*nearest);
  if (obstacle == Obstacle::Unsuitable) return "Order.Needs.AnotherUnit";
  return obstacle == Obstacle::None ? "Order.Needs.Order" : (*nearest)->Explain(obstacle);
}

void Explain(const std::string& mistake) {
  auto& session = GameSession::Instance();
  session.Explanation = mistake;
  session.Operation->GetEventManager()->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, mistake);
}

// Whoever has given an order needs no explanation any more.
void DismissExplanation() {
  auto& session = GameSession::Instance();
  const auto old = std::exchange(session.Explanation, "");
  if (!old.empty()) session.Operation->GetEventManager()->QueueEvent(supervisors::SupervisorsEvent::DismissHint, old);
}

// Says why nothing comes of the tap. In the tutorial the chief has just said what to do, and goes on saying it.
void ExplainMistake(const Ptr<VantorGameObject>& tapped) {
  if (!TutorialState::Allows(Gate::Advice)) return;
  const auto& order = PendingOrder::Current();
  const auto unit = GameSession::Instance().SelectedObject.Lock();
  const bool isTaken = GameSession::Instance().GameCommandManager->DoCheckSpecialForceTarget(order.GetHelicopter(), tapped);
  if (isTaken || IsSelectableUnit(As<VantorMobileObject>(tapped))) return;
  const bool isChoosing = order.GetCommand() || !order.GetHelicopter().empty();
  const bool isMeantForUnit = unit && unit->AwaitsOrder() && IsTask(tapped);  // while it is at work, the player may only be looking
  const auto mistake = isChoosing ? FindMistake(tapped) : isMeantForUnit ? FindMistake(unit, tapped) : "";
  if (!mistake.empty()) Explain(mistake);
}

bool GiveOrder(const Ptr<VantorGameObject>& target) {
  auto& session = GameSession::Instance();
  if (!session.SelectedObject) return false;
  CommandContext context{.caller = session.SelectedObject};
  session.GameCommandManager->ChooseCommand(context, target);
  if (!context.command) return false;
  session.GameCommandManager->Execute(context);
  DismissExplanation();
  TargetGlow::Current().Flash(target);
  return true;
}

// The helicopter that waits for a target takes this one, or stops waiting.
void OfferToSpecialForce(core::EventManager& events, const Ptr<VantorGameObject>& target) {
  auto& session = GameSession::Instance();
  const auto helicopter = PendingOrder::Current().GetHelicopter();
  const bool suits = session.GameCommandManager->DoCheckSpecialForceTarget(helicopter, target);
  PendingOrder::Current().End();
  if (!suits) return events.QueueEvent(RealTimeOperationEvent::SpezialUnitWasNotUse);

  Logger<SelectionManagement>().LogDebug("Call in a special unit: {0}", target->Name);
  DismissExplanation();
  TargetGlow::Current().Flash(target);
  session.SpecialForceTargets.emplace_back(target);
  auto call = New<CallinUnitData>();
  call->UnitType = helicopter;
  events.QueueEvent(RealTimeOperationEvent::UnitCallInRequestType, call);
  events.QueueEvent(helicopter == "S_CAR_LH" ? EventWith<>(RealTimeOperationEvent::UnitFireHeliWasUse)
                                             : RealTimeOperationEvent::UnitRescueHeliWasUse);
}

}  // namespace

void SelectionManagement::OnTap(const Ptr<Gesture>& tap) { TapScene(tap->StartPosition); }

void SelectionManagement::TapScene(glm::vec2 screenPoint) {
  auto& session = GameSession::Instance();
  if (!session.Operation) return;
  auto& events = *session.Operation->GetEventManager();
  events.QueueEvent(RealTimeOperationEvent::SceenTouch);
  events.QueueEvent(RealTimeOperationEvent::StopSpecialUnitHighligting);
  if (!Camera::GetMain()) return;

  const auto tapped = FindTappedObject(screenPoint);
  if (!tapped) {
    session.Deselect();
  } else if (!GiveOrder(tapped)) {
    ExplainMistake(tapped);
    session.SelectedObject = nullptr;
    OfferToSpecialForce(events, tapped);
    Logger<SelectionManagement>().LogDebug("We have a hit");
    if (const auto unit = As<VantorMobileObject>(tapped); IsSelectableUnit(unit)) {
      OpenRingMenu(unit);
      events.QueueEvent(RealTimeOperationEvent::UnitSelected, tapped);
    }
  }
  events.QueueEvent(RealTimeOperationEvent::TabInScene, Ptr<VantorGameObject>(session.SelectedObject.Lock()));
}

Ptr<VantorGameObject> SelectionManagement::FindTappedObject(glm::vec2 screenPoint) {
  const auto camera = Camera::GetMain();
  if (!camera) return nullptr;
  constexpr float selectionRadius = 1, ringWidth = 1.4f;
  auto hits = CastTap(*camera, screenPoint, selectionRadius);
  const auto isTargetOrUnit = [](const ColliderHit& hit) {
    return IsHighlightedTarget(hit) || IsSelectableUnit(hit.GetObject().Get<VantorMobileObject>());
  };
  if (std::ranges::none_of(hits, isTargetOrUnit)) {
    if (const auto target = FindHighlightedTarget(camera->RayThrough(screenPoint))) return GetVantorGameObject(target->GetObject());
    auto hitsOfRings = CastTap(*camera, screenPoint, ringWidth);  // the ring around a target belongs to it
    if (std::ranges::any_of(hitsOfRings, IsHighlightedTarget)) hits = std::move(hitsOfRings);
  }
  if (hits.empty()) return nullptr;
  KeepBest(hits, IsHighlightedTarget);
  KeepUnitUnderFinger(hits, CastTap(*camera, screenPoint, 0));
  KeepBest(hits, GetTapPriority);
  KeepFrontHouse(hits);

  const auto distanceOnScreen = [&](const ColliderHit& hit) {
    const auto bounds = hit.Collider->GetBounds();
    const auto centre = camera->ToScreen((bounds.Min + bounds.Max) / 2.f);
    return centre ? glm::distance(glm::vec2(*centre), screenPoint) : std::numeric_limits<float>::max();
  };
  return GetVantorGameObject(std::ranges::min(hits, {}, distanceOnScreen).GetObject());
}

Ptr<VantorGameObject> SelectionManagement::GetVantorGameObject(const SceneObject& hitObject) {
  const auto object = hitObject.GetInParents<VantorGameObject>();
  if (const auto burnable = As<BurnableObject>(object); burnable && burnable->IsBurnableChild()) return burnable->BurnableParent.Lock();
  return object;
}

void SelectionManagement::TapBadge(const Ptr<VantorMobileObject>& unit) {
  const auto& touches = Input::GetFrame().Touches;
  const auto behind = touches.empty() ? nullptr : FindTappedObject(touches.back().Position);
  if (behind && PendingOrder::Current().IsTarget(*behind))
    TapScene(touches.back().Position);
  else
    OpenRingMenu(unit);
}

void SelectionManagement::TapAnotherUnit(glm::vec2 screenPoint) {
  const auto unit = As<VantorMobileObject>(FindTappedObject(screenPoint));
  if (IsSelectableUnit(unit) && unit != GameSession::Instance().SelectedObject.Lock()) OpenRingMenu(unit);
}

void SelectionManagement::OpenRingMenu(const Ptr<VantorMobileObject>& unit) {
  Logger<SelectionManagement>().LogDebug("SelectionManagement: Open ring menu");
  auto& session = GameSession::Instance();
  if (session.IsRealTimeEventTimerNotRunning()) return;
  session.SelectedObject = unit;
  PendingOrder::Current().End();  // the last unit's command is not this one's
  ShowCommands(unit);
  SquadVoices::StartFeedbackVoices(unit, VoiceFeedbackType::SELECTION);
  if (const auto heal = As<ActionHeal>(unit->GetCurrentAction()); heal && heal->TargetStateAction == Vantor_INJURED_TYPE::LAYING)
    AudioUtils::OnPlaySound("TOVIK_DOCTOR_EKG_01");
}

void SelectionManagement::ShowCommands(const Ptr<VantorMobileObject>& unit) {
  const auto& session = GameSession::Instance();
  if (!session.Operation || session.IsRealTimeEventTimerNotRunning()) return;  // its pause would hold up the debriefing for good
  auto& events = *session.Operation->GetEventManager();
  events.QueueEvent(RealTimeOperationEvent::OpenRingMenu, session.GameCommandManager->GetAvailableCommands(unit));
  events.QueueEvent(RealTimeOperationEvent::SetRingMenuPosition, Ptr(&unit->GetObject()));
  const auto& prototype = unit->Prototype;
  events.QueueEvent(RealTimeOperationEvent::SetEntityLevel, prototype ? prototype->DisplayLevel : 0);
  events.QueueEvent(RealTimeOperationEvent::SetEntityName, prototype ? "Unit." + prototype->Slug : "-");
}

}  // namespace vantor::realtimeoperations
