#include "game/Features/SyndicateLog/Contexts/LogItemContext.h"

#include "engine/Core/TextFormat.h"
#include "game/Core/Localization.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::syndicatelog {

using syndicate::SyndicateSystem;
using syndicate::SyndicateUIEvent;

static std::string GetMessageKey(const SyndicateLogItem& item) {
  const std::string prefix = "SyndicateLog.Type.";
  if (item.IsUnitRequest()) return prefix + "UnitsRequested";
  if (item.IsUnitsSent() || item.IsUnitsGiven()) return prefix + "UnitsLent";
  return prefix + ToName(item.ActionType);
}

static std::string FormatMessage(const SyndicateLogItem& item) {
  const auto key = GetMessageKey(item);
  auto pattern = Localization::Get(key);
  try {
    auto texts = item.MessageTokens;
    std::ranges::replace(texts, std::string("..."), std::string());  // what a request without a message says
    const std::vector<FormatArgument> tokens(texts.begin(), texts.end());
    return Format(pattern, std::span<const FormatArgument>(tokens));
  } catch (const FormatError& error) {
    Logger<LogItemContext>().LogWarning("Loca key missing for {0}. {1}", key, error.what());
    for (const auto& token : item.MessageTokens) pattern += "(" + token + "), ";
    return pattern;
  }
}

LogItemContext::LogItemContext(const SyndicateLogItem& item) : UnitRequestId(item.RequestId), InvitationId(item.InvitationId) {
  if (item.ActionType == SyndicateLogItemType::Undefined) {
    Logger<LogItemContext>().LogWarning("Syndicate log item type is undefined!");
    return;
  }
  Message = FormatMessage(item);
  Nick = item.ScreenName;
  PlayerId = item.PlayerId;
  Timestamp = item.Timestamp;
  TimeoutTimestamp = item.TimeoutTimestamp;
  ActionType = item.ActionType;
  IsUnitsRequest = item.IsUnitRequest();
  IsNotMyUnitsRequest = item.ActionType == SyndicateLogItemType::UnitsRequested;
  IsUserApplication = item.IsUserApplication();
  IsSyndicateInvitation = item.IsSyndicateInvitation();
  IsUnitsSent = item.IsUnitsSent();
  IsUnitsGiven = item.IsUnitsGiven();
  for (const auto& [typeId, count] : item.Units) {
    const auto unit = New<LogSyndicateUnitContext>();
    unit->SetType(typeId);
    unit->Count = count;
    (IsUnitsRequest ? RequestedUnits : SentUnits).Add(unit);
  }
  ShowPanels(true);
}

void LogItemContext::ShowPanels(bool show) {
  Show = show;
  ShowUnitsRequestPanel = show && IsUnitsRequest;
  ShowUnitsSentPanel = show && (IsUnitsSent || IsUnitsGiven);
  ShowUserApplicationPanel = show && IsUserApplication;
  ShowSyndicateInvitationPanel = show && IsSyndicateInvitation;
}

void LogItemContext::Refresh() {
  TimedEntryContext::Refresh();
  CanPlayerCurrentlyAcceptInvitations = TimeoutTimestamp == 0 || TimeoutTimestamp >= ServerTime::UnixTimestamp();
  if (const auto system = SyndicateSystem::Instance.Lock()) {
    HasSyndicate = syndicate::SyndicateItem::Mine->IsValid();
    IsUserApplicationPanelInteractive = system->isUserApplicationInteractive;
    CanPlayerCurrentlyAcceptInvitations = CanPlayerCurrentlyAcceptInvitations && system->isUserApplicationInteractive;
  }
}

void LogItemContext::OnOpenShareUnitsButtonClick() { EventManager->QueueEvent(SyndicateLogUIEvent::OpenShareUnitsWindow, Ptr(this)); }

void LogItemContext::OnHideUnitsRequestButtonClick() {
  Hide();
  EventManager->QueueEvent(SyndicateLogUIEvent::HideUnitsRequest, Ptr(this));
}

void LogItemContext::OnConfirmApplicationButtonClick() {
  IsUserApplicationPanelInteractive = false;
  EventManager->FireImmediately(SyndicateUIEvent::Confirm, PlayerId.Get());
}

void LogItemContext::OnRejectApplicationButtonClick() {
  IsUserApplicationPanelInteractive = false;
  EventManager->FireImmediately(SyndicateUIEvent::Reject, PlayerId.Get());
}

void LogItemContext::OnConfirmInvitationButtonClick() {
  if (HasSyndicate)
    return WindowUtils::ShowInformationDialog("Syndicate.AlreadyInSyndicate.Title", "Syndicate.AlreadyInSyndicate.Text", nullptr,
                                              WindowUtils::NoSubstitution, "Information.OK");
  CanPlayerCurrentlyAcceptInvitations = false;
  EventManager->QueueEvent(SyndicateUIEvent::AcceptInvitation, InvitationId);
}

}  // namespace vantor::syndicatelog
