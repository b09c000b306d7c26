#pragma once
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Shell/GameContext.h"

namespace vantor::selection {
struct SelectionChangedData;
}
namespace vantor::shell {
class Window;
}

namespace vantor::demolishing {

// Whether and at what price a construction can be torn down. A tap on such a construction asks the player.
class DemolitionContext : public GameContext {
 public:
  explicit DemolitionContext(Ref<GameContext> construction = nullptr, int entityId = 0, std::string typeId = {},
                             bool visitingPlayer = false);
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager) override;

  const int EntityId;
  const std::string TypeId;
  const bool VisitingPlayer;

  Property<Ref<GameContext>> Construction;  // the owning ConstructionContext
  Property<bool> Allowed, IsLocked, IsAdjacentToBuildableArea;
  Property<int> LockData;  // the HQ level that it needs
  Property<int> CreditsCost, TYPCost, REPCost, EmeraldsCost;
  Property<float> Duration, RemainingTime;  // seconds
  Property<bool> Demolishing;

  void OnDemolish();
  void OnFinishDemolish();
  void Update(float seconds) override;
  FIELDS(DemolitionContext, BASE(GameContext), Construction, Allowed, IsLocked, IsAdjacentToBuildableArea, LockData, CreditsCost, TYPCost,
         REPCost, EmeraldsCost, Duration, RemainingTime, Demolishing, OnDemolish, OnFinishDemolish)

 protected:
  void SetEventListeners() override;

 private:
  void OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data);
  void OnIsAdjacentToBuildableAreaChanged() { IsAdjacentToBuildableArea = demolition->AdjacentToBuildableArea; }
  void ReadLock();
  int GetFinishPrice() const;
  Ptr<core::GameEvent> CreateAction(EventWith<Ptr<DemolishData>> action) const;

  Ptr<DemolitionComponent> demolition;  // null if it cannot be demolished
};

}  // namespace vantor::demolishing
