#pragma once

#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Features/SocialNetwork/Networks/SocialGameService.h"

namespace vantor::socialnetwork {

// Game Center, for the devices that have it in place of Google Play. Signing in hands its signature to the login.
class SocialGameCenter : public SocialGameService {
 public:
  explicit SocialGameCenter(Ptr<core::EventManager> events)
      : SocialGameService(SocialNetworkType::GameCenter, backend::auth::IGameCenter::Instance, std::move(events)) {}

  bool IsLoggedIn() const override { return backend::auth::IGameCenter::Instance->IsConnected(); }
  void Login() override {
    const auto onSignature = Guarded(this, [this](const auto& signature) {
      if (signature) events->QueueEvent(backend::auth::AuthAction::ConnectToGC, signature);
    });
    Connect([=] { backend::auth::IGameCenter::Instance->RequestSignature(onSignature); });
  }
};

}  // namespace vantor::socialnetwork
