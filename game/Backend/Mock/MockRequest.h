#pragma once
#include "engine/Net/HttpCall.h"

namespace vantor::backend::mock {

// The fields of a request. Missing fields read as empty or 0; malformed numbers are refused.
class MockRequest {
 public:
  explicit MockRequest(const HttpFields& fields) : fields(fields) {}

  bool Has(const std::string& name) const { return Find(name) != nullptr; }
  std::string GetText(const std::string& name) const;
  std::vector<std::string> GetList(const std::string& name) const;  // joined by ","
  int64_t GetNumber(const std::string& name) const;
  int GetInt(const std::string& name) const;
  bool GetFlag(const std::string& name) const { return GetText(name) == "1"; }

 private:
  const std::string* Find(const std::string& name) const;

  const HttpFields& fields;
};

}  // namespace vantor::backend::mock
