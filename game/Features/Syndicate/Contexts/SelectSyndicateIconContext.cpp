#include "game/Features/Syndicate/Contexts/SelectSyndicateIconContext.h"

#include "engine/Core/TextFormat.h"
#include "engine/Graphics/Pictures.h"
#include "game/Core/EventManager.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"

namespace vantor::syndicate {

void SyndicateIconContext::OnClick() { GameWindowContext::GetEventManager()->QueueEvent(SyndicateUIEvent::IconSelected, IconId.Get()); }

SelectSyndicateIconContext::SelectSyndicateIconContext(int selectedIconId) : SelectedIconId(selectedIconId) {
  for (int id = 1, count = GetIconCount(); id < count; ++id) {
    const auto icon = New<SyndicateIconContext>();
    icon->IconId = id;
    icon->Path = Format("{0}wappen_{1:000}", ResourcePath, id);
    icon->Selected = id == selectedIconId;
    Icons.Add(icon);
  }
  CloseOn(SyndicateUIEvent::IconSelected);
  CloseOn(SyndicateEvent::MembershipEnded);
}

int SelectSyndicateIconContext::GetIconCount() { return static_cast<int>(Pictures::List(ResourcePath).size()); }

}  // namespace vantor::syndicate
