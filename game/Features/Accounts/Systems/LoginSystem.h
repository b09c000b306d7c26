#pragma once
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/BackendSystem.h"
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs this device in whenever the game starts, and when the player chooses another account.
class LoginSystem : public BackendSystemSingleton<LoginSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  // Whatever has been played goes on until the new login succeeds. Then the game restarts.
  void LogInAnew(const Ptr<ILoginStrategy>& strategy, const std::string& uniqueGameAndUserId, std::function<void()> onUnknown = nullptr);
  FIELDS(LoginSystem, BASE(BackendSystem))

 private:
  void OnAuthenticate();
  void OnChooseAccount();
  void Try();
  void OnAccepted(const Account& account);
  void OnRefused(const Ptr<ErrorResponseData>& error);
  void AskPlayer();
  std::string Explain() const;
  void OnLogin(const Ptr<LoginData>& data);
  void OnAcceptedAnew(const Account& account);

  std::vector<Ptr<ILoginStrategy>> ways;  // into the stored account
  size_t way = 0;                         // the one that is tried
  Ptr<ErrorResponseData> reason;          // the first that the player should know of
  Ptr<ILoginStrategy> newLogin;
};

}  // namespace vantor::accounts
