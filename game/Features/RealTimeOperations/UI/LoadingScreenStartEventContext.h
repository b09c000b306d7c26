#pragma once
#include "game/Features/RealTimeOperations/UI/LoadingScreenMedals.h"

namespace vantor::realtimeoperations {

class LoadingScreenStartEventObjectiveContext : public Context {
 public:
  Property<std::string> Name;
  Property<int> Count;
  Property<bool> IsCountVisible{true};
  FIELDS(LoadingScreenStartEventObjectiveContext, BASE(Context), Name, Count, IsCountVisible)
};

// Units of one type that the operation needs, or that were called in.
class LoadingScreenStartEventUnitContext : public Context {
 public:
  LoadingScreenStartEventUnitContext() = default;
  LoadingScreenStartEventUnitContext(const std::string& type, int count, int level, bool available);

  Property<std::string> Type;
  Property<glm::vec4> UnitColor;  // its department's colour
  Property<int> Count, Level;
  Property<bool> HasLevel;          // false until the research data has arrived
  Property<bool> Available;         // the player has them, and they can drive out
  Property<std::string> Hindrance;  // the text key of what keeps them from coming at once, if there are enough
  FIELDS(LoadingScreenStartEventUnitContext, BASE(Context), Type, UnitColor, Count, Level, HasLevel, Available, Hindrance)
};

// The briefing: describes an event when it is selected on the map and while its operation loads.
class LoadingScreenStartEventContext : public LoadingScreenMedals {
 public:
  Property<std::string> EventId, EventDescriptionId;  // text keys
  Property<std::string> EventIcon;
  Property<bool> SeasonalEvent;
  Property<int> Cost;  // the cost of the required units, in credits
  Property<int> RewardCredits, RewardExperience, RewardOperationPoints;
  Property<bool> ExperienceBoosterActive;
  Property<std::string> ActiveExperienceBoostIdentifier;
  Property<int> RepeatNumber, RepeatBonusLimit, RepeatBonusFactor;
  Property<std::string> ServerId, MapName;

  Collection<Ptr<LoadingScreenStartEventObjectiveContext>> Objectives;
  Collection<std::string> FailConditions;
  Property<int> FireLimit;  // so many fires at once are one of them
  Collection<Ptr<LoadingScreenStartEventUnitContext>> Units;
  Property<bool> RequirementsFulfilled{true};
  Property<bool> LacksUnits;  // too few of some; otherwise only a street is missing

  Property<int> AmountLH, AmountRH;           // helicopters that can be called
  Property<int> Credits, EMeralds, TYP, REP;  // the player's
  Property<int> OperationEntityId;
  Property<bool> ShowButtonPanel, ShowFalseAlarmButton, ShowBackButton, IsDebug;

  void Start();
  void Back();
  void FalseAlarm();
  FIELDS(LoadingScreenStartEventContext, BASE(LoadingScreenMedals), EventId, EventDescriptionId, EventIcon, SeasonalEvent, Cost,
         RewardCredits, RewardExperience, RewardOperationPoints, ExperienceBoosterActive, ActiveExperienceBoostIdentifier, RepeatNumber,
         RepeatBonusLimit, RepeatBonusFactor, ServerId, MapName, IsDebug, Objectives, FailConditions, FireLimit, Units,
         RequirementsFulfilled, LacksUnits, AmountLH, AmountRH, Credits, EMeralds, TYP, REP, OperationEntityId, ShowButtonPanel,
         ShowFalseAlarmButton, ShowBackButton, Start, Back, FalseAlarm)

 private:
  bool CloseButtonPanel();  // false if another button was pressed first
};

}  // namespace vantor::realtimeoperations
