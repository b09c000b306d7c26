#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Features/Syndicate/Data/SyndicateTypes.h"

namespace vantor::backend::mock {

// The syndicates of the town: the player joins one, or founds one that others join.
class MockSyndicate : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;
  void Reset() override;
  void FinishTimers() override;

 private:
  using Basics = syndicate::SyndicateBasicResponseData;
  using Details = syndicate::SyndicateDetailsResponseData;
  using Status = syndicate::PlayerSyndicateStatusResponseData;
  using Suggestions = std::vector<syndicate::SuggestedSyndicateResponseData>;

  Details GetDetails(const MockRequest& request);
  Status GetStatus(const MockRequest& request);
  Suggestions Suggest(const MockRequest& request);
  Suggestions Search(const MockRequest& request);
  bool IsTitleFree(const MockRequest& request);
  syndicate::CreateSyndicateResponseData Create(const MockRequest& request);
  bool Modify(const MockRequest& request);
  Status Apply(const MockRequest& request);
  bool AcceptInvitation(const MockRequest& request);
  bool Leave(const MockRequest& request);
  std::vector<syndicate::SyndicateApplicationResponseData> GetApplications(const MockRequest& request);
  bool Confirm(const MockRequest& request);
  bool Reject(const MockRequest& request);
  bool Invite(const MockRequest& request);
  bool Promote(const MockRequest& request);
  bool Degrade(const MockRequest& request);
  bool Ban(const MockRequest& request);
  syndicate::ChatCredentialsResponseData GetChat(const MockRequest& request);
  std::vector<syndicate::SyndicateLogResponseData> GetEvents(const MockRequest& request);

  using Role = vantor::syndicate::SyndicateRole;

  MockSyndicateData& GetData() const { return server->State.Syndicate; }
  const NeighbourSyndicateData& Find(const std::string& id) const;
  Basics GetBasics(const NeighbourSyndicateData& syndicate) const;
  Details::MembersData GetMember(int playerId, const std::string& role) const;
  bool IsFree(const std::string& title) const;
  std::string GetRole(int playerId) const;  // empty for non-members
  void Join(const NeighbourSyndicateData& syndicate);
  void AddMember(int playerId);
  void SendInvitation();
  void AnswerApplication();
  void SendApplicant();
  void LetNewcomerLeave();
  void RemoveMember(int playerId, const std::string& reason);
  void ForgetApplicant(int playerId);
  bool IsFull() const;
  Role GetRank(int playerId) const;
  Role GetOwnRank() const { return GetRank(server->State.PlayerStatus.Id); }
  int GetCandidate(const MockRequest& request) const;      // throws unless the player may admit others
  void CheckRoom() const;                                  // throws if the syndicate is full
  int GetManagedPlayer(const MockRequest& request) const;  // throws unless the player may manage that member
  void ChangeRole(int playerId, int steps);
  void LogAbout(const std::string& action, int playerId);
  void LogApplication(const std::string& title, const char* status);
  void Log(const std::string& action, std::map<std::string, std::string> parameters);
  syndicate::SyndicateLogResponseData GetNews(const MockUnitLoan& request) const;
};

}  // namespace vantor::backend::mock
