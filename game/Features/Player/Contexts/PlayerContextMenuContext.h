#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::player {

// The small menu over another player in a list.
class PlayerContextMenuContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "PlayerContextMenu";

  Property<int> PlayerId;
  Property<glm::vec3> Position;  // pixels of the screen, and a depth
  Property<bool> EnableSyndicate, CanBeUnfriended, CanBeManaged;
  Property<bool> CanBeVisited;  // one visit must end before the next begins
  std::string PlayerName;

  static void Open(glm::vec3 position, int playerId, const std::string& playerName, bool enableSyndicate = true,
                   bool canBeUnfriended = false);
  static glm::vec3 AdjustPosition(glm::vec3 position);  // keeps the whole menu on the screen

  void OnProfile();
  void OnVisit();
  void OnManage();  // the member of the player's syndicate
  void OnUnfriend();
  FIELDS(PlayerContextMenuContext, BASE(GameWindowContext), PlayerId, Position, EnableSyndicate, CanBeUnfriended, CanBeManaged,
         CanBeVisited, OnProfile, OnVisit, OnManage, OnUnfriend)
};

}  // namespace vantor::player
