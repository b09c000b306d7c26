#pragma once
#include <optional>
#include <string>

namespace vantor::backend::auth {

// An encrypted string in the player's preferences.
class SecretPreference {
 public:
  // Account secrets are stored per server, so that they are never sent to another one.
  enum class Of { Device, Account };

  explicit constexpr SecretPreference(const char* key, Of owner = Of::Device) : key(key), owner(owner) {}

  std::optional<std::string> Find() const;  // nullopt if nothing is stored or it cannot be decrypted
  std::string Get() const { return Find().value_or(""); }
  void Set(const std::string& value) const;
  void Delete() const;

 private:
  std::string GetName() const;

  const char* key;
  Of owner;
};

}  // namespace vantor::backend::auth
