#pragma once
#include <string>

namespace vantor::backend {

// The server to which an app link has sent this device. It holds for later starts too, unless these name a server themselves.
struct LinkedServer {
  static void Store(const std::string& serviceApiUrl, const std::string& companionPlatform);
  static void Forget();
  static bool IsUnreadable();  // one is stored, but can't be deciphered
  static void Apply();         // to the start options and the server settings, if one is stored
};

}  // namespace vantor::backend
