/*
 * Keeps the counts of lent and borrowed units in step with the server, and derives from them how
 * many units of each type the player may still ask for or lend. The loans and the player's units
 * can arrive in either order, so an early loans answer waits for the units. Requests, sendings and
 * returns go through Do, and their completions queue new loadings, whose results replace what was
 * counted ahead. Each loaded log leads to a reading of the player's own requests, which use up the
 * limits as well. UpdateSystem loads the loans again once the earliest known one has ended.
 */
#include "game/Features/SyndicateLog/Systems/SyndicateUnitsSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/KnownContent.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Features/SyndicateLog/Contexts/RequestSyndicateUnitsContext.h"
#include "game/Features/SyndicateLog/Contexts/ShareSyndicateUnitsContext.h"
#include "game/Features/SyndicateLog/Data/SyndicateLogItem.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/Features/Units/Events/UnitEvents.h"

namespace vantor::syndicatelog {

using backend::MessageErrorCodes;
using Codes = backend::syndicate::SyndicateErrorCodes;
using syndicate::SyndicateUnitItem;
using units::UnitEvent;
using UnitAnalytics = analytics::AnalyticsFeatures::Syndicate::Units;

// Open requests count as borrowed too, so one unit borrowed or asked for leaves 1 - 1 = 0 of that
// type to request.
static constexpr int mostBorrowedOfAType = 1;
static constexpr int secondsBeforeNextTry = 30;

void SyndicateUnitsSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SyndicateLogUIEvent::LoadLoans, &SyndicateUnitsSystem::OnLoadLoans);
  Listen(SyndicateLogUIEvent::RequestUnits, &SyndicateUnitsSystem::OnRequestUnits);
  Listen(SyndicateLogUIEvent::LoadRequests, &SyndicateUnitsSystem::OnLoadRequests);
  Listen(SyndicateLogUIEvent::ReturnUnits, &SyndicateUnitsSystem::OnReturnUnits);
  Listen(SyndicateLogUIEvent::SendUnits, &SyndicateUnitsSystem::OnSendUnits);
  Listen(UnitEvent::AvailableUnitsChanged, &SyndicateUnitsSystem::OnAvailableUnitsChanged);
  // Leaving the syndicate goes through the same loading. If it fails because there is no syndicate
  // any more, OnLoadLoansFailed empties the loans.
  Listen(syndicate::SyndicateEvent::MembershipEnded, &SyndicateUnitsSystem::OnLoadLoans);
  Listen(SyndicateLogEvent::LogItemsUpdate, &SyndicateUnitsSystem::OnLogItemsUpdate);
}

// Waits a second longer, so that the loan has surely ended on the server too.
void SyndicateUnitsSystem::UpdateSystem(float) {
  // With an end at 1000, the times 1000 and 1001 still return, and 1002 is the first to pass.
  if (nextUpdateUnixTimeStamp == 0 || ServerTime::UnixTimestamp() <= nextUpdateUnixTimeStamp + 1) return;
  // Cleared first, or every further update would queue another loading until the answer came.
  // ReadLoans or OnLoadLoansFailed sets the next time.
  nextUpdateUnixTimeStamp = 0;
  EventManager->QueueEvent(SyndicateLogUIEvent::LoadLoans);
}

// --- How many units can be asked for and lent

static std::map<std::string, int> CountRunningLoans(const std::vector<Ptr<units::Loan>>& loans) {
  // Adds up the loans by unit type. ReadLoans keeps loans that have ended in its lists, so they
  // are left out here and no longer use up a limit.
  std::map<std::string, int> counts;
  for (const auto& loan : loans)
    if (loan->TimeRemaining() > 0) counts[loan->UnitId] += loan->UnitCount;
  return counts;
}

static Ptr<SyndicateUnitItem> MakeUnitItem(const std::string& typeId) {
  const auto item = New<SyndicateUnitItem>();
  item->Type = typeId;
  item->IsVisibleForRequests = typeId != SyndicateUnitItem::NeverRequested;
  // The first two characters of the type name its group. With an unknown prefix the item is still
  // made, but its Group stays as it was created.
  const auto prefix = typeId.substr(0, 2);
  if (std::ranges::count(units::VantorPrototypeGroupPrefixes::All, prefix) > 0)
    item->Group = prefix;
  else
    Logger<SyndicateUnitsSystem>().LogWarning("Corresponding VantorPrototypeGrouPrefixes type not found: {0}", prefix);
  return item;
}

