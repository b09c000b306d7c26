#include "engine/Storage/Crypto.h"

#include <openssl/err.h>
#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/rand.h>
#include <openssl/x509v3.h>

#include <algorithm>

#include "engine/Core/Errors.h"
#include "engine/Core/Owned.h"

namespace vantor::engine {

namespace {

using Certificate = Owned<X509, X509_free>;
using PublicKey = Owned<EVP_PKEY, EVP_PKEY_free>;

const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }
unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

void Check(bool isDone, const char* action) {
  if (isDone) return;
  const auto code = ERR_get_error();
  ERR_clear_error();
  throw Error(std::string("Could not ") + action + (code ? std::string(": ") + ERR_reason_error_string(code) : "") + ".");
}

const EVP_MD* Find(Hash hash) {
  switch (hash) {
    case Hash::Md5:
      return EVP_md5();
    case Hash::Sha1:
      return EVP_sha1();
    case Hash::Sha256:
      return EVP_sha256();
    default:
      return EVP_sha512();
  }
}

std::string Cipher(bool isEncrypting, std::string_view data, std::string_view key, std::string_view start) {
  const char* action = isEncrypting ? "encrypt" : "decrypt";
  if (key.size() != 32 || start.size() != 16) throw ArgumentError("The key needs 32 bytes and the start vector 16.", "key");
  Owned<EVP_CIPHER_CTX, EVP_CIPHER_CTX_free> context(EVP_CIPHER_CTX_new());
  std::string result(data.size() + 16, '\0');
  int length = 0, rest = 0;
  Check(EVP_CipherInit_ex(context.get(), EVP_aes_256_cbc(), nullptr, Bytes(key), Bytes(start), isEncrypting) &&
            EVP_CipherUpdate(context.get(), Bytes(result), &length, Bytes(data), data.size()) &&
            EVP_CipherFinal_ex(context.get(), Bytes(result) + length, &rest),
        action);
  result.resize(length + rest);
  return result;
}

// Parses PEM or DER, whichever the text is.
template <class Pointer>
Pointer ReadPemOrDer(std::string_view text, auto readPem, auto readDer) {
  Owned<BIO, BIO_free> memory(BIO_new_mem_buf(text.data(), text.size()));
  const unsigned char* start = Bytes(text);
  char noPassword[] = "";  // otherwise OpenSSL prompts for one on the terminal
  Pointer result(readPem(memory.get(), nullptr, nullptr, noPassword));
  if (!result) result.reset(readDer(nullptr, &start, text.size()));
  ERR_clear_error();
  return result;
}

Certificate FindCertificate(std::string_view text) { return ReadPemOrDer<Certificate>(text, PEM_read_bio_X509, d2i_X509); }
Certificate ReadCertificate(std::string_view text) {
  if (auto certificate = FindCertificate(text)) return certificate;
  throw Error("This is no certificate.");
}

}  // namespace

std::string Crypto::Digest(Hash hash, std::string_view data) {
  std::string result(EVP_MD_get_size(Find(hash)), '\0');
  Check(EVP_Digest(data.data(), data.size(), Bytes(result), nullptr, Find(hash), nullptr), "hash");
  return result;
}

std::string Crypto::DeriveKey(std::string_view password, std::string_view salt, int rounds, size_t length) {
  std::string result(length, '\0');
  Check(PKCS5_PBKDF2_HMAC_SHA1(password.data(), password.size(), Bytes(salt), salt.size(), rounds, length, Bytes(result)), "derive a key");
  return result;
}

std::string Crypto::Encrypt(std::string_view data, std::string_view key, std::string_view start) { return Cipher(true, data, key, start); }
std::string Crypto::Decrypt(std::string_view data, std::string_view key, std::string_view start) { return Cipher(false, data, key, start); }

