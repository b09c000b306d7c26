#pragma once
#include "engine/Storage/SystemLanguage.h"
#include "game/Shell/GameContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::player {
struct PlayerFlagUpdatedData;
}

namespace vantor::flags {

class FlagContext : public GameContext {
 public:
  Property<std::string> FlagName;
  Property<bool> IsSelected, Invisible;
  FIELDS(FlagContext, BASE(GameContext), FlagName, IsSelected, Invisible)
};

// The window in which the player chooses a flag. Two flags come only with their decorations.
class SelectFlagContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "SelectFlag";
  static std::string GetFlagByRegion(SystemLanguage language);  // for players who have not chosen yet

  SelectFlagContext();  // asks for the player's flag

  Collection<Ptr<FlagContext>> Flags;
  Property<Ptr<FlagContext>> SelectedFlag;
  Property<Ptr<FlagContext>> CurrentFlag;

  Ptr<FlagContext> GetFlag(const std::string& name) const;  // null if not found
  void OnSelectFlag(const Ptr<FlagContext>& flag);
  void OnAccept();
  FIELDS(SelectFlagContext, BASE(GameWindowContext), Flags, SelectedFlag, CurrentFlag, OnSelectFlag, OnAccept)

 private:
  void OnPlayerFlagChanged(const Ptr<player::PlayerFlagUpdatedData>& data);
  void OnPlayerFlagBuild(const std::string& typeId);
  void OnInventoryAmountChanged(int entityId);
};

}  // namespace vantor::flags
