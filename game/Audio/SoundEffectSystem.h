#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/Selection/Events/SelectionEvents.h"

namespace vantor::shop {
struct BoosterBoughtData;
}

namespace vantor::audio {

// Plays sounds for buttons and, once the HQ has first loaded, for game events.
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
  bool soundsEnabled = true;  // off while travelling to and from another player's HQ, whose achievements are not news
};

}  // namespace vantor::audio
