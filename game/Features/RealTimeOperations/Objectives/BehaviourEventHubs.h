#pragma once
#include <map>
#include <typeindex>

#include "engine/Core/Delegate.h"
#include "game/Core/PerGame.h"
#include "game/Features/RealTimeOperations/Events/BehaviourEvents.h"

namespace vantor::realtimeoperations {

class VantorBaseObject;

using ObjectiveAction = Delegate<const Ptr<VantorBaseObject>&>;

// Carries what happens in the scene to the objectives that count it. Each enumeration of BehaviourEvents.h is one hub.
// An event that announces a new incident first creates the objective for it, if the running operation has none.
class BehaviourEventHubs {
 public:
  // Report(FireBehaviourEvent::StartBurning, house). The listeners have run when it returns.
  template <class Hub>
  static void Report(Hub event, const Ptr<VantorBaseObject>& target) {
    Forward(KeyOf(event), target);
  }
  // An injury that the player cannot see yet counts only if there is an injury objective already.
  static void GetInjured(const Ptr<VantorBaseObject>& target, bool invisibleTarget);

  // Listeners stay until the hubs are reset.
  template <class Hub>
  static void AddListener(Hub event, ObjectiveAction callback) {
    Add(KeyOf(event), std::move(callback));
  }
  static void ResetBehaviourEventInstances();

 private:
  using Key = std::pair<std::type_index, int>;
  struct Incident;

  template <class Hub>
  static Key KeyOf(Hub event) {
    return {typeid(Hub), static_cast<int>(event)};
  }
  static const Incident* FindIncident(Key event);
  static void Forward(Key event, const Ptr<VantorBaseObject>& target, bool mayCreateObjective = true);
  static void Add(Key event, ObjectiveAction callback);

  static inline PerGame<std::map<Key, Event<const Ptr<VantorBaseObject>&>>> listeners;
};

}  // namespace vantor::realtimeoperations
