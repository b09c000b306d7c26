#include "game/Features/Compensation/Systems/CompensationSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Core/Localization.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Compensation/Events/CompensationEvent.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::compensation {

using backend::MessageErrorCodes;

static const char* const registryKey = "last_tech_problem_timestamp";
static constexpr int mostVerticopters = 50;  // of each kind. Every one is a request, and whoever types a number can slip.

void CompensationSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  Logger(this).LogInfo("[CompensationSystem.Init]");
  BackendSystem::Init(configuration);
  Listen(CompensationEvent::Init, &CompensationSystem::OnInit);
}

void CompensationSystem::DeInit() {
  Logger(this).LogInfo("[CompensationSystem.DeInit]");
  BackendSystem::DeInit();
}

void CompensationSystem::OnInit() {
  const auto onRead = [this](int64_t lastAnnouncement) {
    Check(lastAnnouncement);
    EventManager->QueueEvent(CompensationEvent::Initialized);
  };
  Backend->UserRegistry->GetOrDefault<int64_t>(registryKey, Then(onRead), Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

// Whoever joins while an announcement stands came after the problem. All others are remembered by the time at which they were first here,
// so that the next one reaches them.
void CompensationSystem::Check(int64_t lastAnnouncement) {
  const auto announcement = ParseNumber<int64_t>(GetSetting("TECH_PROBLEMS_LAST_TIMESTAMP"));
  if (announcement.value_or(0) <= 0) {
    if (lastAnnouncement <= 0) Backend->UserRegistry->Put(registryKey, ServerTime::UnixTimestamp());
    return;
  }
  const int verticopters = std::clamp(ParseNumber<int>(GetSetting("TECH_PROBLEMS_BONUS_VERTICOPTERS")).value_or(0), 0, mostVerticopters);
  const bool isNews = lastAnnouncement > 0 && *announcement > lastAnnouncement;
  const bool hasContent = verticopters > 0 || !GetSetting("TECH_PROBLEMS_ACCOUNT_RESET").empty();
  if (isNews && hasContent) RewardBonusVerticopters(verticopters);
  Backend->UserRegistry->Put(registryKey, *announcement);
}

void CompensationSystem::RewardBonusVerticopters(int count) {
  const auto onGiven = [=, this, missing = std::make_shared<int>(1 + 2 * count)] {
    if (--*missing > 0) return;
    EventManager->QueueEvent(inventory::InventoryAction::UpdateInventory);
    WindowUtils::ShowInformationDialog(count > 0 ? "Compensation.Title" : "Information.Title", GetCompensationMessage(count));
  };
  for (int i = 0; i < count; ++i)
    for (const std::string unit : {"S_CAR_RH_FREE", "S_CAR_LH_FREE"})
      Do({.Name = "give " + unit + " number " + std::to_string(i + 1),
          .ErrorCode = MessageErrorCodes::BACKEND_SHOP_BUY,
          .Answered = onGiven},
         [=, this](const auto& onDone, const auto& onError) { Backend->Shop->BuyBooster(unit, onDone, onError, true); });
  onGiven();
}

std::string CompensationSystem::GetCompensationMessage(int verticopters) const {
  const auto accountReset = GetSetting("TECH_PROBLEMS_ACCOUNT_RESET");
  if (verticopters == 0) return core::LocalizationFormatter::Unchanged(accountReset);
  const auto pattern = Localization::Get(accountReset.empty() ? "Compensation.Default" : "Compensation.AccountReset");
  try {
    return core::LocalizationFormatter::Unchanged(Format(pattern, verticopters, accountReset));
  } catch (const FormatError&) {
    return core::LocalizationFormatter::Unchanged(pattern);
  }
}

std::string CompensationSystem::GetSetting(const char* key) const {
  Value value;
  return Backend->BackendSettings->TryGetKeyValue(key, value) ? value.ToText() : "";
}

}  // namespace vantor::compensation
