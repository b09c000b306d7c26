#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Backend/Syndicate/SyndicateResponseTransformer.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Syndicate/Data/SyndicateForms.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"

namespace vantor::syndicate {

using backend::MessageErrorCodes;
using backend::OnError;
using backend::syndicate::IBackendSyndicate;
using backend::syndicate::SyndicateResponseTransformer;

bool SyndicateSystem::Explain(const Error& error, const std::map<std::string, std::string>& textKeys, SyndicateEvent event,
                              const OnError& otherwise) {
  const auto known = error->Errors.empty() ? textKeys.end() : textKeys.find(error->Errors.front().Code);
  if (known == textKeys.end())
    otherwise(error);
  else
    EventManager->FireImmediately(event, known->second);
  return known != textKeys.end();
}

// --- Joining and leaving

void SyndicateSystem::OnApply(const std::string& syndicateId) {
  AskUntilServed(MessageErrorCodes::BACKEND_SYNDICATES_APPLY, [=, this](const OnError& onError) {
    Backend->Syndicate->ApplyForSyndicate(syndicateId, Then(&SyndicateSystem::OnApplied), onError);
  });
}

void SyndicateSystem::OnApplied(const std::string& syndicateId, const Status& status) {
  const auto onDetails = [this](const Details& details) {
    if (details->Details->AutoConfirmNewMembers > 0) EventManager->QueueEvent(SyndicateEvent::InviteAcceptConfirmed);
  };
  Backend->Syndicate->GetSyndicateById(syndicateId, Then(onDetails), Backend->DefaultError(MessageErrorCodes::BACKEND_SYNDICATES_GET));
  OnStatusLoaded(syndicateId, status);
}

void SyndicateSystem::OnAcceptInvitation(const std::string& syndicateId) {
  if (HasSyndicate()) return Logger(this).LogError("Player is already in syndicate");
  AskUntilServed(MessageErrorCodes::BACKEND_SYNDICATES_ACCEPT, [=, this](const OnError& onError) {
    Backend->Syndicate->AcceptInvitation(syndicateId, Then(&SyndicateSystem::OnInvitationAccepted),
                                         Then(&SyndicateSystem::OnAcceptFailed, onError));
  });
}

void SyndicateSystem::OnInvitationAccepted(bool isMember) {
  if (!isMember) {
    Logger(this).LogError("Syndicate invitation could no be accepted, maybe timed-out?");
    return AnnounceChange();
  }
  Logger(this).LogInfo("Player successfully accepted invitation to syndicate");
  ReloadPlayerSyndicate();
  EventManager->QueueEvent(SyndicateEvent::InviteAcceptConfirmed);
}

void SyndicateSystem::OnAcceptFailed(const OnError& otherwise, const Error& error) {
  static const std::map<std::string, std::string> texts{{"HQ_TOO_LOW", "Syndicate.HqTooLow"},
                                                        {"MEMBER_ALREADY", "Syndicate.AlreadyInSyndicate.Text"},
                                                        {"SYNDICATE_FULL", "Syndicate.SyndicateFull"},
                                                        {"FORBIDDEN", "Syndicate.Forbidden"},
                                                        {"ITEM_MISSING", "Syndicate.InvitationCancelled"}};
  if (Explain(error, texts, SyndicateEvent::SyndicateInvitationAcceptedFailed, otherwise)) AnnounceChange();
}

void SyndicateSystem::OnLeave() {
  AskUntilServed(MessageErrorCodes::BACKEND_SYNDICATES_LEAVE,
                 [this](const OnError& onError) { Backend->Syndicate->LeaveSyndicate(Then(&SyndicateSystem::OnLeft), onError); });
}

void SyndicateSystem::OnLeft(bool hasLeft) {
  EventManager->QueueEvent(SyndicateEvent::LeaveCompleted, hasLeft);
  ReloadPlayerSyndicate();
}

// --- Founding and editing

void SyndicateSystem::OnCheckTitle(const std::string& title) {
  if (title.empty() || title == mySyndicate->Title) return EventManager->QueueEvent(SyndicateEvent::TitleChecked, !title.empty());
  AskUntilServed(MessageErrorCodes::BACKEND_SYNDICATES_TITLECHECK, [=, this](const OnError& onError) {
    WithFreeTitle(
        title, [this] { EventManager->QueueEvent(SyndicateEvent::TitleChecked, true); }, onError);
  });
}

void SyndicateSystem::WithFreeTitle(const std::string& title, std::function<void()> proceed, backend::OnError onError) {
  const auto onChecked = [this, proceed = std::move(proceed)](bool isFree, const std::string&) {
    if (isFree)
      proceed();
    else
      EventManager->QueueEvent(SyndicateEvent::TitleChecked, false);
  };
  Backend->Syndicate->CheckTitle(title, Then(onChecked), std::move(onError));
}

void SyndicateSystem::OnFormRefused(SyndicateErrorEvent event, const Error& error) {
  EventManager->QueueEvent(event, backend::syndicate::SyndicateErrorCodes::ToError(*error));
}

void SyndicateSystem::OnCreate(const Ptr<CreateSyndicateData>& form) {
  WithFreeTitle(
      form->Title, [this, form] { Create(form); }, Then(&SyndicateSystem::OnFormRefused, SyndicateErrorEvent::CreateError));
}

void SyndicateSystem::Create(const Ptr<CreateSyndicateData>& form) {
  Backend->Syndicate->CreateSyndicate(form, Then(&SyndicateSystem::OnCreated),
                                      Then(&SyndicateSystem::OnFormRefused, SyndicateErrorEvent::CreateError));
}

void SyndicateSystem::OnCreated(const Ptr<backend::syndicate::CreateSyndicateResponseData>& created) {
  Hold(SyndicateResponseTransformer::ToSyndicateItem(*created));
  EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  EventManager->QueueEvent(SyndicateEvent::Created, mySyndicate);
  ReloadPlayerSyndicate();
  LoadStatus(mySyndicate->Id);
}

void SyndicateSystem::OnSave(const Ptr<UpdateSyndicateData>& form) {
  if (!form->CheckTitle) return Modify(form);
  AskUntilServed(MessageErrorCodes::BACKEND_SYNDICATES_TITLECHECK, [=, this](const OnError& onError) {
    WithFreeTitle(
        form->Title, [=, this] { Modify(form); }, onError);
  });
}

void SyndicateSystem::Modify(const Ptr<UpdateSyndicateData>& form) {
  Backend->Syndicate->Modify(form, Then(&SyndicateSystem::OnSaved), Then(&SyndicateSystem::OnFormRefused, SyndicateErrorEvent::SaveError));
}

void SyndicateSystem::OnSaved(const Ptr<CreateSyndicateData>& form) {
  SyndicateResponseTransformer::UpdateItem(*mySyndicate, *form);
  EventManager->QueueEvent(SyndicateEvent::MySyndicateUpdated, mySyndicate);
}

// --- Managing applicants and members

void SyndicateSystem::OnConfirm(const std::string& playerId) {
  isUserApplicationInteractive = false;
  AskUntilServed(MessageErrorCodes::BACKEND_SYNDICATES_CONFIRM, [=, this](const OnError& onError) {
    Backend->Syndicate->Confirm(playerId, Then(&SyndicateSystem::OnConfirmed), Then(&SyndicateSystem::OnConfirmFailed, onError));
  });
}

void SyndicateSystem::OnConfirmed(const std::string& playerId, bool) {
  Logger(this).LogInfo("Player {0} is now member of syndicate {1}", playerId, mySyndicate->Title);
  EventManager->QueueEvent(SyndicateEvent::UserApplicationApproveConfirmed, playerId);
  AnnounceChange();
}

void SyndicateSystem::OnConfirmFailed(const OnError& otherwise, const Error& error) {
  static const std::map<std::string, std::string> texts{{"HQ_TOO_LOW", "Syndicate.HqTooLow"},
                                                        {"SYNDICATE_FULL", "Syndicate.SyndicateFull"},
                                                        {"FORBIDDEN", "Syndicate.Forbidden"},
                                                        {"ITEM_MISSING", "Syndicate.RequestCancelled"}};
  if (Explain(error, texts, SyndicateEvent::SyndicateApplyConfirmFailed, otherwise)) AnnounceChange();
}

void SyndicateSystem::OnReject(const std::string& playerId) {
  isUserApplicationInteractive = false;
  AskUntilServed(MessageErrorCodes::BACKEND_SYNDICATES_REJECT,
                 [=, this](const OnError& onError) { Backend->Syndicate->Reject(playerId, Then(&SyndicateSystem::OnRejected), onError); });
}

void SyndicateSystem::OnRejected(const std::string& playerId, bool) {
  Logger(this).LogInfo("Player {0} rejected ", playerId);
  EventManager->QueueEvent(SyndicateEvent::UserRejected, playerId);
  AnnounceChange();
}

void SyndicateSystem::OnInvite(const std::string& playerId) {
  AskUntilServed(MessageErrorCodes::BACKEND_SYNDICATES_INVITE, [=, this](const OnError& onError) {
    Backend->Syndicate->Invite(playerId, Then(&SyndicateSystem::OnInvited), Then(&SyndicateSystem::OnInviteFailed, onError));
  });
}

void SyndicateSystem::OnInvited(const std::string& playerId, bool) {
  Logger(this).LogInfo("Player {0} invited to syndicate ", playerId);
  AnnounceChange();
  ReloadPlayerSyndicate();
  EventManager->QueueEvent(SyndicateEvent::VisitedPlayerInviteConfirmed, playerId);
}

void SyndicateSystem::OnInviteFailed(const OnError& otherwise, const Error& error) {
  static const std::map<std::string, std::string> texts{{"HQ_TOO_LOW", "Syndicate.HqTooLow"},
                                                        {"FORBIDDEN", "Syndicate.Forbidden"},
                                                        {"ITEM_EXISTS", "Syndicate.ItemExists"},
                                                        {"SYNDICATE_FULL", "Syndicate.SyndicateFull"},
                                                        {"IS_MEMBER", "Syndicate.IsMember"}};
  Explain(error, texts, SyndicateEvent::VisitedPlayerInviteFailed, otherwise);
}

void SyndicateSystem::OnPromote(const std::string& playerId) {
  ChangeMember(playerId, &IBackendSyndicate::Promote, MessageErrorCodes::BACKEND_SYNDICATES_PROMOTE);
}

void SyndicateSystem::OnDegrade(const std::string& playerId) {
  ChangeMember(playerId, &IBackendSyndicate::Degrade, MessageErrorCodes::BACKEND_SYNDICATES_DEGRADE);
}

void SyndicateSystem::OnBan(const std::string& playerId) {
  ChangeMember(playerId, &IBackendSyndicate::Ban, MessageErrorCodes::BACKEND_SYNDICATES_BAN);
}

void SyndicateSystem::ChangeMember(const std::string& playerId, MemberRequest request, MessageErrorCodes code) {
  AskUntilServed(code, [=, this](const OnError& onError) {
    ((*Backend->Syndicate).*request)(playerId, Then(&SyndicateSystem::OnMemberChanged), onError);
  });
}

void SyndicateSystem::OnMemberChanged(const std::string& playerId, bool) {
  Logger(this).LogInfo("Player {0} status change ", playerId);
  AnnounceChange();
  ReloadPlayerSyndicate();
}

}  // namespace vantor::syndicate
