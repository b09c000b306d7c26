#include "game/Backend/Mock/MockSyndicateUnits.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Syndicate/SyndicateError.h"

namespace vantor::backend::mock {

using Codes = syndicate::SyndicateErrorCodes;
using vantor::syndicate::RequestSyndicateUnitsData;

static constexpr int secondsToALoan = 60;
static constexpr int secondsOfALoan = 86400;

void MockSyndicateUnits::AddEndpoints() {
  server->Serve("syndicates/request_forces", this, &MockSyndicateUnits::Ask);
  server->Serve("syndicates/requests", this, &MockSyndicateUnits::GetRequests);
  server->Serve("syndicates/loans", this, &MockSyndicateUnits::GetLoans);
  server->Serve("syndicates/return_forces", this, &MockSyndicateUnits::Return);
  server->Serve("syndicates/send_forces", this, &MockSyndicateUnits::Send);
}

std::string MockSyndicateUnits::GetLender() const {
  for (const auto& [id, role] : server->State.Syndicate.Members)
    if (const auto* player = server->GameData.Neighbours.Find(id)) return player->Name;
  return "";
}

bool MockSyndicateUnits::Ask(const MockRequest& request) {
  const auto wanted = FromJson<RequestSyndicateUnitsData>(ParseJson(request.GetText("json")));
  if (server->State.Syndicate.Syndicate.Id.empty()) throw MockRefusal(Codes::NoSyndicate, "The player is in no syndicate.");
  int units = 0;
  for (const auto& loan : GetData().Loans) units += loan.Count;
  for (const auto& unit : wanted->units) units += std::max(unit.Count, 0);
  if (units > server->GameData.GetAtHqLevel("SYNDICATE_MAX_UNITS", server->Constructions->GetHqLevel()))
    throw MockRefusal(Codes::InsufficientUnits, "The headquarters can't take so many units.");
  for (const auto& unit : wanted->units) {
    if (unit.Count < 1) continue;
    auto& loan = GetData().Loans.emplace_back();
    loan.Id = GetData().NextId++;
    loan.TypeId = unit.UnitId;
    loan.Count = unit.Count;
    loan.Comment = wanted->comment;
    loan.AskedAt = server->GetSeconds();
  }
  return true;
}

void MockSyndicateUnits::FinishTimers() {
  const auto now = server->GetSeconds();
  auto& loans = GetData().Loans;
  std::erase_if(loans, [&](const MockUnitLoan& loan) { return loan.ExpiresAt > 0 && loan.ExpiresAt <= now; });
  for (auto& loan : loans)
    if (loan.ExpiresAt == 0 && now >= loan.AskedAt + secondsToALoan) {
      loan.Lender = GetLender();
      if (!loan.Lender.empty()) loan.ExpiresAt = now + secondsOfALoan;
    }
}

// Only the player ever asks.
std::vector<syndicate::CurrentSyndicateUnitRequestsResponseData> MockSyndicateUnits::GetRequests(const MockRequest& request) {
  std::vector<syndicate::CurrentSyndicateUnitRequestsResponseData> answer;
  if (request.Has("own") && !request.GetFlag("own")) return answer;
  for (const auto& loan : GetData().Loans) {
    if (loan.ExpiresAt > 0) continue;
    auto& open = answer.emplace_back();
    open.Id = std::to_string(loan.Id);
    open.ScreenName = server->State.PlayerStatus.Name;
    open.PlayerId = server->State.PlayerStatus.Id;
    open.Timestamp = loan.AskedAt;
    open.Comment = loan.Comment;
    auto& item = open.items.emplace_back();
    item.Id = open.Id;
    item.UnitId = loan.TypeId;
    item.Count = loan.Count;
  }
  return answer;
}

syndicate::LoadLoansResponseData MockSyndicateUnits::GetLoans(const MockRequest&) {
  syndicate::LoadLoansResponseData answer;
  for (const auto& loan : GetData().Loans) {
    if (loan.ExpiresAt == 0) continue;
    auto& details = answer.received.emplace_back();
    details.id = loan.Id;
    details.screenName = loan.Lender;
    details.unitId = loan.TypeId;
    details.unitCount = loan.Count;
    details.created = MockServer::GetDateText(loan.ExpiresAt - secondsOfALoan);
    details.expires = MockServer::GetDateText(loan.ExpiresAt);
  }
  return answer;
}

vantor::syndicate::ReturnSyndicateUnitsData MockSyndicateUnits::Return(const MockRequest& request) {
  auto& loans = GetData().Loans;
  const auto loan = std::ranges::find(loans, request.GetInt("id"), &MockUnitLoan::Id);
  if (loan == loans.end()) throw MockRefusal(Codes::ItemMissing, "There is no such loan.");
  vantor::syndicate::ReturnSyndicateUnitsData answer;
  answer.unitId = loan->TypeId;
  answer.unitsReturned = std::to_string(loan->Count);
  answer.shortcut = static_cast<int>(std::max<int64_t>(0, loan->ExpiresAt - server->GetSeconds()));
  loans.erase(loan);
  return answer;
}

std::vector<syndicate::SentUnitsResponseData> MockSyndicateUnits::Send(const MockRequest&) {
  throw MockRefusal(Codes::ItemMissing, "There is no such request.");
}

}  // namespace vantor::backend::mock
