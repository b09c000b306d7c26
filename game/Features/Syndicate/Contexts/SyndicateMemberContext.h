#pragma once
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Shell/GameContext.h"

namespace vantor::syndicate {

// A row of a syndicate's member list.
class SyndicateMemberContext : public GameContext {
 public:
  SyndicateMemberContext() = default;
  explicit SyndicateMemberContext(const SyndicateItem::MembersData& member);

  int Id = 0;  // the player's
  SyndicateRole SynRole = SyndicateRole::None;

  Property<bool> ItsMe, IsEven;
  Property<std::string> ScreenName, Language, Role;
  Property<int> HQ, PlayerLevel, ParagonLevel;
  Property<bool> HasParagonLevel;
  Property<int> AchievementPoints, OperationPoints;
  Property<int> VehiclesRequested, VehiclesSent;

  bool ComesBefore(const SyndicateMemberContext& other) const;
  void OnClickMember(glm::vec3 position);

  FIELDS(SyndicateMemberContext, BASE(GameContext), ItsMe, IsEven, ScreenName, Language, Role, HQ, PlayerLevel, ParagonLevel,
         HasParagonLevel, AchievementPoints, OperationPoints, VehiclesRequested, VehiclesSent, OnClickMember)
};

}  // namespace vantor::syndicate
