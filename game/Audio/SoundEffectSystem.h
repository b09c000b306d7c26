#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/Selection/Events/SelectionEvents.h"

namespace vantor::shop {
struct BoosterBoughtData;
}

namespace vantor::audio {

// Lets buttons be heard, and events once the HQ has been loaded for the first time.
class SoundEffectSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 private:
  void OnSystemsInitialized() { isReady = true; }
  void OnButtonClicked();
  void OnEventWithSound(const core::GameEvent& event);
  void OnBoosterBought(const Ptr<shop::BoosterBoughtData>& data);
  void OnAchievementReached();
  void OnTravelStarted() { soundsEnabled = false; }
  void OnTravelFinished() { soundsEnabled = true; }
  void OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data);
  void OnSetAmbientSoundsEnabled(bool isEnabled);

  std::string ChooseSelectionSound(int entityId) const;

  bool isReady = false;
  bool soundsEnabled = true;  // not on the way to another player's HQ and back: its achievements are no news
};

}  // namespace vantor::audio