void SyndicateUnitsSystem::OnAvailableUnitsChanged(int entityId) {
  playerEntityId = entityId;
  availableUnits = EntityManager->GetComponent<units::AvailableUnitsComponent>(entityId);
  // The stored answer is taken out before the call, so it is handled once, although
  // OnLoadLoansCompleted queues this same event again. If the component is still missing, the call
  // stores the answer anew.
  if (earlyLoans) OnLoadLoansCompleted(std::exchange(earlyLoans, nullptr));
  UpdateLimits();
}

// Works out the limits of each existing type and announces only the items that are new or have
// changed. It runs whenever the player's units change and whenever the own requests have been
// read.
void SyndicateUnitsSystem::UpdateLimits() {
  if (!availableUnits) return Logger(this).LogDebug("AvailableUnits is null! Unable to refresh available syndicate units");
  auto lent = CountRunningLoans(loanUnits ? loanUnits->UnitsRent : Loans());
  auto claimed = CountRunningLoans(loanUnits ? loanUnits->UnitsBorrowed : Loans());  // borrowed or asked for
  for (const auto& [typeId, count] : allRequestedUnits) claimed[typeId] += count;
  int maxHq = Backend->HqLevel->GetSyndicateMaxUnits();
  // The limit of the headquarters is shared by all types: with a maximum of 5 and claims of 2 and
  // 1, 2 units are left for any further request. It stops at 0 if the claims exceed it.
  for (const auto& [typeId, count] : claimed) maxHq = std::max(0, maxHq - count);

  const auto changed = New<List<Ptr<SyndicateUnitItem>>>();
  for (const auto& typeId : availableUnits->GetExistingUnitList()) {
    // A reference into the map, so that a new item assigned below is also remembered for the next
    // comparison.
    auto& item = unitsDict[typeId];
    const bool isNew = !item;
    if (isNew) item = MakeUnitItem(typeId);
    // A type is either taken or given, not both: what the player has borrowed or asked for cannot
    // be lent, and what is lent out cannot be requested.
    const int available = claimed[typeId] > 0 ? 0 : availableUnits->GetAvailableUnits(typeId);
    const int maxForRequest = lent[typeId] > 0 ? 0 : std::max(0, mostBorrowedOfAType - claimed[typeId]);
    // UpdateValues has to run for new items as well, since it fills in their numbers; they are
    // announced whatever it returns.
    if (!item->UpdateValues(available, maxHq, maxForRequest) && !isNew) continue;
    Logger(this).LogDebug("Available unit changed: {0}", *item);
    changed->push_back(item);
  }
  if (!changed->empty()) EventManager->QueueEvent(SyndicateLogEvent::AvailableUnitsUpdate, changed);
}

// --- Loans

void SyndicateUnitsSystem::OnLoadLoans() {
  Backend->Syndicate->LoadLoans(Then(&SyndicateUnitsSystem::OnLoadLoansCompleted), Then(&SyndicateUnitsSystem::OnLoadLoansFailed));
}

// Nobody lends to a player without an alliance, and a server may refuse to say so.
void SyndicateUnitsSystem::OnLoadLoansFailed() {
  if (!syndicate::SyndicateItem::Mine->IsValid()) return OnLoadLoansCompleted(New<LoansAnswer>());
  // The loan lists stay as they are; only the counts are reset until a later loading succeeds.
  ResetLoanCounts();
  // UpdateSystem serves as the timer for the next try: a failure at 1000 sets 1030, and the
  // loading is queued at 1032.
  nextUpdateUnixTimeStamp = ServerTime::UnixTimestamp() + secondsBeforeNextTry;
}

void SyndicateUnitsSystem::ResetLoanCounts() {
  if (!availableUnits) return;
  availableUnits->ResetBlockedUnitsByRent();
  availableUnits->ResetExistingBorrowedUnits();
}

