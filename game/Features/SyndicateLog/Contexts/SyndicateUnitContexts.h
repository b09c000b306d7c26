#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::syndicatelog {

// A cell for a unit type.
class AbstractSyndicateUnitContext : public GameContext {
 public:
  Property<std::string> Type, NameKey, ImageResourcePath;
  Property<bool> IsEmpty{true};
  Property<glm::vec4> UnitTypeColor;
  FIELDS(AbstractSyndicateUnitContext, BASE(GameContext), Type, NameKey, ImageResourcePath, IsEmpty, UnitTypeColor)
};

class LogSyndicateUnitContext : public AbstractSyndicateUnitContext {
 public:
  Property<int> Count;
  FIELDS(LogSyndicateUnitContext, BASE(AbstractSyndicateUnitContext), Count)
};

class SyndicateUnitContext : public AbstractSyndicateUnitContext {
 public:
  Property<int> OverallAvailableForRequest, AvailableForRequest, AvailableForSharing;
  Property<bool> IsSelectableForRequest, IsSelectableForSharing;
  FIELDS(SyndicateUnitContext, BASE(AbstractSyndicateUnitContext), OverallAvailableForRequest, AvailableForRequest, AvailableForSharing,
         IsSelectableForRequest, IsSelectableForSharing)
};

class SelectedSyndicateUnitContext : public AbstractSyndicateUnitContext {
 public:
  Property<bool> Enabled;
  Property<float> ImageAlphaValue;
  FIELDS(SelectedSyndicateUnitContext, BASE(AbstractSyndicateUnitContext), Enabled, ImageAlphaValue)
};

// Choosing units, to ask for them or to lend them.
class BaseSyndicateUnitsContext : public GameContext {
 public:
  Collection<Ptr<SyndicateUnitContext>> CurrentUnits;  // of the department that is shown
  Collection<Ptr<SelectedSyndicateUnitContext>> SelectedUnits;
  Property<int> HighlightedButton{1};
  Property<int> MaxHqRequestUnits, CountSelectedUnits;
  Property<std::string> ErrorText;
  Property<bool> ShowError;
  FIELDS(BaseSyndicateUnitsContext, BASE(GameContext), CurrentUnits, SelectedUnits, HighlightedButton, MaxHqRequestUnits,
         CountSelectedUnits, ErrorText, ShowError)
};

class RequestSyndicateUnitsContext : public BaseSyndicateUnitsContext {
 public:
  Property<std::string> MessageText;
  Property<bool> CanRequestUnits;
  FIELDS(RequestSyndicateUnitsContext, BASE(BaseSyndicateUnitsContext), MessageText, CanRequestUnits)
};

class ShareSyndicateUnitsContext : public BaseSyndicateUnitsContext {
 public:
  Property<std::string> UserName;
  Property<int> CountRequestedUnits;
  FIELDS(ShareSyndicateUnitsContext, BASE(BaseSyndicateUnitsContext), UserName, CountRequestedUnits)
};

}  // namespace vantor::syndicatelog
