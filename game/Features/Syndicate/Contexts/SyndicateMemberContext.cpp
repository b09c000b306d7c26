#include "game/Features/Syndicate/Contexts/SyndicateMemberContext.h"

#include "engine/Net/IgnoreCase.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Features/Player/Contexts/PlayerContextMenuContext.h"

namespace vantor::syndicate {

SyndicateMemberContext::SyndicateMemberContext(const SyndicateItem::MembersData& member) : Id(member.PlayerId), SynRole(member.Role) {
  ItsMe = member.ItsMe;
  ScreenName = member.ScreenName;
  Language = member.Language;
  Role = ToName(member.Role);
  HQ = member.HQ;
  PlayerLevel = member.PlayerLevel;
  ParagonLevel = GetBackend()->PlayerStatus->GetParagonLevel(member.PlayerLevel);
  HasParagonLevel = ParagonLevel > 0;
  AchievementPoints = member.AchievementPoints;
  OperationPoints = member.OperationPoints;
  VehiclesRequested = member.VehiclesRequested;
  VehiclesSent = member.VehiclesSent;
}

bool SyndicateMemberContext::ComesBefore(const SyndicateMemberContext& other) const {
  const auto getRank = [](const SyndicateMemberContext& member) {
    return std::tuple(member.SynRole == SyndicateRole::Leader, member.OperationPoints.Get(), member.SynRole, member.PlayerLevel.Get());
  };
  if (getRank(*this) != getRank(other)) return getRank(*this) > getRank(other);
  return engine::IgnoreCase()(ScreenName.Get(), other.ScreenName.Get());
}

void SyndicateMemberContext::OnClickMember(glm::vec3 position) {
  if (!ItsMe) player::PlayerContextMenuContext::Open(position, Id, ScreenName);
}

}  // namespace vantor::syndicate