// Replaces the loan lists and rebuilds the counts from them. Everything here needs the player's
// units, so an answer that comes too soon is kept, and a later one takes its place.
void SyndicateUnitsSystem::OnLoadLoansCompleted(const Ptr<LoansAnswer>& answer) {
  if (!availableUnits) {
    earlyLoans = answer;
    return;
  }
  loanUnits = EntityManager->GetComponent<units::LoanUnitsComponent>(playerEntityId);
  if (!loanUnits) loanUnits = EntityManager->AddComponent<units::LoanUnitsComponent>(playerEntityId);
  loanUnits->UnitsRent = ReadLoans(answer->sent);
  loanUnits->UnitsBorrowed = ReadLoans(answer->received);
  // The loops below add to the present counts. Without the reset, a loan of 3 would count as 6
  // after a second loading, and units counted ahead by OnSendUnits would be counted twice.
  ResetLoanCounts();
  for (const auto& loan : loanUnits->UnitsRent) ChangeLentCount(loan->UnitId, loan->UnitCount);
  for (const auto& loan : loanUnits->UnitsBorrowed)
    availableUnits->SetExistingBorrowedUnits(loan->UnitId, availableUnits->GetExistingBorrowedUnits(loan->UnitId) + loan->UnitCount);
  AddLoansToLog();
  // This also comes back to OnAvailableUnitsChanged, which is how the limits are worked out from
  // the new loans.
  EventManager->QueueEvent(UnitEvent::AvailableUnitsChanged, playerEntityId);
  EventManager->QueueEvent(UnitEvent::LoanUnitsChanged, playerEntityId);
}

// A loan tells only the account's name, and the other may have left the alliance since.
static std::string GetMemberName(const std::string& accountName) {
  const auto& members = syndicate::SyndicateItem::Mine->Members;
  const auto member = std::ranges::find(members, accountName, [](const auto& other) { return other->AccountName; });
  return member == members.end() ? player::PlayerConversion::ToGuestIfNecessary(accountName, 0) : (*member)->ScreenName;
}

SyndicateUnitsSystem::Loans SyndicateUnitsSystem::ReadLoans(const std::vector<LoansAnswer::Details>& entries) {
  Loans loans;
  for (const auto& entry : entries) {
    // Units that this client does not know are left out of the counts and of the log.
    if (!backend::KnownContent::IncludesUnit(entry.unitId)) continue;
    const auto loan = New<units::Loan>();
    loan->LoanId = entry.id;
    loan->UnitId = entry.unitId;
    loan->UnitCount = entry.unitCount;
    loan->PlayerName = GetMemberName(entry.screenName);
    loan->CreatedTimestamp = ServerTimeSystem::UnixTimestampFromServerSyndicateString(entry.created);
    loan->ExpiresUnixTimestamp = ServerTimeSystem::UnixTimestampFromServerSyndicateString(entry.expires);
    // A time of 0 marks a date that gave no usable value. Such a loan must not reach the next
    // step, where 0 means that no update is planned.
    if (loan->CreatedTimestamp == 0 || loan->ExpiresUnixTimestamp == 0) continue;
    // Keeps the earliest end among running loans. Both lists are read into the same field, so a
    // lent unit ending at 900 and a borrowed one ending at 700 give 700. An earlier time that is
    // already set stays.
    if (loan->TimeRemaining() > 0 && (nextUpdateUnixTimeStamp == 0 || loan->ExpiresUnixTimestamp < nextUpdateUnixTimeStamp))
      nextUpdateUnixTimeStamp = loan->ExpiresUnixTimestamp;
    loans.push_back(loan);
  }
  return loans;
}

// Everything one player lent in the same second is one entry.
static void AddLoanEntries(List<Ptr<SyndicateLogItem>>& items, const std::vector<Ptr<units::Loan>>& loans, SyndicateLogItemType type,
                           const std::string& ownName) {
  std::map<std::pair<int64_t, std::string>, Ptr<SyndicateLogItem>> groups;
  for (const auto& loan : loans) {
    // The second and the player's name form the key. Two types lent by one player at second 500
    // share an entry, while a loan of second 501 starts another.
    auto& item = groups[{loan->CreatedTimestamp, loan->PlayerName}];
    if (!item) {
      // The map and the list hold the same object, so units added through the map later also show
      // in the list.
      item = items.emplace_back(New<SyndicateLogItem>());
      item->ActionType = type;
      item->Timestamp = loan->CreatedTimestamp;
      item->MessageTokens = {loan->PlayerName, ownName};
      // For borrowed units the other player is the lender and already stands first. For sent units
      // the order is turned, so that the own name leads.
      if (item->IsUnitsSent()) std::ranges::reverse(item->MessageTokens);  // the lender comes first
    }
    item->Units[loan->UnitId] = loan->UnitCount;
  }
}

