#pragma once
#include "game/Features/SyndicateLog/Contexts/SyndicateUnitCells.h"

namespace vantor::syndicate {
struct AbstractSyndicateUnitsData;
}

namespace vantor::syndicatelog {

// Choosing units by department, to ask for them or to lend them. The cells' free numbers always follow from the selected row.
class BaseSyndicateUnitsContext : public GameContext {
 public:
  static constexpr int MinCellsPerCategory = 5;
  static constexpr int MinCellsSelectedUnits = 8;

  Collection<Ptr<SyndicateUnitContext>> CurrentUnits;  // of the department that is shown
  Collection<Ptr<SelectedSyndicateUnitContext>> SelectedUnits;
  Property<int> HighlightedButton{1};
  Property<bool> ShowsFire, ShowsMedical, ShowsPolice, ShowsTechnical;
  Property<int> MaxHqRequestUnits, CountSelectedUnits;
  Property<std::string> ErrorText;
  Property<bool> ShowError;

  void OnFW_ButtonClick() { SetCategory("F_"); }
  void OnRW_ButtonClick() { SetCategory("R_"); }
  void OnPOL_ButtonClick() { SetCategory("P_"); }
  void OnTHW_ButtonClick() { SetCategory("T_"); }

  FIELDS(BaseSyndicateUnitsContext, BASE(GameContext), CurrentUnits, SelectedUnits, HighlightedButton, ShowsFire, ShowsMedical, ShowsPolice,
         ShowsTechnical, MaxHqRequestUnits, CountSelectedUnits, ErrorText, ShowError, OnFW_ButtonClick, OnRW_ButtonClick, OnPOL_ButtonClick,
         OnTHW_ButtonClick)

 protected:
  void SetEventListeners() override;
  virtual bool Offers(const syndicate::SyndicateUnitItem& item) const { return !item.Group.empty(); }
  virtual void OnLimitsChanged() { Recount(); }

  Ptr<SelectedSyndicateUnitContext> MakeSelectedCell(const std::string& typeId, bool isEnabled) const;
  void SetSelection(const std::vector<std::string>& typeIds);  // padded with empty cells
  std::vector<std::string> GetSelection() const;
  void AddSelectionTo(syndicate::AbstractSyndicateUnitsData& data) const;
  void Recount();
  void SetError(const std::string& text);
  void ShowDepartmentOf(const std::string& typeId);  // if the player has such units

 private:
  void OnAvailableUnitsUpdate(const Ptr<List<Ptr<syndicate::SyndicateUnitItem>>>& items);
  void SetCategory(const std::string& prefix);

  std::string category = "F_";
  std::map<std::string, Ptr<SyndicateUnitContext>> unitCells;  // by type
};

}  // namespace vantor::syndicatelog
