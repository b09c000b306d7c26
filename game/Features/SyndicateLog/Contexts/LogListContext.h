#pragma once
#include "game/Features/SyndicateLog/Contexts/SyndicateUnitContexts.h"
#include "game/Features/SyndicateLog/Data/SyndicateLogItemType.h"

namespace vantor::syndicatelog {

// An entry of the syndicate's log.
class LogItemContext : public GameContext {
 public:
  std::string UnitRequestId, InvitationId;

  Property<std::string> Message, Nick, PlayerId;
  Property<int64_t> Timestamp, TimeoutTimestamp;  // server time in seconds
  Property<float> ElapsedTime;
  Property<SyndicateLogItemType> ActionType;
  Collection<Ptr<LogSyndicateUnitContext>> RequestedUnits, SentUnits;

  Property<bool> IsUnitsRequest, IsNotMyUnitsRequest, IsUserApplication, IsSyndicateInvitation, IsUnitsSent, IsUnitsGiven;
  Property<bool> Show{true};
  Property<bool> ShowUnitsRequestPanel, ShowUnitsSentPanel, ShowUserApplicationPanel, ShowSyndicateInvitationPanel;
  Property<bool> IsUserApplicationPanelInteractive{true}, CanPlayerCurrentlyAcceptInvitations, HasSyndicate;
  FIELDS(LogItemContext, BASE(GameContext), Message, Nick, PlayerId, Timestamp, TimeoutTimestamp, ElapsedTime, ActionType, RequestedUnits,
         SentUnits, IsUnitsRequest, IsNotMyUnitsRequest, IsUserApplication, IsSyndicateInvitation, IsUnitsSent, IsUnitsGiven, Show,
         ShowUnitsRequestPanel, ShowUnitsSentPanel, ShowUserApplicationPanel, ShowSyndicateInvitationPanel,
         IsUserApplicationPanelInteractive, CanPlayerCurrentlyAcceptInvitations, HasSyndicate)
};

class LogListContext : public GameContext {
 public:
  Collection<Ptr<LogItemContext>> Entries;  // the newest first
  Property<bool> HasSyndicate;
  FIELDS(LogListContext, BASE(GameContext), Entries, HasSyndicate)
};

}  // namespace vantor::syndicatelog
