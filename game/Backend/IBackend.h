#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/MessageErrorCodes.h"

namespace vantor::backend {

class IBackendRegistry;
namespace achievements {
class IBackendAchievements;
}
namespace auth {
class IBackendAuth;
}
namespace automissions {
class IBackendAutoMissions;
}
namespace cheats {
class IBackendCheats;
}
namespace constructionareas {
class IBackendConstructionAreas;
}
namespace constructions {
class IBackendConstructions;
}
namespace constructiontypes {
class IBackendConstructionTypes;
}
namespace dailyscore {
class IBackendDailyScore;
}
namespace decoboost {
class IBackendDecoBoost;
}
namespace friends {
class IBackendFriends;
}
namespace hqlevel {
class IBackendHqLevel;
}
namespace inventory {
class IBackendInventory;
}
namespace leagues {
class IBackendLeagues;
}
namespace playerstatus {
class IBackendPlayerStatus;
}
namespace realtimeoperations {
class IBackendRealTimeOperations;
}
namespace research {
class IBackendResearch;
}
namespace scalings {
class IBackendScalings;
}
namespace settings {
class IBackendSettings;
}
namespace shop {
class IBackendShop;
}
namespace supplycrate {
class IBackendSupplyCrate;
}
namespace syndicate {
class IBackendSyndicate;
}
namespace triggers {
class IBackendTrigger;
}
namespace version {
class IBackendVersion;
}
namespace visiting {
class IBackendVisiting;
}

// The interface to the game server, with one service for each of its domains. Callers include the header of the service they use. Systems
// reach it through BackendSystem, all other code through GetBackend().
class IBackend : public Object {
 public:
  IBackend();
  IBackend(const IBackend&) = delete;
  IBackend& operator=(const IBackend&) = delete;
  ~IBackend() override;

  // Raised with a request's number when it is sent and when its response has been handled.
  Event<int> RequestSent;
  Event<int> ResponseReceived;

  Ptr<achievements::IBackendAchievements> Achievements;
  Ptr<triggers::IBackendTrigger> Triggers;
  Ptr<dailyscore::IBackendDailyScore> DailyScore;
  Ptr<auth::IBackendAuth> Auth;
  Ptr<automissions::IBackendAutoMissions> AutoMissions;
  Ptr<cheats::IBackendCheats> Cheats;
  Ptr<constructionareas::IBackendConstructionAreas> ConstructionAreas;
  Ptr<constructiontypes::IBackendConstructionTypes> ConstructionTypes;
  Ptr<constructions::IBackendConstructions> Constructions;
  Ptr<inventory::IBackendInventory> Inventory;
  Ptr<leagues::IBackendLeagues> Leagues;
  Ptr<hqlevel::IBackendHqLevel> HqLevel;
  Ptr<settings::IBackendSettings> BackendSettings;
  Ptr<IBackendRegistry> UserRegistry;  // the player's own
  Ptr<playerstatus::IBackendPlayerStatus> PlayerStatus;
  Ptr<realtimeoperations::IBackendRealTimeOperations> RealTimeOperations;
  Ptr<supplycrate::IBackendSupplyCrate> SupplyCrate;
  Ptr<research::IBackendResearch> Research;
  Ptr<shop::IBackendShop> Shop;
  Ptr<scalings::IBackendScalings> Scalings;
  Ptr<friends::IBackendFriends> Friends;
  Ptr<syndicate::IBackendSyndicate> Syndicate;
  Ptr<version::IBackendVersion> Version;
  Ptr<visiting::IBackendVisiting> Visiting;
  Ptr<IBackendRegistry> GameRegistry;
  Ptr<decoboost::IBackendDecoBoost> DecoBoost;

  int PlayerId = 0;  // 0 until the player is known

  // Handles an error that the caller cannot: notifies the player, stops play and restarts the game. But once the game is loaded, what only
  // reads is asked for until there is an answer.
  virtual void OnServerErrorDefault(const Ptr<ErrorResponseData>& error, MessageErrorCodes code) = 0;
  virtual void ClearRequests() = 0;
  // True while this device can't reach the server. What waits to be sent is tried again meanwhile, and only later refused.
  virtual bool IsLineAway() const { return false; }
  // For a restart after a long sleep, during which the player may have played on another device: the next run compares the states that are
  // still to be stored with the server's.
  virtual void KeepStatesForNextRun() {}

  virtual std::string GetServiceApiUrl() const = 0;
  virtual void SetServiceApiUrl(const std::string& url) = 0;

  // For what the game can't do without.
  OnError DefaultError(MessageErrorCodes code) {
    return Guarded(this, [this, code](const Ptr<ErrorResponseData>& error) { OnServerErrorDefault(error, code); });
  }
};

// The backend of the running game; null while there is none.
Ptr<IBackend> GetBackend();

}  // namespace vantor::backend

namespace vantor {
using backend::GetBackend;
using backend::IBackend;
}  // namespace vantor
