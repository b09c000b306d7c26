#pragma once
#include "game/Features/RealTimeOperations/Actions/ActionTypes.h"
#include "game/Features/RealTimeOperations/Commands/CommandContext.h"
#include "game/Features/RealTimeOperations/Commands/CommandType.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

enum class OperationHook;

// An order that the player can give to a unit. Each command is a single stateless object. Its name and icons are in CommandInfo.
class Command : public Object {
 public:
  using enum ActionInsertMode;

  explicit Command(CommandType type) : Type(type) {}

  const CommandType Type;

  virtual bool CheckCaller(const Ptr<VantorMobileObject>& caller) const;  // whether it is offered; by default, if the unit's card lists it
  virtual bool CheckActive(const Ptr<VantorMobileObject>& caller) const { return true; }  // whether it can be chosen now
  virtual bool CheckTarget(const CommandContext& context) const { return false; }         // whether the target is valid for the caller
  virtual bool PushActions(const CommandContext& context) const = 0;                      // queues the work; false if nothing was queued

  // The public versions: the checks notify the operation, and the unit acknowledges the order.
  bool DoCheckCaller(const Ptr<VantorMobileObject>& caller) const;
  bool DoCheckTarget(const CommandContext& context) const;
  bool DoPushActions(const CommandContext& context) const;

 protected:
  static bool IsTargetNullOrCaller(const CommandContext& context);
  static bool Holds(const Ptr<VantorMobileObject>& caller, EquipmentType equipment);
  static void Report(OperationHook hook, const CommandContext& context);  // notifies the operation, with the caller and the target

  // Whether CheckTarget accepts any object of a list of Refs or Ptrs.
  template <class Targets>
  bool CheckActiveDefault(const Ptr<VantorMobileObject>& caller, const Targets& targets) const {
    return std::ranges::any_of(targets, [&](const auto& target) { return target && Accepts(caller, *target); });
  }
  // Whether the caller's first action of exactly this class already works on the target.
  template <class T>
  static bool IsAlreadyExecutingActionOnTarget(const CommandContext& context) {
    return IsAlreadyExecutingActionOnTarget(typeid(T), context);
  }

 private:
  bool Accepts(const Ptr<VantorMobileObject>& caller, VantorGameObject& target) const;
  static bool IsAlreadyExecutingActionOnTarget(const std::type_info& action, const CommandContext& context);
};

}  // namespace vantor::realtimeoperations
