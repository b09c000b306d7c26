#pragma once
#include "game/Features/Syndicate/Data/SyndicateTypes.h"
#include "game/Shell/GameContext.h"

namespace vantor::syndicate {

// What all screens of a syndicate show.
class AbstractSyndicateContext : public GameContext {
 public:
  std::string Id;
  std::string CreationDate;
  PlayerSyndicateStatus PlayerStatus = PlayerSyndicateStatus::Unknown;

  Property<std::string> Title, Description;
  Property<int> IconId;
  Property<SyndicateStatus> OpenStatus{SyndicateStatus::Closed};
  Property<bool> AutoConfirmNewMembers{true};
  Property<int> SyndicateLeaguePreviousRank, SyndicateLeaguePreviousTop;
  FIELDS(AbstractSyndicateContext, BASE(GameContext), Title, Description, IconId, OpenStatus, AutoConfirmNewMembers,
         SyndicateLeaguePreviousRank, SyndicateLeaguePreviousTop)
};

class SyndicateMemberContext : public GameContext {
 public:
  int Id = 0;  // the player's
  bool ItsMe = false;
  bool IsEven = false;
  SyndicateRole SynRole = SyndicateRole::None;

  Property<std::string> ScreenName, Language, Role;
  Property<int> HQ, PlayerLevel, ParagonLevel;
  Property<bool> HasParagonLevel;
  Property<int> AchievementPoints, OperationPoints;
  Property<int> VehiclesRequested, VehiclesSent;
  FIELDS(SyndicateMemberContext, BASE(GameContext), ScreenName, Language, Role, HQ, PlayerLevel, ParagonLevel, HasParagonLevel,
         AchievementPoints, OperationPoints, VehiclesRequested, VehiclesSent)
};

class SyndicateDetailsContext : public AbstractSyndicateContext {
 public:
  bool IsVisiting = false;

  Collection<Ptr<SyndicateMemberContext>> Members;
  Property<int> MembersCount, ApplicationExpires;
  Property<SyndicateRole> Role;
  FIELDS(SyndicateDetailsContext, BASE(AbstractSyndicateContext), Members, MembersCount, ApplicationExpires, Role)
};

class MySyndicateDetailsContext : public SyndicateDetailsContext {
 public:
  Property<bool> ShowSettingsButton;
  FIELDS(MySyndicateDetailsContext, BASE(SyndicateDetailsContext), ShowSettingsButton)
};

class OtherSyndicateDetailsContext : public SyndicateDetailsContext {
 public:
  Property<bool> ShowLockSymbol, EnableApplyButton, DidApply;
  FIELDS(OtherSyndicateDetailsContext, BASE(SyndicateDetailsContext), ShowLockSymbol, EnableApplyButton, DidApply)
};

// Founding or changing a syndicate.
class EditSyndicateContext : public AbstractSyndicateContext {
 public:
  Ptr<MySyndicateDetailsContext> Data;  // what it was before

  Property<bool> VisibleOpenButton{true}, VisibleOnRequestButton{true}, VisibleClosedButton{true};
  Property<bool> EnableOpenButton, EnableOnRequestButton, EnableClosedButton, EnableCreateButton, EnableSaveButton;
  Property<bool> TitleNotAllowed, TitleOkay, showCheckTitleButton;
  Property<bool> ShowErrorText;
  Property<std::string> ErrorCode, SyndicateTypeDescription;
  Property<int> SyndicateCostCredit;
  FIELDS(EditSyndicateContext, BASE(AbstractSyndicateContext), Data, VisibleOpenButton, VisibleOnRequestButton, VisibleClosedButton,
         EnableOpenButton, EnableOnRequestButton, EnableClosedButton, EnableCreateButton, EnableSaveButton, TitleNotAllowed, TitleOkay,
         showCheckTitleButton, ShowErrorText, ErrorCode, SyndicateTypeDescription, SyndicateCostCredit)
};

class SuggestedSyndicateItemContext : public AbstractSyndicateContext {
 public:
  bool IsEven = false;

  Property<float> AvgHqLevel;
  Property<int> MembersCount;
  FIELDS(SuggestedSyndicateItemContext, BASE(AbstractSyndicateContext), AvgHqLevel, MembersCount)
};

class SyndicatesListContext : public GameContext {
 public:
  Collection<Ptr<SuggestedSyndicateItemContext>> Results;
  Property<bool> ShowEmptyHint;
  FIELDS(SyndicatesListContext, BASE(GameContext), Results, ShowEmptyHint)
};

class SuggestedSyndicatesContext : public SyndicatesListContext {
 public:
  FIELDS(SuggestedSyndicatesContext, BASE(SyndicatesListContext))
};

class SearchSyndicatesContext : public SyndicatesListContext {
 public:
  Property<std::string> SearchField;
  FIELDS(SearchSyndicatesContext, BASE(SyndicatesListContext), SearchField)
};

}  // namespace vantor::syndicate
