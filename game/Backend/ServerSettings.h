#pragma once
#include "game/Core/GameSettings.h"

namespace vantor::backend {

// The addresses and keys around a game server, set by its operator in content/settings/ServerSettings.xml.
struct ServerSettings : GameSettings {
  std::vector<std::string> ConnectivityPages;  // if none of them loads, the device is offline
  std::string MaintenancePage;                 // says how long the maintenance lasts
  std::string SupportPage;
  std::string StorePage, ReviewPage;      // the game's store pages; empty if it is in no store
  std::string FacebookPage, TwitterPage;  // empty ones have no button
  std::string CompanionPlatform;          // the address of its account service; empty if there is none
  std::string CompanionPage;              // where players open an account there
  std::string PasswordPage;               // where they get a new password; both may be empty
  std::string RegistrationKey;            // shared with the server, to sign accounts of that platform
  std::string BundleId;                   // the game's id at the device's game service
  std::string GoogleWebClientId;          // the game server's id, for which Google Play issues tokens
  std::string GameCenterCertificates;     // the required prefix of certificate URLs, up to a slash
  std::string LiveServer;                 // the address of the game server whose tables are those in content/server
  std::string AccountSalt;                // for encrypting stored accounts; changing it makes them unreadable
  std::string ServerChangeDigest;         // MD5 of the one link query that may change the server, "0A-1B-…"; empty allows none

  static ServerSettings& Current();
  FIELDS(ServerSettings, ConnectivityPages, MaintenancePage, SupportPage, StorePage, ReviewPage, FacebookPage, TwitterPage,
         CompanionPlatform, CompanionPage, PasswordPage, RegistrationKey, BundleId, GoogleWebClientId, GameCenterCertificates, LiveServer,
         AccountSalt, ServerChangeDigest)
};

}  // namespace vantor::backend
