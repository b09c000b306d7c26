#include "game/Diagnostics/DeveloperWindowContext.h"

#include "engine/Storage/Files.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Diagnostics/CheatMenuContext.h"
#include "game/Diagnostics/Events/CheatAction.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/WindowManager.h"

namespace vantor::diagnostics {

template <class E>
static E Next(E value) {
  const auto& all = ValuesOf<E>();
  const auto place = std::ranges::find(all, value) + 1;
  return place >= all.end() ? all.front() : *place;
}

DeveloperWindowContext::DeveloperWindowContext() {
  LogLevel = LogFactory::GetGlobalLogLevel();
  QualityLevel = shell::QualityManager::GetLevel();
}

void DeveloperWindowContext::NextLogLevel() {
  LogLevel = Next(LogLevel.Get());
  LogFactory::SetGlobalLogLevel(LogLevel);
}

void DeveloperWindowContext::NextQualityLevel() {
  QualityLevel = Next(QualityLevel.Get());
  shell::QualityManager::SetLevel(QualityLevel);
}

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

void DeveloperWindowContext::AddCredits() {
  const auto data = New<AddCreditsData>();
  data->Amount = 1000;
  GetEventManager()->QueueEvent(CheatAction::AddCredits, data);
}

void DeveloperWindowContext::AddEmeralds() {
  const auto data = New<AddEmeraldsData>();
  data->Amount = 100;
  GetEventManager()->QueueEvent(CheatAction::AddEmeralds, data);
}

void DeveloperWindowContext::AddExperience() { GetEventManager()->QueueEvent(CheatAction::AddXP, 100); }

void DeveloperWindowContext::OpenCheats() {
  shell::WindowManager::Instance->OpenWindow(CheatMenuContext::WindowId, New<CheatMenuContext>());
}

}  // namespace vantor::diagnostics
