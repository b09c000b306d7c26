#pragma once
#include <cstdint>
#include <string>

namespace vantor::backend::auth {

// What Game Center gives a player as proof of who they are.
struct GameCenterAuth {
  std::string PlayerId, BundleId, Name;
  std::string PublicKeyUrl;     // where its certificate is
  std::string Signature, Salt;  // Base64
  uint64_t Timestamp = 0;
};

class GameCenterController {
 public:
  // Whether the proof is genuine. Waits for the certificate, so it is no call for a running game.
  static bool ValidateSignature(const GameCenterAuth& auth);

 private:
  static std::string GetCertificate(const std::string& url);
  static std::string ConcatSignature(const GameCenterAuth& auth);
  static std::string ToBigEndian(uint64_t number);
};

}  // namespace vantor::backend::auth
