#include "game/Backend/Auth/GameCenterController.h"

#include <thread>

#include "engine/Net/HttpClient.h"
#include "engine/Storage/Crypto.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend::auth {

static std::string Download(const std::string& url) {
  HttpClient http;
  const auto call = http.Send({.Url = url, .TimeOut = 10, .MaxAnswerSize = 1 << 16});
  while (!call->IsDone()) {
    http.Poll();
    std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  if (call->Error != HttpError::None || call->Status != 200) throw Error("There is no certificate at '" + url + "'.");
  return call->Body;
}

// Anyone can obtain a trusted certificate, so its URL must be checked too.
std::string GameCenterController::GetCertificate(const std::string& url) {
  const auto& trusted = ServerSettings::Current().GameCenterCertificates;
  if (trusted.empty() || !url.starts_with(trusted)) throw Error("'" + url + "' is no place of Game Center's.");
  return Download(url);
}

std::string GameCenterController::ToBigEndian(uint64_t number) {
  std::string bytes;
  for (int shift = 56; shift >= 0; shift -= 8) bytes += static_cast<char>(number >> shift);
  return bytes;
}

std::string GameCenterController::ConcatSignature(const GameCenterAuth& auth) {
  return auth.PlayerId + auth.BundleId + ToBigEndian(auth.Timestamp) + Crypto::FromBase64(auth.Salt);
}

bool GameCenterController::ValidateSignature(const GameCenterAuth& auth) {
  constexpr size_t longestChain = 5;
  try {
    std::vector<std::string> chain{GetCertificate(auth.PublicKeyUrl)};
    while (!Crypto::IsTrusted(chain)) {
      const auto issuer = Crypto::GetIssuerUrl(chain.back());
      if (issuer.empty() || chain.size() == longestChain) return false;
      chain.push_back(Download(issuer));
    }
    return Crypto::IsSignedBy(chain.front(), Hash::Sha1, ConcatSignature(auth), Crypto::FromBase64(auth.Signature));
  } catch (const Error& error) {
    Logger<GameCenterController>().LogError("ValidateSignature: Exception in ValidateSignature. {0}", error.what());
    return false;
  }
}

}  // namespace vantor::backend::auth
