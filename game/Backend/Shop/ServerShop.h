/*
 * Declares the shop service that talks to the server through the backend held by ServerService.
 * Purchases and spending change the player's balance on the server, while FindAll only reads the
 * registry. The two public spending methods differ just in the currency and share the private
 * Spend.
 */
#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Shop/IBackendShop.h"

namespace vantor::backend::shop {

class ServerShop : public ServerService<IBackendShop> {
 public:
  using ServerService::ServerService;

  void BuyBooster(const std::string& identifier, OnSuccess<Ptr<ShopBuyBoosterResponseData>> onSuccess, OnError onError,
                  bool isCharge) override;
  void BuyCurrency(const std::string& identifier, int shownPrice, OnSuccess<Ptr<ShopBuyCurrencyReponseData>> onSuccess,
                   OnError onError) override;
  void FindAll(OnSuccess<Ptr<FindAllShopItemsResponseData>> onSuccess, OnError onError) override;
  void SpendEmeralds(const std::string& description, const std::string& identifer, int emeralds, OnSuccess<bool> onSuccess,
                     OnError onError) override;
  void SpendREP(const std::string& description, const std::string& identifer, int rep, OnSuccess<bool> onSuccess, OnError onError) override;

 private:
  // The currency must be a form field name that the server knows; the callers here pass "em" and
  // "rep".
  void Spend(const std::string& description, const std::string& identifer, const char* currency, int amount, OnSuccess<bool> onSuccess,
             OnError onError);
};

}  // namespace vantor::backend::shop
