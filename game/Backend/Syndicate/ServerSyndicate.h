#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"

namespace vantor::backend::syndicate {

class ServerSyndicate : public ServerService<IBackendSyndicate> {
 public:
  using ServerService::ServerService;
  using CreateSyndicateData = vantor::syndicate::CreateSyndicateData;
  using UpdateSyndicateData = vantor::syndicate::UpdateSyndicateData;
  using RequestSyndicateUnitsData = vantor::syndicate::RequestSyndicateUnitsData;
  using SentSyndicateUnitsData = vantor::syndicate::SentSyndicateUnitsData;
  using ReturnSyndicateUnitsData = vantor::syndicate::ReturnSyndicateUnitsData;

  int GetMyPlayerId() const override { return backend->PlayerId; }
  void GetPlayerSyndicate(OnSuccess<Ptr<SyndicateDetailsResponseData>> onSuccess, OnError onError, Asking asking) override {
    GetSyndicateById("", onSuccess, onError, asking);
  }
  void GetPlayerSyndicateStatus(const std::string& syndicateId, OnStatus onSuccess, OnError onError) override;
  void GetSyndicateById(const std::string& syndicateId, OnSuccess<Ptr<SyndicateDetailsResponseData>> onSuccess, OnError onError,
                        Asking asking) override;
  void CreateSyndicate(const Ptr<CreateSyndicateData>& data, OnSuccess<Ptr<CreateSyndicateResponseData>> onSuccess,
                       OnError onError) override;
  void GetSuggestions(OnSuccess<std::vector<Ptr<SuggestedSyndicateResponseData>>> onSuccess, OnError onError) override;
  void CheckTitle(const std::string& title, OnSuccess<bool, std::string> onTitleChecked, OnError onError) override;
  void SearchSyndicates(const std::string& name, OnSuccess<std::vector<Ptr<SearchSyndicateResponseData>>> onSuccess,
                        OnError onError) override;
  void ApplyForSyndicate(const std::string& syndicateId, OnStatus onSuccess, OnError onError) override;
  void AcceptInvitation(const std::string& syndicateId, OnSuccess<bool> onSuccess, OnError onError) override;
  void LeaveSyndicate(OnSuccess<bool> onLeaveCompleted, OnError onError) override;
  void Modify(const Ptr<UpdateSyndicateData>& data, OnSuccess<Ptr<CreateSyndicateData>> onSuccess, OnError onError) override;
  void GetApplications(OnSuccess<std::vector<Ptr<SyndicateApplicationResponseData>>> onSuccess, OnError onError) override;
  void Confirm(const std::string& playerId, OnPlayer onSuccess, OnError onError) override;
  void Reject(const std::string& playerId, OnPlayer onSuccess, OnError onError) override;
  void Chat(OnSuccess<Ptr<ChatCredentialsResponseData>> onSuccess, OnError onError) override;
  void LoadLoans(OnSuccess<Ptr<LoadLoansResponseData>> onSuccess, OnError onError) override;
  void RequestUnits(const Ptr<RequestSyndicateUnitsData>& data, OnSuccess<Ptr<RequestSyndicateUnitsData>> onSuccess,
                    OnError onError) override;
  void LoadRequests(std::optional<bool> own,
                    OnSuccess<std::optional<bool>, std::vector<Ptr<CurrentSyndicateUnitRequestsResponseData>>> onSuccess,
                    OnError onError) override;
  void SendUnits(const Ptr<SentSyndicateUnitsData>& data, OnSuccess<std::vector<Ptr<SentUnitsResponseData>>> onSuccess,
                 OnError onError) override;
  void ReturnUnits(int loanId, OnSuccess<Ptr<ReturnSyndicateUnitsData>> onSuccess, OnError onError) override;
  void Invite(const std::string& playerId, OnPlayer onSuccess, OnError onError) override;
  void Promote(const std::string& playerId, OnPlayer onSuccess, OnError onError) override;
  void Degrade(const std::string& playerId, OnPlayer onSuccess, OnError onError) override;
  void Ban(const std::string& playerId, OnPlayer onSuccess, OnError onError) override;
  void LoadLogMessages(int64_t timestamp, OnSuccess<int64_t, std::vector<Ptr<SyndicateLogResponseData>>> onSuccess,
                       OnError onError) override;
};

}  // namespace vantor::backend::syndicate
