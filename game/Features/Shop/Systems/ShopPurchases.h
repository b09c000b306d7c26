#pragma once
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Shop/Systems/ShopSystem.h"

namespace vantor::backend::shop {
struct ShopBuyBoosterResponseData;
struct ShopBuyCurrencyReponseData;
}  // namespace vantor::backend::shop
namespace vantor::constructions {
struct ConsecutiveDecorationData;
}
namespace vantor::currency {
struct UseEmeraldsData;
}
namespace vantor::shell {
class Window;
}

namespace vantor::shop {

// Starts every purchase: constructions go on the map first, all else is paid for at once.
class ShopPurchases : public core::SubSystem<ShopSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnShopButtonClicked();
  void OnShopItemClicked(const Ptr<ShopItemClickedData>& click);
  void OnConsecutiveDecorationPlaced(const Ptr<constructions::ConsecutiveDecorationData>& data);
  void OnPlaceStoredItem(int entityId) { PlaceStored(entityId, std::nullopt); }
  void PlacePiece(const std::string& typeId, std::optional<Vector2I> startPosition);
  void PlaceStored(int entityId, std::optional<Vector2I> startPosition);
  void AnnounceTutorialDepot(const std::string& typeId);
  void StartPlacing(int entityId, const std::string& typeId, std::optional<Vector2I> startPosition);
  void OnStartPositioning(const Ptr<positioning::StartPositioningData>& placing);
  void AskToBuy(int entityId, const std::string& typeId, ShopItemCategory category);
  void OnMaxCreditsUpdated();
  void OnConfirmEmeraldsUsage(const Ptr<currency::UseEmeraldsData>& data);
  void OnBuyItemWithEMeralds(int entityId);
  void OnBoughtCurrency(const Ptr<backend::shop::ShopBuyCurrencyReponseData>& answer);
  void OnBoughtBooster(const Ptr<backend::shop::ShopBuyBoosterResponseData>& answer);
  void ReportBooster(bool playAudio, const Ptr<backend::shop::ShopBuyBoosterResponseData>& answer);
  void OnChargeGiveAway(const std::string& typeId);
  void OnBuyRepeatWithREP(int rep);
  void OnBuyRepeatSuccess();

  Ptr<positioning::StartPositioningData> chosen;  // a construction that goes on the map once the shop has closed
  Ref<shell::Window> packQuestion;                // whether to buy credits at the shown price
};

}  // namespace vantor::shop
