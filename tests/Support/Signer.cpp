#include "tests/Support/Signer.h"

#include <openssl/pem.h>
#include <openssl/rsa.h>
#include <openssl/x509v3.h>

#include <fstream>

namespace vantor {

static void Extend(X509* certificate, int kind, const std::string& value) {
  auto* extension = X509V3_EXT_conf_nid(nullptr, nullptr, kind, value.c_str());
  X509_add_ext(certificate, extension, -1);
  X509_EXTENSION_free(extension);
}

static std::string Write(auto write, auto* what) {
  BIO* memory = BIO_new(BIO_s_mem());
  write(memory, what);
  char* text;
  const auto size = BIO_get_mem_data(memory, &text);
  const std::string result(text, size);
  BIO_free(memory);
  return result;
}

Signer::Signer(const std::string& name, const Signer* issuer, const std::string& issuerUrl)
    : key(EVP_RSA_gen(2048)), certificate(X509_new()) {
  X509_set_version(certificate, 2);
  X509_gmtime_adj(X509_getm_notBefore(certificate), -60);
  X509_gmtime_adj(X509_getm_notAfter(certificate), 3600);
  X509_set_pubkey(certificate, key);
  X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate), "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char*>(name.c_str()),
                             -1, -1, 0);
  Extend(certificate, NID_basic_constraints, "critical,CA:TRUE");
  if (!issuerUrl.empty()) Extend(certificate, NID_info_access, "caIssuers;URI:" + issuerUrl);
  if (!issuer) issuer = this;
  X509_set_issuer_name(certificate, X509_get_subject_name(issuer->certificate));
  X509_sign(certificate, issuer->key, EVP_sha256());
}

Signer::~Signer() {
  X509_free(certificate);
  EVP_PKEY_free(key);
}

std::string Signer::Sign(std::string_view data) const {
  auto* context = EVP_MD_CTX_new();
  std::string signature(EVP_PKEY_get_size(key), '\0');
  size_t size = signature.size();
  EVP_DigestSignInit(context, nullptr, EVP_sha1(), nullptr, key);
  EVP_DigestSign(context, reinterpret_cast<unsigned char*>(signature.data()), &size, reinterpret_cast<const unsigned char*>(data.data()),
                 data.size());
  EVP_MD_CTX_free(context);
  return signature;
}

std::string Signer::GetCertificate(Form form) const { return Write(form == Form::Pem ? PEM_write_bio_X509 : i2d_X509_bio, certificate); }
std::string Signer::GetPublicKey(Form form) const { return Write(form == Form::Pem ? PEM_write_bio_PUBKEY : i2d_PUBKEY_bio, key); }

void Signer::BecomeAuthority(const std::filesystem::path& folder) const {
  const auto file = folder / "authorities.pem";
  std::ofstream(file) << GetCertificate(Form::Pem);
  setenv("SSL_CERT_FILE", file.c_str(), 1);
}

}  // namespace vantor
