#pragma once
#include "game/Shell/Settings/GameSettings.h"

namespace vantor::backend {

// What belongs around a game server, as its operator sets it in content/settings/ServerSettings.xml.
struct ServerSettings : shell::GameSettings {
  std::vector<std::string> ConnectivityPages;  // who can't load one of them is offline
  std::string MaintenancePage;                 // tells how long the server rests
  std::string SupportPage;
  std::string StorePage, ReviewPage;   // of this game in a store; empty if it is in none
  std::string CompanionPlatform;       // the address of its account service; none: there is no such platform
  std::string RegistrationKey;         // shared with the server, to sign accounts of that platform
  std::string BundleId;                // of the game, at the device's game service
  std::string GoogleWebClientId;       // of the game server, for which Google Play issues its tokens
  std::string GameCenterCertificates;  // where Game Center keeps them: the beginning of their addresses, up to a slash
  std::string LiveServer;              // the address of the game server whose tables are those in content/server
  std::string AccountSalt;             // for enciphering stored accounts; changing it makes them unreadable
  std::string ServerChangeDigest;      // MD5 of the one link query that may change the server, "0A-1B-…"; empty: none may

  static ServerSettings& Current();
  FIELDS(ServerSettings, ConnectivityPages, MaintenancePage, SupportPage, StorePage, ReviewPage, CompanionPlatform, RegistrationKey,
         BundleId, GoogleWebClientId, GameCenterCertificates, LiveServer, AccountSalt, ServerChangeDigest)
};

}  // namespace vantor::backend
