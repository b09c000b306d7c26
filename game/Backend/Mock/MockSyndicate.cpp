/*
 * Runs the syndicate that the player founds or joins, next to neighbour syndicates that this code
 * only reads. Joining copies such a syndicate into the saved state, and from then on the copy is
 * what changes, so queries look at the player's own data before the neighbours'. Applying and
 * inviting only record a time; FinishTimers later turns these records into members or refusals and
 * also makes up news. Founding, joining and leaving all pass through Reset, which wipes the old
 * state, log included, so whatever has to survive is written after it.
 */
#include "game/Backend/Mock/MockSyndicate.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Mock/MockLeagues.h"
#include "game/Backend/Mock/MockPlayerStatus.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Features/Syndicate/Data/SyndicateManagers.h"

namespace vantor::backend::mock {

using Codes = syndicate::SyndicateErrorCodes;
using LogEntry = syndicate::SyndicateLogResponseData;
using vantor::syndicate::SyndicateRoleManager, vantor::syndicate::SyndicateStatus, vantor::syndicate::SyndicateStatusManager;

// Applies both ways: to the player's application to a syndicate and to an invitation that he sends
// to a neighbour.
static constexpr int secondsToAnAnswer = 60;
static constexpr int secondsToNews = 600;
static constexpr int longestLog = 50;                                                // entries; open applications stay
// New members get the first role and a leader the last. ChangeRole moves by position, so the order
// decides what a promotion means.
static const std::vector<std::string> roles{"officer", "senior", "vice", "leader"};  // in ascending order
static constexpr const char *applicationOpen = "0", *applicationRejected = "2", *applicationConfirmed = "3";

void MockSyndicate::AddEndpoints() {
  server->Serve("syndicates/get", this, &MockSyndicate::GetDetails);
  server->Serve("syndicates/status", this, &MockSyndicate::GetStatus);
  server->Serve("syndicates/suggest", this, &MockSyndicate::Suggest);
  server->Serve("syndicates/search", this, &MockSyndicate::Search);
  server->Serve("syndicates/titlecheck", this, &MockSyndicate::IsTitleFree);
  server->Serve("syndicates/create", this, &MockSyndicate::Create);
  server->Serve("syndicates/modify", this, &MockSyndicate::Modify);
  server->Serve("syndicates/apply", this, &MockSyndicate::Apply);
  server->Serve("syndicates/accept", this, &MockSyndicate::AcceptInvitation);
  server->Serve("syndicates/leave", this, &MockSyndicate::Leave);
  server->Serve("syndicates/applications", this, &MockSyndicate::GetApplications);
  server->Serve("syndicates/confirm", this, &MockSyndicate::Confirm);
  server->Serve("syndicates/reject", this, &MockSyndicate::Reject);
  server->Serve("syndicates/invite", this, &MockSyndicate::Invite);
  server->Serve("syndicates/promote", this, &MockSyndicate::Promote);
  server->Serve("syndicates/degrade", this, &MockSyndicate::Degrade);
  server->Serve("syndicates/ban", this, &MockSyndicate::Ban);
  server->Serve("syndicates/chat", this, &MockSyndicate::GetChat);
  server->Serve("syndicates/events", this, &MockSyndicate::GetEvents);
}

// Also drops applications, invitations and the log, and puts off the next news by ten minutes, so
// a new syndicate gets no applicant at once.
void MockSyndicate::Reset() {
  GetData() = {};
  GetData().NextNewsAt = server->GetSeconds() + secondsToNews;
}

// --- Queries

const NeighbourSyndicateData& MockSyndicate::Find(const std::string& id) const {
  if (const auto* syndicate = server->GameData.Neighbours.FindSyndicate(id)) return *syndicate;
  throw MockRefusal(Codes::NotFound, "There is no syndicate with id ", id);
}

MockSyndicate::Basics MockSyndicate::GetBasics(const NeighbourSyndicateData& syndicate) const {
  Basics basics;
  basics.Id = std::to_string(syndicate.Id);
  basics.Title = syndicate.Title;
  basics.IconId = syndicate.IconId;
  basics.Status = syndicate.Status;
  basics.AutoConfirmNewMembers = syndicate.Status == "closed";  // whoever is invited joins at once
  basics.Description = syndicate.Description;
  basics.Members = static_cast<int>(syndicate.Members.size());
  return basics;
}

MockSyndicate::Details::MembersData MockSyndicate::GetMember(int playerId, const std::string& role) const {
  Details::MembersData member;
  member.PlayerId = playerId;
  member.Role = role;
  member.ScreenName = server->GetName(playerId);
  // Only members of the player's syndicate have unit counts. One without any is reported with
  // zero, because operator[] adds the entry.
  if (GetData().Members.contains(playerId)) {
    member.VehiclesRequested = GetData().UnitsRequested[playerId];
    member.VehiclesSent = GetData().UnitsSent[playerId];
  }
  // An id that the neighbours don't know is taken to be the player, whose figures come from the
  // saved state.
  if (const auto* player = server->GameData.Neighbours.Find(playerId)) {
    member.Language = player->Language;
    member.HQ = player->HqLevel;
    member.PlayerLevel = player->Level;
    member.AchievementPoints = player->GetCounters().AchievementPoints;
    member.OperationPoints = server->Leagues->GetPoints(*player, server->GetSeconds());
  } else {
    const auto& own = server->State.PlayerStatus;
    member.Language = "en";
    member.HQ = server->Constructions->GetHqLevel();
    member.PlayerLevel = own.Level;
    member.AchievementPoints = own.Counters.AchievementPoints;
    member.OperationPoints = own.Counters.LeagueOp;
  }
  return member;
}

MockSyndicate::Details MockSyndicate::GetDetails(const MockRequest& request) {
  const auto id = request.GetText("id");
  const auto& own = GetData();
  Details details;
  // The saved copy goes first, because the neighbours' data doesn't reflect the player's
  // membership or the roles changed since he joined.
  if (id.empty() || id == own.Syndicate.Id) {
    if (own.Syndicate.Id.empty()) throw MockRefusal(Codes::NotFound, "The player is in no syndicate.");
    details.Details = New<Basics>(own.Syndicate);
    for (const auto& [member, role] : own.Members) details.Members.push_back(GetMember(member, role));
    server->Leagues->DescribeOwnSyndicate(details);
  } else {
    const auto& syndicate = Find(id);
    details.Details = New<Basics>(GetBasics(syndicate));
    // The first member counts as the leader and the rest as officers, the same rule that Join
    // uses, so roles don't jump when the player joins.
    for (const int member : syndicate.Members)
      details.Members.push_back(GetMember(member, member == syndicate.Members.front() ? "leader" : "officer"));
  }
  // Counted from the list, since AddMember and RemoveMember don't update the number in the saved
  // copy.
  details.Details->Members = static_cast<int>(details.Members.size());
  return details;
}

MockSyndicate::Status MockSyndicate::GetStatus(const MockRequest& request) {
  const auto id = request.GetText("id");
  const auto& own = GetData();
  Status status;
  // Without a syndicate the saved id is empty too, so an empty id would match and make the player
  // a member of nothing.
  if (id == own.Syndicate.Id && !id.empty()) {
    status.PlayerStatus = "member";
    status.Role = GetRole(server->State.PlayerStatus.Id);
  } else if (!own.Syndicate.Id.empty()) {
    status.PlayerStatus = "other";
  } else if (const auto application = own.Applications.find(id); application != own.Applications.end()) {
    status.PlayerStatus = "applied";
    // An application made 20 seconds ago expires in 40. It also hides an invitation from the same
    // syndicate, which is looked for only afterwards.
    status.Expires = static_cast<int>(application->second + secondsToAnAnswer - server->GetSeconds());
  } else if (own.Invitations.contains(id)) {
    status.PlayerStatus = "invited";
  } else {
    // With no tie to the player, the syndicate's own status is the answer. An unknown id ends in a
    // refusal from Find.
    status.PlayerStatus = Find(id).Status;
  }
  return status;
}

MockSyndicate::Suggestions MockSyndicate::Search(const MockRequest& request) {
  Suggestions found;
  // This is a copy, because the player's syndicate is replaced in it by the version that the
  // server gives for him, and the game data must stay as it is.
  auto syndicates = server->GameData.Neighbours.Syndicates;
  if (const auto own = server->FindSyndicateOf(server->State.PlayerStatus.Id)) {
    std::erase_if(syndicates, [&](const auto& other) { return other.Id == own->Id; });
    syndicates.push_back(*own);
  }
  const auto wanted = request.GetText("str");
  for (const auto& syndicate : syndicates) {
    if (!ContainsIgnoringCase(syndicate.Title, wanted)) continue;
    auto& suggestion = found.emplace_back();
    static_cast<Basics&>(suggestion) = GetBasics(syndicate);
    // Each member adds his share of the average: in a syndicate of two neighbours with levels 4
    // and 7, these are 2 and 3.5, which makes 5.5.
    for (const int member : syndicate.Members)
      if (const auto* player = server->GameData.Neighbours.Find(member))
        suggestion.AvgHqLevel += static_cast<float>(player->HqLevel) / static_cast<float>(syndicate.Members.size());
  }
  return found;
}

MockSyndicate::Suggestions MockSyndicate::Suggest(const MockRequest& request) {
  auto suggestions = Search(request);
  std::erase_if(suggestions, [&](const auto& syndicate) { return syndicate.Status != "open" || syndicate.Id == GetData().Syndicate.Id; });
  return suggestions;
}

// --- Founding

bool MockSyndicate::IsFree(const std::string& title) const {
  const auto& others = server->GameData.Neighbours.Syndicates;
  // The size is in bytes, so a title of two ASCII letters is too short. The comparison is exact,
  // including upper and lower case, and only the neighbours' titles count as taken.
  return title.size() > 2 && std::ranges::find(others, title, &NeighbourSyndicateData::Title) == others.end();
}

bool MockSyndicate::IsTitleFree(const MockRequest& request) { return IsFree(request.GetText("title")); }

// The requirements are checked before Pay, and Pay comes before Reset, so a refusal up to there
// leaves the player's applications and invitations as they were.
syndicate::CreateSyndicateResponseData MockSyndicate::Create(const MockRequest& request) {
  const auto& rules = server->GameData.Settings.Syndicate;
  const int hqLevel = server->Constructions->GetHqLevel();
  if (!GetData().Syndicate.Id.empty()) throw MockRefusal(Codes::IsSyndicateMember, "The player is in a syndicate already.");
  if (hqLevel < rules.MinHqLevel) throw MockRefusal(Codes::HqTooLow, "Requires headquarters of level ", rules.MinHqLevel, ".");
  if (server->Constructions->GetHighestLevel("B_DEPOT_") < rules.MinDepotLevel)
    throw MockRefusal(Codes::DepotsTooLow, "Requires a depot of level ", rules.MinDepotLevel, ".");
  if (!IsFree(request.GetText("title"))) throw MockRefusal(Codes::TitleInvalid, "The title is taken or too short.");
  const MockAmounts price{.Credits = static_cast<int>(server->GameData.GetAtHqLevel("SYNDICATE_COST_CR", hqLevel))};
  static constexpr MockPlayerStatus::Shortages shortages{{{Codes::PaymentFailed, "credits"},
                                                          {Codes::PaymentFailed, "emeralds"},
                                                          {Codes::PaymentFailed, "typ"},
                                                          {Codes::PaymentFailed, "rep"}}};
  const auto paid = server->PlayerStatus->Pay(price, request.GetFlag("use_em"), shortages);

  Reset();
  auto& own = GetData();
  own.Syndicate.Id = std::to_string(server->State.PlayerStatus.Id);
  // The role has to be stored before Modify runs, because Modify checks the player's rank before
  // it takes over the title, icon and other fields.
  own.Members[server->State.PlayerStatus.Id] = roles.back();
  Modify(request);
  syndicate::CreateSyndicateResponseData answer;
  static_cast<Basics&>(answer) = own.Syndicate;
  answer.Members = 1;
  // The price is in credits alone, but Pay reports emeralds as well, so the answer passes on what
  // it returned.
  answer.CreditsPaid = paid.Credits;
  answer.EmeraldsPaid = paid.EMeralds;
  return answer;
}

// Unchanged fields are omitted from the request.
bool MockSyndicate::Modify(const MockRequest& request) {
  auto& own = GetData();
  // The refusals come before the first assignment, so a request that changes several fields takes
  // effect as a whole or not at all. Opening and automatic confirmation need a further right
  // besides that of editing.
  if (!SyndicateRoleManager::IsEditingAllowed(GetOwnRank())) throw MockRefusal(Codes::Forbidden, "Only leaders change a syndicate.");
  if ((request.Has("open") || request.Has("auto_confirm")) && !SyndicateRoleManager::IsEditingOfStatusAllowed(GetOwnRank()))
    throw MockRefusal(Codes::OpenCloseForbidden, "Only the leader decides who may join.");
  if (request.Has("title") && !IsFree(request.GetText("title"))) throw MockRefusal(Codes::TitleInvalid, "The title is taken or too short.");
  if (request.Has("icon_id")) own.Syndicate.IconId = request.GetInt("icon_id");
  if (request.Has("title")) own.Syndicate.Title = request.GetText("title");
  if (request.Has("description")) own.Syndicate.Description = request.GetText("description");
  if (request.Has("open")) own.Syndicate.Status = SyndicateStatusManager::MakeString(static_cast<SyndicateStatus>(request.GetInt("open")));
  if (request.Has("auto_confirm")) own.Syndicate.AutoConfirmNewMembers = request.GetFlag("auto_confirm");
  return true;
}

// --- Joining

MockSyndicate::Status MockSyndicate::Apply(const MockRequest& request) {
  const auto& syndicate = Find(request.GetText("id"));
  if (!GetData().Syndicate.Id.empty()) throw MockRefusal(Codes::IsSyndicateMember, "The player is in a syndicate already.");
  // Applying again keeps the first time, so it neither restarts the wait nor adds a second log
  // entry.
  if (GetData().Applications.try_emplace(std::to_string(syndicate.Id), server->GetSeconds()).second)
    LogApplication(syndicate.Title, applicationOpen);
  return GetStatus(request);
}

bool MockSyndicate::AcceptInvitation(const MockRequest& request) {
  const auto& syndicate = Find(request.GetText("id"));
  if (!GetData().Syndicate.Id.empty()) throw MockRefusal("MEMBER_ALREADY", "The player is in a syndicate already.");
  if (!GetData().Invitations.contains(request.GetText("id"))) throw MockRefusal(Codes::ItemMissing, "There is no such invitation.");
  // Join clears the invitations, this one included. The syndicate itself belongs to the game data
  // and outlives that reset.
  Join(syndicate);
  return true;
}

// An empty text means that the id belongs to no member.
std::string MockSyndicate::GetRole(int playerId) const {
  const auto member = GetData().Members.find(playerId);
  return member == GetData().Members.end() ? "" : member->second;
}

MockSyndicate::Role MockSyndicate::GetRank(int playerId) const { return SyndicateRoleManager::FromString(GetRole(playerId)); }

// The list of members must not be empty, as its first one becomes the leader after all have been
// entered as officers. The player comes last and through AddMember, so the cleared log begins with
// his arrival.
void MockSyndicate::Join(const NeighbourSyndicateData& syndicate) {
  Reset();
  auto& own = GetData();
  own.Syndicate = GetBasics(syndicate);
  for (const int member : syndicate.Members) own.Members[member] = roles.front();
  own.Members[syndicate.Members.front()] = roles.back();
  AddMember(server->State.PlayerStatus.Id);
}

// All units go home.
bool MockSyndicate::Leave(const MockRequest&) {
  // Loans are kept outside the data that Reset clears, so they have to be removed separately.
  server->State.UnitLoans.Loans.clear();
  Reset();
  return true;
}

// --- Timed events: answers, invitations, and applicants to a syndicate that the player leads

void MockSyndicate::FinishTimers() {
  auto& own = GetData();
  const auto now = server->GetSeconds();
  const auto& rules = server->GameData.Settings.Syndicate;
  // With 2 days allowed, an invitation ends after 172800 seconds. Removing expired ones first lets
  // the same syndicate invite again in this very call.
  std::erase_if(own.Invitations, [&](const auto& invitation) { return now >= invitation.second + rules.ApplicationExpireDays * 86400; });
  if (now >= own.NextNewsAt) {
    // Counted from now and not from the time that was missed, so an hour without requests brings
    // one piece of news instead of six.
    own.NextNewsAt = now + secondsToNews;
    // Erasing starts at the oldest entry and stops at the first open application, or else where
    // the newest 50 begin. With 53 entries and an application in second place only one goes, so
    // the log can stay longer than the limit.
    if (std::ssize(own.Log) > longestLog)
      own.Log.erase(own.Log.begin(), std::ranges::find(own.Log.begin(), own.Log.end() - longestLog, "app-in", &LogEntry::Action));
    if (own.Syndicate.Id.empty() && server->Constructions->GetHqLevel() >= rules.MinHqLevel) SendInvitation();
    if (SyndicateRoleManager::CanConfirm(GetOwnRank()) && own.Syndicate.Status == "open") SendApplicant();
  }
  // The loop runs over a copy, because AddMember erases from Invited. While the syndicate is full,
  // an invitation stays and is tried again on later calls.
  for (const auto& [player, invitedAt] : std::map(own.Invited))
    if (now >= invitedAt + secondsToAnAnswer && !IsFull()) AddMember(player);
  AnswerApplication();
}

void MockSyndicate::AnswerApplication() {
  auto& own = GetData();
  const auto now = server->GetSeconds();
  const auto due =
      std::ranges::find_if(own.Applications, [&](const auto& application) { return now >= application.second + secondsToAnAnswer; });
  if (due == own.Applications.end()) return;
  // The lookup needs the id from the entry, so it must come before the erase that invalidates it.
  // Just one due application is answered per call; others wait for the next.
  const auto* syndicate = server->GameData.Neighbours.FindSyndicate(due->first);
  own.Applications.erase(due);
  if (!syndicate) return;
  const bool isAccepted = syndicate->Status == "open";
  // Joining wipes the log and the other applications, so the entry about the answer is written
  // only afterwards.
  if (isAccepted) Join(*syndicate);
  LogApplication(syndicate->Title, isAccepted ? applicationConfirmed : applicationRejected);
}

// The syndicates take turns inviting the player.
void MockSyndicate::SendInvitation() {
  for (const auto& syndicate : server->GameData.Neighbours.Syndicates) {
    const auto id = std::to_string(syndicate.Id);
    // The first syndicate without an open invitation gets its turn, and the dates of earlier
    // invitations stay untouched. Once all have invited the player, nothing happens.
    if (GetData().Invitations.try_emplace(id, server->GetSeconds()).second)
      return Log("inv-in", {{"id", id}, {"title", syndicate.Title}, {"screen_name", server->GetName(syndicate.Members.front())}});
  }
}

// Once the whole town has joined, a member leaves instead.
void MockSyndicate::SendApplicant() {
  auto& own = GetData();
  for (const auto& player : server->GameData.Neighbours.Players) {
    // Whoever has a syndicate, an open application or an invitation is passed over. The first one
    // left is dealt with, and the call ends there.
    if (server->FindSyndicateOf(player.Id) || own.Applicants.contains(player.Id) || own.Invited.contains(player.Id)) continue;
    // With automatic confirmation nobody waits: the neighbour joins, or if there is no room, a
    // member may leave and make some for a later call.
    if (own.Syndicate.AutoConfirmNewMembers) return IsFull() ? LetNewcomerLeave() : AddMember(player.Id);
    own.Applicants[player.Id] = server->GetSeconds();
    return LogAbout("app-in", player.Id);
  }
  // Reached when nobody is left to apply. As long as applications wait for an answer, no member
  // leaves.
  if (own.Applicants.empty()) LetNewcomerLeave();
}

// Only members that the player has not promoted leave.
void MockSyndicate::LetNewcomerLeave() {
  auto& members = GetData().Members;
  // Members are sorted by id, so going backwards finds the officer with the highest id, who need
  // not be the one who joined last.
  const auto leaving = std::ranges::find_if(members.rbegin(), members.rend(), [&](const auto& member) {
    return member.second == roles.front() && member.first != server->State.PlayerStatus.Id;
  });
  if (leaving == members.rend()) return;
  RemoveMember(leaving->first, "syn-leave");
}

// Nobody lends him units any more.
void MockSyndicate::RemoveMember(int playerId, const std::string& reason) {
  if (GetData().Members.erase(playerId) == 0) return;
  // Only requests that nobody has answered are dropped; a loan that has a lender stays.
  std::erase_if(server->State.UnitLoans.Loans, [&](const auto& loan) { return loan.AskedBy == playerId && loan.LentBy == 0; });
  LogAbout(reason, playerId);
}

// Applicants, invited neighbours and the player himself all enter here. Clearing both waiting
// lists matters: an invitation left behind would add the member again later and set a promoted one
// back to officer.
void MockSyndicate::AddMember(int playerId) {
  GetData().Members[playerId] = roles.front();
  GetData().Invited.erase(playerId);
  ForgetApplicant(playerId);
  LogAbout("syn-join", playerId);
}

void MockSyndicate::ForgetApplicant(int playerId) {
  GetData().Applicants.erase(playerId);
  // Without this, GetEvents would go on showing the application, and the entry would keep older
  // ones from being trimmed. The id is there to be read because LogAbout writes it into these
  // entries.
  std::erase_if(GetData().Log, [&](const auto& entry) {
    return entry.Action == "app-in" && entry.Parameters.at("player_id") == std::to_string(playerId);
  });
}

// --- Leading

int MockSyndicate::GetCandidate(const MockRequest& request) const {
  // This settles only whether the player may decide. The id is returned as it came, and callers
  // test for themselves whether it belongs to an applicant or a neighbour.
  if (GetOwnRank() == Role::None) throw MockRefusal(Codes::NoSyndicate, "The player is in no syndicate.");
  if (!SyndicateRoleManager::CanConfirm(GetOwnRank())) throw MockRefusal(Codes::Forbidden, "Officers let nobody in.");
  return request.GetInt("player_id");
}

int MockSyndicate::GetManagedPlayer(const MockRequest& request) const {
  const int player = GetCandidate(request);
  if (GetRank(player) == Role::Leader) throw MockRefusal(Codes::Forbidden, "Nobody manages the leader.");
  if (!SyndicateRoleManager::CanBan(GetOwnRank(), GetRank(player))) throw MockRefusal(Codes::Forbidden, "Only leaders manage the members.");
  return player;
}

std::vector<syndicate::SyndicateApplicationResponseData> MockSyndicate::GetApplications(const MockRequest&) {
  std::vector<syndicate::SyndicateApplicationResponseData> answer;
  for (const auto& [player, appliedAt] : GetData().Applicants) {
    auto& application = answer.emplace_back();
    application.PlayerId = std::to_string(player);
    application.ScreenName = server->GetName(player);
    application.Created = static_cast<int>(appliedAt);
  }
  return answer;
}

bool MockSyndicate::Confirm(const MockRequest& request) {
  const int player = GetCandidate(request);
  if (!GetData().Applicants.contains(player)) throw MockRefusal(Codes::ItemMissing, "There is no such application.");
  // Checked before anything changes, so the application stays open if there is no room and can be
  // confirmed later.
  CheckRoom();
  AddMember(player);
  return true;
}

bool MockSyndicate::IsFull() const { return std::ssize(GetData().Members) >= server->GameData.Settings.Syndicate.MaxMemberCount; }

// Requests use this to refuse, while the timed events ask IsFull and simply wait.
void MockSyndicate::CheckRoom() const {
  if (IsFull()) throw MockRefusal(Codes::SyndicateFull, "The syndicate is full.");
}

bool MockSyndicate::Reject(const MockRequest& request) {
  // Rejecting an application that is gone already changes nothing and still succeeds.
  ForgetApplicant(GetCandidate(request));
  return true;
}

// An invited player without a syndicate joins after a while.
bool MockSyndicate::Invite(const MockRequest& request) {
  const int id = GetCandidate(request);
  const auto& neighbours = server->GameData.Neighbours;
  const auto* player = neighbours.Find(id);
  if (!player) throw MockRefusal(Codes::NotFound, "No player found with id ", id);
  // Members covers those who are in the player's syndicate, and the neighbours' lookup those who
  // belong to one by the game data.
  if (GetData().Members.contains(id) || neighbours.FindSyndicateOf(id))
    throw MockRefusal("IS_MEMBER", "The player is in a syndicate already.");
  if (player->HqLevel < server->GameData.Settings.Syndicate.MinHqLevel)
    throw MockRefusal(Codes::HqTooLow, "The player's headquarters is too small.");
  CheckRoom();
  // The last check also does the work: try_emplace stores the time only for somebody who has
  // neither applied nor been invited. Moved further up, it would record an invitation that a later
  // check refuses.
  if (GetData().Applicants.contains(id) || !GetData().Invited.try_emplace(id, server->GetSeconds()).second)
    throw MockRefusal("ITEM_EXISTS", "The player wants to join already.");
  return true;
}

void MockSyndicate::ChangeRole(int playerId, int steps) {
  const auto member = GetData().Members.find(playerId);
  if (member == GetData().Members.end()) throw MockRefusal(Codes::NotFound, "There is no such member.");
  // Positions run from 0 to 3. An officer moved by -1 lands on -1 and is refused; a senior moved
  // by 1 becomes vice; a vice moved by 1 would reach 3 and is refused too, as leadership changes
  // hands only in Promote.
  const auto rank = std::ranges::find(roles, member->second) - roles.begin() + steps;
  if (rank < 0 || rank + 1 >= std::ssize(roles)) throw MockRefusal(Codes::Forbidden, "There is no such role.");
  member->second = roles[rank];
}

bool MockSyndicate::Promote(const MockRequest& request) {
  const int player = GetManagedPlayer(request);
  if (!SyndicateRoleManager::CanPromote(GetOwnRank(), GetRank(player)))
    throw MockRefusal(Codes::Forbidden, "Only the leader gives this role.");
  // The player takes over the role of vice here, so his later requests are judged by that lower
  // rank.
  if (GetRank(player) == Role::Vice)
    std::swap(GetData().Members[player], GetData().Members[server->State.PlayerStatus.Id]);  // there is only one leader
  else
    ChangeRole(player, 1);
  return true;
}

bool MockSyndicate::Degrade(const MockRequest& request) {
  ChangeRole(GetManagedPlayer(request), -1);
  return true;
}

bool MockSyndicate::Ban(const MockRequest& request) {
  RemoveMember(GetManagedPlayer(request), "syn-ban");
  return true;
}

// --- Chat and log

// There is no chat offline, so the credentials are empty.
syndicate::ChatCredentialsResponseData MockSyndicate::GetChat(const MockRequest&) {
  syndicate::ChatCredentialsResponseData answer;
  answer.Status = "ban";
  return answer;
}

void MockSyndicate::Log(const std::string& action, std::map<std::string, std::string> parameters) {
  auto& entry = GetData().Log.emplace_back();
  entry.Timestamp = server->GetSeconds();
  entry.Action = action;
  entry.Parameters = std::move(parameters);
}

void MockSyndicate::LogAbout(const std::string& action, int playerId) {
  Log(action, {{"screen_name", server->GetName(playerId)}, {"player_id", std::to_string(playerId)}});
}

// An application has a single entry, which shows its current status.
void MockSyndicate::LogApplication(const std::string& title, const char* status) {
  // Removing the old entry and appending a new one gives the change a fresh timestamp, so a client
  // that asks only for entries since its last request still gets it.
  std::erase_if(GetData().Log, [&](const auto& entry) { return entry.Action == "app-out" && entry.Parameters.at("title") == title; });
  Log("app-out", {{"screen_name", server->State.PlayerStatus.Name}, {"status", status}, {"title", title}});
}

// A request is only news until someone lends the units.
syndicate::SyndicateLogResponseData MockSyndicate::GetNews(const MockUnitLoan& request) const {
  const auto name = server->GetName(request.AskedBy);
  syndicate::SyndicateLogResponseData entry;
  entry.Timestamp = request.AskedAt;
  entry.Action = request.AskedBy == server->State.PlayerStatus.Id ? "req-out" : "req-in";
  entry.Parameters = {{"request_id", std::to_string(request.Id)},
                      {"player_id", std::to_string(request.AskedBy)},
                      {"player", name},
                      {"screen_name", name},
                      {"comment", request.Comment}};
  entry.Units = {{request.TypeId, request.Count}};
  return entry;
}

std::vector<syndicate::SyndicateLogResponseData> MockSyndicate::GetEvents(const MockRequest& request) {
  // Open requests are added to a copy, so they don't get into the saved log and vanish from the
  // answer once they are lent.
  auto entries = GetData().Log;
  const MockUnitLoan* previous = nullptr;
  for (const auto& loan : server->State.UnitLoans.Loans) {
    if (loan.LentBy != 0) continue;
    // Neighbouring loans with the same asker and second belong together: 2 of one type and 3 of
    // another become a single entry with both, under the id and comment of the first. As previous
    // is set only after an entry was pushed or extended, back() is the entry of that request.
    if (previous && previous->AskedBy == loan.AskedBy && previous->AskedAt == loan.AskedAt)
      entries.back().Units[loan.TypeId] += loan.Count;  // one request for several types
    else
      entries.push_back(GetNews(loan));
    previous = &loan;
  }
  // An entry from the very second given in "since" counts as seen; only later ones are returned.
  std::erase_if(entries, [&](const auto& entry) { return entry.Timestamp <= request.GetNumber("since"); });
  return entries;
}

}  // namespace vantor::backend::mock
