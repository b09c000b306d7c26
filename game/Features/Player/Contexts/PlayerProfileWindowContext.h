#pragma once
#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"

namespace vantor::player {

// One player's profile: the own or another's, as it was when it was fetched.
class PlayerProfileWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "PlayerProfile";

  PlayerProfileWindowContext() { IsFullscreen = true; }

  Property<int> PlayerId;
  Property<Ptr<PlayerStatusContext>> Player;
  Property<Ptr<achievements::AchievementsContext>> Achievements;
  Property<Ptr<operations::RealTimeOperationsContext>> RealTimeOperations;
  Property<Ptr<flags::SelectFlagContext>> Flags;  // only for the own profile

  Property<std::string> SyndicateName;
  Property<int> SyndicateFlagId;
  Property<bool> IsSyndicateMember;
  Property<bool> IsVisiting;  // somebody else's profile
  Property<bool> ShowVisitButton, ShowVisitSyndicateButton;

  void Fill(const ProfileData& profile);
  void OnOpenFlagWindow();
  void VisitPlayerHQ();
  void OnShowSyndicateProfile();
  void TriggerClosing() { Close(); }
  void Close(const Value& returnValue = {}) override;
  FIELDS(PlayerProfileWindowContext, BASE(GameWindowContext), PlayerId, Player, Achievements, RealTimeOperations, Flags, SyndicateName,
         SyndicateFlagId, IsSyndicateMember, IsVisiting, ShowVisitButton, ShowVisitSyndicateButton, OnOpenFlagWindow, VisitPlayerHQ,
         OnShowSyndicateProfile)
};

}  // namespace vantor::player
