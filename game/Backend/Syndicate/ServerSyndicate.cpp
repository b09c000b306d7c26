/*
 * Turns the syndicate calls into server requests under "syndicates/" and fits the answers to the
 * callers' callbacks. Some answers pass straight through; others are wrapped so that the id,
 * title, filter or timestamp of the request, or the data sent, comes back with them. The lambdas
 * capture by copy, since an answer may arrive after the method has returned and its reference
 * parameters are gone. The methods keep no results, so a caller that needs the state later must
 * store it or ask again.
 */
#include "game/Backend/Syndicate/ServerSyndicate.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Syndicate/Data/SyndicateForms.h"
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"

namespace vantor::backend::syndicate {

// Three kinds of answer count as "no such syndicate": none at all, one without Details, and one
// whose id is "0". They end in onError with NotFound, just like a request that failed, so
// onSuccess can rely on Details being there.
void ServerSyndicate::GetSyndicateById(const std::string& syndicateId, OnSuccess<Ptr<SyndicateDetailsResponseData>> onSuccess,
                                       OnError onError, Asking asking) {
  Logger(this).LogInfo("[ServerSyndicate.GetSyndicateById] <{0}>", syndicateId);
  backend->Read<std::optional<SyndicateDetailsResponseData>>(
      "syndicates/get", {{"id", syndicateId}},
      [=](const std::optional<SyndicateDetailsResponseData>& response) {
        // The order matters: Details may only be looked into once the response and Details are
        // known to exist.
        if (response && response->Details && response->Details->Id != "0")
          onSuccess(New<SyndicateDetailsResponseData>(*response));
        else
          onError(New<ErrorResponseData>(ResponseError::Codes::NotFound, "Id 0 is interpreted as NOT_FOUND"));
      },
      onError, asking);
}

// Adapts a callback that wants an id and a status to a request that delivers only the status. The
// lambda keeps its own copy of the id, because the reference ends with the calling method.
static OnSuccess<Ptr<PlayerSyndicateStatusResponseData>> WithId(const std::string& syndicateId, IBackendSyndicate::OnStatus onSuccess) {
  return [=](const Ptr<PlayerSyndicateStatusResponseData>& status) { onSuccess(syndicateId, status); };
}

void ServerSyndicate::GetPlayerSyndicateStatus(const std::string& syndicateId, OnStatus onSuccess, OnError onError) {
  backend->Read("syndicates/status", {{"id", syndicateId}}, WithId(syndicateId, onSuccess), onError);
}

// Uses the same wrapper as GetPlayerSyndicateStatus, so the caller gets the id it applied to along
// with the new status.
void ServerSyndicate::ApplyForSyndicate(const std::string& syndicateId, OnStatus onSuccess, OnError onError) {
  backend->Ensure("syndicates/apply", {{"id", syndicateId}}, WithId(syndicateId, onSuccess), onError);
}

// The form is turned into fields before the request is sent, so later changes to data do not reach
// the server.
void ServerSyndicate::CreateSyndicate(const Ptr<CreateSyndicateData>& data, OnSuccess<Ptr<CreateSyndicateResponseData>> onSuccess,
                                      OnError onError) {
  backend->Change("syndicates/create", data->ToDictionary(), onSuccess, onError);
}

// The server's answer carries no syndicate data, so the callback receives the very object that was
// passed in. Changing that object while the request is under way would show up in the result.
void ServerSyndicate::Modify(const Ptr<UpdateSyndicateData>& data, OnSuccess<Ptr<CreateSyndicateData>> onSuccess, OnError onError) {
  backend->Ensure("syndicates/modify", data->ToDictionary(), [=] { onSuccess(data); }, onError);
}

// The title comes back with the answer, so a caller whose input has changed meanwhile can
// recognise an answer about an older text.
void ServerSyndicate::CheckTitle(const std::string& title, OnSuccess<bool, std::string> onTitleChecked, OnError onError) {
  backend->Read<bool>("syndicates/titlecheck", {{"title", title}}, [=](bool isFree) { onTitleChecked(isFree, title); }, onError);
}

void ServerSyndicate::GetSuggestions(OnSuccess<std::vector<Ptr<SuggestedSyndicateResponseData>>> onSuccess, OnError onError) {
  backend->Read("syndicates/suggest", {}, onSuccess, onError);
}

void ServerSyndicate::SearchSyndicates(const std::string& name, OnSuccess<std::vector<Ptr<SearchSyndicateResponseData>>> onSuccess,
                                       OnError onError) {
  backend->Read("syndicates/search", {{"str", name}}, onSuccess, onError);
}

void ServerSyndicate::AcceptInvitation(const std::string& syndicateId, OnSuccess<bool> onSuccess, OnError onError) {
  backend->Ensure("syndicates/accept", {{"id", syndicateId}}, onSuccess, onError);
}

// Sends no syndicate id, so it is up to the server to know which syndicate the player is in.
void ServerSyndicate::LeaveSyndicate(OnSuccess<bool> onLeaveCompleted, OnError onError) {
  backend->Ensure("syndicates/leave", {}, onLeaveCompleted, onError);
}

void ServerSyndicate::GetApplications(OnSuccess<std::vector<Ptr<SyndicateApplicationResponseData>>> onSuccess, OnError onError) {
  backend->Read("syndicates/applications", {}, onSuccess, onError);
}

// The counterpart of WithId for requests about a player. The flag is handed on unchanged, so a
// false reaches onSuccess and not onError.
static OnSuccess<bool> WithPlayerId(const std::string& playerId, IBackendSyndicate::OnPlayer onSuccess) {
  return [=](bool isDone) { onSuccess(playerId, isDone); };
}

void ServerSyndicate::Confirm(const std::string& playerId, OnPlayer onSuccess, OnError onError) {
  backend->Ensure("syndicates/confirm", {{"player_id", playerId}}, WithPlayerId(playerId, onSuccess), onError);
}

void ServerSyndicate::Reject(const std::string& playerId, OnPlayer onSuccess, OnError onError) {
  backend->Ensure("syndicates/reject", {{"player_id", playerId}}, WithPlayerId(playerId, onSuccess), onError);
}

void ServerSyndicate::Invite(const std::string& playerId, OnPlayer onSuccess, OnError onError) {
  backend->Ensure("syndicates/invite", {{"player_id", playerId}}, WithPlayerId(playerId, onSuccess), onError);
}

// Promote and Degrade go through Change, while the other requests about a player go through
// Ensure. Keep that difference when adding a similar method: both move a rank by a step, so a
// second run would not have the same effect as one.
void ServerSyndicate::Promote(const std::string& playerId, OnPlayer onSuccess, OnError onError) {
  backend->Change("syndicates/promote", {{"player_id", playerId}}, WithPlayerId(playerId, onSuccess), onError);
}

void ServerSyndicate::Degrade(const std::string& playerId, OnPlayer onSuccess, OnError onError) {
  backend->Change("syndicates/degrade", {{"player_id", playerId}}, WithPlayerId(playerId, onSuccess), onError);
}

void ServerSyndicate::Ban(const std::string& playerId, OnPlayer onSuccess, OnError onError) {
  backend->Ensure("syndicates/ban", {{"player_id", playerId}}, WithPlayerId(playerId, onSuccess), onError);
}

// Only fetches the credentials; connecting to the chat is left to the caller.
void ServerSyndicate::Chat(OnSuccess<Ptr<ChatCredentialsResponseData>> onSuccess, OnError onError) {
  backend->Read("syndicates/chat", {}, onSuccess, onError);
}

// The one read here that sets Asking::Quietly itself. GetSyndicateById leaves that choice to its
// caller, and the others use the default.
void ServerSyndicate::LoadLoans(OnSuccess<Ptr<LoadLoansResponseData>> onSuccess, OnError onError) {
  backend->Read("syndicates/loans", {}, onSuccess, onError, Asking::Quietly);
}

// Sends the wanted units as JSON fields and, like Modify, hands the caller's own object back once
// the server has accepted it.
void ServerSyndicate::RequestUnits(const Ptr<RequestSyndicateUnitsData>& data, OnSuccess<Ptr<RequestSyndicateUnitsData>> onSuccess,
                                   OnError onError) {
  backend->Change("syndicates/request_forces", data->ToJsonDictionary(), [=] { onSuccess(data); }, onError);
}

void ServerSyndicate::LoadRequests(std::optional<bool> own,
                                   OnSuccess<std::optional<bool>, std::vector<Ptr<CurrentSyndicateUnitRequestsResponseData>>> onSuccess,
                                   OnError onError) {
  using Requests = std::vector<Ptr<CurrentSyndicateUnitRequestsResponseData>>;
  FormFields fields;
  // The inner value is sent only if there is one, so false ("own" sent as false) and empty (no
  // field) are different requests.
  if (own) fields.Add("own", *own);
  backend->Read<Requests>("syndicates/requests", fields, [=](const Requests& requests) { onSuccess(own, requests); }, onError);
}

// Unlike RequestUnits, this gives the caller the server's list of sent units and not the data
// passed in.
void ServerSyndicate::SendUnits(const Ptr<SentSyndicateUnitsData>& data, OnSuccess<std::vector<Ptr<SentUnitsResponseData>>> onSuccess,
                                OnError onError) {
  // Who sends a part of what is wanted could send as much again.
  backend->Change("syndicates/send_forces", data->ToJsonDictionary(), onSuccess, onError);
}

// Only the loan's id is sent; which units go back is read from the server's answer.
void ServerSyndicate::ReturnUnits(int loanId, OnSuccess<Ptr<ReturnSyndicateUnitsData>> onSuccess, OnError onError) {
  backend->Ensure("syndicates/return_forces", {{"id", loanId}}, onSuccess, onError);
}

// Sends the player's id with each request and adds "since" only for a positive timestamp: 0 sends
// player_id alone, 5000 also sends since=5000. The callback gets the timestamp that was passed in,
// not that of the newest entry, so a caller that wants to continue from there must take it from
// the entries.
void ServerSyndicate::LoadLogMessages(int64_t timestamp, OnSuccess<int64_t, std::vector<Ptr<SyndicateLogResponseData>>> onSuccess,
                                      OnError onError) {
  using Entries = std::vector<Ptr<SyndicateLogResponseData>>;
  FormFields fields{{"player_id", backend->PlayerId}};
  if (timestamp > 0) fields.Add("since", timestamp);
  backend->Read<Entries>("syndicates/events", fields, [=](const Entries& entries) { onSuccess(timestamp, entries); }, onError);
}

}  // namespace vantor::backend::syndicate
