/*
 * Holds the state that the settings tab shows and the handlers that its controls call. Refresh
 * fills the volumes, button groups and language from what is stored, and the Select methods store
 * a choice and then refresh. The flags for the web pages and the language selection are set once,
 * in the constructor.
 */
#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::ui {
class SupportContext;
}

namespace vantor::options {

// The settings tab. Each setting is stored and takes effect as soon as its control changes.
class GameOptionsOptionsContext : public GameContext {
 public:
  GameOptionsOptionsContext();
  ~GameOptionsOptionsContext() override;

  Property<float> MusicVolume, SfxVolume;
  // In this group and the three below, one flag is meant to be set at a time, so change them
  // through the Select methods and not singly.
  Property<bool> LeftHanded, RightHanded;
  Property<bool> UsSound, DeSound;
  Property<bool> BarsAll, BarsFew, BarsNone;
  Property<bool> QualityLow, QualityMedium, QualityHigh;
  Property<std::string> SelectedLanguage, SelectedLanguageFlag;
  Property<bool> IsLanguageSelectionActive;
  Property<bool> HasFacebookPage, HasTwitterPage;
  Ptr<ui::SupportContext> SupportContext;

  void Refresh();  // shows what is stored
  void ResetLanguage();
  void SelectHandedness(const std::string& direction);
  void SelectUsSound() { SelectSirens("_US"); }
  void SelectDeSound() { SelectSirens(""); }
  void SelectBars(int style);     // a StatusBarStyle
  void SelectQuality(int level);  // a QualityLevel
  void OnNextLanguage() { TurnLanguage(1); }
  void OnPreviousLanguage() { TurnLanguage(-1); }
  void OnPlayIntroVideo();
  void OpenURL(const std::string& url);
  void OnFBButtonClicked();
  void OnTwitterButtonClicked();
  static std::string GetLanguageFlag(const std::string& language);
  static std::string GetLanguageFlagForFlagUpdate(const std::string& language);
  FIELDS_IN_SOURCE(GameOptionsOptionsContext)

 private:
  void OnMusicVolumeChanged();
  void OnSfxVolumeChanged();
  void SelectSirens(const std::string& sounds);
  // Moves by 1 or -1 through the supported languages and wraps around at both ends.
  void TurnLanguage(int steps);
};

}  // namespace vantor::options
