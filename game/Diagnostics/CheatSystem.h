#pragma once
#include "game/Backend/IBackend.h"
#include "game/Core/GameSystem.h"

namespace vantor::diagnostics {

struct AddCreditsData;
struct AddEmeraldsData;

// Changes the player's account for developers. Game servers refuse what play without one allows.
class CheatSystem : public core::GameSystem {
 public:
  Ptr<IBackend> Backend;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(CheatSystem, BASE(GameSystem), KEY(Backend, "Vantor.Backend"))

 private:
  void OnAddCredits(const Ptr<AddCreditsData>& data);
  void OnAddEmeralds(const Ptr<AddEmeraldsData>& data);
  void OnAddXP(int amount);
  void OnCloneUser();
  void UpdateBalance();
};

}  // namespace vantor::diagnostics
