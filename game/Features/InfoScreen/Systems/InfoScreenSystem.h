#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/InfoScreen/Data/ScreenType.h"

namespace vantor::infoscreen {

// Decides which announcement the player gets to see. The server's settings switch and order them; how often each was shown
// is kept with the player's account.
class InfoScreenSystem : public BackendSystemSingleton<InfoScreenSystem> {
 public:
  static constexpr int SeasonInfoNumber = 20, EmergencyNumber = 21;

  bool ShowInfoScreenThisSeason(int screenNumber) const;
  std::string GetEmergencyScreenText() const;
  static bool IsScreenNumberBlocked(int screenNumber);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(InfoScreenSystem, BASE(BackendSystem))

 private:
  struct Settings {
    int Season = 0;
    int Repeat = 0;            // how often each screen is shown in a season
    std::vector<int> Screens;  // the most important first
  };

  void OnOpenInfoScreen(ScreenType type);
  void OnCheckForRteInfoScreen();
  void OnCheckForEmergencyInfoScreen();
  void OnResetCheat();

  std::optional<int> ReadNumber(const std::string& key) const;
  std::optional<Settings> ReadSettings(ScreenType type) const;
  bool IsReady() const;
  void Decide(const Settings& settings, ScreenType type);
  static int ChooseScreen(const Settings& settings, int64_t& progress);
  backend::OnError Failed();

  std::array<int64_t, 3> progress{};  // as stored in the player's registry
  int openRequests = 0;               // pending for the current decision; only one runs at a time
  bool hasFailed = false;             // one of those requests failed
};

}  // namespace vantor::infoscreen
