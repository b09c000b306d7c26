#include "game/Features/Chat/Utils/ScrollToEndBehaviour.h"

#include "engine/Widgets/ScrollView.h"

namespace vantor::chat {

void ScrollToEndBehaviour::OnUpdate() {
  const auto view = GetObject().GetInParents<ScrollView>();
  const float height = view->GetInner().front()->GetArea().Size().y;
  if (std::exchange(shownHeight, height) != height) view->SetNormalizedPosition({0, 0});
}

}  // namespace vantor::chat
