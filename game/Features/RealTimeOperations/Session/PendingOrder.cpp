#include "game/Features/RealTimeOperations/Session/PendingOrder.h"

#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"
#include "game/Features/RealTimeOperations/Session/TargetGlow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

PendingOrder& PendingOrder::Current() { return *GameSession::Instance().PendingOrder; }

PendingOrder::PendingOrder() = default;

PendingOrder::~PendingOrder() = default;

void PendingOrder::Begin(const Ptr<Command>& newCommand, const Ptr<VantorMobileObject>& newCaller) {
  End();
  command = newCommand;
  caller = newCaller;
  Refresh();
}

void PendingOrder::Begin(const std::string& unitType) {
  End();
  helicopter = unitType;
  Refresh();
}

void PendingOrder::End() {
  PutOut();
  command = nullptr;
  caller = nullptr;
  helicopter.clear();
}

void PendingOrder::Refresh() {
  PutOut();
  if (command) {
    for (const auto& object : VantorEnviroment::Current().GetPossibleTargets())
      if (Accepts(object)) LightUp(object);
  } else if (!helicopter.empty()) {
    for (const auto& object : HelicopterCall::FindTargets(helicopter)) LightUp(object);
  }
}

void PendingOrder::KeepOnly(const Ptr<VantorGameObject>& target) {
  PutOut();
  if (target) LightUp(target);
}

bool PendingOrder::IsTarget(const VantorGameObject& object) const {
  return std::ranges::find(targets, &object, &Ref<VantorGameObject>::Get) != targets.end();
}

bool PendingOrder::Accepts(const Ptr<VantorGameObject>& object) const {
  return command && caller && !caller->BlockCommands && VantorEnviroment::IsPossibleTarget(*object) && command->CheckCaller(caller) &&
         command->CheckTarget({command, caller, object});
}

void PendingOrder::LightUp(const Ptr<VantorGameObject>& object) { targets.emplace_back(object); }

void PendingOrder::PutOut() {
  for (const auto& object : std::exchange(targets, {}))
    if (object) TargetGlow::Paint(*object, glm::vec4(0));
}

}  // namespace vantor::realtimeoperations
