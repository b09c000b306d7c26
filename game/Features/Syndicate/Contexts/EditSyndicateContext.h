#pragma once
#include "game/Features/Syndicate/Contexts/SyndicateDetailsContext.h"

namespace vantor::backend::syndicate {
struct SyndicateError;
}

namespace vantor::syndicate {

struct CreateSyndicateData;

// The form for founding a syndicate or changing the player's own.
class EditSyndicateContext : public AbstractSyndicateContext {
 public:
  enum class CheckResult { Okay, TitleTooShort, TitleUsesForbiddenChars, DescriptionUsesForbiddenChars, IconMissing };

  Ptr<MySyndicateDetailsContext> Data;  // the values before the change

  Property<bool> VisibleOpenButton{true}, VisibleOnRequestButton{true}, VisibleClosedButton{true};
  Property<bool> EnableOpenButton, EnableOnRequestButton, EnableClosedButton, EnableCreateButton, EnableSaveButton;
  Property<bool> TitleNotAllowed, TitleOkay, showCheckTitleButton, DescriptionNotAllowed;
  Property<bool> ShowErrorText;
  Property<std::string> ErrorCode, ErrorText;  // the server's refusal, and the message shown for it
  Property<int> SyndicateCostCredit;

  void Prepare();
  void Close();
  bool IsEditing() const { return IsValid(); }
  CheckResult CheckInput(bool titleOnly) const;

  void OnTypeOpenButtonClick() { SetType(SyndicateStatus::Open, true); }
  void OnTypeOnRequestButtonClick() { SetType(SyndicateStatus::Open, false); }
  void OnTypeClosedButtonClick() { SetType(SyndicateStatus::Closed, true); }
  void OnSelectIconButtonClick();
  void OnCheckTitleButtonClick();
  void OnCreateButtonClick();
  void OnSaveButtonClick();
  void OnBackButtonClick() override;

  FIELDS(EditSyndicateContext, BASE(AbstractSyndicateContext), Data, VisibleOpenButton, VisibleOnRequestButton, VisibleClosedButton,
         EnableOpenButton, EnableOnRequestButton, EnableClosedButton, EnableCreateButton, EnableSaveButton, TitleNotAllowed, TitleOkay,
         showCheckTitleButton, DescriptionNotAllowed, ShowErrorText, ErrorCode, ErrorText, SyndicateCostCredit, OnTypeOpenButtonClick,
         OnTypeOnRequestButtonClick, OnTypeClosedButtonClick, OnSelectIconButtonClick, OnCheckTitleButtonClick, OnCreateButtonClick,
         OnSaveButtonClick)

 protected:
  void SetEventListeners() override;
  void SetType(SyndicateStatus openStatus, bool confirmsAutomatically) override;

 private:
  std::array<PropertyBase*, 5> GetInputs() { return {&Title, &Description, &OpenStatus, &IconId, &AutoConfirmNewMembers}; }
  void DiscardChanges();
  void ShowTypeButtons(SyndicateRole role);
  bool CheckValidSyndicateSettings(bool titleOnly);  // tells the player what is wrong
  void UpdateSaveValidity();
  void TitleValueChanged();
  void ResetErrors();

  void OnSent();
  void OnAnswered();
  void OnRefused(const std::string& reason);
  void OnMySyndicateLoaded(const Ptr<SyndicateItem>& item);
  void OnSyndicateEnabled(bool isEnabled) { EnableCreateButton = isEnabled; }
  void OnSyndicateCreated(const Ptr<SyndicateItem>& item);
  void OnTitleChecked(bool isAllowed);
  void OnSaveFailed(const Ptr<backend::syndicate::SyndicateError>& error);
  void OnIconSelected(int iconId) { IconId = iconId; }

  Ptr<CreateSyndicateData> original;      // what the player saw when he began
  bool isSent = false;                    // and not answered yet, so it isn't offered again
  std::optional<std::string> askedTitle;  // the one that the server has last been asked for, until the player leaves the form
};

}  // namespace vantor::syndicate
