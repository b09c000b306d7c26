#include "game/Shell/Storage/StorageBehaviour.h"

#include "engine/Scene/Time.h"
#include "engine/Storage/CheckedFile.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Saving.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::shell {

void StorageBehaviour::OnLateUpdate() {
  constexpr double secondsToNextAttempt = 10;
  if (Time::RealNow() >= nextAttemptAt) try {
      Preferences::Save();
    } catch (const std::exception& error) {
      core::Saving::ReportFailure(error);
      nextAttemptAt = Time::RealNow() + secondsToNextAttempt;
    }
  if (!LoadingSystem::IsHQLoaded || SceneManager::Instance->LoadingScreenManager->IsShown()) return;  // a change of scene closes dialogs
  if (core::Saving::HasFailed && !std::exchange(hasWarned, true)) WindowUtils::ShowInformationDialog("Error.Title", "Error.NotSaved");
  if (!CheckedFile::TakeDamagedFiles().empty())
    WindowUtils::ShowInformationDialog("Error.Title", "Error.SaveDamaged", nullptr, Files::Persistent().GetRoot().string());
}

}  // namespace vantor::shell
