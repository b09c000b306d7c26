#pragma once
#include "game/Features/Operations/Contexts/OperationObjectiveContext.h"
#include "game/Features/Operations/Contexts/OperationRewardContext.h"
#include "game/Features/RealTimeOperations/Data/MedalType.h"
#include "game/UI/PlacedContext.h"

namespace vantor::operations {

struct OperationData;

struct RealTimeMissionRequirementContext : Context {
  std::string SpriteName;  // a unit type or an operation's name
  bool Fulfilled = false;
  FIELDS(RealTimeMissionRequirementContext, BASE(Context), SpriteName, Fulfilled)
};

// An event on the map.
class RealTimeOperationContext : public ui::PlacedContext {
 public:
  Property<int> RTELevel;  // the difficulty that its reward follows
  Property<int> EventStrength;

  Property<std::string> ServerId, Name, Description;  // texts are keys
  Property<std::string> Path, SpriteName, SpriteNameHeadLine;
  Property<bool> OktoberfestEvent;
  Property<realtimeoperations::MedalType> AchievedMedal;
  Property<std::string> MedalSpriteName;
  Property<int> ExpectedCosts{1212};

  Collection<Ptr<OperationObjectiveContext>> Objectives;
  Collection<Ptr<RealTimeMissionRequirementContext>> Requirements;
  Property<Ptr<OperationRewardContext>> Reward;
  Property<bool> Locked, Highlight, IsSelected;

  Event<const Ptr<RealTimeOperationContext>&> OperationSelected, OperationDeleteWindowOpen;

  virtual void Load();  // after Init: fills it from the entity
  void SetIsSelected(bool isSelected);
  void SetAchievedMedal(realtimeoperations::MedalType medal);
  void UpdateLockConditions();
  void ReCalculateRewards();

  void OnSelectOperation();
  void OnOperationSelected() { OperationSelected(this); }
  void OnStart();
  void OnOpenOperationDeleteWindow() { OperationDeleteWindowOpen(this); }
  void OnUpdateExpectedCost();
  void OnShowMedal();
  FIELDS(RealTimeOperationContext, BASE(ui::PlacedContext), RTELevel, EventStrength, ServerId, Name, Description, Path, SpriteName,
         SpriteNameHeadLine, OktoberfestEvent, AchievedMedal, MedalSpriteName, ExpectedCosts, Objectives, Requirements, Reward, Locked,
         Highlight, IsSelected, OnSelectOperation, OnOperationSelected, OnStart, OnOpenOperationDeleteWindow, OnUpdateExpectedCost,
         OnShowMedal)

 protected:
  void SetEventListeners() override;
  std::vector<Ptr<OperationRewardContext>> GetBaseRewards() const;

 private:
  void LoadNames(const OperationData& operation);
  void LoadObjectives(const OperationData& operation);
  void OnHighlightEvent(bool isHighlighted) { Highlight = isHighlighted; }
};

// The mission of an area. It is always shown locked.
class RealTimeMissionContext : public RealTimeOperationContext {
 public:
  Property<int> BestOutcome, Highscore;
  Collection<Ptr<OperationRewardContext>> Rewards;
  Event<const Ptr<RealTimeMissionContext>&> MissionSelected;

  void Load() override;
  void OnSelectMission() { MissionSelected(this); }
  FIELDS(RealTimeMissionContext, BASE(RealTimeOperationContext), BestOutcome, Highscore, Rewards, OnSelectMission)
};

}  // namespace vantor::operations
