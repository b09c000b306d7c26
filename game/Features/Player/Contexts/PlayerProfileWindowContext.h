#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::achievements {
class AchievementsContext;
}
namespace vantor::flags {
class SelectFlagContext;
}
namespace vantor::operations {
class OperationStatisticsContext;
}

namespace vantor::player {

class PlayerStatusContext;
struct ProfileData;

// A snapshot of the player's own or another player's profile.
class PlayerProfileWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "PlayerProfile";

  PlayerProfileWindowContext();
  ~PlayerProfileWindowContext() override;

  Property<int> PlayerId;
  Property<Ptr<PlayerStatusContext>> Player;
  Property<Ptr<achievements::AchievementsContext>> Achievements;
  Property<Ptr<operations::OperationStatisticsContext>> RealTimeOperations;
  Property<Ptr<flags::SelectFlagContext>> Flags;  // only for the player's own profile

  Property<std::string> SyndicateName;
  Property<int> SyndicateFlagId;
  Property<bool> IsSyndicateMember;
  Property<bool> IsVisiting;  // somebody else's profile
  Property<bool> ShowVisitButton, ShowVisitSyndicateButton;

  void Fill(const ProfileData& profile);
  void OnOpenFlagWindow();
  void VisitPlayerHQ();
  void OnShowSyndicateProfile();
  FIELDS_IN_SOURCE(PlayerProfileWindowContext)
};

}  // namespace vantor::player
