#pragma once
#include <cstdint>
#include <string>

namespace vantor::backend::auth {

// Game Center's proof of a player's identity.
struct GameCenterAuth {
  std::string PlayerId, BundleId, Name;
  std::string PublicKeyUrl;     // the URL of its certificate
  std::string Signature, Salt;  // Base64
  uint64_t Timestamp = 0;
};

class GameCenterController {
 public:
  // Whether the proof is genuine. Blocks while downloading the certificate, so do not call it during play.
  static bool ValidateSignature(const GameCenterAuth& auth);

 private:
  static std::string GetCertificate(const std::string& url);
  static std::string ConcatSignature(const GameCenterAuth& auth);
  static std::string ToBigEndian(uint64_t number);
};

}  // namespace vantor::backend::auth
