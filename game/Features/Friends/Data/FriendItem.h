#pragma once
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"

namespace vantor::friends {

// Another player: a friend, someone who asks to be one, or someone who was found.
struct FriendItem : Object {
  std::string Id;
  std::string Name;
  std::string Flag;
  int Level = 0, HQLevel = 0;
  int Medals = 0, Points = 0;
  bool IsOnline = false;
  std::string CurrentMap;
  bool Pending = false;  // invited, but has not answered yet

  std::string Title;   // the syndicate's name; empty without one
  std::string Emblem;  // its number, "0" without one
  bool IsSyndicateMember() const { return !Title.empty() && Emblem != "0"; }

  std::map<socialnetwork::SocialNetworkType, std::string> SocialIds;
  std::string ProfileImage;
};

}  // namespace vantor::friends
