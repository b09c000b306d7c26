#include "game/Features/Syndicate/Contexts/SyndicateUIActiveSetterContext.h"

namespace vantor::syndicate {

bool SyndicateUIActiveSetterContext::IsMemberViewMode() const {
  return MyDetails || Edit || mode == SyndicateUIViewMode::OtherDetailsPinned || mode == SyndicateUIViewMode::SearchPinned;
}

void SyndicateUIActiveSetterContext::Open(SyndicateUIViewMode next) {
  if (next != mode && mode != SyndicateUIViewMode::NotInitialised) history.push_back(mode);
  SetMode(next);
}

void SyndicateUIActiveSetterContext::Start(SyndicateUIViewMode first) {
  history.clear();
  SetMode(first);
}

void SyndicateUIActiveSetterContext::GoBack() {
  if (history.empty()) return;
  SetMode(history.back());
  history.pop_back();
}

void SyndicateUIActiveSetterContext::SetMode(SyndicateUIViewMode next) {
  using Mode = SyndicateUIViewMode;
  mode = next;
  MyDetails = mode == Mode::MyDetails;
  Suggestions = mode == Mode::Suggestions;
  Search = mode == Mode::Search || mode == Mode::SearchPinned;
  OtherDetails = mode == Mode::OtherDetails || mode == Mode::OtherDetailsPinned;
  Create = mode == Mode::Create;
  Edit = mode == Mode::Edit;
}

}  // namespace vantor::syndicate
