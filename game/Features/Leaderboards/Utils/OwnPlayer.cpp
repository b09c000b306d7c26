/*
 * Reads the player's own name and flag from the game's root context anew at each call, so that
 * context and its player status must exist by then.
 */
#include "game/Features/Leaderboards/Utils/OwnPlayer.h"

#include "game/Features/Flags/Contexts/SelectFlagContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/GameRootContext.h"

namespace vantor::leaderboards {

static Ptr<player::PlayerStatusContext> GetPlayerStatus() { return shell::GameContextBehaviour::Instance->GetGameRootContext()->Player; }

std::string OwnPlayer::GetName() { return GetPlayerStatus()->Name; }

// Gives an empty text while the flags or the current flag are not set.
std::string OwnPlayer::GetFlag() {
  const auto flags = GetPlayerStatus()->Flags.Get();
  return flags && flags->CurrentFlag.Get() ? flags->CurrentFlag->FlagName.Get() : "";
}

}  // namespace vantor::leaderboards
