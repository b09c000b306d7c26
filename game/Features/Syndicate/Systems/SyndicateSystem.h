#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"

namespace vantor::backend::leagues {
struct LeagueLevelUpDownData;
struct LeagueShowSyndicatesResponseData;
}  // namespace vantor::backend::leagues
namespace vantor::backend::syndicate {
struct ChatCredentialsResponseData;
class IBackendSyndicate;
struct CreateSyndicateResponseData;
struct PlayerSyndicateStatusResponseData;
struct SyndicateDetailsResponseData;
struct SyndicateLeague;
}  // namespace vantor::backend::syndicate
namespace vantor::syndicatelog {
struct SyndicateLogItem;
}
namespace vantor::visiting {
struct PlayerVisitedData;
}

namespace vantor::syndicate {

struct SyndicateUserAdminRights;

// Holds the player's own syndicate and keeps it up to date; joins, leaves, founds, edits and manages it on the server.
class SyndicateSystem : public BackendSystemSingleton<SyndicateSystem> {
 public:
  static constexpr float RefreshSyndicateDataDuration = 60;  // seconds

  bool isUserApplicationInteractive = true;  // false from an answer to an applicant or inviter until the log is loaded again

  Ptr<SyndicateUserAdminRights> GetRightsOver(int playerId, const std::string& name) const;
  void UpdateAdminRights();  // over the host of a visit
  bool IsMinDepotLevelAchieved() const;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(SyndicateSystem, BASE(BackendSystem))

 private:
  using Details = Ptr<backend::syndicate::SyndicateDetailsResponseData>;
  using Status = Ptr<backend::syndicate::PlayerSyndicateStatusResponseData>;
  using League = Ptr<backend::syndicate::SyndicateLeague>;
  using LeagueRules = Ptr<backend::leagues::LeagueLevelUpDownData>;
  using Error = Ptr<backend::ErrorResponseData>;
  using MemberRequest = void (backend::syndicate::IBackendSyndicate::*)(const std::string& playerId,
                                                                        backend::OnSuccess<std::string, bool> onSuccess,
                                                                        backend::OnError onError);

  bool HasSyndicate() const { return mySyndicate->IsValid(); }
  bool IsMinHqLevelAchieved() const;

  // Loading.
  void OnInit();
  void OnFirstLoaded(const Details& details);
  void OnFirstLoadFailed(const Error& error);
  void ReloadPlayerSyndicate();
  void LoadLogAndLoans();
  void OnPlayerSyndicateLoaded(const Details& details);
  void OnPlayerSyndicateFailed(const Error& error);
  void Hold(const Ptr<SyndicateItem>& syndicate);
  void OnExpelled(const std::string& title);
  void ForgetMembership();
  void TellOfExpulsion();
  void OnLogItemsUpdate(const Ptr<List<Ptr<syndicatelog::SyndicateLogItem>>>& items);
  void LoadStatus(const std::string& syndicateId);
  void OnStatusLoaded(const std::string& syndicateId, const Status& status);
  void OnOtherDetailsLoaded(const Ptr<SyndicateItem>& other) { LoadStatus(other->Id); }
  void OnReloadMySyndicate(const GameEvent& event);
  void OnHibernate(bool hibernates) { isHibernating = hibernates; }
  void OnHqLevelChanged(int hqLevel);

  // After an operation.
  void OnUpdateAfterRTE();
  void OnPlayerSyndicateLoadedAfterRTE(const Details& details);
  void OnLeagueRulesLoaded(const League& league, const LeagueRules& rules);
  void OnLeagueLoaded(const League& league, const LeagueRules& rules, const Ptr<backend::leagues::LeagueShowSyndicatesResponseData>& rows);

  // The chat.
  void OnRefreshCommand();
  void OnRequestIrcCredentials();
  void OnIrcCredentialsLoaded(const Ptr<backend::syndicate::ChatCredentialsResponseData>& credentials);
  void AnnounceChange();

  // Visits.
  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data);
  void OnPlayerLeft();

  // Joining and leaving.
  void OnApply(const std::string& syndicateId);
  void OnApplied(const std::string& syndicateId, const Status& status);
  void OnAcceptInvitation(const std::string& syndicateId);
  void OnInvitationAccepted(bool isMember);
  void OnInvitationRefused(const std::string& syndicateId);
  void OnLeave();
  void OnLeft(bool hasLeft);

  // Founding and editing.
  void OnCheckTitle(const std::string& title);
  void OnCreate(const Ptr<CreateSyndicateData>& form);
  void OnCreated(const Ptr<backend::syndicate::CreateSyndicateResponseData>& created);
  void OnSave(const Ptr<UpdateSyndicateData>& form);
  void OnSaved(const Ptr<CreateSyndicateData>& form);
  void WithFreeTitle(const std::string& title, std::function<void()> proceed, backend::OnError onError);
  // The form shows why it was refused.
  backend::OnError ToldByForm(EventWith<Ptr<backend::syndicate::SyndicateError>> event, const backend::OnError& onEnd);

  // Managing applicants and members.
  void OnConfirm(const std::string& playerId);
  void OnConfirmed(const std::string& playerId, bool);
  void OnReject(const std::string& playerId);
  void OnRejected(const std::string& playerId, bool);
  void OnInvite(const std::string& playerId);
  void OnInvited(const std::string& playerId, bool);
  void OnPromote(const std::string& playerId);
  void OnDegrade(const std::string& playerId);
  void OnBan(const std::string& playerId);
  void ChangeMember(const std::string& playerId, MemberRequest request, backend::MessageErrorCodes code);
  void WithUnchangedRank(int playerId, std::function<void()> proceed, const backend::OnError& onError);
  void OnMemberChanged(const std::string& playerId, bool);
  std::function<void(const std::string& textKey)> Telling(EventWith<std::string> event);  // explains a refusal by this event

  const Ptr<SyndicateItem>& mySyndicate = SyndicateItem::Mine;
  Ptr<visiting::PlayerVisitedData> visitData;  // null at home
  std::optional<float> secondsToRefresh;       // set after the first load
  int64_t lastRefreshMilliTimestamp = 0;
  std::string expelledFrom;  // until he has been told
  bool isHibernating = false;
  int invitedHost = 0;             // during this visit; only the server knows whether he declines
  bool hasApplied = false;         // the answer comes only with a refresh
  bool isMembershipKnown = false;  // the server has answered the last question for the player's syndicate
};

}  // namespace vantor::syndicate
