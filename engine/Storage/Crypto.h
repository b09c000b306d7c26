#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

enum class Hash { Md5, Sha1, Sha256, Sha512 };

// Hashes, ciphers, signatures and secure random numbers. Bytes are held in a std::string; failures throw an Error.
class Crypto {
 public:
  static std::string Digest(Hash hash, std::string_view data);
  // Derives a key of any length from a password, using PBKDF2 with HMAC-SHA1.
  static std::string DeriveKey(std::string_view password, std::string_view salt, int rounds, size_t length);

  // AES-256 in CBC mode with PKCS#7 padding. The key has 32 bytes and the IV 16.
  static std::string Encrypt(std::string_view data, std::string_view key, std::string_view start);
  static std::string Decrypt(std::string_view data, std::string_view key, std::string_view start);

  // Whether an RSA key signed the data (PKCS#1 1.5). The signer is a certificate or a public key, as PEM or DER.
  static bool IsSignedBy(std::string_view signer, Hash hash, std::string_view data, std::string_view signature);
  // Whether the first certificate is valid now and was issued by an authority that this device trusts, directly or through the others.
  static bool IsTrusted(const std::vector<std::string>& certificates);
  // The URL of the issuer's certificate; empty if the certificate names none.
  static std::string GetIssuerUrl(std::string_view certificate);

  static std::string RandomBytes(size_t count);
  static std::string RandomText(size_t length, std::string_view alphabet);

  static std::string ToHex(std::string_view bytes);  // in lower case
  static std::string ToBase64(std::string_view bytes);
  static std::string FromBase64(std::string_view text);
};

}  // namespace vantor::engine
