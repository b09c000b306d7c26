#pragma once
#include <optional>
#include <string>

namespace vantor::backend::auth {

// A text among the player's preferences that nobody can read there.
class SecretPreference {
 public:
  // What belongs to an account is kept for each server apart: no other one shall ever get it.
  enum class Of { Device, Account };
  static inline std::string Server;  // the address in use; each backend sets it when it is created

  explicit constexpr SecretPreference(const char* key, Of owner = Of::Device) : key(key), owner(owner) {}

  std::optional<std::string> Find() const;  // none where nothing is stored, or nothing that can be deciphered
  std::string Get() const { return Find().value_or(""); }
  void Set(const std::string& value) const;
  void Delete() const;

 private:
  std::string GetName() const { return owner == Of::Account && !Server.empty() ? std::string(key) + "@" + Server : key; }

  const char* key;
  Of owner;
};

}  // namespace vantor::backend::auth