bool Crypto::IsSignedBy(std::string_view signer, Hash hash, std::string_view data, std::string_view signature) {
  const auto certificate = FindCertificate(signer);
  const auto key =
      certificate ? PublicKey(X509_get_pubkey(certificate.get())) : ReadPemOrDer<PublicKey>(signer, PEM_read_bio_PUBKEY, d2i_PUBKEY);
  if (!key) throw Error("This is neither a certificate nor a public key.");
  if (!EVP_PKEY_is_a(key.get(), "RSA")) return false;
  Owned<EVP_MD_CTX, EVP_MD_CTX_free> context(EVP_MD_CTX_new());
  Check(EVP_DigestVerifyInit(context.get(), nullptr, Find(hash), nullptr, key.get()), "check a signature");
  const bool isSigned = EVP_DigestVerify(context.get(), Bytes(signature), signature.size(), Bytes(data), data.size()) == 1;
  ERR_clear_error();
  return isSigned;
}

bool Crypto::IsTrusted(const std::vector<std::string>& texts) {
  std::vector<Certificate> certificates;
  Owned<STACK_OF(X509), [](auto* stack) { sk_X509_free(stack); }> chain(sk_X509_new_null());
  for (const auto& text : texts) sk_X509_push(chain.get(), certificates.emplace_back(ReadCertificate(text)).get());
  Owned<X509_STORE, X509_STORE_free> authorities(X509_STORE_new());
  Owned<X509_STORE_CTX, X509_STORE_CTX_free> context(X509_STORE_CTX_new());
  Check(X509_STORE_set_default_paths(authorities.get()) &&
            X509_STORE_CTX_init(context.get(), authorities.get(), certificates.at(0).get(), chain.get()),
        "check a certificate");
  const bool isTrusted = X509_verify_cert(context.get()) == 1;
  ERR_clear_error();
  return isTrusted;
}

std::string Crypto::GetIssuerUrl(std::string_view text) {
  const auto certificate = ReadCertificate(text);
  const Owned<AUTHORITY_INFO_ACCESS, AUTHORITY_INFO_ACCESS_free> places(
      static_cast<AUTHORITY_INFO_ACCESS*>(X509_get_ext_d2i(certificate.get(), NID_info_access, nullptr, nullptr)));
  for (int i = 0; i < sk_ACCESS_DESCRIPTION_num(places.get()); ++i) {
    const auto* place = sk_ACCESS_DESCRIPTION_value(places.get(), i);
    if (OBJ_obj2nid(place->method) != NID_ad_ca_issuers || place->location->type != GEN_URI) continue;
    const auto* url = place->location->d.uniformResourceIdentifier;
    return {reinterpret_cast<const char*>(ASN1_STRING_get0_data(url)), static_cast<size_t>(ASN1_STRING_length(url))};
  }
  return "";
}

std::string Crypto::RandomBytes(size_t count) {
  std::string result(count, '\0');
  Check(RAND_bytes(Bytes(result), count) == 1, "draw random bytes");
  return result;
}

std::string Crypto::RandomText(size_t length, std::string_view alphabet) {
  if (alphabet.empty() || alphabet.size() > 256) throw ArgumentError("An alphabet has 1 to 256 letters.", "alphabet");
  const size_t usable = 256 - 256 % alphabet.size();  // larger values would bias the result towards the first letters
  std::string result;
  while (result.size() < length)
    for (const unsigned char byte : RandomBytes(length - result.size()))
      if (byte < usable) result += alphabet[byte % alphabet.size()];
  return result;
}

std::string Crypto::ToHex(std::string_view bytes) {
  std::string text;
  for (const unsigned char byte : bytes) (text += "0123456789abcdef"[byte >> 4]) += "0123456789abcdef"[byte & 15];
  return text;
}

std::string Crypto::ToBase64(std::string_view bytes) {
  std::string text((bytes.size() + 2) / 3 * 4, '\0');
  EVP_EncodeBlock(Bytes(text), Bytes(bytes), bytes.size());
  return text;
}

std::string Crypto::FromBase64(std::string_view text) {
  const size_t padding = text.size() - std::min(text.find_last_not_of('=') + 1, text.size());
  std::string bytes(text.size() / 4 * 3, '\0');
  const bool isWhole = text.size() % 4 == 0 && padding <= 2 && text.find('=') >= text.size() - padding;
  if (!isWhole || EVP_DecodeBlock(Bytes(bytes), Bytes(text), text.size()) != std::ssize(bytes))
    throw FormatError("This text is not Base64.");
  bytes.resize(bytes.size() - padding);
  return bytes;
}

}  // namespace vantor::engine
