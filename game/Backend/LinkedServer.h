#pragma once
#include <string>

namespace vantor::backend {

// The server that an app link selected for this device. It also applies to later starts, unless they name a server themselves.
struct LinkedServer {
  static void Store(const std::string& serviceApiUrl, const std::string& companionPlatform);
  static void Forget();
  static bool IsUnreadable();  // one is stored, but can't be deciphered
  static void Apply();         // to the start options and the server settings, if one is stored
};

}  // namespace vantor::backend
