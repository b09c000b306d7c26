#include "game/Features/Chat/Utils/ScrollToEndBinding.h"

#include "engine/Widgets/ScrollView.h"

namespace vantor::chat {

// New lines make the list longer, but only the player moves it.
void ScrollToEndBinding::OnUpdate() {
  const auto view = GetObject().GetInParents<ScrollView>();
  const auto isAtEnd = [&] { return view->GetNormalizedPosition().y == 0 || !view->CanDrag({0, 1}); };
  if (view->GetOffset().y != shownOffset) isFollowing = isAtEnd();
  if (isFollowing && !isAtEnd()) view->SetNormalizedPosition({0, 0});
  shownOffset = view->GetOffset().y;
}

}  // namespace vantor::chat
