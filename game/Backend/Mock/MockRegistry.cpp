#include "game/Backend/Mock/MockRegistry.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"

namespace vantor::backend::mock {

static void Answer(const std::string& key, const nlohmann::json& value, const std::function<void(const nlohmann::json&)>& receiver,
                   const OnError& onError) {
  try {
    receiver(value);
  } catch (const FormatError& error) {
    onError(New<ErrorResponseData>("1", "Registry entry found for '" + key + "', but " + error.what() + "."));
  }
}

void MockRegistry::Read(const std::string& key, Receiver receiver, OnError onError) {
  const auto& values = GetValues();
  const auto value = values.find(key);
  Answer(key, value == values.end() ? nlohmann::json() : ParseJson(value->second), receiver, onError);
}

void MockRegistry::Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) {
  GetValues()[key] = value.dump();
  AnswerWhenStored(onSuccess, onError);
}

void MockRegistry::Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) {
  GetValues().erase(key);
  AnswerWhenStored(onSuccess, onError);
}

void MockRegistry::AnswerWhenStored(OnSuccess<bool> onSuccess, OnError onError) {
  backend->Ask([] { return true; }, [=](const nlohmann::json&) { onSuccess(true); }, onError);
}

static void Refuse(const OnError& onError) { onError(New<ErrorResponseData>("1", "The game's data can't be changed.")); }

void MockGameRegistry::Write(const std::string&, nlohmann::json, OnSuccess<bool>, OnError onError) { Refuse(onError); }

void MockGameRegistry::Remove(const std::string&, OnSuccess<bool>, OnError onError) { Refuse(onError); }

void MockGameRegistry::Read(const std::string& key, Receiver receiver, OnError onError) {
  Answer(key, MockGameData::Read(key), receiver, onError);
}

}  // namespace vantor::backend::mock
