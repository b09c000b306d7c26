#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Core/Game.h"

namespace vantor::shell {

// The versions of a player's account that the client knows.
ENUM(AccountVersion, RELEASE_REJECT_0 = 10000, RELEASE_REJECT_1, RELEASE, HOTFIX_2017, PATCH_1_2018, PATCH_2_2018, PATCH_3_2018,
     PATCH_4_2018, HQ7_RELEASE = 10100, HQ7_HOTFIX_1, HQ7_HOTFIX_2, REG_4_PATCH, OKTOBERFEST_2018 = 10200, REG_6_PATCH, REG_6_HOTFIX,
     XMAS_2018 = 10300)

// The host: owns the game and advances it once per frame, before all other behaviours.
class GameBehaviour : public Behaviour {
 public:
  static inline Ref<GameBehaviour> Instance;

  // Raised when the game is replaced, so that followers can take the new managers before any system exists.
  Event<const Ptr<core::Game>&, const Ptr<core::Game>&> GameChanged;  // new, old
  // Raised before the systems are initialised, so that services can add themselves to the configuration.
  Event<const Ptr<core::Game>&, const Ptr<core::IAttributeTable>&> GameStarting;

  int AccountVersionNumber = 0;  // known once the player's status is loaded
  bool UpdatesEnabled = true;

  const Ptr<core::Game>& GetGame() const { return game; }
  void SetGame(Ptr<core::Game> newGame);
  int GetMaxHQLevel() const { return AccountVersionNumber < static_cast<int>(AccountVersion::XMAS_2018) ? 7 : 8; }
  void StartGame();  // starts with all registered systems

  void OnWake() override;
  void OnUpdate() override;
  void OnPause(bool isPaused) override;
  void OnDestroy() override;
  int GetExecutionOrder() const override { return -100; }
  FIELDS(GameBehaviour, BASE(Behaviour))

 private:
  Ptr<core::Game> game;
};

}  // namespace vantor::shell
