#pragma once
#include "game/Backend/PlayerStatus/CountersResponseData.h"
#include "game/Backend/PlayerStatus/UserGetResponseData.h"
#include "game/Backend/Syndicate/SyndicateResponses.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::backend::mock {

// The player's account and counters.
struct MockPlayerStatusDatabase : Object {
  int Id = 0;  // 0 until the first game
  std::string Name;
  int Credits = 0;
  int EMeralds = 0;
  int TYP = 0;
  int REP = 0;
  int Experience = 0;  // within the current level
  int Level = 0;
  playerstatus::UserGetResponseData::BoosterData Booster;
  playerstatus::CountersResponseData Counters;
  int64_t NextVideoAt = 0;  // Unix seconds
  int64_t ServerTime = 0;   // the last minute seen, in Unix milliseconds
  int64_t ClockLead = 0;    // milliseconds that the server's clock is ahead of the device's
  FIELDS(MockPlayerStatusDatabase, Id, Name, Credits, EMeralds, TYP, REP, Experience, Level, Booster, Counters, NextVideoAt, ServerTime,
         ClockLead)
};

struct MockConstruction : Object {
  std::string TypeId;
  Vector2I Position;
  GridRotation Rotation = GridRotation::North;
  int Level = 0;  // 0 until the first build is finished
  bool IsInventory = false;
  bool Demolishing = false;
  int64_t ReadyAt = 0;      // when the running build, upgrade or demolition ends, in Unix milliseconds; 0 without one
  int64_t CollectedAt = 0;  // when its credits were collected last, in Unix seconds
  FIELDS(MockConstruction, TypeId, Position, Rotation, Level, IsInventory, Demolishing, ReadyAt, CollectedAt)
};

struct MockConstructionsData : Object {
  int NextConstructionId = 1;  // ids are never reused
  std::map<int, MockConstruction> Constructions;
  FIELDS(MockConstructionsData, NextConstructionId, Constructions)
};

// A booster or charge that was bought or given, and not used up yet.
struct MockInventoryItem : Object {
  std::string TypeId;
  int Available = 0;
  FIELDS(MockInventoryItem, TypeId, Available)
};

struct MockInventoryData : Object {
  int NextItemId = 1;
  std::map<int, MockInventoryItem> Items;
  FIELDS(MockInventoryData, NextItemId, Items)
};

// How far a vehicle and its crew are researched.
struct MockUpgrade : Object {
  int Level = 0;
  int64_t ReadyAt = 0;  // when the running research ends, in Unix milliseconds; 0 without one
  FIELDS(MockUpgrade, Level, ReadyAt)
};

struct MockSupplyCrateData : Object {
  int Credits = 0;
  int EMeraldsCost = 0;     // 0 if it is not locked
  int64_t AvailableAt = 0;  // Unix seconds
  FIELDS(MockSupplyCrateData, Credits, EMeraldsCost, AvailableAt)
};

struct MockSupplyCratesData : Object {
  MockSupplyCrateData Own;
  MockSupplyCrateData Visited;
  int Opened = 0;
  FIELDS(MockSupplyCratesData, Own, Visited, Opened)
};

// An errand that units are on, or have finished and not been rewarded for.
struct MockErrand : Object {
  std::string TypeId;
  int64_t StartedAt = 0;  // Unix seconds
  float BoosterFactor = 1;
  FIELDS(MockErrand, TypeId, StartedAt, BoosterFactor)
};

struct MockErrandsData : Object {
  int NextGameId = 1;  // shared with operations
  std::map<int, MockErrand> Errands;
  int64_t LockedAt = 0;  // when a discarded errand started to block its slot, in Unix seconds
  int64_t LockedUntil = 0;
  FIELDS(MockErrandsData, NextGameId, Errands, LockedAt, LockedUntil)
};

struct MockOperationRecord : Object {
  int Repeats = 0;  // wins since the last repeat bonus
  int Wins = 0;
  std::string Medal = "none";
  FIELDS(MockOperationRecord, Repeats, Wins, Medal)
};

