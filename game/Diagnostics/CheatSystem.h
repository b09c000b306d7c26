#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::diagnostics {

struct AddCreditsData;
struct AddEmeraldsData;

// Changes the player's account for developers. Game servers refuse what play without one allows.
class CheatSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(CheatSystem, BASE(BackendSystem))

 private:
  void OnAddCredits(const Ptr<AddCreditsData>& data);
  void OnAddEmeralds(const Ptr<AddEmeraldsData>& data);
  void OnAddXP(int amount);
  void OnCloneUser();
  void UpdateBalance();
};

}  // namespace vantor::diagnostics
