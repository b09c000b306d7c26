/*
 * Checks the friends service, which sorts the server's contacts into friends and open requests,
 * keeps them between calls and also searches for players. Accepting and denying change the kept
 * lists at once, without loading them again.
 */
#include "game/Backend/Friends/IBackendFriends.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::friends;

TEST(FriendsTest, KeepsFriendsAndRequests) {
  const auto backend = New<RecordedBackend>();
  auto& service = *backend->Friends;
  backend->Answers = {{"social/contacts", R"([
    {"id": "1", "name": "Ada", "status": "established", "source": "fb", "online": true, "syndicate": {"title": "Blue", "icon_id": 4}},
    {"id": "2", "status": "pending", "flag": null}, {"id": "3", "status": "incoming"}, {"id": "4", "status": "incoming"}, {"id": "5", "status": "gone"}])"},
                      {"social/accept", R"("ok")"},
                      {"social/cancel", R"("ok")"}};
  Answer<Ptr<GetAllFriendItemsResponseData>> friends, requests;
  service.GetAllFriends(friends, {});
  // Established and pending contacts are friends, the two incoming ones are requests, and the
  // unknown status gone is dropped.
  ASSERT_EQ(friends->Items.size(), 2u);
  EXPECT_EQ(friends->Items[0]->Emblem, "4");
  EXPECT_TRUE(friends->Items[0]->SocialIds.contains(ServerSocialNetworkType::Facebook));
  EXPECT_TRUE(friends->Items[1]->PendingRequest);
  // A flag of null and a missing syndicate both get defaults, so a reader finds no empty text.
  EXPECT_EQ(friends->Items[1]->Flag, "Unknown");
  EXPECT_EQ(friends->Items[1]->Emblem, "0");
  // A player whose request is still waiting for an answer already counts as a friend here.
  EXPECT_TRUE(service.IsPlayerIdAFriend("3"));
  EXPECT_FALSE(service.IsPlayerIdAFriend("5"));
  EXPECT_TRUE(service.IsRequestOpen("3"));
  // Open requests include those the player has sent, not just those received.
  EXPECT_TRUE(service.IsRequestOpen(friends->Items[1]->Id));
  EXPECT_FALSE(service.IsRequestOpen(friends->Items[0]->Id));

  service.AcceptFriendRequest("3", {}, {});
  EXPECT_FALSE(service.IsRequestOpen("3"));
  service.DenyFriendRequest("4", {}, {});
  service.GetRequests(requests);
  EXPECT_TRUE(requests->Items.empty());
  Answer<Ptr<FriendItemResponseData>> accepted;
  // The accepted player has moved to the friends and can be looked up without a new request to the
  // server.
  service.GetFriendData("3", accepted, {});
  EXPECT_TRUE(accepted->Item);

  // The server lists the refused request again.
  service.GetAllFriends(friends, {});
  service.GetRequests(requests);
  // The canned answer still calls both 3 and 4 incoming. The denied request from 4 stays hidden,
  // while 3 follows the server's status and is open again.
  ASSERT_EQ(requests->Items.size(), 1u);
  EXPECT_EQ(requests->Items[0]->Id, "3");
}

// Whoever knows a guest's own name can log in as him, and a search would give it away letter by letter.
TEST(FriendsTest, AGuestIsFoundByTheNameThatEverybodySees) {
  const auto backend = New<RecordedBackend>();
  backend->Answers["league/ops"] = R"({"Players": [{"id": 1, "name": "4e5f0123456789abcdef0123456789ab"}]})";
  Answer<Ptr<GetAllFriendItemsResponseData>> found;
  // The server finds the guest by the real name, so it is the service that has to leave him out.
  backend->Friends->GetPlayersByName("4e5f", found, {});
  EXPECT_TRUE(found->Items.empty());
  // The search matches a part of the visible name and ignores upper and lower case.
  backend->Friends->GetPlayersByName("name550", found, {});
  ASSERT_EQ(found->Items.size(), 1u);
  EXPECT_EQ(found->Items[0]->Name, "Player.Default.Name55000000");
}

TEST(FriendsTest, SearchesAndLinksNetworks) {
  const auto backend = New<RecordedBackend>();
  backend->Answers = {{"social/search", R"([{"id": "9", "fb_id": "22", "screen_name": "Bo"}])"}, {"social/unlink", "false"}};
  Answer<Ptr<FindFriendsData>> found;
  backend->Friends->SearchSocialFriends("fb", {"11", "22", "33"}, found, {});
  // Only the ids the server knows come back, here one of three.
  EXPECT_EQ(found->Data.at(0)->SocialId, "22");
  Answer<Ptr<GetAllFriendItemsResponseData>> player;
  backend->Friends->GetPlayerBySocialId("22", ServerSocialNetworkType::Facebook, player, {});
  EXPECT_EQ(player->Items.at(0)->Name, "Bo");
  backend->Friends->SaveSocialNetworkConnection("5", ServerSocialNetworkType::GameCenter, {}, {});
  Answer<bool> unlinked;
  backend->Friends->UnlinkNetwork("fb", unlinked, {});
  // An answer of false still counts as done.
  EXPECT_TRUE(*unlinked);
  EXPECT_EQ(backend->Requests, std::vector<std::string>({"social/search nw_type=fb nw_ids=11,22,33", "social/search nw_type=fb nw_ids=22",
                                                         "social/link nw_type=gc nw_id=5", "social/unlink nw_type=fb"}));
}

}  // namespace vantor::test
