#pragma once
#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"
#include "game/Core/PerGame.h"
#include "game/Features/Syndicate/Data/SyndicateTypes.h"

namespace vantor::syndicate {

// One syndicate. The record is shared, so every holder sees changes to it.
struct SyndicateItem : Object {
  struct MembersData : Object {
    int PlayerId = 0;
    bool ItsMe = false;
    std::string ScreenName;
    std::string AccountName;  // by which lenders and speakers are found. A guest's is a secret: never show or log it.
    std::string Language;
    SyndicateRole Role = SyndicateRole::None;
    int HQ = 0;  // level
    int PlayerLevel = 0;
    int AchievementPoints = 0;
    int OperationPoints = 0;
    int VehiclesRequested = 0;
    int VehiclesSent = 0;
    int PreviousEmeralds = 0;  // this and the following: last season's results
    int PreviousRank = 0;
    int PreviousSkip = 0;
    int PreviousOp = 0;
  };

  bool HideBackButton = false;  // opened from outside the syndicate window
  std::string Id;
  std::string Title;
  int IconId = 0;
  SyndicateStatus OpenStatus = SyndicateStatus::Closed;
  bool AutoConfirmNewMembers = false;
  std::string Created;  // as the server writes it
  std::string Description;
  std::vector<Ptr<MembersData>> Members;
  int MembersCount = 0;  // also set in search results, which have no member list
  float AvgHqLevel = 0;  // set for suggested syndicates
  int CreditsPaid = 0;   // the founding fee
  int EmeraldsPaid = 0;
  int LeagueId = 0;
  std::optional<int> CurrentLeagueLevel;
  int LeagueLevel = 0;
  int OperationPoints = 0;  // in its current league
  int PreviousLevel = 0;    // this and the following: last season's results
  int PreviousRank = 0;
  int PreviousSkip = 0;
  int PreviousOp = 0;
  int PreviousOverallRank = 0;
  int PreviousOverallTop = 0;

  bool IsValid() const { return !Id.empty() && Id != "0"; }
  int GetNumber() const { return ParseNumber<int>(Id).value_or(0); }
  bool IsMember(int playerId) const { return std::ranges::count(Members, playerId, &MembersData::PlayerId) > 0; }
  SyndicateRole GetRole(int playerId) const { return GetRoleOf(Find(&MembersData::PlayerId, playerId)); }
  SyndicateRole GetMyRole() const { return GetRoleOf(FindMe()); }
  Ptr<MembersData> FindMe() const { return Find(&MembersData::ItsMe, true); }  // the player's entry; null without one

  std::string ToText() const override {
    std::string members = "[";
    for (const auto& member : Members)
      members += member->ScreenName + " (" + std::to_string(member->PlayerId) + ") " + ToName(member->Role) + ", ";
    return engine::Format(
        "[SyndicateItem: Id={0}, Title={1}, IconId={2}, Status={3}, AutoConfirm={7}, Created={4}, Description={5}, Members={6}]", Id, Title,
        IconId, ToName(OpenStatus), Created, Description, members + "]", AutoConfirmNewMembers);
  }

  // Forgets the syndicate, after the player was removed from it.
  void Reset() {
    Id = Title = Description = "";
    Members.clear();
    MembersCount = LeagueId = PreviousOverallRank = PreviousOverallTop = 0;
  }

  // The player's own syndicate as last loaded: not valid without one, and null while no game runs.
  static inline PerGame<Ptr<SyndicateItem>> Mine;

 private:
  template <class T>
  Ptr<MembersData> Find(T MembersData::* field, T value) const {
    const auto member = std::ranges::find(Members, value, field);
    return member == Members.end() ? nullptr : *member;
  }
  static SyndicateRole GetRoleOf(const Ptr<MembersData>& member) { return member ? member->Role : SyndicateRole::None; }
};

}  // namespace vantor::syndicate
