#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::syndicate {

struct SyndicateLeague : Object {
  int Id = 0;
  int Level = 0;
  std::string DisplayName;
  int SyndicatesCount = 0;
  int OperationPoints = 0;
  FIELDS(SyndicateLeague, KEY(Id, "id"), KEY(Level, "level"), KEY(DisplayName, "display_name"), KEY(SyndicatesCount, "syndicates_count"),
         KEY(OperationPoints, "op"))
};

struct SyndicateBasicResponseData : Object {
  std::string Id;  // "0" for none
  std::string Title;
  int IconId = 0;
  std::string Status;  // "open" or "closed"
  int AutoConfirmNewMembers = 0;
  int Members = 0;
  std::string Created;
  std::string Description;
  Ptr<SyndicateLeague> League;  // may be null
  int LeagueLevel = 0;
  int PreviousLevel = 0;  // this and the following are for the previous season
  int PreviousRank = 0;
  int PreviousSkip = 0;  // 1 if it sat out
  int PreviousOp = 0;
  int PreviousOverallRank = 0;
  int PreviousOverallTop = 0;
  FIELDS(SyndicateBasicResponseData, KEY(Id, "id"), KEY(Title, "title"), KEY(IconId, "icon_id"), KEY(Status, "status"),
         KEY(AutoConfirmNewMembers, "auto_confirm"), KEY(Members, "members"), KEY(Created, "created"), KEY(Description, "description"),
         KEY(League, "league"), KEY(LeagueLevel, "league_level"), KEY(PreviousLevel, "prev_level"), KEY(PreviousRank, "prev_rank"),
         KEY(PreviousSkip, "prev_skip"), KEY(PreviousOp, "prev_op"), KEY(PreviousOverallRank, "prev_overall_rank"),
         KEY(PreviousOverallTop, "prev_overall_top"))
};

struct CreateSyndicateResponseData : SyndicateBasicResponseData {
  int EmeraldsPaid = 0;
  int CreditsPaid = 0;
  FIELDS(CreateSyndicateResponseData, BASE(SyndicateBasicResponseData), KEY(EmeraldsPaid, "em_paid"), KEY(CreditsPaid, "cr_paid"))
};

struct SearchSyndicateResponseData : SyndicateBasicResponseData {};

struct SuggestedSyndicateResponseData : SearchSyndicateResponseData {
  float AvgHqLevel = 0;
  FIELDS(SuggestedSyndicateResponseData, BASE(SearchSyndicateResponseData), KEY(AvgHqLevel, "avg_hq_level"))
};

struct SyndicateDetailsResponseData : Object {
  struct MembersData : Object {
    int PlayerId = 0;
    std::string ScreenName;
    std::string Language;
    std::string Role;  // "leader", "vice", "senior" or "officer"
    int HQ = 0;
    int PlayerLevel = 0;
    int AchievementPoints = 0;
    int OperationPoints = 0;
    int VehiclesRequested = 0;
    int VehiclesSent = 0;
    int PreviousEmeralds = 0;
    int PreviousRank = 0;
    int PreviousSkip = 0;
    int PreviousOp = 0;
    FIELDS(MembersData, KEY(PlayerId, "player_id"), KEY(ScreenName, "screen_name"), KEY(Language, "lang"), KEY(Role, "role"), KEY(HQ, "hq"),
           KEY(PlayerLevel, "pl"), KEY(AchievementPoints, "ap"), KEY(OperationPoints, "op"), KEY(VehiclesRequested, "v_requested"),
           KEY(VehiclesSent, "v_sent"), KEY(PreviousEmeralds, "prev_em"), KEY(PreviousRank, "prev_rank"), KEY(PreviousSkip, "prev_skip"),
           KEY(PreviousOp, "prev_op"))
  };

  Ptr<SyndicateBasicResponseData> Details;
  std::vector<MembersData> Members;
  FIELDS(SyndicateDetailsResponseData, KEY(Details, "syndicate"), KEY(Members, "members"))
};

// The player's relation to one syndicate.
struct PlayerSyndicateStatusResponseData : Object {
  std::string PlayerStatus;  // "open", "closed", "invited", "applied", "member" or "other"
  int Expires = 0;
  std::string Role;
  std::string ToText() const override { return "Status: " + PlayerStatus + ", Role: " + Role + ", Expires: " + std::to_string(Expires); }
  FIELDS(PlayerSyndicateStatusResponseData, KEY(PlayerStatus, "status"), KEY(Expires, "expires"), KEY(Role, "role"))
};

struct SyndicateApplicationResponseData : Object {
  std::string PlayerId;
  std::string ScreenName;
  int Created = 0;
  FIELDS(SyndicateApplicationResponseData, KEY(PlayerId, "player_id"), KEY(ScreenName, "screen_name"), KEY(Created, "created"))
};

struct ChatCredentialsResponseData : Object {
  std::string Server;
  int Port = 0;
  std::string Password;  // never logged nor shown
  std::string Channel;
  std::string Status;  // "voice", "reg", "mute" or "ban"
  FIELDS(ChatCredentialsResponseData, KEY(Server, "server"), KEY(Port, "port"), KEY(Password, "passwd"), KEY(Channel, "channel"),
         KEY(Status, "status"))
};

struct SyndicateLogResponseData : Object {
  int64_t Timestamp = 0;  // Unix seconds
  std::string Action;
  std::map<std::string, std::string> Parameters;
  std::map<std::string, int> Units;  // by unit type
  FIELDS(SyndicateLogResponseData, KEY(Timestamp, "timestamp"), KEY(Action, "action"), KEY(Parameters, "params"), KEY(Units, "units"))
};

// A member's open request for units.
struct CurrentSyndicateUnitRequestsResponseData : Object {
  struct Item : Object {
    std::string Id;
    std::string UnitId;  // the unit's type
    int Count = 0;
    FIELDS(Item, KEY(Id, "id"), KEY(UnitId, "force_identifier"), KEY(Count, "requested_units"))
  };

  std::string Id;
  std::string ScreenName;
  int PlayerId = 0;
  int64_t Timestamp = 0;
  std::string Comment;
  std::string Created;
  std::vector<Item> items;
  FIELDS(CurrentSyndicateUnitRequestsResponseData, KEY(Id, "id"), KEY(ScreenName, "screen_name"), KEY(PlayerId, "player_id"),
         KEY(Timestamp, "timestamp"), KEY(Comment, "comment"), KEY(Created, "created"), items)
};

struct LoadLoansResponseData : Object {
  struct Details : Object {
    int id = 0;
    std::string screenName;  // the other player's
    std::string unitId;      // the unit's type
    std::string created;     // date and time in UTC
    std::string expires;
    int unitCount = 0;
    FIELDS(Details, id, KEY(screenName, "screen_name"), KEY(unitId, "force_identifier"), created, expires, KEY(unitCount, "units"))
  };

  std::vector<Details> sent;      // the player lent them
  std::vector<Details> received;  // the player borrowed them
  FIELDS(LoadLoansResponseData, KEY(sent, "out"), KEY(received, "in"))
};

struct SentUnitsResponseData : Object {
  std::string UnitId;
  int Count = 0;
  FIELDS(SentUnitsResponseData, KEY(UnitId, "identifier"), KEY(Count, "units_sent"))
};

}  // namespace vantor::backend::syndicate
