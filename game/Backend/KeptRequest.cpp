#include "game/Backend/KeptRequest.h"

#include "engine/Storage/CheckedFile.h"
#include "engine/Storage/Crypto.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Saving.h"

namespace vantor::backend {

static constexpr std::string_view doneMark = "\nmay be done";

static std::string GetDigest(const std::string& text) { return Crypto::ToHex(Crypto::Digest(Hash::Sha256, text)).substr(0, 32); }

static std::string GetPrefix(const std::string& server, const std::string& userName) {
  return "kept-" + GetDigest(server + " " + userName) + "-";
}

KeptRequest::KeptRequest(const std::string& server, const std::string& userName, std::string text)
    : name(GetPrefix(server, userName) + GetDigest(text)), text(std::move(text)) {}

std::vector<KeptRequest> KeptRequest::FindAll(const std::string& server, const std::string& userName) {
  std::vector<KeptRequest> found;
  for (const auto& file : Files::Persistent().List(GetPrefix(server, userName))) {
    if (file.find(".damaged") != file.npos) continue;  // it has been put aside
    CheckedFile(file).Read([&](std::string_view text, bool isChecked) {
      if (!isChecked) throw FormatError("the checksum is missing");
      const bool mayBeDone = text.ends_with(doneMark);
      if (mayBeDone) text.remove_suffix(doneMark.size());
      found.emplace_back(server, userName, std::string(text)).MayBeDone = mayBeDone;
    });
  }
  return found;
}

// First the states that go with it, or the next run would send a victory and let the player win it again.
void KeptRequest::Write(bool mayBeDone) const {
  try {
    Preferences::Save();
    CheckedFile(name).Write(mayBeDone ? text + std::string(doneMark) : text);
  } catch (const std::exception& error) {
    core::Saving::ReportFailure(error);
  }
}

void KeptRequest::Delete() const { CheckedFile(name).Delete(); }

}  // namespace vantor::backend
