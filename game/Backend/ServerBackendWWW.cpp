#include "game/Backend/ServerBackendWWW.h"

#include <nlohmann/json.hpp>

#include "engine/Core/TextValue.h"

namespace vantor::backend {

static bool IsSecret(std::string_view field) {
  return std::ranges::any_of(std::initializer_list{"password", "token", "uid", "username", "signature"},
                             [&](const char* secret) { return ContainsIgnoringCase(field, secret); });
}

void ServerBackendWWW::Enqueue(List& queue, const Ptr<ServerBackendWWW>& request) {
  const auto getId = [](const auto& each) { return each->RequestId; };
  queue.insert(std::ranges::upper_bound(queue, request->RequestId, {}, getId), request);
}

void ServerBackendWWW::OnLost(const Loss& loss) {
  if (!loss.HasChangedNothing(*this)) LostBefore = loss;
  TravelsAlone = true;
}

void ServerBackendWWW::Keep() const {
  if (Kept) Kept->Write(LostBefore.has_value());
}

std::string ServerBackendWWW::ToText() const {
  std::string text;
  for (auto [name, value] : Fields) {
    std::erase_if(value, [](char character) { return character == '\n' || character == '\r'; });
    text += (text.empty() ? "" : ", ") + name + ":" + (IsSecret(name) ? "…" : value);
  }
  return "#" + std::to_string(RequestId) + " " + Endpoint + (text.empty() ? "" : " [" + text + "]");
}

}  // namespace vantor::backend
