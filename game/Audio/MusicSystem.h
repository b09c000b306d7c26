#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::audio {

// Lets the events of an operation reach its music, which is part of the root scene.
class MusicSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
};

}  // namespace vantor::audio
