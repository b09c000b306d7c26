#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Backend/Syndicate/SyndicateResponseTransformer.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Syndicate/Data/SyndicateForms.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"

namespace vantor::syndicate {

using backend::MessageErrorCodes;
using backend::syndicate::IBackendSyndicate;
using backend::syndicate::SyndicateResponseTransformer;
using Codes = backend::syndicate::SyndicateErrorCodes;

static constexpr const char* rankHasChanged = "RANK_HAS_CHANGED";
static constexpr const char* toldByForm = "TOLD_BY_FORM";

// What is missing differs: an invitation, a request, a member. The alliance is read again after each refusal, and whoever has been expelled
// is told by that. But whoever applies is in none, and asks for one that is gone.
static std::map<std::string, std::string> ExplainRefusals(const std::string& ifMissing, const std::string& ifWithoutSyndicate = "") {
  return {{Codes::HqTooLow, "Syndicate.HqTooLow"},
          {Codes::SyndicateFull, "Syndicate.SyndicateFull"},
          {Codes::Forbidden, "Syndicate.Forbidden"},
          {Codes::NotFound, ifMissing},
          {Codes::ItemMissing, ifMissing},
          {Codes::NoSyndicate, ifWithoutSyndicate},
          {rankHasChanged, "Syndicate.RankHasChanged"},
          {Codes::IsSyndicateMember, "Syndicate.AlreadyInSyndicate.Text"},
          {"MEMBER_ALREADY", "Syndicate.AlreadyInSyndicate.Text"},
          {"IS_MEMBER", "Syndicate.IsMember"},
          {"ITEM_EXISTS", "Syndicate.ItemExists"}};
}

std::function<void(const std::string&)> SyndicateSystem::Telling(EventWith<std::string> event) {
  return Then([=, this](const std::string& textKey) { EventManager->FireImmediately(event, textKey); });
}

// --- Joining and leaving

void SyndicateSystem::OnApply(const std::string& syndicateId) {
  Do(
      {.Name = "apply for alliance " + syndicateId,
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_APPLY,
       .Refusals = ExplainRefusals("Syndicate.Dissolved", "Syndicate.Dissolved"),
       .Undo = Then(&SyndicateSystem::LoadStatus, syndicateId)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->ApplyForSyndicate(syndicateId, onDone, onError); },
      &SyndicateSystem::OnApplied);
}

void SyndicateSystem::OnApplied(const std::string& syndicateId, const Status& status) {
  const auto onDetails = [this](const Details& details) {
    if (details->Details->AutoConfirmNewMembers > 0) EventManager->QueueEvent(SyndicateEvent::InviteAcceptConfirmed);
  };
  Backend->Syndicate->GetSyndicateById(syndicateId, Then(onDetails), {});
  OnStatusLoaded(syndicateId, status);
}

void SyndicateSystem::OnAcceptInvitation(const std::string& syndicateId) {
  if (HasSyndicate()) return Logger(this).LogError("Player is already in syndicate");
  isUserApplicationInteractive = false;
  Do(
      {.Name = "join alliance " + syndicateId,
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_ACCEPT,
       .Refusals = ExplainRefusals("Syndicate.InvitationCancelled", "Syndicate.Dissolved"),
       .Explain = Telling(SyndicateEvent::SyndicateInvitationAcceptedFailed),
       .Undo = Then(&SyndicateSystem::OnInvitationRefused, syndicateId)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->AcceptInvitation(syndicateId, onDone, onError); },
      &SyndicateSystem::OnInvitationAccepted);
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

// Both the log and the alliance's page offer it again if it is still open.
void SyndicateSystem::OnInvitationRefused(const std::string& syndicateId) {
  AnnounceChange();
  LoadStatus(syndicateId);
}

void SyndicateSystem::OnLeave() {
  Do(
      {.Name = "leave the alliance",
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_LEAVE,
       .Refusals = ExplainRefusals("Syndicate.Dissolved"),
       .Undo = Then(&SyndicateSystem::ReloadPlayerSyndicate)},
      [this](const auto& onDone, const auto& onError) { Backend->Syndicate->LeaveSyndicate(onDone, onError); }, &SyndicateSystem::OnLeft);
}

void SyndicateSystem::OnLeft(bool hasLeft) {
  EventManager->QueueEvent(SyndicateEvent::LeaveCompleted, hasLeft);
  if (hasLeft) ForgetMembership();
  ReloadPlayerSyndicate();
}

// --- Founding and editing

void SyndicateSystem::OnCheckTitle(const std::string& title) {
  if (title.empty() || title == mySyndicate->Title) return EventManager->QueueEvent(SyndicateEvent::TitleChecked, !title.empty());
  WithFreeTitle(
      title, [this] { EventManager->QueueEvent(SyndicateEvent::TitleChecked, true); }, ToldByForm(SyndicateErrorEvent::SaveError, {}));
}

void SyndicateSystem::WithFreeTitle(const std::string& title, std::function<void()> proceed, backend::OnError onError) {
  const auto onChecked = [=, proceed = std::move(proceed)](bool isFree, const std::string&) {
    isFree ? proceed() : onError(New<backend::ErrorResponseData>(Codes::TitleInvalid, "The title is taken."));
  };
  Backend->Syndicate->CheckTitle(title, Then(onChecked), onError);
}

// The form says what is wrong, and the deed ends without a word.
backend::OnError SyndicateSystem::ToldByForm(EventWith<Ptr<backend::syndicate::SyndicateError>> event, const backend::OnError& onEnd) {
  return Then([=, this](const Error& error) {
    if (error->Outcome == backend::Outcome::Uncertain) return onEnd(error);
    EventManager->QueueEvent(event, Codes::ToError(*error));
    if (HasSyndicate()) ReloadPlayerSyndicate();
    onEnd(New<backend::ErrorResponseData>(toldByForm, error->ToText()));
  });
}

void SyndicateSystem::OnCreate(const Ptr<CreateSyndicateData>& form) {
  const auto explain = [this](const std::string& textKey) {
    EventManager->QueueEvent(SyndicateErrorEvent::CreateError, Codes::ToError(backend::ErrorResponseData(textKey, "")));
  };
  const auto checkTitle = [=, this](const Ptr<backend::Purchase>& purchase) {
    const auto onError = [=, tell = ToldByForm(SyndicateErrorEvent::CreateError, purchase->WhenRefused())](const Error& error) {
      if (purchase->IsWaiting()) tell(error);
    };
    WithFreeTitle(form->Title, [=] { purchase->Agree(); }, onError);
  };
  Do(
      {.Name = "found an alliance",
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_CREATE,
       .Refusals = {{toldByForm, ""}},
       .Explain = Then(explain),
       .IsPaid = true,
       .Payment = form,
       .CheckPrice = Then(checkTitle)},
      [=, this](const auto& onDone, const auto& onError) {
        Backend->Syndicate->CreateSyndicate(form, onDone, ToldByForm(SyndicateErrorEvent::CreateError, onError));
      },
      &SyndicateSystem::OnCreated);
}

void SyndicateSystem::OnCreated(const Ptr<backend::syndicate::CreateSyndicateResponseData>& created) {
  Hold(SyndicateResponseTransformer::ToSyndicateItem(*created));
  EventManager->QueueEvent(SyndicateEvent::Created, mySyndicate);
  ReloadPlayerSyndicate();
  LoadStatus(mySyndicate->Id);
}

void SyndicateSystem::OnSave(const Ptr<UpdateSyndicateData>& form) {
  Do(
      {.Name = "change the alliance", .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_MODIFY, .Refusals = {{toldByForm, ""}}},
      [=, this](const auto& onDone, const auto& onError) {
        const auto onRefused = ToldByForm(SyndicateErrorEvent::SaveError, onError);
        const auto modify = [=, this] { Backend->Syndicate->Modify(form, onDone, onRefused); };
        form->CheckTitle ? WithFreeTitle(form->Title, modify, onRefused) : modify();
      },
      &SyndicateSystem::OnSaved);
}

void SyndicateSystem::OnSaved(const Ptr<CreateSyndicateData>& form) {
  SyndicateResponseTransformer::UpdateItem(*mySyndicate, *form);
  EventManager->QueueEvent(SyndicateEvent::MySyndicateUpdated, mySyndicate);
  ReloadPlayerSyndicate();  // another leader may have changed the rest
}

// --- Managing applicants and members

void SyndicateSystem::OnConfirm(const std::string& playerId) {
  isUserApplicationInteractive = false;
  Do(
      {.Name = "accept player " + playerId,
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_CONFIRM,
       .Refusals = ExplainRefusals("Syndicate.RequestCancelled"),
       .Explain = Telling(SyndicateEvent::SyndicateApplyConfirmFailed),
       .Undo = Then(&SyndicateSystem::AnnounceChange)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->Confirm(playerId, onDone, onError); },
      &SyndicateSystem::OnConfirmed);
}

void SyndicateSystem::OnConfirmed(const std::string& playerId, bool) {
  Logger(this).LogInfo("Player {0} is now member of syndicate {1}", playerId, mySyndicate->Title);
  EventManager->QueueEvent(SyndicateEvent::UserApplicationApproveConfirmed, playerId);
  AnnounceChange();
}

void SyndicateSystem::OnReject(const std::string& playerId) {
  isUserApplicationInteractive = false;
  Do(
      {.Name = "reject player " + playerId,
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_REJECT,
       .Refusals = ExplainRefusals("Syndicate.RequestCancelled"),
       .Undo = Then(&SyndicateSystem::AnnounceChange)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->Reject(playerId, onDone, onError); },
      &SyndicateSystem::OnRejected);
}

void SyndicateSystem::OnRejected(const std::string& playerId, bool) {
  Logger(this).LogInfo("Player {0} rejected ", playerId);
  EventManager->QueueEvent(SyndicateEvent::UserRejected, playerId);
  AnnounceChange();
}

void SyndicateSystem::OnInvite(const std::string& playerId) {
  Do(
      {.Name = "invite player " + playerId,
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_INVITE,
       .Refusals = ExplainRefusals("Syndicate.MemberGone"),
       .Explain = Telling(SyndicateEvent::VisitedPlayerInviteFailed),
       .Undo = Then(&SyndicateSystem::ReloadPlayerSyndicate)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->Invite(playerId, onDone, onError); },
      &SyndicateSystem::OnInvited);
}

void SyndicateSystem::OnInvited(const std::string& playerId, bool) {
  Logger(this).LogInfo("Player {0} invited to syndicate ", playerId);
  invitedHost = ParseNumber<int>(playerId).value_or(0);
  AnnounceChange();
  ReloadPlayerSyndicate();
  EventManager->QueueEvent(SyndicateEvent::VisitedPlayerInviteConfirmed, playerId);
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
  Do(
      {.Name = "change member " + playerId,
       .ErrorCode = code,
       .Refusals = ExplainRefusals("Syndicate.MemberGone"),
       .Undo = Then(&SyndicateSystem::ReloadPlayerSyndicate)},
      [=, this](const auto& onDone, const auto& onError) {
        const auto change = [=, this] { ((*Backend->Syndicate).*request)(playerId, onDone, onError); };
        WithUnchangedRank(ParseNumber<int>(playerId).value_or(0), change, onError);
      },
      &SyndicateSystem::OnMemberChanged);
}

// Two leaders who promote a member at the same moment would raise him by two ranks.
void SyndicateSystem::WithUnchangedRank(int playerId, std::function<void()> proceed, const backend::OnError& onError) {
  const auto onRead = [=, this, proceed = std::move(proceed), shown = mySyndicate->GetRole(playerId)](const Details& details) {
    const auto current = SyndicateResponseTransformer::ToItem(*details, Backend->Syndicate->GetMyPlayerId());
    if (!current->IsMember(playerId)) return onError(New<backend::ErrorResponseData>(Codes::ItemMissing, "He is no member any more."));
    if (current->GetRole(playerId) != shown) return onError(New<backend::ErrorResponseData>(rankHasChanged, "He has another rank by now."));
    proceed();
  };
  const auto onUnread = [=](const Error& error) {
    const bool isExpelled = !error->Errors.empty() && error->Errors.front().IsNotfound();
    onError(isExpelled ? New<backend::ErrorResponseData>(Codes::NoSyndicate, "The player is in no syndicate.") : error);
  };
  Backend->Syndicate->GetPlayerSyndicate(Then(onRead), onUnread);
}

void SyndicateSystem::OnMemberChanged(const std::string& playerId, bool) {
  Logger(this).LogInfo("Player {0} status change ", playerId);
  AnnounceChange();
  ReloadPlayerSyndicate();
}

}  // namespace vantor::syndicate
