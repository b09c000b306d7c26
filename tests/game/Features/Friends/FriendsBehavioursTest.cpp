/*
 * Drives three small parts of the friends feature without starting a game: the window's tabs, the
 * colouring of a tab and the menu for a selected entry. Each test builds its own objects, calls
 * their methods directly and reads the resulting state, so the tests can run in a different order.
 */
#include <gtest/gtest.h>

#include "game/Features/Friends/Behaviours/HUDFriends.h"
#include "game/Features/Friends/Behaviours/TabColorBehaviour.h"
#include "game/Features/Friends/Contexts/FriendItemContext.h"
#include "game/Features/Friends/Contexts/FriendMenuContext.h"

namespace vantor::test {

TEST(FriendsBehavioursTest, TheWindowAlwaysOpensOnTheFriendsTab) {
  const auto hud = SceneObject::Create("Hud")->Add<friends::HUDFriends>();
  for (auto* part : {&hud->TabMenu_Friends, &hud->TabContent_RB, &hud->TabContent_Friends}) *part = SceneObject::Create("Part");
  // Leaves the other tab in front, so that opening the window again has something to undo.
  hud->OnClickTabRB();
  EXPECT_FALSE(hud->TabContent_Friends->IsActive());
  hud->OnClickFriendsCloseButton();

  hud->OnClickFriendsButton();
  EXPECT_TRUE(hud->TabMenu_Friends->IsActive());
  EXPECT_TRUE(hud->TabContent_Friends->IsActive());
  EXPECT_FALSE(hud->TabContent_RB->IsActive());
}

TEST(FriendsBehavioursTest, ATabIsColouredOnlyIfItHasAnImage) {
  const auto tab = SceneObject::Create("Tab")->Add<friends::TabColorBehaviour>();
  tab->Highlight = {1, 0, 0, 1};
  // No image is set yet, so this call only has to return without a crash.
  tab->ChangeNormalColorToHighlight();
  tab->image = tab->GetObject().Add<Widget>();
  tab->ChangeNormalColorToHighlight();
  EXPECT_EQ(tab->image->Colour, tab->Highlight);
}

TEST(FriendsBehavioursTest, TheMenuOffersARequestOnlyToStrangers) {
  const auto menu = New<friends::FriendMenuContext>();
  // One menu serves both rounds, so the second selection must also overwrite the flag that the
  // first one left.
  for (const bool isFriend : {false, true}) {
    const auto entry = New<friends::FriendItemContext>();
    entry->IsFriend = isFriend;
    menu->Select(entry);
    EXPECT_EQ(menu->ShowSendFriendRequest, !isFriend);
  }
}

}  // namespace vantor::test
