#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

enum class Hash { Md5, Sha1, Sha256, Sha512 };

// Hashes, ciphers, signatures and chance that nobody can guess. Bytes are kept in a std::string; what can't be done throws an Error.
class Crypto {
 public:
  static std::string Digest(Hash hash, std::string_view data);
  // A key of any length from a password: PBKDF2 over HMAC-SHA1.
  static std::string DeriveKey(std::string_view password, std::string_view salt, int rounds, size_t length);

  // AES-256 in CBC mode, padded by PKCS#7: a key of 32 bytes, a start vector of 16.
  static std::string Encrypt(std::string_view data, std::string_view key, std::string_view start);
  static std::string Decrypt(std::string_view data, std::string_view key, std::string_view start);

  // Whether an RSA key signed the data (PKCS#1 1.5). The signer is a certificate or a public key, as PEM or DER.
  static bool IsSignedBy(std::string_view signer, Hash hash, std::string_view data, std::string_view signature);
  // Whether the first certificate is valid now and was issued by an authority that this device trusts, directly or through the others.
  static bool IsTrusted(const std::vector<std::string>& certificates);
  // Where the certificate of who issued this one is; empty when it doesn't tell.
  static std::string GetIssuerUrl(std::string_view certificate);

  static std::string RandomBytes(size_t count);
  static std::string RandomText(size_t length, std::string_view alphabet);

  static std::string ToHex(std::string_view bytes);  // in lower case
  static std::string ToBase64(std::string_view bytes);
  static std::string FromBase64(std::string_view text);
};

}  // namespace vantor::engine
