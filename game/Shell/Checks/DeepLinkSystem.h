#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::shell {

// Looks at the link that the program was opened with. Links for developers go to their tools; all others are ignored.
class DeepLinkSystem : public core::GameSystemSingleton<DeepLinkSystem> {
 public:
  static inline Event<const std::string&> CheatLinkOpened;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnGetAppLinkUrl(const std::string& url);  // empty: it was opened without one
  FIELDS(DeepLinkSystem, BASE(GameSystem))

 private:
  void OnAttachDeepLinkListener();

  static inline std::string oldUrl;  // each link counts once, also after a restart
};

}  // namespace vantor::shell