void SyndicateUnitsSystem::AddLoansToLog() {
  const auto& ownName = player::GetPlayerComponent<player::PlayerNameComponent>()->Name;
  const auto items = New<List<Ptr<SyndicateLogItem>>>();
  AddLoanEntries(*items, loanUnits->UnitsBorrowed, SyndicateLogItemType::UnitsGiven, ownName);
  AddLoanEntries(*items, loanUnits->UnitsRent, SyndicateLogItemType::UnitsSent, ownName);
  // Fired at once, so the log gets the loans before the two unit events that OnLoadLoansCompleted
  // queues afterwards.
  EventManager->FireImmediately(SyndicateLogEvent::LoanLogItemsUpdate, items);
}

void SyndicateUnitsSystem::ChangeLentCount(const std::string& typeId, int change) {
  // Needs availableUnits to be set. The count never falls below 0: a count of 2 with a change of
  // -3 gives 0.
  availableUnits->SetBlockedUnitsByRent(typeId, std::max(0, availableUnits->GetBlockedUnitsByRent(typeId) + change));
}

// --- Asking

void SyndicateUnitsSystem::OnRequestUnits(const Ptr<syndicate::RequestSyndicateUnitsData>& request) {
  Do(
      {.Name = "request units",
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_REQUEST_FORCES,
       .Refusals = {{Codes::InsufficientUnits, RequestSyndicateUnitsContext::RequestUnitsFailedKey}, {Codes::NoSyndicate, ""}},
       .Undo = Then(&SyndicateUnitsSystem::OnRefused)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->RequestUnits(request, onDone, onError); },
      &SyndicateUnitsSystem::OnRequestUnitsCompleted);
}

void SyndicateUnitsSystem::OnRequestUnitsCompleted(const Ptr<syndicate::RequestSyndicateUnitsData>& request) {
  // An answer without usable units is treated as an error: the log is not loaded again and nothing
  // is tracked.
  if (!request->IsValid()) {
    Logger(this).LogError("Request units failed due to an empty units list returned. {0}", request->ToText());
    const auto error = New<backend::syndicate::SyndicateError>();
    error->Code = "Response empty";
    return EventManager->QueueEvent(syndicate::SyndicateErrorEvent::RequestUnitsError, error);
  }
  Logger(this).LogDebug("Request units completed: {0}", *request);
  // Starts the chain that also updates the limits: the loaded log calls OnLogItemsUpdate, this
  // reads the own requests, and OnLoadRequestsCompleted counts them.
  EventManager->QueueEvent(SyndicateLogUIEvent::LoadLogItems);
  for (const auto& unit : request->units) Track(UnitAnalytics::REQUESTED, unit.UnitId, unit.Count);
}

void SyndicateUnitsSystem::OnLogItemsUpdate() { EventManager->FireImmediately(SyndicateLogUIEvent::LoadRequests, true); }

void SyndicateUnitsSystem::OnLoadRequests(bool ownOnly) {
  Backend->Syndicate->LoadRequests(ownOnly, Then(&SyndicateUnitsSystem::OnLoadRequestsCompleted), {});
}

void SyndicateUnitsSystem::OnLoadRequestsCompleted(
    std::optional<bool> ownOnly, const std::vector<Ptr<backend::syndicate::CurrentSyndicateUnitRequestsResponseData>>& requests) {
  // Only an answer about the player's own requests may replace the counts. Without that mark the
  // list may hold requests of other members, which do not use up this player's limits.
  if (ownOnly.value_or(false)) {
    // Cleared because the loop adds: two open requests for 1 and 2 units of a type make 3, and
    // requests that are gone must drop out.
    allRequestedUnits.clear();
    for (const auto& request : requests)
      for (const auto& item : request->items) allRequestedUnits[item.UnitId] += item.Count;
    UpdateLimits();
  }
  // Ends the block that OnSendUnits sets. After a successful sending this point is reached through
  // ReloadAll and the log.
  EventManager->QueueEvent(SyndicateLogUIEvent::EnableShareUnits, true);
  Logger(this).LogDebug("All pending requests loaded: {0}", requests.size());
}

// --- Lending and taking back

