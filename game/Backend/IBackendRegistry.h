#pragma once
#include <nlohmann/json_fwd.hpp>

#include "game/Backend/Callbacks.h"

namespace vantor::backend {

// A store of JSON values on the server: the game's static data, or the small states of one player. A value can be anything described:
// numbers, texts, lists, maps and records. A key with a dot is for a member of the value: "tutorial.IsTutorialActive".
class IBackendRegistry : public Object {
 public:
  // The value, or nullopt if the key does not exist. The caller may drop the registry before the answer comes.
  template <class T>
  void Get(const std::string& key, OnSuccess<std::optional<T>> onSuccess, OnError onError) {
    Read(
        key,
        [registry = Ptr<IBackendRegistry>(this), key, onSuccess = std::move(onSuccess)](const nlohmann::json& json) {
          std::optional<T> value(std::in_place);
          if (!registry->Convert(key, json, ValueTypeOf<T>(), &*value)) value.reset();
          onSuccess(value);
        },
        std::move(onError));
  }
  // The value, or a default-constructed one.
  template <class T>
  void GetOrDefault(const std::string& key, OnSuccess<T> onSuccess, OnError onError) {
    Get<T>(key, [onSuccess = std::move(onSuccess)](const std::optional<T>& value) { onSuccess(value ? *value : T()); }, std::move(onError));
  }
  // A small state is never worth a restart: if it can't be stored, it is tried again for a while, and then with its next change.
  template <class T>
  void Put(const std::string& key, const T& value, OnSuccess<bool> onSuccess = {}, OnError onError = {}) {
    Write(key, ValueTypeOf<T>(), &value, std::move(onSuccess), std::move(onError));
  }
  virtual void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) = 0;

 protected:
  using Receiver = std::function<void(const nlohmann::json& value)>;

  virtual void Read(const std::string& key, Receiver receiver, OnError onError) = 0;  // a missing value is passed as null
  virtual void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) = 0;
  // Called if a value does not match the requested type. By default it is logged and treated as missing; an override may throw to fail the
  // read.
  virtual void OnMisfit(const std::string& key, const FormatError& error);
  // Whether a list is still of use without the entries that don't match. A player's own would be stored again without them.
  virtual bool MayLackEntries() const { return false; }

 private:
  bool Convert(const std::string& key, const nlohmann::json& json, const ValueType& type, void* value);
  bool ReadMatching(const std::string& key, const nlohmann::json& entries, const ValueType& type, void* value) const;
  void Write(const std::string& key, const ValueType& type, const void* value, OnSuccess<bool> onSuccess, OnError onError);
};

}  // namespace vantor::backend
