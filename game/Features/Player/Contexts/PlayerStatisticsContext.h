#pragma once
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/UI/GameEntityContext.h"

namespace vantor::player {

// One counter with its value.
struct StatisticContext : Context {
  Property<std::string> TypeId;  // a Counter's name
  Property<std::string> Name;    // its text key
  Property<int> Value;
  Property<bool> IsEvenListEntry;
  FIELDS(StatisticContext, BASE(Context), TypeId, Name, Value, IsEvenListEntry)
};

// What the player has done, by counter.
class PlayerStatisticsContext : public ui::GameEntityContext {
 public:
  Collection<Ptr<StatisticContext>> Values;

  using GameEntityContext::Init;
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId);
  void Add(Counter counter, int value);
  FIELDS(PlayerStatisticsContext, BASE(ui::GameEntityContext), Values)

 protected:
  void SetEventListeners() override { Listen(PlayerEvent::CountersChanged, &PlayerStatisticsContext::OnCountersChanged); }

 private:
  void OnCountersChanged(int entityId);
  void UpdateCounters();
};

}  // namespace vantor::player
