#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::shell {

// Handles the link that the program was opened with. Links for developers go to their tools; all others are ignored.
class DeepLinkSystem : public core::GameSystemSingleton<DeepLinkSystem> {
 public:
  static inline Event<const std::string&> CheatLinkOpened;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnGetAppLinkUrl(const std::string& url);  // url is empty if there was no link
  FIELDS(DeepLinkSystem, BASE(GameSystem))

 private:
  void OnAttachDeepLinkListener();

  static inline std::string oldUrl;  // each link is handled once, even across restarts
};

}  // namespace vantor::shell
