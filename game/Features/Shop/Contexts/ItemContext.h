#pragma once
#include "game/Features/Shop/Data/ShopItemCategory.h"
#include "game/Shell/GameContext.h"

namespace vantor::constructions {
struct StatueUpdateData;
}

namespace vantor::shop {

// What the cards of the shop and of the inventory have in common.
class ItemContext : public GameContext {
 public:
  int EntityId = 0;
  std::string TypeId;
  int SortIndex = 0;
  ShopItemCategory Category = ShopItemCategory::None;
  Event<int> Selected;  // with the entity id

  Property<std::string> Name, SpriteName, ShopCategoryString;
  Property<int> Amount;
  Property<glm::vec4> AmountColor;
  Property<float> BoostFactor, Duration;  // for a booster; the duration is in minutes
  Property<int> BoostPercent;
  Property<std::string> DurationText;  // a number and the text key of its unit

  using GameContext::Init;
  virtual void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId);
  void OnSelect() { Selected(EntityId); }
  FIELDS(ItemContext, BASE(GameContext), Name, SpriteName, ShopCategoryString, Amount, AmountColor, BoostFactor, Duration, BoostPercent,
         DurationText, OnSelect)

 protected:
  void SetEventListeners() override;

  template <class Component>
  Ptr<Component> Get() const {
    return EntityManager->GetComponent<Component>(EntityId);
  }

 private:
  void OnStatueUpdate(const Ptr<constructions::StatueUpdateData>& data);
};

}  // namespace vantor::shop
