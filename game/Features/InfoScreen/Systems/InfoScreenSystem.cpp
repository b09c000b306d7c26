#include "game/Features/InfoScreen/Systems/InfoScreenSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Core/Localization.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::infoscreen {

using backend::MessageErrorCodes;
using backend::auth::AuthStorage;
using ui::MenuBarUIEvent;

static constexpr int priorityCount = 5;
static constexpr int64_t secondsBetweenRteScreens = 18 * 3600;
static constexpr const char* rteTimestampKey = "last_rte_screen_timestamp";
// The season of the counters, and the counters of both lists.
static constexpr const char* progressKeys[] = {"info_screen_season", "info_screen_start_progress", "info_screen_rte_progress"};

void InfoScreenSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(InfoScreenEvent::OpenInfoScreen, &InfoScreenSystem::OnOpenInfoScreen);
  Listen(InfoScreenEvent::CheckForRteInfoScreen, &InfoScreenSystem::OnCheckForRteInfoScreen);
  Listen(InfoScreenEvent::CheckForEmergencyInfoScreen, &InfoScreenSystem::OnCheckForEmergencyInfoScreen);
  Listen(InfoScreenEvent::ResetCheat, &InfoScreenSystem::OnResetCheat);
}

// --- The server's settings

std::optional<int> InfoScreenSystem::ReadNumber(const std::string& key) const {
  Value value;
  if (!Backend->BackendSettings->TryGetKeyValue(key, value)) return {};
  try {
    return FromText<int>(value.ToText());
  } catch (const FormatError&) {
    return {};
  }
}

std::optional<InfoScreenSystem::Settings> InfoScreenSystem::ReadSettings(ScreenType type) const {
  const auto season = ReadNumber("INFO_SCREEN_SAISON"), repeat = ReadNumber("INFO_SCREEN_REPEAT");
  constexpr int mostRepeats = 999;  // a counter has room for that many in each of its digits
  if (!season || !repeat || *repeat < 1 || *repeat > mostRepeats) return {};
  Settings settings{*season, *repeat, {}};
  for (int place = 1; place <= priorityCount; ++place) {
    const auto start = ReadNumber(Format("INFO_SCREEN_START_PRIORITY_{0:00}", place));
    const auto rte = ReadNumber(Format("INFO_SCREEN_RTE_PRIORITY_{0:00}", place));
    if (!start || !rte) return {};
    settings.Screens.push_back(std::clamp(type == ScreenType::Rte ? *rte : *start, 0, EmergencyNumber));
  }
  return settings;
}

bool InfoScreenSystem::ShowInfoScreenThisSeason(int screenNumber) const {
  return !IsScreenNumberBlocked(screenNumber) && ReadNumber("INFO_SCREEN_EVENT_BUTTON") == 1;
}

std::string InfoScreenSystem::GetEmergencyScreenText() const {
  const auto language = ToUpper(Localization::GetLanguage());
  Value text;
  for (const auto& name : {language, std::string("ENGLISH")})
    if (Backend->BackendSettings->TryGetKeyValue("EMERGENCY_SCREEN_TEXT_" + name, text)) return text.ToText();
  Logger(this).LogError("Server | No emergency text found in custom settings");
  return "";
}

// Nobody is offered what he has, or can't build yet.
static bool IsPointless(int screenNumber) {
  const auto canBuild = [](const char* typeId) {
    const auto& backend = *InfoScreenSystem::Instance->Backend;
    const auto isUnlocked = [&](const auto& type) {
      return type->TypeId == typeId && type->Levels.front().RequiredConstructionLevel <= backend.HqLevel->GetCurrentHQLevel();
    };
    return std::ranges::any_of(backend.ConstructionTypes->GetConstructionTypes(), isUnlocked) &&
           !constructions::ConstructionSystem::Instance->HasConstruction(typeId);
  };
  const auto isOnFacebook = [] { return !AuthStorage::FB_PlayerID.Get().empty(); };
  switch (screenNumber) {
    case 1:
      return !canBuild("B_DEPOT_F_CAR_LB") || !canBuild("B_DEPOT_R_CAR_RB");
    case 2:
      return !canBuild("B_DEV");
    case 3:
      return !canBuild("B_DEPOT_R_CAR_SH");
    case 5:
      return isOnFacebook() || AuthStorage::IsConnectedToQsr() || !AuthStorage::GC_PlayerID.Get().empty();
    case 6:
      return isOnFacebook();
    case InfoScreenSystem::EmergencyNumber:
      return InfoScreenSystem::Instance->GetEmergencyScreenText().empty();
    default:
      return false;
  }
}

