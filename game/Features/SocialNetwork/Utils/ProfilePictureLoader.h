#pragma once

#include <filesystem>

#include "engine/Net/HttpClient.h"

namespace vantor::socialnetwork {

// Downloads the portraits of a network's members as pictures that widgets can show.
class ProfilePictureLoader {
 public:
  using OnLoaded = std::function<void(const std::string& picture)>;

  ~ProfilePictureLoader();

  // The name of one of the game's pictures counts as an address too. The callback is not called on failure.
  void Load(const std::string& address, OnLoaded onLoaded);
  void Poll();

 private:
  std::optional<std::string> Keep(const std::string& image);

  std::optional<HttpClient> http;  // created for the first download
  std::vector<std::filesystem::path> files;
};

}  // namespace vantor::socialnetwork
