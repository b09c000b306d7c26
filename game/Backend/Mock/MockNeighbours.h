#pragma once
#include <map>

#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Backend/PlayerStatus/CountersResponseData.h"

namespace vantor::backend::mock {

// A simulated player: a friend, a league rival or a syndicate member.
struct NeighbourData : Object {
  int Id = 0;
  std::string Name;
  std::string Language;
  std::string Flag;
  int Level = 0;
  int HqLevel = 0;
  int Skill = 0;         // in percent of the best
  std::string Contact;   // their relation to a new player: "established", "incoming" or empty
  std::string SocialId;  // on the social networks; most have none

  std::vector<std::string> Achievements;  // the claimed levels
  int AchievementPoints = 0;

  void ClaimAchievements(const std::vector<achievements::AchievementRegistryData>& levels);  // all that are reached
  // Their history is derived from level and skill.
  playerstatus::CountersResponseData GetCounters() const;
  std::map<std::string, std::string> GetRegistry() const;  // JSON texts by key
  FIELDS(NeighbourData, KEY(Id, "id"), KEY(Name, "name"), KEY(Language, "lang"), KEY(Flag, "flag"), KEY(Level, "lvl"), KEY(HqLevel, "hq"),
         KEY(Skill, "skill"), KEY(Contact, "contact"), KEY(SocialId, "social_id"))
};

struct NeighbourSyndicateData : Object {
  int Id = 0;
  std::string Title;
  int IconId = 0;
  std::string Status;  // "open" or "closed"
  std::string Description;
  std::vector<int> Members;  // the leader first
  FIELDS(NeighbourSyndicateData, KEY(Id, "id"), KEY(Title, "title"), KEY(IconId, "icon_id"), KEY(Status, "status"),
         KEY(Description, "description"), KEY(Members, "members"))
};

// A construction that a neighbour has in addition to a new player's.
struct NeighbourConstructionData : constructionareas::PresetBuildingData {
  int FromHqLevel = 0;
  FIELDS(NeighbourConstructionData, BASE(constructionareas::PresetBuildingData), KEY(FromHqLevel, "from_hq_level"))
};

// The other players of an offline game.
struct NeighboursData : Object {
  std::vector<NeighbourData> Players;
  std::vector<NeighbourSyndicateData> Syndicates;
  std::vector<NeighbourConstructionData> Constructions;

  const NeighbourData* Find(int playerId) const;
  const NeighbourSyndicateData* FindSyndicate(const std::string& id) const;
  const NeighbourSyndicateData* FindSyndicateOf(int playerId) const;
  FIELDS(NeighboursData, KEY(Players, "players"), KEY(Syndicates, "syndicates"), KEY(Constructions, "constructions"))
};

}  // namespace vantor::backend::mock
