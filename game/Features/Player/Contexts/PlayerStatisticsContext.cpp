#include "game/Features/Player/Contexts/PlayerStatisticsContext.h"

#include "game/Features/Player/Components/PlayerComponents.h"

namespace vantor::player {

void PlayerStatisticsContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager,
                                   int entityId) {
  GameEntityContext::Init(eventManager, entityManager, entityId);
  UpdateCounters();
}

void PlayerStatisticsContext::OnCountersChanged(int entityId) {
  if (entityId == EntityId) UpdateCounters();
}

void PlayerStatisticsContext::UpdateCounters() {
  const auto counters = GetComponent<CountersComponent>();
  if (!counters) return;
  Values.Clear();
  for (const auto& [counter, value] : counters->Counters)
    if (IsShowable(counter) && value != 0) Add(counter, value);
}

void PlayerStatisticsContext::Add(Counter counter, int value) {
  auto statistic = New<StatisticContext>();
  statistic->TypeId = ToName(counter);
  statistic->Name = "Statistic." + ToName(counter);
  statistic->Value = value;
  statistic->IsEvenListEntry = Values.GetCount() % 2 == 0;
  Values.Add(statistic);
}

}  // namespace vantor::player
