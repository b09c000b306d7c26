#include "game/Features/Constructions/Systems/GridSystem.h"

#include "engine/Scene/World.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::constructions {

void GridSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(ConstructionAction::InitMap, &GridSystem::OnInit);
  Listen(ConstructionAction::StartSceneLoading, &GridSystem::OnBackgroundSceneLoading);
  Listen(ConstructionAction::StartSceneLoadingFromEvent, &GridSystem::OnSceneLoadedFromEvent);
}

void GridSystem::OnInit() {
  auto data = New<shell::MapInitializedData>();
  data->Dimensions = Backend->Constructions->GetMapDimensions();
  EventManager->QueueEvent(ConstructionEvent::MapInitialized, data);
}

void GridSystem::OnBackgroundSceneLoading() {
  shell::SceneManager::Instance->StartRoutine(LoadMap(EventManager, ConstructionEvent::SceneLoadedFromRoot));
}

void GridSystem::OnSceneLoadedFromEvent() {
  shell::SceneManager::Instance->StartRoutine(LoadMap(EventManager, ConstructionEvent::SceneLoaded));
}

// The map is added to the HQ's main scene and unloaded with it.
Routine GridSystem::LoadMap(Ptr<core::EventManager> events, EventWith<> whenLoaded) {
  if (const auto old = World::FindScene(BackgroundMap)) World::Unload(old);
  const auto reportProgress = [&](float progress) {
    Logger<GridSystem>().LogInfo("HQ Loading Progress: {0}", progress);
    events->QueueEvent(shell::LoadingEvent::IncreaseProgress, progress);
  };
  reportProgress(0);
  const auto load = World::Load(BackgroundMap, LoadMode::Additive);
  co_await load;
  if (!load->Result) {
    Console::Error(load->Error);
    shell::WindowUtils::ShowRestartDialog("Error.SceneMissing");
    co_return;
  }
  reportProgress(.9f);  // the rest is done by those who wait for the map
  Logger<GridSystem>().LogInfo("HQ Loading finish");
  events->FireImmediately(audio::SoundEffectEvents::SetAmbientSoundsEnabled, false);
  events->QueueEvent(whenLoaded);
}

}  // namespace vantor::constructions
