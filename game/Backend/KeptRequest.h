#pragma once
#include <string>
#include <vector>

namespace vantor::backend {

// What the next run needs to ask a server for the same, on behalf of the same account, if this run ends before there is an answer. Each has
// a file of its own, because deleting one works even on a full disk.
class KeptRequest {
 public:
  KeptRequest(const std::string& server, const std::string& userName, std::string text);
  static std::vector<KeptRequest> FindAll(const std::string& server, const std::string& userName);

  bool MayBeDone = false;  // it had left this device when it was written, and nobody knows what became of it

  bool operator==(const KeptRequest& other) const { return name == other.name; }
  const std::string& GetText() const { return text; }
  void Write(bool mayBeDone = false) const;
  void Delete() const;

 private:
  std::string name, text;
};

}  // namespace vantor::backend