struct MockOperationsData : Object {
  int GameId = 0;  // the running operation's id, or 0
  std::string Identifier;
  int Difficulty = 1;
  std::map<std::string, int> CalledUnits;  // by type
  std::map<std::string, MockOperationRecord> Records;
  FIELDS(MockOperationsData, GameId, Identifier, Difficulty, CalledUnits, Records)
};

// A friend or a friend request.
struct MockContact : Object {
  std::string Status;   // "established", "incoming" or "pending"
  int64_t AskedAt = 0;  // Unix seconds
  FIELDS(MockContact, Status, AskedAt)
};

struct MockSeasonData : Object {
  int Season = 0;
  int NextLeagueLevel = 1;    // the level at which the player enters the next season
  int SyndicateEmeralds = 0;  // the player's payout from the syndicate's last season
  FIELDS(MockSeasonData, Season, NextLeagueLevel, SyndicateEmeralds)
};

struct MockDay : Object {
  int Points = 0;
  bool IsClaimed = false;
  FIELDS(MockDay, Points, IsClaimed)
};

// The player's syndicate; its id is empty if there is none.
struct MockSyndicateData : Object {
  syndicate::SyndicateBasicResponseData Syndicate;
  std::map<int, std::string> Members;            // roles by player id
  std::map<std::string, int64_t> Applications;   // when the player applied, by syndicate
  std::map<std::string, int64_t> Invitations;    // when the player was invited, by syndicate
  std::map<int, int64_t> Applicants;             // when others applied to the player's syndicate
  std::map<int, int64_t> Invited;                // when the player invited others
  std::map<int, int> UnitsRequested, UnitsSent;  // by member
  int64_t NextNewsAt = 0;                        // Unix seconds
  std::vector<syndicate::SyndicateLogResponseData> Log;
  FIELDS(MockSyndicateData, Syndicate, Members, Applications, Invitations, Applicants, Invited, UnitsRequested, UnitsSent, NextNewsAt, Log)
};

// Units that a member of the player's syndicate asked the others for.
struct MockUnitLoan : Object {
  int Id = 0;
  int AskedBy = 0;  // a player id, as is the next field
  int LentBy = 0;
  std::string TypeId;
  int Count = 0;
  std::string Comment;
  int64_t AskedAt = 0;    // Unix seconds
  int64_t ExpiresAt = 0;  // 0 until somebody lends them
  FIELDS(MockUnitLoan, Id, AskedBy, LentBy, TypeId, Count, Comment, AskedAt, ExpiresAt)
};

struct MockUnitLoansData : Object {
  int NextId = 1;
  int64_t NextRequestAt = 0;  // when another member next asks, in Unix seconds
  std::vector<MockUnitLoan> Loans;
  FIELDS(MockUnitLoansData, NextId, NextRequestAt, Loans)
};

// Everything that the offline server remembers of its player. Each member is a data file.
struct MockState : Object {
  MockPlayerStatusDatabase PlayerStatus;
  MockConstructionsData Constructions;
  MockInventoryData Inventory;
  std::map<std::string, MockUpgrade> Research;  // by vehicle
  std::vector<std::string> ClaimedAchievements;
  MockSupplyCratesData SupplyCrates;
  MockErrandsData AutoMissions;
  MockOperationsData Operations;
  std::map<int, MockContact> Contacts;  // by player
  MockSeasonData Season;
  std::map<int, MockDay> Days;  // by days since the Unix epoch
  MockSyndicateData Syndicate;
  MockUnitLoansData UnitLoans;
  std::map<std::string, std::string> Registry;  // JSON texts
  FIELDS(MockState, KEY(PlayerStatus, "playerStatus.dat"), KEY(Constructions, "playerConstructions5.dat"), KEY(Inventory, "inventory.dat"),
         KEY(Research, "Research.dat"), KEY(ClaimedAchievements, "achievements.2.dat"), KEY(SupplyCrates, "supplyCrates.dat"),
         KEY(AutoMissions, "autoMissions.3.dat"), KEY(Operations, "realTimeOperations45.dat"), KEY(Contacts, "contacts.dat"),
         KEY(Season, "season.dat"), KEY(Days, "dailyScore.dat"), KEY(Syndicate, "syndicate.dat"), KEY(UnitLoans, "unitLoans.dat"),
         KEY(Registry, "playerRegistry.dat"))
};

}  // namespace vantor::backend::mock
