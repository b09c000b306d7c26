#pragma once
#include <string>

namespace vantor::backend::auth {

// All that tells the servers who plays. It is replaced as a whole, so that no half of one account ever stands beside a half of another.
struct Account {
  // The errors' codes if a server does not let an account in, now or for good.
  static constexpr const char *Unknown = "UNAUTHORIZED", *Closed = "FORBIDDEN";

  std::string UserName;
  std::string Password;             // on the companion platform
  std::string Token;                // used instead of a password at the game server
  std::string UniqueGameAndUserId;  // the unguessable id with which the account began; a guest has nothing else
  std::string GC_PlayerID, FB_PlayerID;
  int Id = 0;  // on the companion platform

  bool IsGuest() const { return !UserName.empty() && UserName == UniqueGameAndUserId; }
  std::string GetAuthorization() const;  // the header of its requests; empty if nobody plays
};

}  // namespace vantor::backend::auth