bool InfoScreenSystem::IsScreenNumberBlocked(int screenNumber) {
  const bool isKnown = screenNumber <= 6 || screenNumber == SeasonInfoNumber || screenNumber == EmergencyNumber;
  return !TutorialState::Allows(Gate::News) || !isKnown || IsPointless(screenNumber);
}

// --- Which screen is next

bool InfoScreenSystem::IsReady() const {
  if (openRequests > 0) Logger(this).LogError("Registry change from last info screen not finished yet!");
  return openRequests == 0;
}

void InfoScreenSystem::OnOpenInfoScreen(ScreenType type) {
  if (!IsReady()) return;
  const auto settings = ReadSettings(type);
  if (!settings) return Logger(this).LogError("Server | backend custom settings for Info Screen System are missing or corrupt");
  openRequests = static_cast<int>(progress.size());
  hasFailed = false;
  for (size_t i = 0; i < progress.size(); ++i) {
    const auto onRead = [=, this](int64_t value) {
      progress[i] = std::max<int64_t>(value, 0);
      if (--openRequests == 0 && !hasFailed) Decide(*settings, type);
    };
    Backend->UserRegistry->GetOrDefault<int64_t>(progressKeys[i], Then(onRead), Failed());
  }
}

void InfoScreenSystem::Decide(const Settings& settings, ScreenType type) {
  auto& [season, startProgress, rteProgress] = progress;
  if (std::exchange(season, settings.Season) != settings.Season) startProgress = rteProgress = 0;
  const bool hasList = type == ScreenType::Start || type == ScreenType::Rte;
  if (const int screen = hasList ? ChooseScreen(settings, type == ScreenType::Rte ? rteProgress : startProgress) : 0)
    EventManager->QueueEvent(MenuBarUIEvent::OpenInfoScreenNumber, screen);
  for (size_t i = 0; i < progress.size(); ++i) Backend->UserRegistry->Put(progressKeys[i], progress[i]);
}

// The counter has a digit for each place of the list, from 0 to Repeat.
int InfoScreenSystem::ChooseScreen(const Settings& settings, int64_t& progress) {
  const int base = settings.Repeat + 1;
  int64_t one = 1;
  for (const int screen : settings.Screens) {
    if (!IsScreenNumberBlocked(screen) && progress / one % base < settings.Repeat) {
      progress += one;
      return screen;
    }
    one *= base;
  }
  return 0;
}

// A failed request must count as finished too, or no screen could be opened for the rest of the game.
backend::OnError InfoScreenSystem::Failed() {
  return Then([this, report = Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX)](const auto& error) {
    --openRequests;
    hasFailed = true;
    report(error);
  });
}

void InfoScreenSystem::OnCheckForRteInfoScreen() {
  const auto onRead = [this](int64_t last) {
    const auto now = ServerTime::UnixTimestamp();
    if (now - last <= secondsBetweenRteScreens) return;
    EventManager->QueueEvent(InfoScreenEvent::OpenInfoScreen, ScreenType::Rte);
    Backend->UserRegistry->Put(rteTimestampKey, now);
  };
  Backend->UserRegistry->GetOrDefault<int64_t>(rteTimestampKey, Then(onRead), {});
}

void InfoScreenSystem::OnCheckForEmergencyInfoScreen() {
  if (ReadNumber("INFO_SCREEN_EMERGENCY") == 1 && !IsScreenNumberBlocked(EmergencyNumber))
    EventManager->QueueEvent(MenuBarUIEvent::OpenInfoScreenNumber, EmergencyNumber);
}

void InfoScreenSystem::OnResetCheat() {
  if (!IsReady()) return;
  for (const auto& key : {progressKeys[0], rteTimestampKey}) Backend->UserRegistry->Put<int64_t>(key, 0);
}

}  // namespace vantor::infoscreen
