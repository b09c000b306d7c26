#include "game/Backend/Mock/MockSyndicateUnits.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Mock/MockPlayerStatus.h"
#include "game/Backend/Mock/MockUnits.h"
#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Features/Syndicate/Data/SyndicateUnitItem.h"

namespace vantor::backend::mock {

using Codes = syndicate::SyndicateErrorCodes;
using vantor::syndicate::RequestSyndicateUnitsData;
using vantor::syndicate::SyndicateUnitItem;

static constexpr int secondsToALoan = 60;
static constexpr int secondsOfALoan = 86400;
static constexpr int secondsToTheNextRequest = 1800;  // between requests from other members

void MockSyndicateUnits::AddEndpoints() {
  server->Serve("syndicates/request_forces", this, &MockSyndicateUnits::Ask);
  server->Serve("syndicates/requests", this, &MockSyndicateUnits::GetRequests);
  server->Serve("syndicates/loans", this, &MockSyndicateUnits::GetLoans);
  server->Serve("syndicates/return_forces", this, &MockSyndicateUnits::Return);
  server->Serve("syndicates/send_forces", this, &MockSyndicateUnits::Send);
}

// --- Asking

// The other members take turns.
int MockSyndicateUnits::GetFellow() const {
  std::vector<int> fellows;
  for (const auto& [id, role] : server->State.Syndicate.Members)
    if (id != server->State.PlayerStatus.Id) fellows.push_back(id);
  return fellows.empty() ? 0 : fellows[GetData().NextId % fellows.size()];
}

MockUnitLoan& MockSyndicateUnits::Add(int askedBy, const std::string& typeId, int count) {
  auto& loan = GetData().Loans.emplace_back();
  loan.Id = GetData().NextId++;
  loan.AskedBy = askedBy;
  loan.TypeId = typeId;
  loan.Count = count;
  loan.AskedAt = server->GetSeconds();
  server->State.Syndicate.UnitsRequested[askedBy] += count;
  return loan;
}

bool MockSyndicateUnits::Ask(const MockRequest& request) {
  const auto wanted = FromJson<RequestSyndicateUnitsData>(ParseJson(request.GetText("json")));
  if (server->State.Syndicate.Syndicate.Id.empty()) throw MockRefusal(Codes::NoSyndicate, "The player is in no syndicate.");
  int units = 0;
  for (const auto& loan : GetData().Loans)
    if (IsOwn(loan)) units += loan.Count;
  for (const auto& unit : wanted->units) units += std::max(unit.Count, 0);
  if (units > server->GameData.GetAtHqLevel("SYNDICATE_MAX_UNITS", server->Constructions->GetHqLevel()))
    throw MockRefusal(Codes::InsufficientUnits, "The headquarters can't take so many units.");
  for (const auto& unit : wanted->units)
    if (unit.Count > 0) Add(server->State.PlayerStatus.Id, unit.UnitId, unit.Count).Comment = wanted->comment;
  return true;
}

// Asks for a unit type that the player can spare: whatever he lends of it, he can still play every operation.
void MockSyndicateUnits::AskThePlayer(int fellow) {
  std::vector<std::string> types;
  for (const auto& vehicle : server->GameData.Vehicles) {
    const auto& type = vehicle.Identifier;
    int free = server->Units->GetFreeUnits(type);
    for (const auto& loan : GetData().Loans)
      if (loan.TypeId == type && loan.LentBy == 0 && !IsOwn(loan)) free -= loan.Count;
    const bool canSpareOne = free > server->GameData.GetMostNeeded(type);
    if (type != SyndicateUnitItem::NeverRequested && canSpareOne) types.push_back(type);
  }
  if (!types.empty()) Add(fellow, types[GetData().NextId % types.size()], 1);
  GetData().NextRequestAt = server->GetSeconds() + secondsToTheNextRequest;
}

std::vector<syndicate::CurrentSyndicateUnitRequestsResponseData> MockSyndicateUnits::GetRequests(const MockRequest& request) {
  std::vector<syndicate::CurrentSyndicateUnitRequestsResponseData> answer;
  for (const auto& loan : GetData().Loans) {
    if (loan.LentBy != 0 || (request.Has("own") && request.GetFlag("own") != IsOwn(loan))) continue;
    auto& open = answer.emplace_back();
    open.Id = std::to_string(loan.Id);
    open.ScreenName = server->GetName(loan.AskedBy);
    open.PlayerId = loan.AskedBy;
    open.Timestamp = loan.AskedAt;
    open.Comment = loan.Comment;
    auto& item = open.items.emplace_back();
    item.Id = open.Id;
    item.UnitId = loan.TypeId;
    item.Count = loan.Count;
  }
  return answer;
}

// --- Lending

void MockSyndicateUnits::Lend(MockUnitLoan& loan, int playerId) {
  loan.LentBy = playerId;
  server->State.Syndicate.UnitsSent[playerId] += loan.Count;
  loan.ExpiresAt = server->GetSeconds() + secondsOfALoan;
}

void MockSyndicateUnits::FinishTimers() {
  const auto now = server->GetSeconds();
  const int secondsOfARequest = server->GameData.Settings.Syndicate.RequestsExpireSeconds;
  std::erase_if(GetData().Loans,
                [&](const MockUnitLoan& loan) { return now >= (loan.LentBy == 0 ? loan.AskedAt + secondsOfARequest : loan.ExpiresAt); });
  const int fellow = GetFellow();
  if (fellow == 0) return;
  for (auto& loan : GetData().Loans)
    if (IsOwn(loan) && loan.LentBy == 0 && now >= loan.AskedAt + secondsToALoan) Lend(loan, fellow);
  if (now >= GetData().NextRequestAt) AskThePlayer(fellow);
}

std::vector<syndicate::SentUnitsResponseData> MockSyndicateUnits::Send(const MockRequest& request) {
  const auto sent = FromJson<vantor::syndicate::AbstractSyndicateUnitsData>(ParseJson(request.GetText("json")));
  const int id = request.GetInt("id");
  const auto loan = std::ranges::find(GetData().Loans, id, &MockUnitLoan::Id);
  if (loan == GetData().Loans.end() || loan->LentBy != 0 || IsOwn(*loan))
    throw MockRefusal(Codes::ItemMissing, "There is no such request.");
  if (sent->GetUnitCount(loan->TypeId) < loan->Count) throw MockRefusal(Codes::ParametersInvalid, "Nobody asked for these units.");
  if (server->Units->GetFreeUnits(loan->TypeId) < loan->Count) throw MockRefusal(Codes::InsufficientUnits, "The player needs them.");
  Lend(*loan, server->State.PlayerStatus.Id);
  syndicate::SentUnitsResponseData answer;
  answer.UnitId = loan->TypeId;
  answer.Count = loan->Count;
  return {answer};
}

syndicate::LoadLoansResponseData MockSyndicateUnits::GetLoans(const MockRequest&) {
  syndicate::LoadLoansResponseData answer;
  for (const auto& loan : GetData().Loans) {
    if (loan.LentBy == 0) continue;
    auto& details = (IsOwn(loan) ? answer.received : answer.sent).emplace_back();
    details.id = loan.Id;
    details.screenName = server->GetName(IsOwn(loan) ? loan.LentBy : loan.AskedBy);
    details.unitId = loan.TypeId;
    details.unitCount = loan.Count;
    details.created = MockServer::GetDateText(loan.ExpiresAt - secondsOfALoan);
    details.expires = MockServer::GetDateText(loan.ExpiresAt);
  }
  return answer;
}

// Taking lent units back early costs emeralds.
vantor::syndicate::ReturnSyndicateUnitsData MockSyndicateUnits::Return(const MockRequest& request) {
  auto& loans = GetData().Loans;
  const auto loan = std::ranges::find(loans, request.GetInt("id"), &MockUnitLoan::Id);
  if (loan == loans.end() || loan->LentBy == 0) throw MockRefusal(Codes::ItemMissing, "There is no such loan.");
  vantor::syndicate::ReturnSyndicateUnitsData answer;
  answer.unitId = loan->TypeId;
  answer.unitsReturned = std::to_string(loan->Count);
  answer.shortcut = server->GetSecondsUntil(loan->ExpiresAt * 1000);
  if (!IsOwn(*loan)) answer.emeraldsPaid = backend::shop::CurrencyUtils::GetEmeraldCosts(static_cast<float>(answer.shortcut)) * loan->Count;
  server->PlayerStatus->Pay({.EMeralds = answer.emeraldsPaid});
  loans.erase(loan);
  return answer;
}

}  // namespace vantor::backend::mock
