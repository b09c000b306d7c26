#pragma once

#include <filesystem>

#include "engine/Net/HttpClient.h"

namespace vantor::socialnetwork {

// Makes pictures that widgets can show from the addresses that a network gives for its members' portraits.
class ProfilePictureLoader {
 public:
  using OnLoaded = std::function<void(const std::string& picture)>;

  ~ProfilePictureLoader();

  // The name of one of the game's pictures counts as an address too. After a failure there is no call.
  void Load(const std::string& address, OnLoaded onLoaded);
  void Poll();

 private:
  std::optional<std::string> Keep(const std::string& image);

  std::optional<HttpClient> http;  // from the first download on
  std::vector<std::filesystem::path> files;
};

}  // namespace vantor::socialnetwork
