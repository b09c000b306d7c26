#pragma once
#include "game/Features/SyndicateLog/Data/SyndicateLogItemType.h"

namespace vantor::syndicatelog {

// An entry of the syndicate's log.
struct SyndicateLogItem : Object {
  int64_t Timestamp = 0;         // Unix seconds
  int64_t TimeoutTimestamp = 0;  // Unix seconds at which an invitation ends
  SyndicateLogItemType ActionType = SyndicateLogItemType::Undefined;
  std::vector<std::string> MessageTokens;  // for the placeholders of its message
  std::string RequestId;                   // of a request for units
  std::string InvitationId;
  std::map<std::string, int> Units;  // by type
  std::string ScreenName;            // of the player that the entry is about
  std::string PlayerId;

  bool IsUserApplication() const { return ActionType == SyndicateLogItemType::Applied; }
  bool IsSyndicateInvitation() const { return ActionType == SyndicateLogItemType::Invited; }
  bool IsUnitRequest() const {
    return ActionType == SyndicateLogItemType::UnitsRequested || ActionType == SyndicateLogItemType::MyUnitsRequest;
  }
  bool IsUnitsSent() const { return ActionType == SyndicateLogItemType::UnitsSent; }
  bool IsUnitsGiven() const { return ActionType == SyndicateLogItemType::UnitsGiven; }
};

}  // namespace vantor::syndicatelog
