/*
 * Declares the requests a client can make about syndicates, with results delivered through
 * callbacks instead of return values. Two callback shapes recur: OnStatus brings a syndicate's id
 * with the player's status in it, and OnPlayer brings a player's id with a flag. That lets one
 * handler serve several requests that are under way at once. Calls about syndicates take a
 * syndicate id, while calls about members and applicants take a player id.
 */
#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/Syndicate/SyndicateResponses.h"

namespace vantor::syndicate {
// Forward declarations are enough, as the interface only passes pointers to these types. Code that
// looks inside them must include their headers, as ServerSyndicate.cpp does.
struct CreateSyndicateData;
struct UpdateSyndicateData;
struct RequestSyndicateUnitsData;
struct SentSyndicateUnitsData;
struct ReturnSyndicateUnitsData;
}  // namespace vantor::syndicate

namespace vantor::backend::syndicate {

// Syndicates: finding, joining and running them, and the units that members lend each other. Requests that take an id pass it back with the
// response.
class IBackendSyndicate : public Object {
 public:
  using OnStatus = OnSuccess<std::string, Ptr<PlayerSyndicateStatusResponseData>>;
  using OnPlayer = OnSuccess<std::string, bool>;

  // A number, while the requests below take player ids as text, so comparing the two needs a
  // conversion.
  virtual int GetMyPlayerId() const = 0;
  // Without a syndicate the error is "NOT_FOUND".
  virtual void GetPlayerSyndicate(OnSuccess<Ptr<SyndicateDetailsResponseData>> onSuccess, OnError onError,
                                  Asking asking = Asking::Openly) = 0;
  virtual void GetPlayerSyndicateStatus(const std::string& syndicateId, OnStatus onSuccess, OnError onError) = 0;
  virtual void GetSyndicateById(const std::string& syndicateId, OnSuccess<Ptr<SyndicateDetailsResponseData>> onSuccess, OnError onError,
                                Asking asking = Asking::Openly) = 0;
  virtual void CreateSyndicate(const Ptr<vantor::syndicate::CreateSyndicateData>& data,
                               OnSuccess<Ptr<CreateSyndicateResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetSuggestions(OnSuccess<std::vector<Ptr<SuggestedSyndicateResponseData>>> onSuccess, OnError onError) = 0;
  // The callback gets whether the title is free, then the title that was checked.
  virtual void CheckTitle(const std::string& title, OnSuccess<bool, std::string> onTitleChecked, OnError onError) = 0;
  virtual void SearchSyndicates(const std::string& name, OnSuccess<std::vector<Ptr<SearchSyndicateResponseData>>> onSuccess,
                                OnError onError) = 0;
  // Answers with the player's new status, in the same form as GetPlayerSyndicateStatus, so one
  // handler can serve both.
  virtual void ApplyForSyndicate(const std::string& syndicateId, OnStatus onSuccess, OnError onError) = 0;
  virtual void AcceptInvitation(const std::string& syndicateId, OnSuccess<bool> onSuccess, OnError onError) = 0;
  virtual void LeaveSyndicate(OnSuccess<bool> onLeaveCompleted, OnError onError) = 0;
  // The result has the type of the creation form, not of a server response: ServerSyndicate gives
  // back the data that was sent.
  virtual void Modify(const Ptr<vantor::syndicate::UpdateSyndicateData>& data,
                      OnSuccess<Ptr<vantor::syndicate::CreateSyndicateData>> onSuccess, OnError onError) = 0;
  virtual void GetApplications(OnSuccess<std::vector<Ptr<SyndicateApplicationResponseData>>> onSuccess, OnError onError) = 0;
  // A flag of false arrives through onSuccess, so handlers of OnPlayer must look at it and not
  // take the call itself for success.
  virtual void Confirm(const std::string& playerId, OnPlayer onSuccess, OnError onError) = 0;
  virtual void Reject(const std::string& playerId, OnPlayer onSuccess, OnError onError) = 0;
  virtual void Chat(OnSuccess<Ptr<ChatCredentialsResponseData>> onSuccess, OnError onError) = 0;
  virtual void LoadLoans(OnSuccess<Ptr<LoadLoansResponseData>> onSuccess, OnError onError) = 0;
  virtual void RequestUnits(const Ptr<vantor::syndicate::RequestSyndicateUnitsData>& data,
                            OnSuccess<Ptr<vantor::syndicate::RequestSyndicateUnitsData>> onSuccess, OnError onError) = 0;
  // The filter has three states: true, false, or empty for no filter. It comes back with the list,
  // so that answers to different filters can be told apart.
  virtual void LoadRequests(std::optional<bool> own,
                            OnSuccess<std::optional<bool>, std::vector<Ptr<CurrentSyndicateUnitRequestsResponseData>>> onSuccess,
                            OnError onError) = 0;
  virtual void SendUnits(const Ptr<vantor::syndicate::SentSyndicateUnitsData>& data,
                         OnSuccess<std::vector<Ptr<SentUnitsResponseData>>> onSuccess, OnError onError) = 0;
  // Takes the id of a loan, not of a player or a unit.
  virtual void ReturnUnits(int loanId, OnSuccess<Ptr<vantor::syndicate::ReturnSyndicateUnitsData>> onSuccess, OnError onError) = 0;
  virtual void Invite(const std::string& playerId, OnPlayer onSuccess, OnError onError) = 0;
  virtual void Promote(const std::string& playerId, OnPlayer onSuccess, OnError onError) = 0;
  virtual void Degrade(const std::string& playerId, OnPlayer onSuccess, OnError onError) = 0;
  virtual void Ban(const std::string& playerId, OnPlayer onSuccess, OnError onError) = 0;
  // The callback gets the timestamp of the request first, then the entries. A timestamp of 0 or
  // less asks without a lower limit.
  virtual void LoadLogMessages(int64_t timestamp, OnSuccess<int64_t, std::vector<Ptr<SyndicateLogResponseData>>> onSuccess,
                               OnError onError) = 0;
};

}  // namespace vantor::backend::syndicate