// The units leave at once, so that nothing else can use them while the server answers.
void SyndicateUnitsSystem::OnSendUnits(const Ptr<syndicate::SentSyndicateUnitsData>& sent) {
  for (const auto& unit : sent->units) ChangeLentCount(unit.UnitId, unit.Count);
  // Fired at once rather than queued, so that sharing is already off before the request goes out.
  EventManager->FireImmediately(SyndicateLogUIEvent::EnableShareUnits, false);
  // The log can be a minute old, so the request may have expired or been answered by another member.
  Do(
      {.Name = "send units",
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_SEND_FORCES,
       .Refusals = {{Codes::ItemMissing, ShareSyndicateUnitsContext::RequestOutdatedKey},
                    {Codes::InsufficientUnits, "Errands.UnitsBusy.Title"},  // by what another device has done
                    {Codes::NoSyndicate, ""}},
       .Undo = Then(&SyndicateUnitsSystem::OnRefused)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->SendUnits(sent, onDone, onError); },
      &SyndicateUnitsSystem::OnSendUnitsCompleted);
}

void SyndicateUnitsSystem::OnSendUnitsCompleted(const std::vector<Ptr<backend::syndicate::SentUnitsResponseData>>& sent) {
  Logger(this).LogDebug("Send units completed: {0}", sent.size());
  // The loaded loans replace the counts raised in OnSendUnits, and the loaded log shows what has
  // become of the request.
  ReloadAll();
  for (const auto& unit : sent) Track(UnitAnalytics::LOANED, unit->UnitId, unit->Count);
}

// Reads the syndicate as well: whoever has been expelled is told by that.
void SyndicateUnitsSystem::OnRefused() { EventManager->QueueEvent(syndicate::SyndicateUIEvent::ReloadMySyndicate); }

void SyndicateUnitsSystem::ReloadAll() {
  EventManager->QueueEvent(SyndicateLogUIEvent::LoadLoans);
  EventManager->QueueEvent(SyndicateLogUIEvent::LoadLogItems);
}

void SyndicateUnitsSystem::OnReturnUnits(int loanId) {
  // Without loaded loans there is nothing to take back locally, but the server is still asked.
  // Loans exist only after availableUnits was set, which ChangeLentCount relies on.
  if (loanUnits) {
    // The counts must be lowered before the loan is erased, as its type and number are read from
    // it. Returning a loan of 3 units lowers a lent count of 5 to 2.
    for (const auto& loan : loanUnits->UnitsRent)
      if (loan->LoanId == loanId) ChangeLentCount(loan->UnitId, -loan->UnitCount);
    std::erase_if(loanUnits->UnitsRent, [&](const auto& loan) { return loan->LoanId == loanId; });
    // Fired after the erasing, because this system listens too and works out its limits from the
    // remaining loans.
    EventManager->FireImmediately(UnitEvent::AvailableUnitsChanged, playerEntityId);
    EventManager->FireImmediately(UnitEvent::LoanUnitsChanged, playerEntityId);
  }
  EventManager->QueueEvent(automissions::AutoMissionEvent::UnitsFreed);
  Do(
      {.Name = "return loan " + std::to_string(loanId),
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_RETURN_FORCES,
       .Refusals = {{Codes::ItemMissing, ""}, {Codes::NoSyndicate, ""}},  // it has ended by itself
       .Undo = Then(&SyndicateUnitsSystem::OnRefused),
       .IsPaid = true},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->ReturnUnits(loanId, onDone, onError); },
      &SyndicateUnitsSystem::OnReturnUnitsCompleted);
}

void SyndicateUnitsSystem::OnReturnUnitsCompleted(const Ptr<syndicate::ReturnSyndicateUnitsData>& returned) {
  Logger(this).LogInfo("Return units completed: {0}", returned->unitId);
  // Loading the loans rebuilds the counts from the server and sends the loan entries to the log
  // again, so the log itself is not loaded here.
  EventManager->QueueEvent(SyndicateLogUIEvent::LoadLoans);
}

void SyndicateUnitsSystem::Track(const char* group, const std::string& typeId, int count) {
  // Sends one event for one unit type, so callers loop over the units of a request or sending.
  analytics::TrackGameEvent(*EventManager, group, {{"unit", Value(typeId)}, {"amount", Value(count)}});
}

}  // namespace vantor::syndicatelog
