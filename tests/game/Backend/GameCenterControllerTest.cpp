/*
 * Signs a login with a certificate chain made for the test and checks that it is accepted, then
 * changes one thing at a time and checks that it is refused. A local server takes the place of the
 * one that hands out the certificates.
 */
#include "engine/Storage/Crypto.h"
#include "game/Backend/Auth/GameCenterController.h"
#include "game/Backend/ServerSettings.h"
#include "tests/Support/HttpServer.h"
#include "tests/Support/Signer.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::test {

using backend::ServerSettings;
using backend::auth::GameCenterAuth;
using backend::auth::GameCenterController;
using engine::Crypto;

TEST(GameCenterControllerTest, BelievesOnlyWhatGameCenterSigned) {
  HttpServer server, stranger;
  // The authority vouches for the issuer and the issuer for the signer, whose certificate says
  // where to fetch the issuer's.
  const Signer authority("Authority"), issuer("Issuer", &authority), signer("Signer", &issuer, server.Url("/issuer"));
  const TemporaryFolder folder;
  authority.BecomeAuthority(folder.Path);
  const auto serve = [](const Signer& who) { return [&](const auto&) { return HttpServer::Answer{.Body = who.GetCertificate()}; }; };
  server.On("GET /issuer", serve(issuer));
  // Both servers hand out the same certificate, so the stranger can be refused only for its
  // address.
  for (auto* each : {&server, &stranger}) each->On("GET /key", serve(signer));
  const Signer unknown;
  server.On("GET /unknown", serve(unknown));
  ServerSettings::Current().GameCenterCertificates = server.Url();

  // The signed text is the player, the bundle, the time as 8 bytes with the highest first, and the
  // salt: 3 + 6 + 8 + 4 = 21 bytes. 258 is 1 * 256 + 2, hence the \1\2. The length is given
  // because the text contains zero bytes.
  const GameCenterAuth genuine{.PlayerId = "G:1",
                               .BundleId = "vantor",
                               .PublicKeyUrl = server.Url("/key"),
                               .Signature = Crypto::ToBase64(signer.Sign(std::string("G:1vantor\0\0\0\0\0\0\1\2salt", 21))),
                               .Salt = Crypto::ToBase64("salt"),
                               .Timestamp = 258};
  EXPECT_TRUE(GameCenterController::ValidateSignature(genuine));

  const std::pair<const char*, std::function<void(GameCenterAuth&)>> forgeries[] = {
      {"player", [](auto& auth) { auth.PlayerId = "G:2"; }},
      {"time", [](auto& auth) { ++auth.Timestamp; }},
      {"damaged signature", [](auto& auth) { auth.Signature = "?"; }},
      {"certificate of somebody else's", [&](auto& auth) { auth.PublicKeyUrl = stranger.Url("/key"); }},
      {"certificate without an authority", [&](auto& auth) { auth.PublicKeyUrl = server.Url("/unknown"); }},
      {"no certificate", [&](auto& auth) { auth.PublicKeyUrl = server.Url("/none"); }}};
  for (const auto& [name, forge] : forgeries) {
    // Starts from a fresh copy, so each refusal has a single cause.
    auto auth = genuine;
    forge(auth);
    EXPECT_FALSE(GameCenterController::ValidateSignature(auth)) << name;
  }
}

}  // namespace vantor::test
