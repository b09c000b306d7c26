#pragma once
#include "game/Features/SyndicateLog/Contexts/SyndicateUnitCells.h"
#include "game/Features/SyndicateLog/Contexts/TimedEntryContext.h"
#include "game/Features/SyndicateLog/Data/SyndicateLogItem.h"

namespace vantor::syndicatelog {

// An entry of the syndicate's log, with the buttons that fit its type.
class LogItemContext : public TimedEntryContext {
 public:
  LogItemContext() = default;
  explicit LogItemContext(const SyndicateLogItem& item);

  std::string UnitRequestId, InvitationId;

  Property<std::string> PlayerId;
  Property<int64_t> TimeoutTimestamp;  // server time in seconds
  Property<SyndicateLogItemType> ActionType;
  Collection<Ptr<LogSyndicateUnitContext>> RequestedUnits, SentUnits;

  Property<bool> IsUnitsRequest, IsNotMyUnitsRequest, IsUserApplication, IsSyndicateInvitation, IsUnitsSent, IsUnitsGiven;
  Property<bool> Show{true};
  Property<bool> ShowUnitsRequestPanel, ShowUnitsSentPanel, ShowUserApplicationPanel, ShowSyndicateInvitationPanel;
  Property<bool> IsUserApplicationPanelInteractive{true}, CanPlayerCurrentlyAcceptInvitations, HasSyndicate;

  void Hide() { ShowPanels(false); }
  void Refresh() override;
  void OnOpenShareUnitsButtonClick();
  void OnHideUnitsRequestButtonClick();
  void OnConfirmApplicationButtonClick();
  void OnRejectApplicationButtonClick();
  void OnConfirmInvitationButtonClick();

  FIELDS(LogItemContext, BASE(TimedEntryContext), PlayerId, TimeoutTimestamp, ActionType, RequestedUnits, SentUnits, IsUnitsRequest,
         IsNotMyUnitsRequest, IsUserApplication, IsSyndicateInvitation, IsUnitsSent, IsUnitsGiven, Show, ShowUnitsRequestPanel,
         ShowUnitsSentPanel, ShowUserApplicationPanel, ShowSyndicateInvitationPanel, IsUserApplicationPanelInteractive,
         CanPlayerCurrentlyAcceptInvitations, HasSyndicate, OnOpenShareUnitsButtonClick, OnHideUnitsRequestButtonClick,
         OnConfirmApplicationButtonClick, OnRejectApplicationButtonClick, OnConfirmInvitationButtonClick)

 private:
  void ShowPanels(bool show);
};

}  // namespace vantor::syndicatelog
