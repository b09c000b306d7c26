#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

class Command;
class VantorGameObject;
class VantorMobileObject;

// The order that waits for its target: one for the selected unit, or for a helicopter that the player calls. The next tap on what lights up
// carries it out.
class PendingOrder : public Object {
 public:
  using Targets = std::vector<Ref<VantorGameObject>>;

  static PendingOrder& Current();  // the session's

  PendingOrder();
  ~PendingOrder() override;

  void Begin(const Ptr<Command>& newCommand, const Ptr<VantorMobileObject>& newCaller);
  void Begin(const std::string& unitType);  // of a helicopter
  void End();
  void Refresh();                                      // lights up what is a target now
  void KeepOnly(const Ptr<VantorGameObject>& target);  // until it is refreshed

  const Ptr<Command>& GetCommand() const { return command; }       // null without one, and for a helicopter
  const std::string& GetHelicopter() const { return helicopter; }  // empty without one
  const Targets& GetTargets() const { return targets; }            // what lights up
  bool IsTarget(const VantorGameObject& object) const;             // whether it does
  bool Accepts(const Ptr<VantorGameObject>& object) const;         // whether the command can be given for it now

 private:
  void LightUp(const Ptr<VantorGameObject>& object);
  void PutOut();

  Ptr<Command> command;
  Ref<VantorMobileObject> caller;
  std::string helicopter;
  Targets targets;
};

}  // namespace vantor::realtimeoperations
