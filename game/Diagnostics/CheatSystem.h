#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Diagnostics/SkipTutorialSubSystem.h"

namespace vantor::diagnostics {

struct AddCreditsData;
struct AddEmeraldsData;

// Changes the player's account for developers. Only the offline server accepts these requests.
class CheatSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  static std::map<std::string, std::string> ParseUriQuery(const std::string& query);  // the query starts at its question mark
  FIELDS(CheatSystem, BASE(BackendSystem))

 private:
  void OnAddCredits(const Ptr<AddCreditsData>& data);
  void OnAddEmeralds(const Ptr<AddEmeraldsData>& data);
  void OnAddXP(int amount);
  void OnCloneUser();
  void OnCheat(const std::string& name);
  void ResetWorld();
  void OnAppLinkCheat(const std::string& url);
  void ChangeServer(const std::string& urlBackend, const std::string& urlQsr, const std::string& serverName);
  void UpdateBalance(const char* reason);

  Ptr<SkipTutorialSubSystem> skipTutorial;
};

}  // namespace vantor::diagnostics
