#include "game/Shell/GameBehaviour.h"

#include "engine/Scene/World.h"
#include "game/Backend/Purchase.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Systems.h"
#include "game/Shell/Settings/GameConfigurationBehaviour.h"

namespace vantor::shell {

void GameBehaviour::OnWake() {
  if (Instance) Logger<GameBehaviour>().LogError("Two singleton instances of GameBehaviour");
  Instance = this;
}

void GameBehaviour::SetGame(Ptr<core::Game> newGame) {
  if (game == newGame) return;
  const auto old = std::exchange(game, std::move(newGame));
  core::Game::Current = game;
  GameChanged(game, old);
}

void GameBehaviour::StartGame() {
  auto newGame = New<core::Game>();
  newGame->SetBlueprintManager(New<core::BlueprintManager>());
  SetGame(newGame);
  const auto loaded = World::Find<GameConfigurationBehaviour>();
  const Ptr<core::IAttributeTable> configuration =
      loaded ? New<core::AttributeTable>(*loaded->GetConfiguration()) : New<core::AttributeTable>();
  GameStarting(game, configuration);
  for (const auto& system : Systems::CreateAll()) game->AddSystem(system);
  game->StartGame(configuration);
}

void GameBehaviour::OnUpdate() {
  if (game && UpdatesEnabled) Ptr(game)->Update(Time::FrameTime());
}

// The application may never be resumed.
void GameBehaviour::OnPause(bool isPaused) {
  if (isPaused) backend::Purchase::SendAll();
}

void GameBehaviour::OnDestroy() {
  if (!game) return;
  backend::Purchase::SendAll();
  game->DestroyGame();
  SetGame(nullptr);
}

}  // namespace vantor::shell
