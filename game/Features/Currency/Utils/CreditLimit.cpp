#include "game/Features/Currency/Utils/CreditLimit.h"

#include "engine/Core/TextFormat.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Core/Localization.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::currency {

int CreditLimit::GetRoom() {
  const auto owned = player::GetPlayerComponent<CurrencyComponent>();
  return std::max(GetBackend()->HqLevel->GetTotalMaxCredits() - (owned ? owned->Credits : 0), 0);
}

static const char* GetText(int room) { return room > 0 ? "CreditLimit.Text" : "CreditLimit.Full"; }

std::string CreditLimit::GetWarning(int credits) {
  const int room = GetRoom();
  return credits > room ? Localization::Format(GetText(room), FormatValue(room, "N0")) : "";
}

void CreditLimit::Collect(int credits, const Ptr<GameEvent>& collect) {
  const int room = GetRoom();
  if (credits <= room) return shell::GameBehaviour::Instance->GetGame()->EventManager->QueueEvent(*collect);
  WindowUtils::ShowInformationDialog("CreditLimit.Title", GetText(room), collect, FormatValue(room, "N0"), "CreditLimit.Collect",
                                     "CreditLimit.Wait");
}

}  // namespace vantor::currency
