#include "game/Backend/Mock/MockContacts.h"

namespace vantor::backend::mock {

static const char* const established = "established";
static const char* const pending = "pending";
static constexpr int secondsUntilAccepted = 60;

void MockContacts::AddEndpoints() {
  server->Serve("social/contacts", this, &MockContacts::GetContacts);
  server->Serve("social/request", this, &MockContacts::Ask);
  server->Serve("social/accept", this, &MockContacts::Accept);
  server->Serve("social/cancel", this, &MockContacts::Cancel);
  server->Serve("social/search", this, &MockContacts::Search);
  server->Serve("social/link", this, &MockContacts::Link);
  server->Serve("social/unlink", this, &MockContacts::Link);
}

void MockContacts::Reset() {
  for (const auto& player : server->GameData.Neighbours.Players)
    if (!player.Contact.empty()) GetData()[player.Id].Status = player.Contact;
}

// Invited neighbours accept after a while.
void MockContacts::FinishTimers() {
  for (auto& [id, contact] : GetData())
    if (contact.Status == pending && server->GetSeconds() >= contact.AskedAt + secondsUntilAccepted) contact.Status = established;
}

std::vector<MockContacts::Contact> MockContacts::GetContacts(const MockRequest&) {
  std::vector<Contact> answer;
  const auto hour = server->GetSeconds() / 3600;
  for (const auto& [id, known] : GetData()) {
    const auto* player = server->GameData.Neighbours.Find(id);
    if (!player) continue;
    auto& contact = answer.emplace_back();
    contact.FriendId = std::to_string(id);
    contact.FriendName = player->Name;
    contact.Status = known.Status;
    contact.IsOnline = (hour + id / 2) % 2 == 0;  // half are online, alternating every hour
    contact.Flag = player->Flag;
    contact.Level = player->Level;
    if (const auto syndicate = server->FindSyndicateOf(id)) {
      contact.syndicate.Title = syndicate->Title;
      contact.syndicate.iconId = syndicate->IconId;
    }
  }
  return answer;
}

std::string MockContacts::Ask(const MockRequest& request) {
  const int id = request.GetInt("player_id");
  if (!server->GameData.Neighbours.Find(id)) throw MockRefusal("1", "No player found with id ", id);
  if (GetData().contains(id)) return "";
  auto& contact = GetData()[id];
  contact.Status = pending;
  contact.AskedAt = server->GetSeconds();
  return "";
}

std::string MockContacts::Accept(const MockRequest& request) {
  const auto contact = GetData().find(request.GetInt("player_id"));
  if (contact != GetData().end()) contact->second.Status = established;
  return "";
}

std::string MockContacts::Cancel(const MockRequest& request) {
  GetData().erase(request.GetInt("player_id"));
  return "";
}

std::vector<MockContacts::FoundContact> MockContacts::Search(const MockRequest& request) {
  const auto ids = request.GetList("nw_ids");
  std::vector<FoundContact> answer;
  for (const auto& player : server->GameData.Neighbours.Players) {
    if (player.SocialId.empty() || std::ranges::find(ids, player.SocialId) == ids.end()) continue;
    auto& found = answer.emplace_back();
    found.FriendId = std::to_string(player.Id);
    found.SocialId = player.SocialId;
    found.FriendName = player.Name;
  }
  return answer;
}

bool MockContacts::Link(const MockRequest&) { return true; }

}  // namespace vantor::backend::mock
