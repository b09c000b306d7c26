#pragma once
#include "engine/Scene/Routine.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/SupplyCrate/Data/SupplyCrateData.h"
#include "game/Shell/GameContext.h"

namespace vantor::supplycrate {

// The supply crate on the HQ map.
class SupplyCrateContext : public GameContext {
 public:
  Property<bool> Available, Owncrate;
  Property<Vector2I> Position;
  Property<bool> Unlocked, Collected;  // start its animations
  Property<std::string> ModelName;
  FIELDS(SupplyCrateContext, BASE(GameContext), Available, Owncrate, Position, Unlocked, Collected, ModelName)

 protected:
  void SetEventListeners() override;

 private:
  void OnSupplyCrateData(const Ptr<SupplyCrateData>& data);
  void FindPlace();
  void OnFreeSpawnPositionFound(Vector2I position);
  void OnChangeSelection(const Ptr<selection::ChangeSelectionData>& data);
  void OnUnlocked();
  void OnCollect();
  void OnResetBaseLoot() { isBaseNotLooted = true; }
  void OpenSupplyCrateWindow();
  bool IsXmasCrate() const;
  std::string GetModelName() const;
  static Routine Open(Ptr<SupplyCrateContext> self);
  static Routine Vanish(Ptr<SupplyCrateContext> self);

  Ptr<SupplyCrateData> crate;
  bool isBaseNotLooted = true;
};

}  // namespace vantor::supplycrate
