#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::auth {

// The signatures with which a device's game service proves the player's identity to the game server.

struct GameCenterSigantureRetrieveResultData : Object {
  std::string GC_PlayerID;
  std::string Salt, Signature;  // Base64
  std::string timestamp;
  std::string Cert_URL;  // of the key that verifies the signature
};

struct GooglePlaySigantureRetrieveResultData : Object {
  std::string GP_PlayerID;
  std::string Name;
  std::string Token;
};

}  // namespace vantor::backend::auth
