#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::settings {

class IBackendSettings : public Object {
 public:
  // A custom value by name, or an empty value if it is missing. GetKeyValue also logs a warning.
  virtual Value GetKeyValue(const std::string& key) const = 0;
  virtual bool TryGetKeyValue(const std::string& key, Value& value) const = 0;
  // What the quickest operation's rewards are multiplied by.
  virtual float GetMaxTimebonusCreditsFactor() const = 0;
  virtual float GetMaxTimebonusOPFactor() const = 0;
  virtual float GetAELockTimeSec() const = 0;
  virtual int GetSyndicateMinHqLevel() const = 0;
  virtual int GetSyndicatMinDepotLevel() const = 0;
  virtual int GetSyndicatMaxMembersCount() const = 0;
  virtual int64_t GetSyndicateInvitationTimeoutInSeconds() const = 0;
  virtual int GetLeagueMinHqLevel() const = 0;
  virtual void Init(OnSuccess<> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::settings
