/*
 * Answers the settings interface from one local copy of the registry data, without asking the
 * server again. Init must succeed first: until then the numeric getters return 0 and the custom
 * values are empty. The numeric getters read settings directly, while the two key lookups use
 * customValues, which Init rebuilds from the same data.
 */
#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Settings/GameRegistrySettingsData.h"
#include "game/Backend/Settings/IBackendSettings.h"

namespace vantor::backend::settings {

class ServerBackendSettings : public ServerService<IBackendSettings> {
 public:
  using ServerService::ServerService;

  Value GetKeyValue(const std::string& key) const override;
  bool TryGetKeyValue(const std::string& key, Value& value) const override;
  float GetMaxTimebonusCreditsFactor() const override { return settings.RTESettings.TimebonusFactorCredits; }
  float GetMaxTimebonusOPFactor() const override { return settings.RTESettings.TimebonusFactorOP; }
  float GetAELockTimeSec() const override { return settings.Locks.AELockTimeSec; }
  int GetSyndicateMinHqLevel() const override { return settings.Syndicate.MinHqLevel; }
  int GetSyndicatMinDepotLevel() const override { return settings.Syndicate.MinDepotLevel; }
  int GetSyndicatMaxMembersCount() const override { return settings.Syndicate.MaxMemberCount; }
  // The registry counts days and the caller wants seconds: 3 days give 3 * 86400 = 259200. The
  // int64_t factor widens the product, which would overflow a 32-bit int from 24856 days on.
  int64_t GetSyndicateInvitationTimeoutInSeconds() const override { return settings.Syndicate.ApplicationExpireDays * int64_t{86400}; }
  int GetLeagueMinHqLevel() const override { return settings.League.MinHqLevel; }
  void Init(OnSuccess<> onSuccess, OnError onError) override;

 private:
  GameRegistrySettingsData settings;
  // Derived from settings.CustomValues, so both must be replaced together.
  std::map<std::string, Value> customValues;
};

}  // namespace vantor::backend::settings
