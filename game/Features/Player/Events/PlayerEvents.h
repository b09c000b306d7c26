/*
 * Defines the messages through which other features and the player status system talk, and the
 * data that goes with them. A PlayerAction asks the system for something, and a PlayerEvent mostly
 * reports what has happened. CARRIES ties a value to the type of its data, so sender and listener
 * have to agree with the entry here. Many events bring just an entity id, and the listener then
 * reads the entity's components itself.
 */
#pragma once
#include "game/Core/EventData.h"
#include "game/Core/RecordText.h"
#include "game/Features/Player/Data/Counter.h"

namespace vantor::backend::realtimeoperations {
// Declaring these types is enough, since the messages hold them only through Ptr.
struct ServerFinishedRealTimeEventType;
}

namespace vantor::backend::playerstatus {
struct CountersResponseData;
}

namespace vantor::currency {
struct UpdateBalanceData;
}

namespace vantor::shop {
struct BoosterActivationData;
}

namespace vantor::player {

// Requests to the player status system.
ENUM(PlayerAction, Init, UpdateCreditsAndExperience, UpdateCredits, UpdateREP, UpdateExperience, ChangeFlag, UpdateOperationPoints,
     UpdateExperienceBoost, GetProfile, GetFlag, UpdateAfterRTE, UpdateCounter, UpdateLeague)

ENUM(PlayerEvent, Initialized, PlayerAdded, PlayerExperienceBoostUpdated, PlayerExperienceUpdated, PlayerNameUpdated, PlayerBalanceUpdated,
     PlayerFlagUpdated, PlayerFlagBuild, LevelChanged, OperationPointsChanged, CountersChanged, PlayerLanguageUpdated, PlayerLeagueUpdated,
     AskForBoosterActivation, RequestPlayerEntityId, ReceivePlayerEntityId, CountersReceived, OnUiCountersChanged, OnAccountVersionSet,
     ShownPlayerChanged)

struct PlayerFlagUpdatedData : Object {
  // The status system takes it from the FlagComponent of the shown player, so during a visit it is
  // the host's flag.
  std::string FlagName;

  std::string ToText() const override { return core::RecordText({{"FlagName", FlagName}}); }
};

// The counters to show, by the server's keys.
struct UiCountersData : Object {
  // Keyed by text, unlike ProfileData::Counters, which is keyed by Counter.
  std::map<std::string, int> Counters;
};

// Any player's profile.
struct ProfileData : Object {
  std::string Name;
  std::string Flag;
  int Level = 0;
  int Exp = 0;
  int Experience = 0;  // within the level
  int RequiredExperience = 0;
  int AchievementPoints = 0, TotalAchievementPoints = 0;
  std::map<Counter, int> Counters;
  std::vector<Ptr<backend::realtimeoperations::ServerFinishedRealTimeEventType>> FinishedEventTypes;
  // Kept apart from Counters, although Counter has values for the medals too.
  int MedalsBronze = 0, MedalsSilver = 0, MedalsGold = 0, MedalsPlatin = 0, MedalsDiamond = 0;
  int LeagueLevel = 0;
  int Operationpoints = 0, SeasonOperationpoints = 0;
  std::string SyndicateName;  // empty without a syndicate
  int SyndicateFlagId = 0;
  int SyndicateLeaguePreviousTop = 0, SyndicateLeaguePreviousRank = 0;
};

// The player waits for it, and may give up.
struct GetProfileData : Object {
  // The server's id, not an entity id: it is compared with the backend's PlayerId to recognize the
  // player's own profile.
  int PlayerId = 0;
  // Receives the finished profile.
  std::function<void(const Ptr<ProfileData>& profile)> Callback;
  // Runs as the request's undo step, where the caller can take back what it prepared while
  // waiting.
  std::function<void()> OnFailed;  // the player knows why
};

// The data of these three is optional. Without it the status system still asks for a balance
// update, with an empty UpdateBalanceData.
CARRIES(PlayerAction::UpdateCreditsAndExperience, std::optional<Ptr<currency::UpdateBalanceData>>)
CARRIES(PlayerAction::UpdateCredits, std::optional<Ptr<currency::UpdateBalanceData>>)
CARRIES(PlayerAction::UpdateREP, std::optional<Ptr<currency::UpdateBalanceData>>)
CARRIES(PlayerAction::ChangeFlag, std::string)  // the flag's id
CARRIES(PlayerAction::GetProfile, Ptr<GetProfileData>)

CARRIES(PlayerEvent::Initialized, int)
CARRIES(PlayerEvent::PlayerAdded, int)
CARRIES(PlayerEvent::PlayerExperienceBoostUpdated, int)
CARRIES(PlayerEvent::PlayerExperienceUpdated, int)
CARRIES(PlayerEvent::PlayerNameUpdated, int)
CARRIES(PlayerEvent::PlayerBalanceUpdated, int)
CARRIES(PlayerEvent::PlayerFlagUpdated, Ptr<PlayerFlagUpdatedData>)
CARRIES(PlayerEvent::PlayerFlagBuild, std::string)  // the flag construction's type id
CARRIES(PlayerEvent::LevelChanged, int)
CARRIES(PlayerEvent::OperationPointsChanged, int)
CARRIES(PlayerEvent::CountersChanged, int)
CARRIES(PlayerEvent::PlayerLanguageUpdated, int)
CARRIES(PlayerEvent::PlayerLeagueUpdated, int)
CARRIES(PlayerEvent::AskForBoosterActivation, Ptr<shop::BoosterActivationData>)
CARRIES(PlayerEvent::ReceivePlayerEntityId, int)
CARRIES(PlayerEvent::CountersReceived, Ptr<backend::playerstatus::CountersResponseData>)
CARRIES(PlayerEvent::OnUiCountersChanged, Ptr<UiCountersData>)
CARRIES(PlayerEvent::ShownPlayerChanged, int)  // screens show this one: the host during a visit, else the player

}  // namespace vantor::player
