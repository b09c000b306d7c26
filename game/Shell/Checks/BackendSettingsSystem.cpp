#include "game/Shell/Checks/BackendSettingsSystem.h"

#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"
#include "engine/Storage/Device.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/FatalError.h"

namespace vantor::shell {

void BackendSettingsSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(BackendSettingsAction::InitBackendSettingsLevel, &BackendSettingsSystem::OnInit);
}

void BackendSettingsSystem::OnInit() {
  Backend->BackendSettings->Init(Then(&BackendSettingsSystem::OnBackendSuccess),
                                 Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_REGISTRY));
}

void BackendSettingsSystem::OnBackendSuccess() {
  const auto minimum = Backend->BackendSettings->GetKeyValue("MIN_VERSION").ToText();
  if (minimum.empty()) Console::Print("No application min. version defined on server");
  if (CheckApplicationVersionAgainstRequirement(minimum)) EventManager->QueueEvent(BackendSettingsAction::BackendSettingsInitialized);
}

bool BackendSettingsSystem::CheckApplicationVersionAgainstRequirement(std::string_view minimum) {
  const auto& version = Device::Current().ApplicationVersion;
  const bool isOlder = IsOlder(version, minimum);
  if (!minimum.empty())
    Console::Print(
        Format("Min. version '{0}' is {1} app version '{2}'", minimum, isOlder ? "greater than" : "lesser than or equal", version));
  if (!isOlder) return true;
  FatalError::ShowOutdated();
  return false;
}

static std::vector<int> ReadVersion(std::string_view version) {
  std::vector<int> numbers;
  for (const auto& part : Split(version, '.')) numbers.push_back(ParseNumber<int>(part).value_or(0));
  while (!numbers.empty() && numbers.back() == 0) numbers.pop_back();
  return numbers;
}

bool BackendSettingsSystem::IsOlder(std::string_view version, std::string_view minimum) {
  return ReadVersion(version) < ReadVersion(minimum);
}

}  // namespace vantor::shell
