#pragma once
#include "game/Features/Syndicate/Data/SyndicateUnitItem.h"
#include "game/Shell/GameContext.h"

namespace vantor::syndicatelog {

// A cell for a unit type; without a type it is an empty placeholder.
class AbstractSyndicateUnitContext : public GameContext {
 public:
  Property<std::string> Type, NameKey, ImageResourcePath;
  Property<bool> IsEmpty{true};
  Property<glm::vec4> UnitTypeColor;

  void SetType(const std::string& typeId);
  FIELDS(AbstractSyndicateUnitContext, BASE(GameContext), Type, NameKey, ImageResourcePath, IsEmpty, UnitTypeColor)
};

// Units that an entry of the log is about.
class LogSyndicateUnitContext : public AbstractSyndicateUnitContext {
 public:
  Property<int> Count;
  FIELDS(LogSyndicateUnitContext, BASE(AbstractSyndicateUnitContext), Count)
};

// A unit type that the player can pick.
class SyndicateUnitContext : public AbstractSyndicateUnitContext {
 public:
  syndicate::SyndicateUnitItem Limits;  // before anything is selected

  Property<int> OverallAvailableForRequest, AvailableForRequest, AvailableForSharing;
  Property<bool> IsSelectableForRequest, IsSelectableForSharing;

  void UpdateValues(int selectedOfType, int selectedOverall, bool isAskedFor);
  void OnAddUnitRequestButtonClick();
  void OnAddUnitToShareButtonClick();
  FIELDS(SyndicateUnitContext, BASE(AbstractSyndicateUnitContext), OverallAvailableForRequest, AvailableForRequest, AvailableForSharing,
         IsSelectableForRequest, IsSelectableForSharing, OnAddUnitRequestButtonClick, OnAddUnitToShareButtonClick)
};

// A cell of the selected row. A disabled one stands for a unit that was asked for and is not picked yet.
class SelectedSyndicateUnitContext : public AbstractSyndicateUnitContext {
 public:
  static constexpr float ImageAlphaDisabledValue = .3f;

  Property<bool> Enabled;
  Property<float> ImageAlphaValue{ImageAlphaDisabledValue};

  void SetEnabled(bool isEnabled);
  void OnRemoveUnitRequestButtonClick();
  void OnRemoveUnitToShareButtonClick();
  FIELDS(SelectedSyndicateUnitContext, BASE(AbstractSyndicateUnitContext), Enabled, ImageAlphaValue, OnRemoveUnitRequestButtonClick,
         OnRemoveUnitToShareButtonClick)
};

}  // namespace vantor::syndicatelog
