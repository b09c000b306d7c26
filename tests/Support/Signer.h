#pragma once
#include <filesystem>
#include <string>
#include <string_view>

struct evp_pkey_st;
struct x509_st;

namespace vantor {

// An RSA key with a certificate that is valid for an hour. Another signer issued it, or it did so itself.
class Signer {
 public:
  enum class Form { Der, Pem };

  explicit Signer(const std::string& name = "Test", const Signer* issuer = nullptr, const std::string& issuerUrl = "");
  ~Signer();
  Signer(const Signer&) = delete;

  std::string Sign(std::string_view data) const;  // over SHA-1
  std::string GetCertificate(Form form = Form::Der) const;
  std::string GetPublicKey(Form form = Form::Der) const;

  // From now on this device trusts nobody else. The folder keeps a file for it.
  void BecomeAuthority(const std::filesystem::path& folder) const;

 private:
  evp_pkey_st* key;
  x509_st* certificate;
};

}  // namespace vantor
