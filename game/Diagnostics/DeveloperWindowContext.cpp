/*
 * Backs the developer window with switches for logging and quality, dumps to files, and account
 * cheats. The constructor copies the current settings into properties; the Next methods advance a
 * property and then pass it to its owner. Account changes are queued as CheatAction events, which
 * CheatSystem turns into server requests.
 */
#include "game/Diagnostics/DeveloperWindowContext.h"

#include "engine/Storage/Files.h"
#include "game/Core/EnumExtensions.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Diagnostics/CheatMenuContext.h"
#include "game/Diagnostics/Events/CheatAction.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/WindowManager.h"
#include "game/Toolbox/InstanceCounter.h"

namespace vantor::diagnostics {

DeveloperWindowContext::DeveloperWindowContext() {
  LogLevel = LogFactory::GetGlobalLogLevel();
  QualityLevel = shell::QualityManager::GetLevel();
  QualityInfo = shell::QualityManager::GetInfo();
}

void DeveloperWindowContext::NextLogLevel() {
  LogLevel = core::NextValue(LogLevel.Get());
  LogFactory::SetGlobalLogLevel(LogLevel);
}

void DeveloperWindowContext::NextQualityLevel() {
  QualityLevel = core::NextValue(QualityLevel.Get());
  shell::QualityManager::SetLevel(QualityLevel);
  // Read again after SetLevel, since the text shown would otherwise still belong to the previous
  // level.
  QualityInfo = shell::QualityManager::GetInfo();
}

// Writes one line per entity, its number in angle brackets and then its component types, each
// followed by a comma: "<12> A, B, ".
void DeveloperWindowContext::DumpEntities() {
  std::string text;
  const auto& entities = *shell::GameBehaviour::Instance->GetGame()->EntityManager;
  for (const int entity : entities.GetEntities()) {
    text += "<" + std::to_string(entity) + "> ";
    for (const auto& component : entities.GetComponents(entity)) text += TypeName(typeid(*component)) + ", ";
    text += "\n";
  }
  Files::Persistent().Write("entities.txt", text);
}

void DeveloperWindowContext::DumpInstances() {
  toolbox::InstanceCounter::DumpToFile();
  // The snapshot follows the dump, so that the next dump counts from this moment; the other way
  // round there would be no difference left to write.
  toolbox::InstanceCounter::Snapshot();
}

void DeveloperWindowContext::AddCredits(int amount) {
  const auto data = New<AddCreditsData>();
  data->Amount = amount;
  GetEventManager()->QueueEvent(CheatAction::AddCredits, data);
}

void DeveloperWindowContext::AddEmeralds(int amount) {
  const auto data = New<AddEmeraldsData>();
  data->Amount = amount;
  GetEventManager()->QueueEvent(CheatAction::AddEmeralds, data);
}

void DeveloperWindowContext::AddExperience(int amount) { GetEventManager()->QueueEvent(CheatAction::AddXP, amount); }

void DeveloperWindowContext::OpenCheats() {
  shell::WindowManager::Instance->OpenWindow(CheatMenuContext::WindowId, New<CheatMenuContext>());
}

}  // namespace vantor::diagnostics
