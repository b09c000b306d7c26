#pragma once
#include "game/Features/Research/Contexts/KeyValueContext.h"

namespace vantor::backend::research {
struct ServerUnitSettings;
}

namespace vantor::research {

// A row in the research window's list of attributes.
struct UnitAttributeContext : KeyValueContext {
  Property<std::string> Name;  // a text key
  Property<bool> IsCrew, Selected;
  Property<int> NextValue;
  Property<std::string> BonusText;   // with its sign
  Property<float> Share, NextShare;  // relative to the best value, from 0 to 1

  void Set(const std::string& key, int reached, int next, int best);
  FIELDS(UnitAttributeContext, BASE(KeyValueContext), Name, IsCrew, Selected, NextValue, BonusText, Share, NextShare)
};

// The attributes of a vehicle and of its crew at one level.
struct UnitSettingsContext : Context {
  using ServerUnitSettings = backend::research::ServerUnitSettings;

  Collection<Ptr<UnitAttributeContext>> Settings;

  // Vehicle and crew are added one after the other, because they have attributes of the same name.
  void Add(const ServerUnitSettings& next, const ServerUnitSettings& reached, const ServerUnitSettings& best, bool isCrew);
  FIELDS(UnitSettingsContext, BASE(Context), Settings)
};

}  // namespace vantor::research
