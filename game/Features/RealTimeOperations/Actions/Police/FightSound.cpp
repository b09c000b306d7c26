/*
 * Starts one of two clips, with even chances, whenever no earlier clip is held, so it can be
 * called on every update.
 */
#include "game/Features/RealTimeOperations/Actions/Police/FightSound.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/Random.h"

namespace vantor::realtimeoperations {

void FightSound::KeepPlaying(SceneObject& fighter) {
  if (!sound) sound = AudioUtils::OnPlay3DSound(&fighter, core::Random::Chance(.5f) ? "fistfight01" : "fistfight02");
}

}  // namespace vantor::realtimeoperations
