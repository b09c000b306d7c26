#pragma once
#include "game/Shell/GameContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::flags {

class FlagContext : public GameContext {
 public:
  Property<std::string> FlagName;
  Property<bool> IsSelected, Invisible;
  FIELDS(FlagContext, BASE(GameContext), FlagName, IsSelected, Invisible)
};

// The window in which the player chooses a flag.
class SelectFlagContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "SelectFlag";

  Collection<Ptr<FlagContext>> Flags;
  Property<Ptr<FlagContext>> SelectedFlag;
  Property<Ptr<FlagContext>> CurrentFlag;
  FIELDS(SelectFlagContext, BASE(GameWindowContext), Flags, SelectedFlag, CurrentFlag)
};

}  // namespace vantor::flags
