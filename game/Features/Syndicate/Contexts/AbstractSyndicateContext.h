#pragma once
#include "game/Features/Syndicate/Data/SyndicateTypes.h"
#include "game/Shell/GameContext.h"

namespace vantor::syndicate {

struct SyndicateItem;
struct SyndicateStatusData;

// The values that every screen of a syndicate shows.
class AbstractSyndicateContext : public GameContext {
 public:
  std::string Id;
  std::string CreationDate;
  PlayerSyndicateStatus PlayerStatus = PlayerSyndicateStatus::Unknown;

  Property<std::string> Title, Description;
  Property<int> IconId;
  Property<SyndicateStatus> OpenStatus{SyndicateStatus::Closed};
  Property<bool> AutoConfirmNewMembers{true};
  Property<std::string> SyndicateTypeDescription;  // a text key that says who can join
  Property<int> SyndicateLeaguePreviousRank, SyndicateLeaguePreviousTop;

  bool IsValid() const { return !Id.empty(); }
  bool HasChanged(const AbstractSyndicateContext& other) const;  // compares the editable values
  void TakeBasicDetails(const SyndicateItem& item);
  virtual void Reset();
  virtual void OnBackButtonClick();

  FIELDS(AbstractSyndicateContext, BASE(GameContext), Title, Description, IconId, OpenStatus, AutoConfirmNewMembers,
         SyndicateTypeDescription, SyndicateLeaguePreviousRank, SyndicateLeaguePreviousTop, OnBackButtonClick)

 protected:
  void SetEventListeners() override;
  virtual void UpdateStatus(const SyndicateStatusData& status);  // only called for this syndicate
  virtual void SetType(SyndicateStatus openStatus, bool confirmsAutomatically);

 private:
  void OnStatusUpdated(const Ptr<SyndicateStatusData>& status);
};

}  // namespace vantor::syndicate
