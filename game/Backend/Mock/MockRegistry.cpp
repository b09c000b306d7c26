/*
 * Serves keyed JSON values from two sources: a player's entries, kept as text in the server's
 * registry, and the game's read-only data. A player's key is resolved by parsing the entry named
 * before the first dot into a small tree and following the whole key inside it. A write changes
 * that tree and stores the entry as text again. Both kinds of read end in Answer, which turns
 * exceptions into error responses.
 */
#include "game/Backend/Mock/MockRegistry.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/PlayerStates.h"
#include "game/Backend/ServerRegistryDataUtils.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend::mock {

// The receiver runs inside the try as well, so a value that it cannot convert ends in onError
// instead of throwing at the caller.
static void Answer(MockBackend& backend, const std::string& key, const nlohmann::json& value,
                   const std::function<void(const nlohmann::json&)>& receiver, const OnError& onError) {
  try {
    backend.FailOnDemand(key);
    receiver(value);
  } catch (const MockRefusal& refusal) {
    onError(New<ErrorResponseData>(refusal.Code, refusal.what()));
  } catch (const FormatError& error) {
    onError(New<ErrorResponseData>("1", "Registry entry found for '" + key + "', but " + error.what() + "."));
  }
}

// Each value is stored as JSON text; dotted keys address its members.
static std::string GetName(const std::string& key) { return key.substr(0, key.find('.')); }

// For "a.b.c" this returns an object with the single member "a", since keys are followed from the
// top. The result is null if there is no such entry or its text cannot be parsed.
nlohmann::json MockRegistry::GetTree(const std::string& key) {
  const auto& values = GetValues();
  const auto value = values.find(GetName(key));
  nlohmann::json tree;
  if (value == values.end()) return tree;
  try {
    tree[value->first] = ParseJson(value->second);
  } catch (const FormatError& error) {
    Logger(this).LogWarning("The stored value of '{0}' counts as missing: {1}", value->first, error.what());
    return {};
  }
  return tree;
}

void MockRegistry::Read(const std::string& key, Receiver receiver, OnError onError) {
  Answer(*backend, key, ServerRegistryDataUtils::FetchRegistryData(GetTree(key), key), receiver, onError);
}

void MockRegistry::Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) {
  // Goes through Write itself, so an implied state can imply another. It has to come before the
  // value is moved away below.
  if (const auto implied = FindImpliedState(key, value)) Write(implied->first, implied->second, {}, {});
  auto tree = GetTree(key);
  ServerRegistryDataUtils::StoreRegistryData(tree, key, std::move(value));
  // The whole entry is written back, even if the key names one member. Its other members survive
  // because the tree was loaded from the stored text first.
  GetValues()[GetName(key)] = tree[GetName(key)].dump();
  AnswerWhenStored(onSuccess, onError);
}

void MockRegistry::Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) {
  // Removing is writing null, so it also passes through the check for implied states.
  Write(key, nullptr, std::move(onSuccess), std::move(onError));
}

void MockRegistry::AnswerWhenStored(OnSuccess<bool> onSuccess, OnError onError) {
  backend->Ask([] { return true; }, [=](const nlohmann::json&) { onSuccess(true); }, onError);
}

static void Refuse(const OnError& onError) { onError(New<ErrorResponseData>("1", "The game's data can't be changed.")); }

void MockGameRegistry::Write(const std::string&, nlohmann::json, OnSuccess<bool>, OnError onError) { Refuse(onError); }

void MockGameRegistry::Remove(const std::string&, OnSuccess<bool>, OnError onError) { Refuse(onError); }

void MockGameRegistry::Read(const std::string& key, Receiver receiver, OnError onError) {
  Answer(*backend, key, MockGameData::Read(key), receiver, onError);
}

}  // namespace vantor::backend::mock
