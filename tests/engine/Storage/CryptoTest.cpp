/*
 * Checks hashing, encryption, Base64, random text and signatures against published values, round
 * trips and input that must be refused. A refusal takes two forms: a signature or certificate that
 * does not fit gives false, while input that cannot be read throws. Signer makes the keys and
 * certificates, so the signature tests need no stored ones.
 */
#include <gmock/gmock.h>

#include "engine/Core/Errors.h"
#include "engine/Storage/Crypto.h"
#include "tests/Support/Signer.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::engine {

TEST(CryptoTest, HashesAsPublished) {
  const auto hex = [](Hash hash, std::string_view data) { return Crypto::ToHex(Crypto::Digest(hash, data)); };
  EXPECT_EQ(hex(Hash::Md5, "abc"), "900150983cd24fb0d6963f7d28e17f72");
  EXPECT_EQ(hex(Hash::Sha1, "abc"), "a9993e364706816aba3e25717850c26c9cd0d89d");
  // Empty data is valid and has a digest of its own.
  EXPECT_EQ(hex(Hash::Sha256, ""), "e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855");
  EXPECT_EQ(hex(Hash::Sha512, "abc"),
            "ddaf35a193617abacc417349ae20413112e6fa4e89a97ea20a9eeee64b55d39a"
            "2192992a274fc1a836ba3c23a3feebbd454d4423643ce80e2a9ac94fa54ca49f");
  // The known result of PBKDF2 with HMAC-SHA1, for 4096 rounds and 20 bytes.
  EXPECT_EQ(Crypto::ToHex(Crypto::DeriveKey("password", "salt", 4096, 20)), "4b26e5f19ecd8cad1b1bff6b7839d8b12183b633");
}

TEST(CryptoTest, DecryptsOnlyWhatWasEncryptedWithTheKey) {
  const std::string key(32, '\1'), start(16, '\2');
  // Sizes on both sides of the 16 byte block, and none at all.
  for (const size_t size : {0, 1, 15, 16, 33}) {
    const std::string data(size, 'x');
    const auto encrypted = Crypto::Encrypt(data, key, start);
    // Padding adds at least one byte, so full blocks grow by another: 15 bytes become 16, 16
    // become 32 and 33 become 48.
    EXPECT_EQ(encrypted.size(), 16 * (size / 16 + 1));
    EXPECT_EQ(Crypto::Decrypt(encrypted, key, start), data);
  }
  // As another program encrypted it: openssl enc -aes-256-cbc
  EXPECT_EQ(Crypto::Decrypt(Crypto::FromBase64("CCLKCNq3SLqndTbjs9eEmC7sR/ODyIHSfSlwnCLhvRg="), std::string(31, '\0') + '\1',
                            std::string(15, '\0') + '\2'),
            "hello world, this is text");
  EXPECT_THROW(Crypto::Decrypt("not whole blocks", key, start), Error);
  // Even empty data encrypts to one block, so nothing at all cannot be a result of Encrypt.
  EXPECT_THROW(Crypto::Decrypt("", key, start), Error);
  EXPECT_THROW(Crypto::Encrypt("data", "short key", start), ArgumentError);
}

TEST(CryptoTest, ReadsOnlyProperBase64) {
  // The lengths 0 to 4 cover each remainder of a division by three, and with it each amount of
  // padding. The last one has bytes above 127.
  for (const std::string bytes : {"", "f", "fo", "foo", "\xff\xfe\xfd\xfc"}) EXPECT_EQ(Crypto::FromBase64(Crypto::ToBase64(bytes)), bytes);
  EXPECT_EQ(Crypto::ToBase64("fo"), "Zm8=");
  // Missing or surplus padding, text after the padding, foreign characters and spaces: none is
  // skipped or repaired.
  for (const char* text : {"Zg", "Zg=", "Z===", "====", "Zg==Zg==", "Z=8=", "Zm9!", "    ", " Zm8="})
    EXPECT_THROW(Crypto::FromBase64(text), FormatError) << text;
}

TEST(CryptoTest, DrawsFromTheWholeAlphabet) {
  const auto text = Crypto::RandomText(2000, "abc");
  EXPECT_EQ(text.size(), 2000);
  // About 667 of each are expected. 500 lies so far below that chance will practically never fail
  // the test.
  for (const char letter : {'a', 'b', 'c'}) EXPECT_GT(std::count(text.begin(), text.end(), letter), 500);
  EXPECT_NE(Crypto::RandomBytes(16), Crypto::RandomBytes(16));
}

TEST(CryptoTest, ChecksSignatures) {
  const Signer signer;
  const auto signature = signer.Sign("payload");
  // A certificate and a bare public key, each as PEM and in the default form, must give the same
  // answers.
  for (const auto& form :
       {signer.GetCertificate(Signer::Form::Pem), signer.GetCertificate(), signer.GetPublicKey(Signer::Form::Pem), signer.GetPublicKey()}) {
    EXPECT_TRUE(Crypto::IsSignedBy(form, Hash::Sha1, "payload", signature));
    EXPECT_FALSE(Crypto::IsSignedBy(form, Hash::Sha1, "another", signature));
    // The signature was made over a SHA-1 digest, so the right text with another hash fails too.
    EXPECT_FALSE(Crypto::IsSignedBy(form, Hash::Sha256, "payload", signature));
    EXPECT_FALSE(Crypto::IsSignedBy(form, Hash::Sha1, "payload", ""));
  }
  EXPECT_THROW(Crypto::IsSignedBy("no key", Hash::Sha1, "payload", signature), Error);
}

TEST(CryptoTest, TrustsCertificatesThatLeadToAnAuthority) {
  const Signer authority("Authority");
  const Signer issuer("Issuer", &authority);
  const Signer signer("Signer", &issuer, "http://example.com/issuer");
  EXPECT_EQ(Crypto::GetIssuerUrl(signer.GetCertificate()), "http://example.com/issuer");
  // A certificate that names no address for its issuer gives an empty string, not an error.
  EXPECT_EQ(Crypto::GetIssuerUrl(authority.GetCertificate()), "");

  EXPECT_FALSE(Crypto::IsTrusted({authority.GetCertificate()}));
  // Bringing the authority along in the list does not make it one. These checks have to come
  // before BecomeAuthority, which changes the answer.
  EXPECT_FALSE(Crypto::IsTrusted({signer.GetCertificate(), issuer.GetCertificate(), authority.GetCertificate()}));
  const TemporaryFolder folder;
  authority.BecomeAuthority(folder.Path);
  EXPECT_TRUE(Crypto::IsTrusted({authority.GetCertificate()}));
  // The link to the authority is missing: the issuer is not in the list and is not looked for
  // elsewhere.
  EXPECT_FALSE(Crypto::IsTrusted({signer.GetCertificate()}));
  // The authority itself may be left out, since it is found among the known ones.
  EXPECT_TRUE(Crypto::IsTrusted({signer.GetCertificate(), issuer.GetCertificate()}));
  EXPECT_THROW(Crypto::IsTrusted({"no certificate"}), Error);
}

}  // namespace vantor::engine
