/*
 * Connects the controls of the settings tab with the stored options, the quality level and the
 * language. A choice is passed on to its owner first, and then the controls are read back from
 * there, so the buttons show what was kept and not merely what was pressed. The volumes work the
 * other way round: the property changes first and its Changed handler stores the value. Groups of
 * buttons are set through Choose, which takes the index of the one to switch on.
 */
#include "game/Features/Options/Contexts/GameOptionsOptionsContext.h"

#include "engine/Net/Browser.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/Localization.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/Options/Utils/Choices.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/SupportContext.h"

namespace vantor::options {

using backend::ServerSettings;

FIELDS_OF(GameOptionsOptionsContext, BASE(GameContext), MusicVolume, SfxVolume, LeftHanded, RightHanded, UsSound, DeSound, BarsAll, BarsFew,
          BarsNone, SelectedLanguage, SelectedLanguageFlag, IsLanguageSelectionActive, HasFacebookPage, HasTwitterPage, SupportContext,
          SelectHandedness, SelectUsSound, SelectDeSound, SelectBars, QualityLow, QualityMedium, QualityHigh, SelectQuality, OnNextLanguage,
          OnPreviousLanguage, OnPlayIntroVideo, OpenURL, OnFBButtonClicked, OnTwitterButtonClicked)

GameOptionsOptionsContext::~GameOptionsOptionsContext() = default;

GameOptionsOptionsContext::GameOptionsOptionsContext() : SupportContext(AddSubContext<ui::SupportContext>()) {
  // With a single language there is nothing to turn to, so the selection is inactive.
  IsLanguageSelectionActive = Localization::SupportedLanguages.size() > 1;
  HasFacebookPage = !ServerSettings::Current().FacebookPage.empty();
  HasTwitterPage = !ServerSettings::Current().TwitterPage.empty();
  Refresh();
  // Attached only after Refresh, so that loading the stored volumes into the new properties does
  // not store them again.
  MusicVolume.Changed.Add(this, &GameOptionsOptionsContext::OnMusicVolumeChanged);
  SfxVolume.Changed.Add(this, &GameOptionsOptionsContext::OnSfxVolumeChanged);
}

void GameOptionsOptionsContext::Refresh() {
  MusicVolume = OptionsStorage::GetAudioVolume(AudioChannelType::Music);
  SfxVolume = OptionsStorage::GetAudioVolume(AudioChannelType::Sound);
  // A bool serves as the index here: false is 0 and picks LeftHanded, true is 1 and picks
  // RightHanded. The order in the list matters.
  Choose(OptionsStorage::IsRightHanded(), {&LeftHanded, &RightHanded});
  Choose(OptionsStorage::GetSirenSounds().empty(), {&UsSound, &DeSound});
  // The list follows the numbers of StatusBarStyle and therefore runs from none to all, unlike the
  // order of the fields in the header.
  Choose(static_cast<int>(OptionsStorage::GetStatusBarStyle()), {&BarsNone, &BarsFew, &BarsAll});
  // The quality levels count from 1 and the list from 0, so level 1 gives index 0, which is
  // QualityLow.
  Choose(static_cast<int>(shell::QualityManager::GetLevel()) - 1, {&QualityLow, &QualityMedium, &QualityHigh});
  ResetLanguage();
}

void GameOptionsOptionsContext::OnMusicVolumeChanged() { OptionsStorage::SetAudioVolume(AudioChannelType::Music, MusicVolume); }
void GameOptionsOptionsContext::OnSfxVolumeChanged() { OptionsStorage::SetAudioVolume(AudioChannelType::Sound, SfxVolume); }

// The ring menu is laid out for one hand, so the kept one is dropped.
void GameOptionsOptionsContext::SelectHandedness(const std::string& direction) {
  OptionsStorage::SetHandedness(direction);
  shell::WindowManager::Instance->RemoveDisableUIScene("ringmenu");
  Refresh();
}

void GameOptionsOptionsContext::SelectSirens(const std::string& sounds) {
  OptionsStorage::SetSirenSounds(sounds);
  Refresh();
}

void GameOptionsOptionsContext::SelectBars(int style) {
  OptionsStorage::SetStatusBarStyle(static_cast<StatusBarStyle>(style));
  Refresh();
}

void GameOptionsOptionsContext::SelectQuality(int level) {
  shell::QualityManager::SetLevel(static_cast<shell::QualityLevel>(level));
  Refresh();
}

void GameOptionsOptionsContext::ResetLanguage() {
  SelectedLanguage = Localization::GetLanguage();
  SelectedLanguageFlag = GetLanguageFlag(SelectedLanguage);
}

void GameOptionsOptionsContext::TurnLanguage(int steps) {
  const auto& languages = Localization::SupportedLanguages;
  const auto count = std::ssize(languages);
  const auto place = std::ranges::find(languages, SelectedLanguage.Get()) - languages.begin();
  // An unknown language is found at the end, where place equals count, and nothing changes. An
  // empty list stops here too, before the division by count.
  if (place == count) return;
  // Adding count keeps the left side of % from going negative when turning back from the first
  // entry: with three languages, place 0 and steps -1, (0 - 1 + 3) % 3 is 2, the last one.
  Localization::SetLanguage(languages[static_cast<size_t>((place + steps + count) % count)]);
  ResetLanguage();
}

std::string GameOptionsOptionsContext::GetLanguageFlag(const std::string& language) {
  static const std::map<std::string, std::string> flags{{"English", "uk"},        {"French", "frankreich"}, {"Spanish", "spanien"},
                                                        {"Dutch", "niederlande"}, {"Italian", "italien"},   {"Polish", "polen"}};
  const auto found = flags.find(language);
  // A language without a row gets this flag, so a newly supported one needs its own entry above.
  return found == flags.end() ? "deutschland" : found->second;
}

// Differs from GetLanguageFlag for English alone, which gets "usa" instead of "uk".
std::string GameOptionsOptionsContext::GetLanguageFlagForFlagUpdate(const std::string& language) {
  return language == "English" ? "usa" : GetLanguageFlag(language);
}

void GameOptionsOptionsContext::OnPlayIntroVideo() { shell::IntroVideoContext::PlayIntroVideo(); }
void GameOptionsOptionsContext::OpenURL(const std::string& url) { Browser::Open(url); }
void GameOptionsOptionsContext::OnFBButtonClicked() { OpenURL(ServerSettings::Current().FacebookPage); }
void GameOptionsOptionsContext::OnTwitterButtonClicked() { OpenURL(ServerSettings::Current().TwitterPage); }

}  // namespace vantor::options
