#pragma once
#include <functional>
#include <optional>

#include "game/Backend/Auth/PlatformSignatures.h"

namespace vantor::backend::auth {

// A player as the device's game service knows them.
struct GameServicePlayer {
  std::string Id, Name;
  std::string Picture;  // a picture's name, or empty
};

// What Google Play Games and Game Center have in common. Callbacks run on the main thread, once for each call.
class IGameService : public Object {
 public:
  virtual bool IsConnected() const = 0;
  virtual void Connect(std::function<void(bool isConnected)> onDone) = 0;
  virtual std::optional<GameServicePlayer> GetCurrentPlayer() const = 0;
  virtual void LoadFriends(std::function<void(const std::vector<std::string>& ids)> onLoaded) = 0;  // not called on failure
  virtual std::optional<GameServicePlayer> FindPlayer(const std::string& id) const = 0;
};

class IGooglePlayGames : public IGameService {
 public:
  static inline Ptr<IGooglePlayGames> Instance;  // belongs to the device, so it outlives a restart

  virtual std::string GetLoadedAuthToken() const = 0;
  virtual void LoadToken(const std::string& scope, std::function<void()> onLoaded) = 0;
};

class IGameCenter : public IGameService {
 public:
  static inline Ptr<IGameCenter> Instance;  // belongs to the device, so it outlives a restart

  // Null on failure.
  virtual void RequestSignature(std::function<void(const Ptr<GameCenterSigantureRetrieveResultData>& signature)> onDone) = 0;
};

}  // namespace vantor::backend::auth
