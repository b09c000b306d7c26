#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::audio {

// Forwards an operation's events to the music, which is part of the root scene.
class MusicSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
};

}  // namespace vantor::audio
