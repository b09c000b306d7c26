#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/Selection/Events/SelectionEvents.h"

namespace vantor::audio {

// Lets events be heard. It is silent until the HQ has been loaded for the first time.
class SoundEffectSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 private:
  void OnSystemsInitialized() { isReady = true; }
  void OnEventWithSound(const core::GameEvent& event);
  void OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data);
  void OnSetAmbientSoundsEnabled(bool isEnabled);

  std::string ChooseSelectionSound(int entityId) const;

  bool isReady = false;
};

}  // namespace vantor::audio
