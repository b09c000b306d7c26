#pragma once
#include "game/Backend/Frontend.h"

namespace vantor::shell {

// Shows the backend's messages in dialogs.
class BackendFrontend : public backend::Frontend {
 public:
  void Tell(const std::string& text) override;
  void TellDeveloper(const std::string& text) override;
  void Restart(const std::string& text, backend::MessageErrorCodes code = {}) override;
  void HandleWwwError(backend::WwwErrorType type, int64_t status) override;
  bool IsLoaded() const override;
  bool IsNewEnough(const std::string& minimumVersion) override;
};

}  // namespace vantor::shell
