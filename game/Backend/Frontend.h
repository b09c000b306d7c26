#pragma once
#include "game/Backend/MessageErrorCodes.h"
#include "game/Backend/WwwErrorType.h"

namespace vantor::backend {

// What the backend asks of the game around it, which has windows and can restart. The shell provides it. Texts are keys.
class Frontend : public Object {
 public:
  static inline Ptr<Frontend> Current;

  virtual void Tell(const std::string& text) = 0;
  virtual void TellDeveloper(const std::string& text) = 0;
  virtual void Restart(const std::string& text, MessageErrorCodes code = {}) = 0;  // tells why; then the game can only start again
  // A request got no readable response. Most such errors end in a restart.
  virtual void HandleWwwError(WwwErrorType type, int64_t status) = 0;
  virtual bool IsLoaded() const = 0;  // from then on, the player has something to lose
  // False if this client is older than the server accepts, which the player is told.
  virtual bool IsNewEnough(const std::string& minimumVersion) = 0;
};

}  // namespace vantor::backend
