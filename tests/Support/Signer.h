#pragma once
#include <filesystem>
#include <string>
#include <string_view>

struct evp_pkey_st;
struct x509_st;

namespace vantor {

// An RSA key with a certificate that is valid for an hour. It is self-signed or issued by another signer.
class Signer {
 public:
  enum class Form { Der, Pem };

  explicit Signer(const std::string& name = "Test", const Signer* issuer = nullptr, const std::string& issuerUrl = "");
  ~Signer();
  Signer(const Signer&) = delete;

  std::string Sign(std::string_view data) const;  // over SHA-1
  std::string GetCertificate(Form form = Form::Der) const;
  std::string GetPublicKey(Form form = Form::Der) const;

  // Makes this the device's only trusted authority, using a file in the folder.
  void BecomeAuthority(const std::filesystem::path& folder) const;

 private:
  evp_pkey_st* key;
  x509_st* certificate;
};

}  // namespace vantor
