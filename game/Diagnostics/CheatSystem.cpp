#include "game/Diagnostics/CheatSystem.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Diagnostics/Events/CheatAction.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Shell/SceneManager.h"

namespace vantor::diagnostics {

using backend::MessageErrorCodes;
using backend::auth::AuthStorage;

void CheatSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(CheatAction::AddCredits, &CheatSystem::OnAddCredits);
  Listen(CheatAction::AddEmeralds, &CheatSystem::OnAddEmeralds);
  Listen(CheatAction::AddXP, &CheatSystem::OnAddXP);
  Listen(CheatAction::CloneUser, &CheatSystem::OnCloneUser);
}

void CheatSystem::OnAddCredits(const Ptr<AddCreditsData>& data) {
  Backend->Cheats->AddCredits(data->Amount, Then(&CheatSystem::UpdateBalance), Backend->DefaultError(MessageErrorCodes::CHEAT_UNAVAILABLE));
}

void CheatSystem::OnAddEmeralds(const Ptr<AddEmeraldsData>& data) {
  Backend->Cheats->AddEmeralds(data->Amount, Then(&CheatSystem::UpdateBalance),
                               Backend->DefaultError(MessageErrorCodes::CHEAT_UNAVAILABLE));
}

void CheatSystem::UpdateBalance() { EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>()); }

void CheatSystem::OnAddXP(int amount) {
  const auto onAdded = [this](const auto&) { EventManager->QueueEvent(player::PlayerAction::UpdateExperience); };
  Backend->Cheats->AddXP(amount, Then(onAdded), Backend->DefaultError(MessageErrorCodes::CHEAT_UNAVAILABLE));
}

// The next start plays the copy.
void CheatSystem::OnCloneUser() {
  const auto onCloned = [](const std::string& uniqueGameAndUserId) {
    AuthStorage::Reset();
    AuthStorage::UniqueGameAndUserId.Set(uniqueGameAndUserId);
    shell::SceneManager::Instance->RestartGame();
  };
  Backend->PlayerStatus->CloneUser(Then(onCloned), Backend->DefaultError(MessageErrorCodes::BACKEND_USER_DOLLY));
}

}  // namespace vantor::diagnostics
