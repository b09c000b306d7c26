#pragma once
#include "game/Features/RealTimeOperations/Actions/ActionTypes.h"
#include "game/Features/RealTimeOperations/Commands/CommandContext.h"
#include "game/Features/RealTimeOperations/Commands/CommandType.h"
#include "game/Features/RealTimeOperations/Commands/Obstacle.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

struct CommandInfo;
enum class OperationHook;

// An order that the player can give to a unit. Each command is a single stateless object. Its name and icons are in CommandInfo.
class Command : public Object {
 public:
  using enum ActionInsertMode;

  explicit Command(CommandType type) : Type(type) {}

  const CommandType Type;
  const CommandInfo& GetInfo() const;

  virtual bool CheckCaller(const Ptr<VantorMobileObject>& caller) const;  // whether it is offered; by default, if the unit's card lists it

  // What keeps the caller from doing it to the target: the one rule for what lights up, what can be chosen, and what the player is told.
  // An order on foot can be asked without a caller: what would keep anybody from it.
  virtual Obstacle FindObstacle(const CommandContext& context) const;
  // What keeps the caller from doing it at all; by default, the least obstacle at any target.
  virtual Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const;
  bool CheckActive(const Ptr<VantorMobileObject>& caller) const { return FindLeastObstacle(caller) == Obstacle::None; }
  bool CheckTarget(const CommandContext& context) const { return FindObstacle(context) == Obstacle::None; }
  std::string Explain(Obstacle obstacle) const;  // a text key

  virtual void PushActions(const CommandContext& context) const = 0;  // queues the work, which has no obstacle
  void DoPushActions(const CommandContext& context) const;            // the unit also acknowledges the order

 protected:
  static bool IsTargetNullOrCaller(const CommandContext& context);
  static bool Holds(const Ptr<VantorMobileObject>& caller, EquipmentType equipment);
  static Obstacle FindObstacleOnFoot(const CommandContext& context);      // whether another unit is at it, or no way leads there
  static void Report(OperationHook hook, const CommandContext& context);  // notifies the operation, with the caller and the target

  // For work that doesn't reserve its target: whether the caller's first action of exactly this class is at it already.
  template <class T>
  static bool IsAlreadyExecutingActionOnTarget(const CommandContext& context) {
    return IsAlreadyExecutingActionOnTarget(typeid(T), context);
  }

 private:
  static bool IsAlreadyExecutingActionOnTarget(const std::type_info& action, const CommandContext& context);
};

}  // namespace vantor::realtimeoperations
