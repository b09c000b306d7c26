/*
 * Sets up a game whose backend gives prepared answers and whose events are recorded by name. A
 * test changes the answers, calls Start once with the systems it needs, and then uses Send to
 * queue an event, run a frame and get back the names of what followed. Components of the player
 * are read with Get.
 */
#pragma once
#include "engine/Core/TextFormat.h"
#include "engine/Scene/World.h"
#include "game/Features/Features.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowManager.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

// A game with some of its systems, before a server whose answers are recorded.
class PlayerFixture : public testing::Test {
 protected:
  PlayerFixture() {
    RegisterFeatures();
    const auto host = SceneObject::Create("Game");
    host->Add<shell::GameBehaviour>();
    host->Add<shell::WindowManager>();
    shell::GameBehaviour::Instance->SetGame(game);
    game->EventManager->RegisterListener(core::EventDelegate(recorder.Get(), &Recorder::OnEvent));

    backend->PlayerId = 7;
    backend->Game->Values["ranks"] = "[100, 200, 300, 400]";
    // Values are kept as JSON text, so a string carries its own quotes inside the C++ ones.
    backend->User->Values = {{"flag", "\"usa\""}, {"account_version", "\"1.2.2\""}};
    SetAccount(4000, 50, 5, 2);
    backend->Answers["user/counters"] =
        R"({"counter.op_points": 90, "player.league_op": 30, "counter.cr_gained": 1000, "counter.burns": 7})";
  }
  // This body runs before the members are destroyed, so the scene is cleared while the game, the
  // recorder and the backend still exist.
  ~PlayerFixture() override { World::Clear(); }

  // Only replaces the prepared answer; the game learns of it with its next request. Doubled braces
  // come out as single ones, and credits of 4000 are sent as 4000.9, with a fraction.
  void SetAccount(int credits, int emeralds, int typ, int rep, int level = 2, int experience = 40) {
    backend->Answers["user/get"] = Format(R"({{"id": 7, "screen_name": "Robin", "lang": "de", "league": {{"id": 3, "level": 4}}, )"
                                          R"("account": {{"cr": {0}.9, "em": {1}, "typ": {2}, "rep": {3}, "lvl": {4}, "exp": {5}}}}})",
                                          credits, emeralds, typ, rep, level, experience);
  }

  template <class... Systems>
  void Start() {
    (game->AddSystem<Systems>(), ...);
    game->StartGame(New<core::AttributeTable>(core::AttributeTable{{"Vantor.Backend", Ptr<IBackend>(backend)}}));
    Step();
  }
  void Step(int frames = 1) {
    for (int i = 0; i < frames; ++i) World::Step(1 / 30.f);
  }
  // All that follows from the event, by the names of the events.
  template <class... Data>
  std::vector<std::string> Send(core::EventWith<std::type_identity_t<Data>...> event, Data... data) {
    // Clearing first limits the result to this event. Just one frame is run, so whatever comes
    // later has to be awaited with Step and read from the recorder.
    recorder->Events.clear();
    game->EventManager->QueueEvent(event, std::move(data)...);
    Step();
    return recorder->Events;
  }

  // The experience stays at its default of 40, so the level in the answer alone decides.
  std::vector<std::string> ReachLevel(int level) {
    SetAccount(0, 0, 0, 0, level);
    return Send(player::PlayerAction::UpdateExperience);
  }
  template <class T>
  Ptr<T> Get() const {
    return game->EntityManager->GetComponent<T>(player::PlayerEntity::Id);
  }

  struct Recorder : Object {
    std::vector<std::string> Events;
    void OnEvent(const core::GameEvent& event) { Events.push_back(event.EventType.ToText()); }
  };
  Ptr<Recorder> recorder = New<Recorder>();
  Ptr<core::Game> game = New<core::Game>();
  Ptr<RecordedBackend> backend = New<RecordedBackend>();
};

}  // namespace vantor::test
