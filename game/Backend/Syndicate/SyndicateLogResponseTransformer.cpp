#include "game/Backend/Syndicate/SyndicateLogResponseTransformer.h"

#include "game/Backend/KnownContent.h"
#include "game/Features/Player/Data/PlayerConversion.h"

namespace vantor::backend::syndicate {

using syndicatelog::SyndicateLogItem;
using syndicatelog::SyndicateLogItemType;
using Parameters = std::map<std::string, std::string>;

static std::string GetValue(const Parameters& parameters, const std::string& key) {
  const auto found = parameters.find(key);
  return found == parameters.end() ? "" : found->second;
}

static SyndicateLogItemType ParseActionType(const std::string& action, const Parameters& parameters) {
  static const std::map<std::string, SyndicateLogItemType> types{{"syn-join", SyndicateLogItemType::Joined},
                                                                 {"syn-ban", SyndicateLogItemType::Banned},
                                                                 {"syn-leave", SyndicateLogItemType::Left},
                                                                 {"app-in", SyndicateLogItemType::Applied},
                                                                 {"app-out:0", SyndicateLogItemType::ApplicationOpen},
                                                                 {"app-out:1", SyndicateLogItemType::ApplicationExpired},
                                                                 {"app-out:2", SyndicateLogItemType::ApplicationRejected},
                                                                 {"app-out:3", SyndicateLogItemType::ApplicationConfirmed},
                                                                 {"req-in", SyndicateLogItemType::UnitsRequested},
                                                                 {"req-out", SyndicateLogItemType::MyUnitsRequest},
                                                                 {"inv-in", SyndicateLogItemType::Invited}};
  // The state of the player's own application is a parameter.
  const bool isOwnApplication = action == "app-out";
  const auto status = GetValue(parameters, "status");
  const auto found = types.find(isOwnApplication ? action + ":" + status : action);
  if (found != types.end()) return found->second;
  if (isOwnApplication) Console::Error("Unknown status for syndicate log message 'app-out': " + status);
  return SyndicateLogItemType::Undefined;
}

// Which parameters fill the placeholders of an entry's message.
static std::vector<std::string> GetTokenKeys(SyndicateLogItemType type) {
  switch (type) {
    case SyndicateLogItemType::UnitsRequested:
    case SyndicateLogItemType::MyUnitsRequest:
    case SyndicateLogItemType::UnitsSent:
    case SyndicateLogItemType::UnitsGiven:
      return {"player", "comment"};
    case SyndicateLogItemType::Invited:
    case SyndicateLogItemType::ApplicationOpen:
    case SyndicateLogItemType::ApplicationExpired:
    case SyndicateLogItemType::ApplicationRejected:
    case SyndicateLogItemType::ApplicationConfirmed:
      return {"title"};
    default:
      return {"screen_name"};
  }
}

Ptr<SyndicateLogItem> SyndicateLogResponseTransformer::ToItem(const SyndicateLogResponseData& entry) {
  const auto& parameters = entry.Parameters;
  auto item = New<SyndicateLogItem>();
  item->Timestamp = entry.Timestamp;
  item->ActionType = ParseActionType(entry.Action, parameters);
  if (item->ActionType == SyndicateLogItemType::Undefined) {
    Console::Error("Undefined SyndicateLogItemType [" + entry.Action + "]");
    return item;
  }
  item->PlayerId = GetValue(parameters, "player_id");
  const auto& name = GetValue(parameters, item->ActionType == SyndicateLogItemType::UnitsRequested ? "player" : "screen_name");
  item->ScreenName = player::PlayerConversion::ToGuestIfNecessary(name, item->PlayerId);
  for (const auto& key : GetTokenKeys(item->ActionType)) {
    const auto value = parameters.find(key);
    if (value == parameters.end()) {
      Console::Error("Wrong configuration for syndicate log response! Parameters does not contain key [" + key + "]. Type is " +
                     ToName(item->ActionType));
      continue;
    }
    const bool isName = key == "player" || key == "screen_name";
    item->MessageTokens.push_back(isName ? player::PlayerConversion::ToGuestIfNecessary(value->second, item->PlayerId) : value->second);
  }
  if (item->IsUnitRequest()) {
    if (!parameters.contains("request_id")) Console::Error("Missing dictionary key request_id in syndicate units request");
    item->RequestId = GetValue(parameters, "request_id");
    item->Units = entry.Units;
    std::erase_if(item->Units, [](const auto& unit) { return !KnownContent::IncludesUnit(unit.first); });
  }
  if (item->IsSyndicateInvitation()) item->InvitationId = GetValue(parameters, "id");
  return item;
}

}  // namespace vantor::backend::syndicate
