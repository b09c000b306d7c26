#include "game/Features/Syndicate/Contexts/EditSyndicateContext.h"

#include "game/Backend/Deed.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Core/Localization.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Syndicate/Contexts/SelectSyndicateIconContext.h"
#include "game/Features/Syndicate/Data/SyndicateClientConfig.h"
#include "game/Features/Syndicate/Data/SyndicateForms.h"
#include "game/Features/Syndicate/Data/SyndicateManagers.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/ValidationRules.h"

namespace vantor::syndicate {

using ui::ValidationRules;

static constexpr size_t shortestTitle = 5;

template <class Form>
static Ptr<Form> MakeForm(const AbstractSyndicateContext& values) {
  const auto form = New<Form>();
  form->Id = values.Id;
  form->IconId = values.IconId;
  form->OpenStatus = values.OpenStatus;
  form->AutoConfirmNewMembers = values.AutoConfirmNewMembers;
  form->Title = values.Title;
  form->Description = values.Description;
  return form;
}

static bool CanPayFounding() {
  const auto balance = player::GetPlayerComponent<currency::CurrencyComponent>();
  return balance && balance->Credits >= SyndicateClientConfig::MinCreditsForCreate;
}

void EditSyndicateContext::SetEventListeners() {
  AbstractSyndicateContext::SetEventListeners();
  Listen(SyndicateEvent::MySyndicateLoaded, &EditSyndicateContext::OnMySyndicateLoaded);
  Listen(SyndicateEvent::MySyndicateUpdated, &EditSyndicateContext::OnAnswered);
  Listen(SyndicateEvent::EnableSyndicates, &EditSyndicateContext::OnSyndicateEnabled);
  Listen(SyndicateEvent::Created, &EditSyndicateContext::OnSyndicateCreated);
  Listen(SyndicateEvent::TitleChecked, &EditSyndicateContext::OnTitleChecked);
  Listen(SyndicateErrorEvent::SaveError, &EditSyndicateContext::OnSaveFailed);
  Listen(SyndicateErrorEvent::CreateError, &EditSyndicateContext::OnSaveFailed);
  Listen(SyndicateUIEvent::IconSelected, &EditSyndicateContext::OnIconSelected);
  Listen(SyndicateUIEvent::Create, &EditSyndicateContext::OnSent);
  Listen(SyndicateUIEvent::Save, &EditSyndicateContext::OnSent);
}

void EditSyndicateContext::Prepare() {
  DiscardChanges();
  original = MakeForm<CreateSyndicateData>(*Data);

  const int iconCount = SelectSyndicateIconContext::GetIconCount();
  if ((IconId == 0 || Title.Get().empty()) && iconCount > 1) IconId = core::Random::Between(1, iconCount);
  ShowTypeButtons(Data->Role);
  SyndicateCostCredit = SyndicateClientConfig::MinCreditsForCreate;
  ResetErrors();
  showCheckTitleButton = false;
  for (auto* input : GetInputs()) input->Changed.Add(this, &EditSyndicateContext::UpdateSaveValidity);
  Title.Changed.Add(this, &EditSyndicateContext::TitleValueChanged);
  UpdateSaveValidity();
}

void EditSyndicateContext::Close() {
  askedTitle.reset();
  for (auto* input : GetInputs()) input->Changed.RemoveAll(this);
}

void EditSyndicateContext::DiscardChanges() {
  Close();
  if (Data->IsValid())
    TakeBasicDetails(*Data->GetItem());
  else
    Reset();
}

// The button of the current type can't be pressed.
void EditSyndicateContext::SetType(SyndicateStatus openStatus, bool confirmsAutomatically) {
  AbstractSyndicateContext::SetType(openStatus, confirmsAutomatically);
  if (openStatus != SyndicateStatus::Open && !confirmsAutomatically)
    Logger(this).LogError("No syndicate type description available for OpenStatus={0} AutoConfirmNewMembers={1}", ToName(openStatus),
                          confirmsAutomatically);
  const bool isOpen = openStatus == SyndicateStatus::Open;
  EnableOpenButton = !isOpen || !confirmsAutomatically;
  EnableOnRequestButton = !isOpen || confirmsAutomatically;
  EnableClosedButton = openStatus != SyndicateStatus::Closed;
}

// Only a founder or the leader chooses the type; others see the current one.
void EditSyndicateContext::ShowTypeButtons(SyndicateRole role) {
  const bool canChoose = !IsEditing() || SyndicateRoleManager::IsEditingOfStatusAllowed(role);
  VisibleOpenButton = canChoose || !EnableOpenButton;
  VisibleOnRequestButton = canChoose || !EnableOnRequestButton;
  VisibleClosedButton = canChoose || !EnableClosedButton;
}

// --- Checking

EditSyndicateContext::CheckResult EditSyndicateContext::CheckInput(bool titleOnly) const {
  if (Title.Get().size() < shortestTitle) return CheckResult::TitleTooShort;
  if (!ValidationRules::IsValidSyndicateName(Title)) return CheckResult::TitleUsesForbiddenChars;
  if (titleOnly) return CheckResult::Okay;
  if (!ValidationRules::IsValidSyndicateDescription(Description)) return CheckResult::DescriptionUsesForbiddenChars;
  return IconId == 0 ? CheckResult::IconMissing : CheckResult::Okay;
}

bool EditSyndicateContext::CheckValidSyndicateSettings(bool titleOnly) {
  struct Refusal {
    CheckResult Reason;
    const char *Log, *TextKey;
  };
  static constexpr Refusal refusals[]{
      {CheckResult::TitleTooShort, "Syndicate title is null or too short", "Options.ErrorWindow.SyndicateTitleTooShort"},
      {CheckResult::TitleUsesForbiddenChars, "Syndicate title uses forbidden characters",
       "Options.ErrorWindow.SyndicateForbiddenCharacters"},
      {CheckResult::DescriptionUsesForbiddenChars, "Syndicate description uses forbidden characters", "Syndicate.DescriptionRule"},
      {CheckResult::IconMissing, "Syndicate icon is undefined", "Options.ErrorWindow.SyndicateIconUndefined"}};

  TitleValueChanged();
  const auto* refusal = std::ranges::find(refusals, CheckInput(titleOnly), &Refusal::Reason);
  if (refusal == std::end(refusals)) return true;
  Logger(this).LogDebug(refusal->Log);
  WindowUtils::ShowInformationDialog("Options.ErrorWindow.Title", refusal->TextKey);
  return false;
}

void EditSyndicateContext::UpdateSaveValidity() {
  DescriptionNotAllowed = !ValidationRules::IsValidSyndicateDescription(Description);
  EnableSaveButton = !isSent && HasChanged(*Data) && CheckInput(false) == CheckResult::Okay && OpenStatus != SyndicateStatus::Unknown &&
                     (IsEditing() || CanPayFounding());
}

void EditSyndicateContext::TitleValueChanged() {
  showCheckTitleButton = true;
  TitleOkay = TitleNotAllowed = false;
}

void EditSyndicateContext::ResetErrors() { TitleNotAllowed = TitleOkay = ShowErrorText = false; }

void EditSyndicateContext::OnSent() {
  isSent = true;
  EnableCreateButton = EnableSaveButton = false;
}

void EditSyndicateContext::OnAnswered() {
  if (!std::exchange(isSent, false)) return;
  EnableCreateButton = true;
  UpdateSaveValidity();
}

// A form that the player has left can't tell him why.
void EditSyndicateContext::OnRefused(const std::string& reason) {
  if (isSent && !askedTitle) backend::Deed::ShowReason(reason);
  OnAnswered();
}

void EditSyndicateContext::OnMySyndicateLoaded(const Ptr<SyndicateItem>& item) { ShowTypeButtons(item->GetMyRole()); }

void EditSyndicateContext::OnTitleChecked(bool isAllowed) {
  if (!isAllowed) OnRefused("Syndicate.NameTaken");  // nothing else follows
  if (askedTitle != Title.Get()) return;             // the player has typed on meanwhile
  TitleOkay = isAllowed;
  TitleNotAllowed = !isAllowed;
  UpdateSaveValidity();
}

void EditSyndicateContext::OnSaveFailed(const Ptr<backend::syndicate::SyndicateError>& error) {
  if (error->IsTitleInvalid()) return OnTitleChecked(false);
  if (error->Code == backend::syndicate::SyndicateErrorCodes::NoSyndicate) return OnAnswered();  // he is told that he was expelled
  const auto* passing = backend::ResponseError::FindPassingReason(error->Code);
  auto key = passing ? passing : error->IsNotAllowed() ? "Syndicate.Forbidden" : "Syndicate.Error." + error->Code;
  if (Localization::Exists(error->Code)) key = error->Code;  // the client's own reason
  ErrorCode = error->Code;
  ErrorText = Localization::Exists(key) ? Localization::Get(key) : Localization::Format("Syndicate.Error.Other", error->Code);
  ShowErrorText = askedTitle.has_value();
  OnRefused(LocalizationFormatter::Unchanged(ErrorText));
}

// --- Commands

void EditSyndicateContext::OnSelectIconButtonClick() {
  Logger(this).LogInfo("Select Icon");
  shell::WindowManager::Instance->OpenWindow(SelectSyndicateIconContext::WindowId, New<SelectSyndicateIconContext>(IconId.Get()));
}

void EditSyndicateContext::OnCheckTitleButtonClick() {
  if (!CheckValidSyndicateSettings(true)) return;
  showCheckTitleButton = false;
  askedTitle = Title;
  EventManager->QueueEvent(SyndicateUIEvent::CheckTitle, Title.Get());
}

void EditSyndicateContext::OnCreateButtonClick() {
  if (!CheckValidSyndicateSettings(false)) return;
  const auto form = MakeForm<CreateSyndicateData>(*this);
  askedTitle = form->Title;
  const auto payment = New<currency::CheckBalanceData>();
  payment->Action = NewEvent(SyndicateUIEvent::Create, form);
  payment->CreditsCost = SyndicateClientConfig::MinCreditsForCreate;
  payment->DoNotUpdateBalanceImmediately = true;
  EventManager->QueueEvent(currency::CurrencyAction::CheckBalance, payment);
}

void EditSyndicateContext::OnSyndicateCreated(const Ptr<SyndicateItem>& item) {
  OnAnswered();
  TakeBasicDetails(*item);
  ResetErrors();
}

void EditSyndicateContext::OnSaveButtonClick() {
  const auto form = MakeForm<UpdateSyndicateData>(*this);
  askedTitle = form->Title;
  form->originalData = original;  // what another leader has changed since then is not sent, and stays
  form->CheckTitle = form->Title != form->originalData->Title;
  EventManager->QueueEvent(SyndicateUIEvent::Save, form);
}

void EditSyndicateContext::OnBackButtonClick() {
  DiscardChanges();
  AbstractSyndicateContext::OnBackButtonClick();
}

}  // namespace vantor::syndicate
