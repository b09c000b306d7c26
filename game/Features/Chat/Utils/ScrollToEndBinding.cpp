#include "game/Features/Chat/Utils/ScrollToEndBinding.h"

#include "engine/Widgets/ScrollView.h"

namespace vantor::chat {

void ScrollToEndBinding::OnEnable() {
  isFollowing = true;
  shownOffset.reset();  // the list has moved while nobody saw it
}

// New lines make the list longer, but only the player moves it.
void ScrollToEndBinding::OnUpdate() {
  const auto view = GetObject().GetInParents<ScrollView>();
  const auto isAtEnd = [&] { return view->GetNormalizedPosition().y == 0 || !view->CanDrag({0, 1}); };
  if (shownOffset && view->GetOffset().y != shownOffset) isFollowing = isAtEnd();
  if (isFollowing && !isAtEnd()) view->SetNormalizedPosition({0, 0});
  shownOffset = view->GetOffset().y;
}

}  // namespace vantor::chat
